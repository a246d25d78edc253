namespace Client;

/// <summary>The scene in which a game is played: the game that the menus prepared, or else a test game.</summary>
public static class GameplayScene
{
    public const string Name = "Gameplay";

    public static void Register() => Scenes.Register(Name, Build);

    public static void Build()
    {
        var game = GameModel.Instance ?? NewGame(TestSettings.GetTestGameData());
        if (BuildViews(game) is { } views)
        {
            SceneMusic.Play(SceneMusic.Game);
            GameplayController.Build(game, views);
        }
        else
            SceneObject.New<WayBack>("Way Back");
    }

    /// <summary>A game without a board, which becomes the one that the scene will show.</summary>
    public static GameModel NewGame(NewGameData setUp)
    {
        var game = new GameModel(setUp, new StandardDeckLoader(ContentFolder.Find()));
        game.SetThisInstanceAsCurrent();
        return game;
    }

    /// <summary>The board of the game's map with all views around it; none when there is no such board.</summary>
    public static ViewControllersManager? BuildViews(GameModel game)
    {
        var loader = SceneObject.New<BoardLoader>("Board Loader");
        loader.LoadBoard(game.MapType);
        return loader.LoadedBoardController is null ? null : ViewControllersManager.Build(loader);
    }

    /// <summary>Leads back to the menu from a game that can't be shown.</summary>
    private sealed class WayBack : Component
    {
        protected override void EveryFrame()
        {
            if (SceneLoader_core.Instance.IsSceneLoading)
                return;
            Enabled = false;
            SceneLoader_core.Instance.LoadMainMenu(false);
            PopUpWindowWithMessage_core.ShowUnkownErrorPopUp();
        }
    }
}

namespace Workbench;

/// <summary>A game that was played by chance up to some moment, with all views of the game screen and nobody to play on.</summary>
public sealed class StillGame : Component
{
    private Action? _show;

    /// <summary>A player is to choose an action, a few turns into the game.</summary>
    /// <param name="words">Heroes, the map and the seed: "Sinbad,Medusa,Sarpedon,1".</param>
    /// <param name="playerId">Whose turn it is.</param>
    /// <param name="then">Runs in the first frame, when all views are awake and filled.</param>
    public static void AtTurnOf(string words, int playerId, Action<ViewControllersManager>? then = null)
    {
        var game = GameplayScene.NewGame(GameScenes.ReadSetUp(words));
        var views = GameplayScene.BuildViews(game)!;
        SceneObject.New<StillGame>("Still Game", null, still => still._show = () =>
        {
            game.CreateGame(views.BoardController.GetBoardModel());
            PlayToTurnOf(game, playerId);
            Fill(views, game, playerId);
            then?.Invoke(views);
        });
    }

    /// <summary>Starts a game that has its board, and plays it up to the choice of an action in one of a player's early turns.</summary>
    public static void PlayToTurnOf(GameModel game, int playerId)
    {
        game.StartGame();
        var run = new GameRun(game, [.. game.Players.Select(player => new RandomPlayer(player.Id))]);
        while (run.Result is null
            && !(game.CurrentRoundNumber > 2 && game.GetFirstExpected() is StartActionEAD first && first.OwnerPlayerId == playerId))
            run.Step();
    }

    protected override void FirstFrame() => _show?.Invoke();

    private static void Fill(ViewControllersManager views, GameModel game, int playerId)
    {
        var helper = new GameplayHelper(game, views).MakeCurrent();
        views.Setup(game);
        views.BoardController.Refresh(false);
        views.FighterUICanvasController.Refresh();
        views.PlayerCardsPanel.RefreshForPlayer(0, false);
        views.UpperMenuPanel.Refresh();
        views.PlayersPanelController.Refresh();

        var buttons = views.PlayersPanelController.PlayersPanelButtonContent;
        buttons.SetManeuverButtonVisible(playerId == 0);
        buttons.SetManeuverButtonWarningVisible(true);
        buttons.SetConfirmButtonIcon(playerId == 0 ? ConfirmButtonType.Check : ConfirmButtonType.Wait, false);
        var hint = helper.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out var message);
        views.UpperTooltipsController.SetupTooltip(hint, message.playerId, false);
    }
}

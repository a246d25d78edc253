namespace Workbench;

/// <summary>The clicking player's ways through the menus, with the mouse: into a new game, and back into a saved one.</summary>
public static class MenuWay
{
    private const int MostEscapes = 30;
    private const float RestSeconds = 0.8f, Patience = 30;

    /// <summary>The seats of the line-up, from the left, by the players that they become.</summary>
    private static readonly int[] DuelSeats = [1, 2], TeamSeats = [0, 3, 1, 2];

    public static void StartGame(ClickGame game)
    {
        EngineHost.Seed = game.Seed;
        Scenes.LoadAsync(Composition.FirstScene);
        SetUp(game);
        Click("Start Game");
    }

    /// <summary>From the main menu to the start button.</summary>
    public static void SetUp(ClickGame game)
    {
        var isDuel = game.Heroes.Count == DuelSeats.Length;
        Click("New Game");
        Click(isDuel ? "1 vs 1" : "2 vs 2");
        foreach (var (hero, seat) in game.Heroes.Zip(isDuel ? DuelSeats : TeamSeats))
        {
            Click($"Slot {seat}/Hero");
            Click($"Grid/{hero}");
            Click("Confirm");
        }

        Click("Next");
        ChooseBoard(game.Map);
        Click("Next");
    }

    public static void StartTutorial(int chapter)
    {
        Scenes.LoadAsync(Composition.FirstScene);
        Click("Play Tutorial");
        Click($"Chapter {chapter}");
        Click("Play");
    }

    public static void Continue() => Click("Buttons/Continue");

    /// <summary>Opens the pause menu with Escape, which first closes whatever lies over the game.</summary>
    /// <returns>False for a game that has ended meanwhile.</returns>
    public static bool Pause(Func<bool> isOver)
    {
        for (var escapes = 0; !isOver(); escapes++)
        {
            if (PauseMenuWindow.Instance is { IsVisbile: true, IsClosing: false })
                return true;
            if (escapes == MostEscapes)
                throw new GameFaultException("The pause menu does not open.");
            ScriptedInput.Key(Key.Escape);
            Rest();
        }

        return false;
    }

    public static void ChooseBoard(MapType map)
    {
        for (var turns = 0; Objects.First<HorizontalPicker>() is { } boards && !IsInMiddle($"{map}/Choose"); turns++)
            Click(turns < boards.ElementsCount ? "Next Board" : $"{map}");
    }

    public static bool CanClick(string path) => SceneQuery.Find(path) is { } o && SceneQuery.CanClick(o);

    public static void Click(string path)
    {
        Press(path);
        Rest();
    }

    /// <summary>A click without a pause after it.</summary>
    public static void Press(string path)
    {
        if (!EngineHost.StepUntil(() => CanClick(path), Patience))
            throw new GameFaultException($"\"{path}\" can't be clicked in the menus. {string.Concat(EngineLog.Faults)}");
        ScriptedInput.Click(SceneQuery.Find(path)!);
    }

    public static void Rest() => EngineHost.StepUntil(() => false, RestSeconds);

    private static bool IsInMiddle(string path) =>
        SceneQuery.Find(path) is { } o && SceneQuery.IsVisible(o.Parent!) && Math.Abs(SceneQuery.PointOf(o).X - Screen.Width / 2f) < 50;
}

namespace Workbench;

// A game that is left, in whatever way and moment, goes on where it was.
public sealed partial class ClickingPlayer
{
    /// <summary>At one glance in so many, and more often when he has only just come back, into the middle of something.</summary>
    private const int LeavesOneIn = 300, LeavesAgainOneIn = 40;
    private const float JustBack = 30;

    private double _cameBackAt = double.NegativeInfinity;

    private bool LeavesNow =>
        _setting.Resumes && _chance.Next(Time.Now - _cameBackAt < JustBack ? LeavesAgainOneIn : LeavesOneIn) == 0;

    private void LeaveAndComeBack()
    {
        // At once or some moments after a click, so that cards are flying and the computer is thinking.
        if (_offers.Find().MaxBy(offer => offer.Liking) is { } offer && _chance.Next(2) == 0)
        {
            Take(offer);
            Wait(4 * _chance.NextSingle());
        }

        if (!MenuWay.Pause(isOver: () => _controller.gameModel.GetFirstExpected() is EndGameEAD))
            return;
        NoteRows();
        var way = _chance.Next(5);
        if (way == 0)
        {
            MenuWay.Click("Exit");
            MenuWay.Click("Buttons/Cancel"); // which leads back to the menu
            MenuWay.Click("PauseResume");
            return;
        }

        if (EngineHost.IsHeadless && way < 3)
            CloseProgram();
        else
            GoToMenu();
        MenuWay.Continue();
        Enter();
        _cameBackAt = Time.Now;
    }

    // Who plays by chance wins hardly any game against the computer, and would never see a victory.
    private void ContinueNearlyWonGame()
    {
        var victory = GameMoment.Find(_setting.Words, (game, _) =>
            game.TurnOwnerPlayerId == 0 && game.GetFirstExpected() is EndGameEAD end && end.EndGameData.winnersIDs.Contains(0));
        SavedGamesManager_core.Instance.SaveLocalGameModel(victory.PlayUpTo(victory.ActionStart).Game);
        Scenes.LoadAsync(Composition.FirstScene);
        MenuWay.Continue();
    }

    private void GoToMenu()
    {
        var game = _controller.gameModel;
        MenuWay.Click("Exit to main menu");
        if (!EngineHost.StepUntil(() => !Objects.Exists(_controller) && Scenes.Current == Composition.FirstScene, LongestSilence))
            throw new GameFaultException("The game can't be left.");
        DemandSaved(game);
    }

    private void CloseProgram()
    {
        var hasEnded = false;
        App.Quitting += () => hasEnded = true;
        MenuWay.Click("Exit");
        MenuWay.Press("Buttons/Confirm");
        if (!hasEnded)
            throw new GameFaultException("The program does not end.");
        DemandSaved(_controller.gameModel);
        StartProgramAgain();
        ChooseSettings();
        _changedAt = _busyAt = 0;
    }

    private static void DemandSaved(GameModel left)
    {
        var saved = SavedGamesManager_core.Instance.GetLastLocalSavedGameModel();
        if (saved is null || StateText.HashOf(saved) != StateText.HashOf(left))
            throw new GameFaultException("The game is not saved as it was left.");
        if (EngineLog.Faults is [var fault, ..])
            throw new GameFaultException(fault);
    }

    /// <summary>In the folder that a headless client gets, as every new one, lies what the last one has stored.</summary>
    private static void StartProgramAgain()
    {
        var seed = EngineHost.Seed;
        var stored = Directory.GetFiles(App.DataFolder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes);
        EngineHost.StartHeadless(Screen.Width, Screen.Height, Time.RealDelta);
        WorkbenchScenes.Compose();
        EngineHost.Seed = seed;
        foreach (var (name, data) in stored)
            File.WriteAllBytes(Path.Combine(App.DataFolder, name), data);
        Scenes.LoadAsync(Composition.FirstScene);
    }
}

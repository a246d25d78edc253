namespace Workbench;

// A game that is left, in whatever way and moment, goes on where it was.
public sealed partial class ClickingPlayer
{
    // At once or some moments after a click, so that cards are flying and the computer is thinking.
    private void Resume()
    {
        if (_offers.Find().MaxBy(offer => offer.Liking) is { } offer && _chance.Next(2) == 0)
        {
            Take(offer);
            Wait(4 * _chance.NextSingle());
        }

        if (_controller.gameModel.GetFirstExpected() is EndGameEAD)
            return;
        NoteRows();
        if (EngineHost.IsHeadless && _chance.Next(2) == 0)
            CloseProgram();
        else
            GoToMenu();
        MenuWay.Continue();
        Enter();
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
        _controller.ExitToMenuOrLobby();
        if (!EngineHost.StepUntil(() => !Objects.Exists(_controller) && Scenes.Current == Composition.FirstScene, LongestSilence))
            throw new GameFaultException("The game can't be left.");
    }

    private void CloseProgram()
    {
        App.Quit();
        EngineHost.Step();
        var saved = SavedGamesManager_core.Instance.GetLastLocalSavedGameModel();
        if (saved is null || StateText.HashOf(saved) != StateText.HashOf(_controller.gameModel))
            throw new GameFaultException("The program has ended without saving the game as it was.");
        if (EngineLog.Faults is [var fault, ..])
            throw new GameFaultException(fault);
        StartProgramAgain();
        ChooseSettings();
        _changedAt = _busyAt = 0;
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

namespace Client;

// The game saves itself whenever something has happened that nobody can take back.
public sealed partial class GameplayController
{
    private readonly Queue<Task<bool>> _savesUnderWay = new();
    private int _turnOfFailedSave = -1;

    private bool ShouldAutosaveBeMadeNow(PerformedActionData_core madePAD) => madePAD switch
    {
        DrawCardPAD => gameModel.GetFirstExpected() is not DrawCardEAD,
        StartYourTurnPAD or ConfirmAttackerAndDefenderSelectionPAD or ConfirmAllStartChoicesPAD or FinishFightPAD => false,
        _ => gameModel.Timeline.GetLastDoneTimelineElement()?.EAD is not SelectCardForDefenceEAD,
    };

    private void MakeAutoSave() => _savesUnderWay.Enqueue(GameDataManager_core.MakeAutoSave());

    private void TellOfSaves()
    {
        if (SavedGamesManager_core.Instance.TakeMovedAside())
            PopUpWindowWithMessage_core.Tell("LKey_Played Elsewhere");
        while (_savesUnderWay.TryPeek(out var save) && save.IsCompleted)
        {
            _savesUnderWay.Dequeue();
            if (save is not { IsCompletedSuccessfully: true, Result: true })
                TellOfFailedSave();
        }
    }

    /// <summary>Once in each of the player's turns. An online game is safe on its server.</summary>
    private void TellOfFailedSave()
    {
        var turn = gameModel.Timeline.GetDoneTimelineElementOfExpectedType<StartYourTurnEAD>(LocalPlayerId).Count;
        if (IsOnlineGame || turn == _turnOfFailedSave)
            return;
        _turnOfFailedSave = turn;
        PopUpWindowWithMessage_core.Tell("LKey_Autosave Failed");
    }

    /// <summary>
    /// Brings the game on the disk as it stands, with the steps that the player could still take back. A replay is skipped for it.
    /// </summary>
    /// <returns>False when something would be lost now.</returns>
    private bool TryKeepGame()
    {
        (currentState as ReplayState)?.OnConfirmButtonClicked();
        return currentState is null || !TryCompleteGame() || GameDataManager_core.MakeAutoSaveSync();
    }
}

namespace Client;

// The game saves itself whenever something has happened that nobody can take back.
public sealed partial class GameplayController
{
    private readonly Queue<Task<bool>> _savesUnderWay = new();
    private bool _toldOfFailedSave;

    private bool shouldAutosaveBeMadeNow(PerformedActionData_core madePAD) => madePAD switch
    {
        DrawCardPAD => gameModel.GetFirstExpected() is not DrawCardEAD,
        StartYourTurnPAD or ConfirmAttackerAndDefenderSelectionPAD or ConfirmAllStartChoicesPAD or FinishFightPAD => false,
        _ => gameModel.Timeline.GetLastDoneTimelineElement()?.EAD is not SelectCardForDefenceEAD,
    };

    private void MakeAutoSave() => _savesUnderWay.Enqueue(GameDataManager_core.MakeAutoSave());

    private void TellOfSaves()
    {
        if (SavedGamesManager_core.Instance.TakeMovedAside())
            PopUpWindowWithMessage.Instance.Show(LanguageManager.GetLocalized("LKey_Played Elsewhere"), options: new() { CanCancel = false });
        while (_savesUnderWay.TryPeek(out var save) && save.IsCompleted)
        {
            _savesUnderWay.Dequeue();
            if (_toldOfFailedSave || save is { IsCompletedSuccessfully: true, Result: true })
                continue;
            _toldOfFailedSave = true;
            PopUpWindowWithMessage.Instance.Show(LanguageManager.GetLocalized("LKey_Autosave Failed"),
                options: new() { CanCancel = false });
        }
    }
}

/*
 * Steps that open, close and place the dialogs of the tutorial. ScriptableTutorialCharacterDialog
 * only describes a dialog to the rules and waits for a click; TutorialDialogState shows it from
 * that description. The others are view steps that work on the dialog directly. All find it by its
 * id, and an id that isn't found leaves the screen unchanged.
 */
namespace Client;

/// <summary>A character says something, and the tutorial waits until it is read.</summary>
public sealed class ScriptableTutorialCharacterDialog(
    string dialogElementId, string dialogMessageKey, bool unfolds = false, bool platformSpecific = false) : TutorialStep
{
    public override TutorialElementExecutionType GetExecutionType() => TutorialElementExecutionType.WaitForClick;

    /// <summary>
    /// The message key comes before the element id, the other way round than in the constructor.
    /// Both are strings, so the compiler would not notice a swap.
    /// </summary>
    public override ExpectedActionData_core GetEAD() =>
        new TutorialDialogEAD(TheGame, dialogMessageKey, dialogElementId, unfolds, platformSpecific);

    public override PerformedActionData_core GetPAD() => new TutorialDialogPAD(TheGame);

    /// <summary>
    /// Folds up only if it had unfolded and the way back is animated; otherwise it vanishes at
    /// once.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(dialogElementId)?.Disable(animated && unfolds);
}

/// <summary>Opens a dialog that stays while the steps after it are played.</summary>
/// <param name="fullyAutomaticAction">Going back doesn't stop here.</param>
public sealed class ScriptableTutorialShowDialog(string dialogElementId, string dialogMessageKey, bool unfolds = false,
    bool platformSpecific = false, bool closeOnClick = false, bool fullyAutomaticAction = false) : TutorialViewStep
{
    public override TutorialElementExecutionType GetExecutionType() =>
        fullyAutomaticAction ? TutorialElementExecutionType.Automatic : TutorialElementExecutionType.HalfAutomatic;

    protected override void Show(TutorialController tutorial, bool animated)
    {
        // The variant for the platform is picked once, when the dialog is shown; nothing in this
        // step listens for a change of device, as TutorialDialogState does.
        var key = platformSpecific ? TutorialCharacterDialog.KeyForPlatform(dialogMessageKey) : dialogMessageKey;
        var dialog = TutorialCharacterDialog.Prepare(tutorial, dialogElementId, key);
        if (animated)
        {
            // The animated way takes closeOnClick along. The direct way below has to set it in a
            // call of its own.
            dialog?.EnableWithFightersInView(tutorial.viewControllersManager, unfolds, closeOnClick);
            return;
        }

        dialog?.Enable(unfolds);
        dialog?.SetOnClickClose(closeOnClick);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated) =>
        TutorialID_core.Find(dialogElementId)?.Disable(animated);
}

/// <summary>Closes a dialog.</summary>
public sealed class ScriptableTutorialHideDialog(string dialogElementId) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => TutorialID_core.Find(dialogElementId)?.Disable(animated);

    /// <summary>
    /// The step knows no message key, so going back enables the dialog without giving it a text.
    /// </summary>
    protected override void TakeBack(TutorialController tutorial, bool animated) => TutorialID_core.Find(dialogElementId)?.Enable(animated);
}

/// <summary>Lets a dialog follow a card of the hand.</summary>
public sealed class ScriptableTutorialSetupCardDialogAnchor(string dialogId, CardID card) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        // An unknown id, an element of another type and a dialog without the follower component
        // all end here: an error is logged and the tutorial goes on without the anchor.
        if ((TutorialID_core.Find(dialogId) as TutorialCharacterDialog)?.Object.Get<TutorialCardPanelDialog>() is not { } follower)
        {
            EngineLog.Write(LogKind.Error, "Nie znaleziono komponentu TutorialCardPanelDialog");
            return;
        }

        // While chapters are caught up on, the hand on the screen is behind the game.
        if (!animated)
            tutorial.Hand.RefreshForPlayer(card.PlayerID, true);
        follower.SetupAnchor(card);
    }
}

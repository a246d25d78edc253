namespace Client;

/// <summary>Gives the confirm button its icon, and says whether it works.</summary>
public sealed class ScriptableTutorialChangeConfirmButton(
    ConfirmButtonType confirmButtonType, ButtonInteractableResult buttonInteractableResult) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) =>
        tutorial.SetNewConfirmButtonState(confirmButtonType, buttonInteractableResult);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        tutorial.UndoNewConfirmButtonState();
        tutorial.gameplayController.RefreshMainButtons();
    }

    protected override void Animate(TutorialController tutorial, Action done)
    {
        tutorial.gameplayController.RefreshMainButtons();
        done();
    }
}

/// <summary>Lights an action of the turn; -1 none.</summary>
public sealed class ScriptableTutorialSetCurrentIndicatorIndex(int index) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => tutorial.SetCurrentIndicatorIndex(index);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.RemoveCurrentIndicatorIndex();
}

/// <summary>Sets what the player's panel adds to his move value.</summary>
public sealed class ScriptableTutorialSetBoostValue(int newBoostValue, int oldBoostValue) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => tutorial.VirtualBoostValue = newBoostValue;

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.VirtualBoostValue = oldBoostValue;
}

/// <summary>Starts or stops the swords on the button that ends the turn.</summary>
public sealed class ScriptableTutorialSetEndTurnAnimation(bool enable) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => Switch(tutorial, enable);

    protected override void TakeBack(TutorialController tutorial, bool animated) => Switch(tutorial, !enable);

    private static void Switch(TutorialController tutorial, bool on)
    {
        var buttons = tutorial.viewControllersManager.PlayersPanelController.PlayersPanelButtonContent;
        if (on)
            buttons.ShowAndPlaySwordsAnimation();
        else
            buttons.StopAndDisableSwordsAnimation();
    }
}

/// <summary>Notes a chapter as complete, and leaves time to read of it. It stays complete when the player goes back.</summary>
public sealed class ScriptableTutorialSetChapterAsComplete(int arc, int chapter) : TutorialViewStep
{
    private const float Delay = 2;

    protected override void Animate(TutorialController tutorial, Action done)
    {
        if (TutorialProgress.GetChapterProgress(arc, chapter) == TutorialChapterProgress.Complete)
        {
            done();
            return;
        }

        tutorial.CompleteChapter(arc, chapter);
        tutorial.Start(AnimationHelper_core.InvokeDelayed(Delay, done));
    }
}

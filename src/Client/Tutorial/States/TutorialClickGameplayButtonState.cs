/*
 * Waits for the one button that the step names and answers with the same action whichever it was.
 * OnEnter subscribes to that button's event alone, except for the confirm button, which arrives
 * through the override OnConfirmButtonClicked. Back button and active window are likewise opened
 * up only for the step that needs them.
 */
namespace Client;

/// <summary>Waits for one button of the game screen, and hears no other.</summary>
public sealed class TutorialClickGameplayButtonState : TutorialState<TutorialClickButtonEAD>
{
    public override ButtonInteractableResult ShouldBackButtonBeInteractable() =>
        When(Step.ButtonToClick == TutorialGameplayButton.UndoButton);

    public override ViewController? WhichViewControllerShouldBeActiveNow() =>
        Step.ButtonToClick == TutorialGameplayButton.FightClose ? FightWindow : null;

    public override void OnConfirmButtonClicked()
    {
        if (Step.ButtonToClick == TutorialGameplayButton.ConfirmButton)
            OnClicked();
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        // ConfirmButton has no case here because its click comes in through
        // OnConfirmButtonClicked; a new kind of button needs a case or such an override.
        switch (Step.ButtonToClick)
        {
            case TutorialGameplayButton.ManeuverButton:
                Hear(handler => Buttons.OnManeuverButtonClicked += handler, handler => Buttons.OnManeuverButtonClicked -= handler);
                break;
            case TutorialGameplayButton.SkipButton:
                Hear(handler => Buttons.OnSkipButtonClicked += handler, handler => Buttons.OnSkipButtonClicked -= handler);
                break;
            case TutorialGameplayButton.UndoButton:
                Hear(handler => Tutorial.OnDefaultUndoClickAction += handler, handler => Tutorial.OnDefaultUndoClickAction -= handler);
                break;
            case TutorialGameplayButton.FightClose:
                // Held in a local so that adding and removing the handler reach the same view.
                var summary = FightWindow.CombatSummaryView;
                Hear(handler => summary.OnCloseButtonClicked += handler, handler => summary.OnCloseButtonClicked -= handler);
                FightWindow.WaitAndSelect();
                break;
        }

        if (Step.HoldOnGamepad)
            Gamepad.ShowGamepadConfrimButtonPressedImage();
    }

    /// <summary>
    /// Runs for each step, whether or not HoldOnGamepad had shown the image.
    /// </summary>
    protected override void OnExit() => Gamepad.HideGamepadConfrimButtonPressedImage();

    /// <summary>
    /// An event cannot be passed as a value, so each case hands over one lambda to add the handler
    /// and one to remove it.
    /// </summary>
    private void Hear(Action<Action> add, Action<Action> remove) => Listen(add, remove, OnClicked);

    private void OnClicked() => TryAnswer(new TutorialClickButtonPAD(TheGame));
}

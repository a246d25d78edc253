/*
 * Turns a press of Back into the tutorial's own handling, a move of the focus, or a click on the
 * back button. OnControllerButtonDown sorts by mode and device, and GoBackFrom then decides by
 * where the focus is.
 */
using Area = Client.GamepadSelectableController.SelectableArea;

namespace Client;

// The gamepad's back button first leads the focus back to what is asked, and only from there takes a step back. The key does so at once.
public sealed partial class GameplayController
{
    private void OnControllerButtonDown(ActionType actionType)
    {
        // IsAtRest also guarantees a current state, on which the FocusOnToggles call below relies.
        if (actionType != ActionType.Back || !IsAtRest || OrvaneInputManager.Instance.IsCovered(Object))
            return;

        var area = Views.GamepadSelectableController.CurrentSelectableArea;
        if (gameModel.IsTutorialMode)
        {
            OnGamepadBackInTutorial();
        }
        else if (OrvaneInputManager.Instance.CurrentControllType == ControllType.KEYBOARD)
        {
            OnBackButtonClicked();
        }
        else if (HiddenWindow is not null || area == Area.TogglesInCard || !currentState!.FocusOnToggles())
        {
            GoBackFrom(area);
        }
    }

    private void GoBackFrom(Area area)
    {
        var gamepad = Views.GamepadSelectableController;
        // Read before the click below, which may change the answer.
        var wanted = WhichViewControllerShouldBeActiveNow();
        // From Cards with ActionOnMap false and no opened window wanted, for instance, all three
        // tests fail and Back counts as a click.
        if (area == Area.UpperPanel || (area == Area.Cards && gamepad.ActionOnMap)
            || (area != Area.Window && wanted is { State: ViewState.OPENED } and not (MaximizeOtherWindow or FightPhaseWindowController)
                && currentState is not ChooseCardsToPutBackState))
        {
            gamepad.ComeBack();
        }
        else
        {
            OnBackButtonClicked();
            if (wanted is CloseOrOpenDoorWindow)
                gamepad.FocusAtMap(false, true, true);
        }
    }
}

namespace Spare;

/// <summary>Switches the main buttons of the game screen on and off.</summary>
public static class MainButtons
{
    extension(PlayersPanelRightButtonsContent buttons)
    {
        public void SetManeuverButtonInteractable(bool interactable) => buttons.ManeuverButton.CustomInteractable = interactable;
    }
}

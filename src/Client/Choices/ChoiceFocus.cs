namespace Client;

/// <summary>Gives the gamepad's focus to the answers on or beside a card.</summary>
internal static class ChoiceFocus
{
    /// <returns>Always true: a panel has answers.</returns>
    public static bool FocusOn(this GamepadSelectableController gamepad, DecisionPanel panel)
    {
        gamepad.SelectTogglesInCard();
        panel.SelectFirstToggle();
        return true;
    }

    /// <returns>False when there are none.</returns>
    public static bool FocusOn(this GamepadSelectableController gamepad, CheckboxContent? options)
    {
        if (options is null)
            return false;
        gamepad.SelectTogglesInCard();
        options.RefreshGamepadSelectable();
        return true;
    }
}

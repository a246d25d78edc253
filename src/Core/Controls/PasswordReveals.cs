namespace Core;

/// <summary>Shows a password while a gamepad button is held.</summary>
public sealed class ShowPasswordOnGamepad : HubListener
{
    public ActionType buttonToShowPassword;
    public InputField? passwordInputField;
    public Image? gamepadIconInPassword;

    protected override void BecameActive()
    {
        base.BecameActive();
        Hub.OnButtonUp += HideOnRelease;
        ShowsPasswordOnEnter.Reveal(passwordInputField, false);
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        if (OrvaneInputManager.IsInputManagerInstanceActive)
            Hub.OnButtonUp -= HideOnRelease;
    }

    protected override void OnControllerButtonDown(ActionType buttonType) =>
        ShowsPasswordOnEnter.Reveal(passwordInputField, gamepadIconInPassword is { Color.A: > 0 }
            // one button, several actions
            && (buttonType == buttonToShowPassword || Actions.Player(0)!.Down(buttonToShowPassword.ToString())));

    private void HideOnRelease(ActionType buttonType)
    {
        if (buttonType == buttonToShowPassword)
            ShowsPasswordOnEnter.Reveal(passwordInputField, false);
    }
}

/// <summary>Shows a password while the pointer is over a trigger, or as long as a button says. Each time it begins hidden.</summary>
public sealed class ShowsPasswordOnEnter : Component
{
    public InputField? passwordInputField;
    public EventTrigger? showPassowrdEventTriger;

    public void OnShowPasswordRequested() => Reveal(passwordInputField, true);

    public void OnHidePasswordRequested() => Reveal(passwordInputField, false);

    /// <summary>For a button that shows the password until it is pressed again.</summary>
    public void OnTogglePasswordRequested() => Reveal(passwordInputField, passwordInputField?.ContentType == ContentType.Password);

    internal static void Reveal(InputField? field, bool shown)
    {
        field?.ContentType = shown ? ContentType.Standard : ContentType.Password;
        field?.RefreshLabel();
    }

    protected override void BecameActive() => OnHidePasswordRequested();

    protected override void FirstFrame()
    {
        showPassowrdEventTriger?.Add(EventKind.PointerEnter, _ => OnShowPasswordRequested());
        showPassowrdEventTriger?.Add(EventKind.PointerExit, _ => OnHidePasswordRequested());
    }
}

namespace Core;

/// <summary>The picture of the gamepad button that works a control of a window.</summary>
public sealed class GamepadButtonIcon : GamepadButtonIcon_core
{
    private const float FadeDuration = 0.3f;

    private Tween? _fade;

    public static GamepadButtonIcon Build(SceneObject parent, ActionType action) =>
        SceneObject.New<GamepadButtonIcon>("Glyph", parent, glyph =>
    {
        glyph.buttonType = action;
        glyph.alwaysVisible = true;
        glyph.canvasGroup = glyph.Size(44, 44).Object.Add<OpacityGroup>();
        // The cross is dark, and would be lost on a dark ground.
        if (action is >= ActionType.NavigationLeft and <= ActionType.NavigationDown)
            Ui.Picture(glyph.Object, "Ground", "disc-large", Theme.Cream).Stretch(-3);
        glyph.icon = Ui.Picture(glyph.Object, "Picture", null);
        glyph.icon.KeepAspect = true;
    });

    protected override string ActionTypeToIconName(ActionType action) => "ic_xbox_" + action switch
    {
        ActionType.Back or ActionType.CloseWindow => "b",
        ActionType.Next or ActionType.StartGame or ActionType.SpecialAction01 => "x",
        ActionType.Delete or ActionType.SpecialAction02 => "y",
        ActionType.Help => "view",
        ActionType.Settings or ActionType.PauseMenu => "menu",
        ActionType.NextTab or ActionType.AdditionalNavigationRight => "bumper_right",
        ActionType.PrevTab or ActionType.AdditionalNavigationLeft => "bumper_left",
        ActionType.NavigationLeft => "dpad_left",
        ActionType.NavigationRight => "dpad_right",
        ActionType.NavigationUp => "dpad_up",
        ActionType.NavigationDown => "dpad_down",
        ActionType.LeftStickHorizontal => "analog_left",
        ActionType.RightStickHorizontal => "analog_right",
        ActionType.RightTrigger => "trigger_right",
        ActionType.RightStickPressed => "analog_left_press",
        ActionType.LeftStickPressed => "analog_left_press_1",
        _ => "a",
    };

    protected override void Show() => Fade(1);

    protected override void Hide() => Fade(0);

    protected override void BecameInactive()
    {
        _fade?.Kill();
        base.BecameInactive();
    }

    private void Fade(float alpha)
    {
        _fade?.Kill();
        if (IsOn && canvasGroup!.Alpha != alpha)
            _fade = Tweens.Fade(canvasGroup, alpha, FadeDuration);
    }
}

namespace Core;

public enum ButtonKind { Menu, Main, Quiet, Danger }

// Buttons, and what every control gets: light, weight, sound, focus, tooltip and gamepad glyph.
public static partial class Ui
{
    /// <summary>On the face of a control, below its text, which stays bright: light under the pointer, dark while pressed.</summary>
    private static readonly ColorBlock Lights = new()
    {
        Normal = Color.White.WithAlpha(0),
        Highlighted = Color.White.WithAlpha(0.15f),
        Pressed = Theme.Ink.WithAlpha(0.35f),
        Selected = Color.White.WithAlpha(0.08f),
        Disabled = Color.White.WithAlpha(0),
        FadeDuration = Theme.QuickFade,
    };

    /// <summary>As wide as its caption needs. <paramref name="clicked"/> is called only while the button is in use.</summary>
    public static CustomInteractabilityButton_core Button(SceneObject parent, string text, ButtonKind kind = ButtonKind.Menu,
        string? icon = null, Action? clicked = null, TextStyle? style = null) =>
        Pressable(parent, NameFor(text, "Button"), clicked, button =>
        {
            var o = Arrange(button.Object, Axis.X, padding: Sides(text == "" ? 8 : 22));
            o.Size(height: kind == ButtonKind.Main ? 64 : Theme.ControlHeight).MinWidth(text == "" ? Theme.ControlHeight : 140);
            if (kind == ButtonKind.Main)
                o.Get<FadesOutOfUse>()!.Glow = Picture(o, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 2);
            Picture(o, "Face", "button-" + kind.ToString().ToLowerInvariant(), Color.White).Stretch(-Theme.ShadowMargin);
            button.TargetGraphic = Light(o, "button-face").Stretch(3);
            style ??= TextStyle.Button;
            if (icon is not null)
                Icon(o, icon, style.Size * 1.25f);
            if (icon is null || text != "")
                Text(o, text, style);
        });

    /// <summary>Turns a main button red, without its inviting glow, or back.</summary>
    public static void Warn(this Control mainButton, bool warns)
    {
        mainButton.Object.Child("Face")!.Get<Image>()!.Sprite = Theme.Sprite(warns ? "button-danger" : "button-main");
        mainButton.Object.Child("Glow")!.SetActive(!warns);
    }

    public static CustomInteractabilityButton_core RoundButton(SceneObject parent, string icon, string? tooltip = null, float size = 64,
        Action? clicked = null) =>
        Pressable(parent, NameFor(tooltip ?? "", icon), clicked, button =>
        {
            var o = button.Size(size, size).Object;
            Picture(o, "Face", "round", Color.White).Pin(width: size * 1.22f, height: size * 1.22f);
            button.TargetGraphic = Light(o, "disc-large").Pin(width: size, height: size);
            Icon(o, icon, size * 0.54f);
            if (tooltip is not null)
                button.Tooltip(tooltip);
        });

    /// <summary>A button with a look of its own: tiles, portraits, figures. All of its rectangle can be clicked.</summary>
    public static CustomInteractabilityButton_core Pressable(SceneObject parent, string name, Action? clicked,
        Action<CustomInteractabilityButton_core> build) =>
        Control<CustomInteractabilityButton_core>(parent, name, button =>
        {
            button.Object.Add<PressFeel>();
            build(button);
            if (clicked is null)
                return;
            button.Clicked += () =>
            {
                if (button.CustomInteractable)
                    clicked();
            };
        });

    /// <summary>Shown after the pointer has rested on it for a while.</summary>
    public static T Tooltip<T>(this T thing, string text, Pivot side = Pivot.Up) where T : IOnObject
    {
        var trigger = thing.Object.Get<TextTooltipTrigger>() ?? thing.Object.Add<TextTooltipTrigger>();
        trigger.tooltipPinnedPivot = side;
        trigger.localizationKey = text;
        trigger.localize = IsKey(text);
        thing.Object.Get<Graphic>()?.CatchesPointer = true;
        return thing;
    }

    /// <summary>Shows on its left end, while a gamepad is used, the button that works it. The window listens for that button.</summary>
    public static T Glyph<T>(this T thing, ActionType action) where T : IOnObject
    {
        var glyph = GamepadButtonIcon.Build(thing.Object, action);
        if (thing.Object.Get<LayoutElement>() is { PreferredWidth: > 0 and <= 80 })
            glyph.Pin(right: -14, bottom: -14, width: 34, height: 34);
        else
            glyph.Pin(left: -22);
        return thing;
    }

    /// <summary>What takes the focus of gamepad and keyboard for a control.</summary>
    public static SelectableComponent Focus(this Control control) => control.Object.Get<SelectableComponent>()!;

    private static T Control<T>(SceneObject parent, string name, Action<T> build) where T : Control, new() =>
        Control<T, SelectableComponentUI>(parent, name, build);

    private static T Control<T, TFocus>(SceneObject parent, string name, Action<T> build)
        where T : Control, new() where TFocus : SelectableComponent, new() =>
        SceneObject.New<T>(name, parent, control =>
        {
            var o = control.Object;
            control.Colors = Lights;
            o.Add<Image>(area => area.Color = Color.Clear);
            if (control is IPointerClick)
                o.Add<PlaySoundOnClick>();
            o.Add<CustomInteractabilityElement_core>();
            o.Add<FadesOutOfUse>();
            o.Add<TFocus>(focus => focus.selectableComponentGraphics = o.Add<FocusCorners>());
            build(control);
        });

    private static Image Light(SceneObject control, string sprite) => Picture(control, "Light", sprite, Color.White);
}

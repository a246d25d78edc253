namespace Core;

public enum ButtonKind { Menu, Main, Quiet, Danger }

// Buttons, and boxes to tick.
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

    public static Button Button(SceneObject parent, string name, string text, ButtonKind kind = ButtonKind.Menu, string? icon = null,
        Action? clicked = null)
    {
        var button = SceneObject.New<Button>(name, parent, b =>
        {
            var o = b.Object;
            o.Size(height: kind == ButtonKind.Main ? 64 : Theme.ControlHeight);
            if (kind == ButtonKind.Main)
                Picture(o, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 2);
            Picture(o, "Face", "button-" + kind.ToString().ToLowerInvariant(), Color.White).Stretch(-Theme.ShadowMargin);
            var light = Light(o, "button-face").Stretch(3);
            var size = kind == ButtonKind.Main ? 28 : Theme.TextSize;
            Row(o, "Content", content =>
            {
                content.Rect!.Stretch(16, 0, 16, 0);
                if (icon is not null)
                    Icon(content, icon, size * 1.3f);
                Text(content, "Text", text, size, "Capitals").Horizontal = Wrap.Overflow;
            }, align: Align.MiddleCentre);
            b.TargetGraphic = light;
            b.Colors = Lights;
            o.Add<PressFeel>();
            o.Add<FadesOutOfUse>();
        });
        // Listeners are no part of the object: a copy gets none.
        if (clicked is not null)
            button.Clicked += clicked;
        return button;
    }

    /// <summary>A box with a text beside it: square for a choice of its own, round for one of a group.</summary>
    public static Toggle Toggle(SceneObject parent, string name, string text, bool on = false, ToggleGroup? group = null,
        Action<bool>? changed = null)
    {
        var isRound = group is not null;
        var toggle = SceneObject.New<Toggle>(name, parent, t =>
        {
            var o = t.Object;
            o.Size(height: 40);
            var light = Light(o, "plate");
            SceneObject.New("Box", o, box =>
            {
                var rect = box.Rect!;
                rect.AnchorMin = new(0, 0.5f);
                rect.AnchorMax = new(0, 0.5f);
                rect.Pivot = new(0, 0.5f);
                rect.AnchoredPosition = new(5, 0);
                rect.SizeDelta = new(30, 30);
                Picture(box, "Ground", isRound ? "disc" : "box", isRound ? Theme.Ink : Color.White);
                if (isRound)
                    Picture(box, "Frame", "ring", Theme.Quiet);
                Picture(box, "Mark", isRound ? "disc" : "icon-check-mark", Theme.BrightOlive).Stretch(isRound ? 8 : 3);
            });
            Text(o, "Text", text).Rect!.Stretch(46, 0, 6, 0);
            t.TargetGraphic = light;
            t.Colors = Lights;
            t.Checkmark = o.Find("Box/Mark")!.Get<Image>();
            t.Group = group;
            t.SetQuietly(on);
            o.Add<PressFeel>(f => f.Depth = 0.015f);
            o.Add<FadesOutOfUse>();
        });
        if (changed is not null)
            toggle.Changed += changed;
        return toggle;
    }

    private static Image Light(SceneObject control, string sprite)
    {
        var light = Picture(control, "Light", sprite, Color.White);
        light.CatchesPointer = true;
        return light;
    }
}

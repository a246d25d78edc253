namespace Core;

public enum ButtonKind { Menu, Main, Quiet, Danger }

// Buttons, and boxes to tick.
public static partial class Ui
{
    /// <summary>Laid over a control: light under the pointer, dark while pressed.</summary>
    private static readonly ColorBlock Lights = new()
    {
        Normal = Color.White.WithAlpha(0),
        Highlighted = Color.White.WithAlpha(0.15f),
        Pressed = Theme.Ink.WithAlpha(0.35f),
        Selected = Color.White.WithAlpha(0.08f),
        Disabled = Color.White.WithAlpha(0),
        FadeDuration = Theme.QuickFade,
    };

    public static Button Button(SceneObject parent, string name, string text, ButtonKind kind = ButtonKind.Menu, string? icon = null, Action? clicked = null)
    {
        Button button = null!;
        SceneObject.New(name, parent, o =>
        {
            o.Size(height: kind == ButtonKind.Main ? 64 : Theme.ControlHeight);
            if (kind == ButtonKind.Main)
                Picture(o, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 2);
            Picture(o, "Face", "button-" + kind.ToString().ToLowerInvariant(), Color.White).Stretch(-Theme.ShadowMargin);
            var size = kind == ButtonKind.Main ? 28 : Theme.TextSize;
            Row(o, "Content", content =>
            {
                content.Rect!.Stretch(16, 0, 16, 0);
                if (icon is not null)
                    Icon(content, icon, size * 1.3f);
                Text(content, "Text", text, size, "Capitals").Horizontal = Wrap.Overflow;
            }, align: Align.MiddleCentre);
            var light = Picture(o, "Light", "button-face", Color.White).Stretch(3);
            light.CatchesPointer = true;
            button = o.Add<Button>(b => (b.TargetGraphic, b.Colors) = (light, Lights));
            o.Add<PressFeel>();
            o.Add<FadesOutOfUse>();
        });
        // Listeners are no part of the object: a copy gets none.
        if (clicked is not null)
            button.Clicked += clicked;
        return button;
    }

    /// <summary>A box with a text beside it: square for a choice of its own, round for one of a group.</summary>
    public static Toggle Toggle(SceneObject parent, string name, string text, bool on = false, ToggleGroup? group = null, Action<bool>? changed = null)
    {
        Toggle toggle = null!;
        var isRound = group is not null;
        SceneObject.New(name, parent, o =>
        {
            o.Size(height: 40);
            SceneObject.New("Box", o, box =>
            {
                var rect = box.Rect!;
                (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition, rect.SizeDelta) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f), new(5, 0), new(30, 30));
                Picture(box, "Ground", isRound ? "disc" : "box", isRound ? Theme.Ink : Color.White);
                if (isRound)
                    Picture(box, "Frame", "ring", Theme.Quiet);
                Picture(box, "Mark", isRound ? "disc" : "icon-check-mark", Theme.BrightOlive).Stretch(isRound ? 8 : 3);
            });
            Text(o, "Text", text).Rect!.Stretch(46, 0, 6, 0);
            var light = Picture(o, "Light", "plate", Color.White);
            light.CatchesPointer = true;
            toggle = o.Add<Toggle>(t =>
            {
                (t.TargetGraphic, t.Colors, t.Checkmark) = (light, Lights, o.Find("Box/Mark")!.Get<Image>());
                t.Group = group;
                t.SetQuietly(on);
            });
            o.Add<PressFeel>(f => f.Depth = 0.015f);
            o.Add<FadesOutOfUse>();
        });
        if (changed is not null)
            toggle.Changed += changed;
        return toggle;
    }
}

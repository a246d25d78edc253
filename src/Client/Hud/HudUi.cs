namespace Client;

/// <summary>The words that the frame of the game screen needs beside those of <see cref="Ui"/>.</summary>
internal static class HudUi
{
    public static readonly Vector2 TopLeft = new(0, 1), TopRight = new(1, 1);
    public static readonly Vector2 Left = new(0, 0.5f), Right = new(1, 0.5f);
    public static readonly Vector2 BottomLeft = new(0, 0), BottomRight = new(1, 0);

    /// <summary>The color of whoever has the turn.</summary>
    public static readonly Color Gold = Theme.Scheme;

    public static readonly TextStyle Count = TextStyle.Digits with { MinSize = TextStyle.LeastInGame, Color = Color.White };

    /// <summary>
    /// Puts the centre at a distance from a corner or an edge of the parent, counted inwards: mirrored views share numbers.
    /// </summary>
    public static T CentreFrom<T>(this T thing, Vector2 anchor, float x, float y, float width, float height = -1) where T : IOnObject
    {
        thing.PinTo(anchor, x, y, width, height).Object.Rect!.Pivot = new Vector2(0.5f);
        return thing;
    }

    /// <summary>As <see cref="CentreFrom"/>, but the distance is that of the nearest edges.</summary>
    public static T PinTo<T>(this T thing, Vector2 anchor, float x, float y, float width, float height = -1) where T : IOnObject =>
        thing.Pin(anchor.X == 0 ? x : null, anchor.X == 1 ? x : null, anchor.Y == 1 ? y : null, anchor.Y == 0 ? y : null,
            width, height < 0 ? width : height, x, y);

    /// <summary>An area that can be faded as a whole.</summary>
    public static OpacityGroup Group(SceneObject parent, string name) => Ui.Area(parent, name).Add<OpacityGroup>();

    /// <summary>Lets an object take the pointer without being seen.</summary>
    public static Image Catcher(SceneObject o) => o.Add<Image>(image => image.Color = Color.Clear);

    /// <summary>Rays around the centre of the parent, which turn once in the given time.</summary>
    public static Image Rays(SceneObject parent, float size, Color color, float seconds = 12)
    {
        var rays = Ui.Picture(parent, "Rays", "sunburst", color).Pin(width: size, height: size);
        rays.Object.Add<SpaceParticleEffect>(spin => spin.speed = new Vector3(0, 0, -360 / seconds));
        return rays;
    }

    /// <summary>The mark at the upper right corner of a button whose action can't be undone. It starts hidden.</summary>
    public static SceneObject Warning(SceneObject button, float inset = 6) => SceneObject.New("Warning", button, o =>
    {
        o.CentreFrom(TopRight, inset, inset, 36).Hidden();
        Ui.Picture(o, "Ground", "disc-large", Theme.Ink).CatchesPointer = true;
        Ui.Icon(o, "ic_warning", 26, Colors.GetColor(Colors.Endangered));
        var note = GlobalBubbleTooltipTrigger.AddTo(o, Pivot.Up);
        note.Setup("LKey_Cannot Be Undone", false);
        note.delay = 0.2f;
    });

    /// <summary>Shows the mark with what it has to tell; without a text it is hidden.</summary>
    public static void Warn(SceneObject mark, string? text)
    {
        if (text is not null)
            mark.Get<GlobalBubbleTooltipTrigger>()!.Setup(text, true);
        mark.SetActive(text is not null);
    }

    /// <summary>The picture of a gamepad button. It is seen only while a gamepad is used.</summary>
    public static SceneObject Glyph(SceneObject parent, ActionType action, Vector2 anchor, float x, float y) =>
        GamepadButtonIcon.Build(parent, action).CentreFrom(anchor, x, y, 34).Object;

    /// <summary>Fades from where it stands. What has faded out is switched off, and takes no clicks on its way.</summary>
    public static void FadeActive(this OpacityGroup group, bool visible, float seconds)
    {
        if (group.BlocksPointer == visible && seconds > 0)
            return;
        Tweens.KillAll(group);
        group.BlocksPointer = visible;
        group.Interactable = visible;
        if (seconds <= 0 || group.Object.Parent is not { ActiveInHierarchy: true })
        {
            group.Alpha = visible ? 1 : 0;
            group.Object.SetActive(visible);
            return;
        }

        group.Object.SetActive(true);
        Tweens.Fade(group, visible ? 1 : 0, seconds).OnComplete(() => group.Object.SetActive(visible));
    }

    /// <summary>A group that waits for <see cref="FadeActive"/>.</summary>
    public static OpacityGroup FadedOut(this OpacityGroup group)
    {
        group.FadeActive(false, 0);
        return group;
    }

    public static void Turn(this Place place, float degrees) => place.LocalAngles = new Vector3(0, 0, degrees);
}

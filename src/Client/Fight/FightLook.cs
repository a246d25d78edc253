namespace Client;

/// <summary>What the views of a fight share: their pictures, and the color, name and sign of each side.</summary>
internal static class FightLook
{
    public static readonly Vector2 Top = new(0.5f, 1), Middle = new(0.5f), Bottom = new(0.5f, 0);

    public static Sprite? Sprite(string name) => Resources.Sprite("Fight", name);

    /// <summary>A picture of the fight's atlas, stretched over its parent.</summary>
    public static Image Part(SceneObject parent, string name, string sprite, Color? color = null)
    {
        var image = Ui.Picture(parent, name, "", color ?? Color.White);
        image.Sprite = Sprite(sprite);
        image.Kind = image.Sprite?.Border == default ? ImageKind.Plain : ImageKind.Sliced;
        return image;
    }

    /// <summary>Holds a rectangle by a point of its own to the same point of its parent.</summary>
    public static Rectangle Pin(Rectangle? rect, Vector2 point, float x, float y, float width, float height)
    {
        rect!.AnchorMin = point;
        rect.AnchorMax = point;
        rect.Pivot = point;
        rect.AnchoredPosition = new Vector2(x, y);
        rect.SizeDelta = new Vector2(width, height);
        return rect;
    }

    /// <summary>A text that shrinks to stay in its rectangle.</summary>
    public static Label FittedText(SceneObject parent, string name, float size, string font, Color color, Align align = Align.MiddleCentre)
    {
        var label = Ui.Text(parent, name, "", size, font, color, align);
        label.BestFit = true;
        label.BestFitMin = (int)Theme.SmallSize;
        label.BestFitMax = (int)size;
        return label;
    }

    /// <summary>Cream text for painted ground, with an ink outline.</summary>
    public static Label PaintedText(SceneObject parent, string name, float size, string font, Align align = Align.MiddleCentre)
    {
        var label = FittedText(parent, name, size, font, Theme.Cream, align);
        label.Object.Add<Outline>(outline =>
        {
            outline.Color = Theme.Ink;
            outline.Distance = new Vector2(size / 24, -size / 24);
        });
        return label;
    }

    public static Color ColorOf(FightParticipantType side) => side == FightParticipantType.Attacker ? Theme.Attack : Theme.Defence;

    public static string NameOf(FightParticipantType side) =>
        LanguageManager.GetLocalized(side == FightParticipantType.Attacker ? "LKey_ATTACKER" : "LKey_DEFENDER").ToUpperInvariant();

    public static Sprite? SignOf(FightParticipantType side) =>
        SpritesManager.GetCardTypeIcon(side == FightParticipantType.Attacker ? CardType.Attack : CardType.Defense, false);

    /// <summary>Lets a value glide to its end. A newer glide of the same owner takes over; the completion runs in either case.</summary>
    public static Tween Glide(object owner, float from, float to, float seconds, Action<float> set, Action? done = null)
    {
        Tweens.KillAll(owner);
        set(from);
        var tween = Tweens.To(() => from, set, to, seconds, owner);
        return done is null ? tween : tween.OnKill(done);
    }
}

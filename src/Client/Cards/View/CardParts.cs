namespace Client;

/// <summary>The words in which the parts of a card are built. A card is 355 x 513 units.</summary>
internal static class CardParts
{
    public const string AtlasName = "Card Parts";

    /// <summary>The cream rim, and what is left inside it.</summary>
    public const float Edge = 11, InnerWidth = CardView.DefaultCardWidth - 2 * Edge;

    /// <summary>A picture of the card's own atlas, stretched over its parent.</summary>
    public static Image Part(SceneObject parent, string name, string sprite, Color? color = null)
    {
        var image = Ui.Picture(parent, name, "", color ?? Color.White);
        image.Sprite = Resources.Sprite(AtlasName, sprite);
        image.Kind = image.Sprite?.Border == default ? ImageKind.Plain : ImageKind.Sliced;
        return image;
    }

    /// <summary>A line of light around the card.</summary>
    public static Image Frame(SceneObject card, string name, Color color) => Part(card, name, "frame", color).Stretch(-14);

    /// <summary>A picture that is switched off and clear until it fades in.</summary>
    public static AnimatedLayout Layer(SceneObject parent, string name, string sprite, Color color)
    {
        var image = Part(parent, name, sprite, color.WithAlpha(0));
        image.Object.SetActive(false);
        return image.Object.Add<AnimatedLayout>();
    }

    /// <summary>Print on the card, over the whole parent. It may be smaller than any other text of the game.</summary>
    public static Label Text(SceneObject parent, string name, float size, string font, Color? color = null,
        Align align = Align.MiddleLeft) =>
        Text<Label>(parent, name, size, font, color, align);

    public static T Text<T>(SceneObject parent, string name, float size, string font, Color? color = null, Align align = Align.MiddleLeft)
        where T : Label, new() => SceneObject.New<T>(name, parent, label =>
    {
        label.Rect!.Stretch();
        label.Font = TextStyle.FontOf(font);
        label.Size = size;
        label.Align = align;
        label.Color = color ?? Theme.Cream;
        label.CatchesPointer = false;
    });

    /// <summary>A long text gets smaller, down to this size.</summary>
    public static Label Shrinking(this Label label, int smallest)
    {
        label.BestFit = true;
        label.BestFitMin = smallest;
        label.BestFitMax = (int)label.Size;
        return label;
    }

    /// <summary>Measured from the upper-left corner of the parent.</summary>
    public static T OnCard<T>(this T part, float x, float y, float width, float height) where T : Component
    {
        var rect = part.Rect!;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0, 1);
        rect.AnchoredPosition = new Vector2(x, -y);
        rect.SizeDelta = new Vector2(width, height);
        return part;
    }
}

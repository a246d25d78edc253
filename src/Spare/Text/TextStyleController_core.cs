/*
 * Copies a text style, held as data, onto a label and keeps an outline component in line with it.
 * This happens on creation if updateTextOnAwake is set, or whenever UpdateText is called with a
 * label.
 */
namespace Spare;

/// <summary>The look of a text as data.</summary>
public sealed record ScriptableTextStyle
{
    /// <summary>
    /// The properties can be set only while a style is created, so another look needs a new record,
    /// for example through "with".
    /// </summary>
    public string Font { get; init; } = "Text";
    public FontStyle FontStyle { get; init; }
    public int FontSize { get; init; } = 14;
    public int LineSpacing { get; init; } = 1;
    public bool RichText { get; init; }
    public Color Color { get; init; } = Color.White;
    public bool Outline { get; init; }
    public int Thickness { get; init; } = 1;
    public Color OutlineColor { get; init; } = Color.Black;
}

/// <summary>Gives a label such a look.</summary>
public sealed class TextStyleController_core : Component
{
    public ScriptableTextStyle style = new();
    public bool updateTextOnAwake = true;
    public Label? text;

    public void UpdateText(Label label)
    {
        label.Font = Resources.Font(style.Font);
        label.Style = style.FontStyle;
        // The upper limit of best fit follows the size, so fitting cannot make the text larger
        // than the style says.
        label.Size = label.BestFitMax = style.FontSize;
        label.LineSpacing = style.LineSpacing;
        label.Rich = style.RichText;
        label.Color = style.Color;
        // An outline already there is used again, so repeated calls do not pile them up.
        var outline = Object.Get<Outline>() ?? Object.Add<Outline>();
        outline.Color = style.OutlineColor;
        outline.Distance = new Vector2(style.Thickness);
        // A style without an outline also removes one that an earlier style left.
        if (!style.Outline)
            Objects.Destroy(outline);
    }

    protected override void Created()
    {
        // A label assigned beforehand wins over the one on the own object; with neither, nothing
        // is styled.
        if (updateTextOnAwake && (text ??= Object.Get<Label>()) is { } label)
            UpdateText(label);
    }
}

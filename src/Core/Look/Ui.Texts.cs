namespace Core;

// Texts. Wherever a word takes a text, one that begins with "LKey_" is a key and follows the language.
public static partial class Ui
{
    public static Label Text(SceneObject parent, string text, TextStyle style) => Styled<Label>(parent, text, style);

    /// <summary>A text that may hold pictures, as in "&lt;icon=ic_warning&gt;".</summary>
    public static TextWithIcon_Core IconText(SceneObject parent, string text, TextStyle style) =>
        Styled<TextWithIcon_Core>(parent, text, style);

    /// <summary>A label without a style, for print on cards and pieces.</summary>
    public static Label Text(SceneObject parent, string name, string text, float size = Theme.TextSize, string font = "Text",
        Color? color = null, Align align = Align.MiddleLeft) =>
        SceneObject.New<Label>(name, parent, label =>
        {
            new TextStyle(font, size) { Color = color ?? Theme.Cream, Align = align }.ApplyTo(label);
            label.Text = text;
            label.CatchesPointer = false;
        });

    /// <summary>Gives a label another key or text.</summary>
    public static void Say(this Label label, string text)
    {
        if (!IsKey(text))
            label.SayAsItIs(text);
        else
            (label.Object.Get<Localize>() ?? label.Object.Add<Localize>()).SetKey(text);
    }

    /// <summary>For what players wrote and for finished texts: never taken for a key.</summary>
    public static void SayAsItIs(this Label label, string text)
    {
        label.Object.Get<Localize>()?.Clear();
        if (label is TextWithIcon_Core withIcons)
            withIcons.SetText(text);
        else
            label.Text = text;
    }

    /// <summary>The text of a button, option or tab.</summary>
    public static Label Caption(this Control control) => control.Object.GetInChildren<Label>(inactive: true)!;

    /// <summary>The head of a part of a sheet: gold, with a rule behind it.</summary>
    public static Label SectionHead(SceneObject parent, string text)
    {
        var row = Row(parent, NameFor(text, "Head"), head =>
        {
            Text(head, text, TextStyle.SectionHead);
            Picture(head, "Rule", "rule", Theme.Gold.WithAlpha(0.45f)).InLine(0, 14).Flexible();
        }, gap: 16);
        return row.Size(height: 52).GetInChildren<Label>(inactive: true)!;
    }

    private static bool IsKey(string text) => text.StartsWith(LanguageManager.BetaPrefix, StringComparison.Ordinal);

    private static string NameFor(string text, string otherwise) =>
        (IsKey(text) ? text[LanguageManager.BetaPrefix.Length..] : text is { Length: > 0 and < 30 } ? text : otherwise).Replace('/', ' ');

    private static T Styled<T>(SceneObject parent, string text, TextStyle style) where T : Label, new() =>
        SceneObject.New<T>("Text", parent, label =>
        {
            style.ApplyTo(label);
            label.CatchesPointer = false;
            label.Say(text);
            label.Object.Add<NaturalSize>();
        });
}

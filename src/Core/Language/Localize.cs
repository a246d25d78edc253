/*
 * Writes localized text to a label whenever its component becomes active or its key is set. The
 * base class decides when to write and to which component; Localize finds the text by its key,
 * applies the letter case and hands it to Show. Subclasses can replace the lookup in Compose and
 * keep the rest.
 */
namespace Core;

/// <summary>
/// Unknown acts like Regular. A value outside the list formats to an empty text, which Show
/// ignores.
/// </summary>
public enum StringFormatType { Unknown = 0, Regular = 1, Lower = 2, Upper = 3 }

/// <summary>Keeps the label on its object in the player's language.</summary>
public abstract class LocalizedLabel : Component
{
    public abstract void OnLocalize();

    protected override void BecameActive() => OnLocalize();

    /// <summary>An empty text leaves the label as it is.</summary>
    protected void Show(string text)
    {
        if (text == "")
            return;
        // An object with a TextWithIcon_Core gets its text through that, and its Label is not
        // written directly.
        if (Object.Get<TextWithIcon_Core>() is { } withIcons)
            withIcons.SetText(text);
        else
            Object.Get<Label>()?.Text = text;
    }
}

/// <summary>Shows the text of a key.</summary>
[Cloneable]
public class Localize : LocalizedLabel
{
    [Configured] public string key = "";
    [Configured] public StringFormatType stringFormatType = StringFormatType.Regular;
    [Configured] public bool useTextComponentValueIfLocalizeKeyEmpty = true;

    public static string Format(string text, StringFormatType format) => format switch
    {
        StringFormatType.Unknown or StringFormatType.Regular => text,
        StringFormatType.Lower => text.ToLowerInvariant(),
        StringFormatType.Upper => text.ToUpperInvariant(),
        _ => "",
    };

    public void SetKey(string newKey)
    {
        key = newKey;
        OnLocalize();
    }

    /// <summary>Leaves the label to whoever writes it next.</summary>
    public void Clear()
    {
        // Both steps are needed: with the flag still set, the next OnLocalize would take the
        // label's text as the key.
        key = "";
        useTextComponentValueIfLocalizeKeyEmpty = false;
    }

    public override void OnLocalize()
    {
        // The label's own text becomes the key and is kept, so later calls look up that key and
        // not the translation shown by then.
        if (key == "" && useTextComponentValueIfLocalizeKeyEmpty)
            key = Object.Get<Label>()?.Text ?? "";
        if (key != "")
            SetLabelValue(Compose());
    }

    public string formatString(string text) => Format(text, stringFormatType);

    protected virtual string Compose() => LanguageManager.GetLocalized(key);

    protected void SetLabelValue(string text) => Show(formatString(text));
}

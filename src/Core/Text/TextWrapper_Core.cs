namespace Core;

/// <summary>Shows a line of text, ended with dots when it is wider than its label.</summary>
public sealed class TextWrapper_Core : Component
{
    private const string WrappingText = "...";

    private string _text = "";
    private bool _isKey;

    public enum WrappingMode { OFF = 0, WIDTH_WRAPP = 1 }

    public Label wrappedText => field ??= Object.Get<Label>()!;
    public WrappingMode CurrentMode { get; private set; } = WrappingMode.WIDTH_WRAPP;

    /// <summary>What players wrote is shown as it stands, tags too. Give it a width, or make it flexible.</summary>
    public static TextWrapper_Core Build(SceneObject parent, TextStyle style)
    {
        var label = Ui.Text(parent, "", style with { OneLine = true });
        label.Rich = false;
        return label.Object.Add<TextWrapper_Core>();
    }

    public void SetText(string text, bool isKey = false) => SetText(text, CurrentMode, isKey);

    public void SetText(string text, WrappingMode mode, bool isKey = false)
    {
        _text = text;
        _isKey = isKey;
        CurrentMode = mode;
        RefreshWrap();
    }

    /// <summary>For a row in which something follows the text: it takes the width that it needs, up to a limit.</summary>
    public void SetTextWithin(string text, float mostWidth)
    {
        this.Size(width: Math.Min(MathF.Ceiling(wrappedText.MeasureWidth(text)) + 2, mostWidth));
        SetText(text);
    }

    public void RefreshWrap()
    {
        var (label, text) = (wrappedText, _isKey ? LanguageManager.GetLocalized(_text) : _text);
        // A label that shrinks does so first.
        var room = Rect!.Size.X * (label.BestFit ? label.Size / label.BestFitMin : 1);
        label.Text = CurrentMode == WrappingMode.OFF || label.MeasureWidth(text) <= room ? text : Shorten(text, room);
    }

    protected override void BecameActive() => RefreshWrap();

    protected override void RectangleChanged() => RefreshWrap();

    private string Shorten(string text, float room)
    {
        for (var length = text.Length - 1; length > 0; length--)
            if (!char.IsLowSurrogate(text[length]) && wrappedText.MeasureWidth(text[..length] + WrappingText) <= room)
                return text[..length] + WrappingText;
        return text;
    }
}

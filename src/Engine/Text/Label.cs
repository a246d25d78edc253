namespace Engine;

public enum Wrap { Wrap, Overflow }

public enum Cut { Overflow, Truncate }

/// <summary>A text on a canvas.</summary>
public class Label : Graphic
{
    public string Text { get; set; } = "";
    public Font Font { get; set; } = new("");
    public FontStyle Style { get; set; }
    public float Size { get; set; } = 14;
    public float LineSpacing { get; set; } = 1;
    public bool Rich { get; set; } = true;
    public Align Align { get; set; }
    public Wrap Horizontal { get; set; }
    public Cut Vertical { get; set; }
    public bool AlignByGeometry { get; set; }
    public bool BestFit { get; set; }
    public int BestFitMin { get; set; } = 10;
    public int BestFitMax { get; set; } = 40;

    /// <summary>The text as it stands now; laid out at once when it is out of date.</summary>
    public TextLayout Laid => TextLayout.Empty;
    public event Action? LaidOut { add { } remove { } }

    public float PreferredWidth => 0;
    public float PreferredHeight => 0;
    public float MeasureWidth(string text) => 0;
    public float MeasureHeight(string text, float width) => 0;
}

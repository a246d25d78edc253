namespace Engine;

public enum Wrap { Wrap, Overflow }

public enum Cut { Overflow, Truncate }

/// <summary>Everything but the text itself that decides where its characters stand.</summary>
internal readonly record struct TextFormat
{
    public float Size { get; init; }
    public float LineSpacing { get; init; }
    public Align Align { get; init; }
    public Wrap Horizontal { get; init; }
    public Cut Vertical { get; init; }
    public bool ByGeometry { get; init; }

    /// <summary>0: no best fit.</summary>
    public int FitMin { get; init; }
    public int FitMax { get; init; }

    /// <summary>The share of their width that letters keep at least.</summary>
    public float Narrowest { get; init; }
    public Box Room { get; init; }
}

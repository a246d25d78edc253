namespace Engine;

internal enum LetterKind : byte
{
    /// <summary>Draws something, or takes room as if it did.</summary>
    Ink,

    /// <summary>A space at which a line may end.</summary>
    Gap,

    /// <summary>Ends its line.</summary>
    LineEnd,

    /// <summary>Part of a tag, or of a pair whose first half stands for both: nothing to see.</summary>
    Hidden,
}

/// <summary>One character of a stored text.</summary>
internal struct Letter
{
    public Glyph? Glyph;
    public FontFace? Face;

    /// <summary>To the next pen position, as a fraction of the type size.</summary>
    public float Advance;

    /// <summary>Where the pen stands: local units from the rectangle's pivot.</summary>
    public float Pen;

    /// <summary>At the start of a paragraph: where its further lines begin, as a fraction of the type size.</summary>
    public float Indent;

    public Color Color;
    public bool HasColor;

    /// <summary>A line may end before it although there is no space.</summary>
    public bool MayStartLine;
    public LetterKind Kind;
}

/// <summary>One laid-out line. <see cref="Width"/> leaves out the spaces that hang over its end.</summary>
internal record struct TextLine(int Start, int End, float Width)
{
    public float Left { get; set; }

    /// <summary>From there to the first character; part of the width.</summary>
    public float Indent { get; init; }
    public float Base { get; set; }
}

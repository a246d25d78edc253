namespace Client;

/// <summary>When a part of a rule text is introduced by its moment.</summary>
internal enum CardTextHeader
{
    WhenAsked,
    Always,
    Never,
}

/// <summary>
/// One part of a card's rule text: its moment, and a text with keys in braces. "{Draw1Card}" stands for the text of LKey_Draw1Card,
/// "{4_00_1}" for that of LKey_CardEffect_4_00_1.
/// </summary>
internal sealed record CardTextPart(TimingType Timing, string Text)
{
    public CardTextHeader Header { get; init; }

    /// <summary>Little Red's basket symbol beside the part.</summary>
    public DescriptionElementType Symbol { get; init; }

    /// <summary>Takes the place of the kind that follows from the moment.</summary>
    public DescriptionElementType Kind { get; init; }

    /// <summary>Left out when this moment is asked for.</summary>
    public TimingType? HiddenAt { get; init; }

    /// <summary>
    /// Whether the part belongs to the moment asked for; "invalid" asks for all, and as a part's own moment belongs to all.
    /// </summary>
    public bool IsShownAt(TimingType timing) =>
        timing != HiddenAt && (timing == Timing || timing == TimingType.Invalid || Timing == TimingType.Invalid);
}

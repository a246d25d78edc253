namespace Client;

/// <summary>The measures of a row of cards, in units of the canvas.</summary>
public sealed record CardRowStyle
{
    public static readonly CardRowStyle Hand = new() { Spacing = 8, MinSpacing = -140, Sink = -0.01f, Tilt = -0.7f };

    public static readonly CardRowStyle Window = new() { Scale = 0.7f, Spacing = 11.5f, MinSpacing = -220, Sink = -0.01f, Tilt = -0.5f };

    /// <summary>Another player's hand under his panel: it hangs from the row's upper edge and begins at its right end.</summary>
    public static readonly CardRowStyle HeroPanel = new() { Scale = 0.13f, Spacing = -10, MinSpacing = -42, Side = 1, OnlyShows = true };

    public static readonly CardRowStyle HeroPanelMirrored = HeroPanel with { Side = -1 };

    /// <summary>None: the cards grow with the screen.</summary>
    public float? Scale { get; init; }

    /// <summary>The gap between two cards while there is room; they overlap below 0.</summary>
    public float Spacing { get; init; }
    public float MinSpacing { get; init; }
    public float Sink { get; init; }
    public float Tilt { get; init; }

    /// <summary>Where a short row stands: -1 left, 0 in the middle, 1 right.</summary>
    public int Side { get; init; }

    /// <summary>The cards take no pointer and never glide: their ways would tell which is which.</summary>
    public bool OnlyShows { get; init; }
}

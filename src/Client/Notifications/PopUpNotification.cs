namespace Client;

/// <summary>What a card at the upper edge of the screen tells, as far as each part is given.</summary>
public sealed record PopUpNotification
{
    public string Title { get; init; } = "";
    public string Message { get; init; } = "";
    public Sprite? MainImage { get; init; }

    /// <summary>Stands before the title.</summary>
    public Sprite? MainIcon { get; init; }

    public Color MainIconColor { get; init; } = Color.White;

    /// <summary>It waits until no fight is under way: it could give away a hidden card.</summary>
    public bool WaitsForFight { get; init; }

    /// <summary>It stays longer than others until this is true, or for a while.</summary>
    public Func<bool>? IsDone { get; init; }

    /// <summary>It comes only where it hides no fighter, and leaves when one gets under it and there is no other place.</summary>
    public bool YieldsToFighters { get; init; }

    /// <summary>In seconds, for a card that waits to be done.</summary>
    public float LongestTime { get; init; } = 25;

    /// <summary>Whether its sender is online. None without a sender.</summary>
    public bool? IsOnline { get; init; }

    /// <summary>The room into which a press on the card leads.</summary>
    public string RoomToEnter { get; init; } = "";

    /// <summary>The room whose chat a press on the card opens, as long as the player is there.</summary>
    public string RoomToAnswer { get; init; } = "";

    /// <summary>The title in the rulebook that a press on the card opens.</summary>
    public string RuleToShow { get; init; } = "";

    /// <summary>Only then is the card a button.</summary>
    public bool LeadsSomewhere => RoomToEnter != "" || RuleToShow != "" || RoomToAnswer != "";
}

namespace Client;

/// <summary>What a row of the chat window shows: a message of a player, or a piece of news.</summary>
public sealed record ChatRow
{
    public string Title { get; init; } = "";
    public string Message { get; init; } = "";

    /// <summary>Milliseconds since 1970, UTC. None is shown for 0.</summary>
    public long SendTime { get; init; }

    public Color TitleBackgroundColor { get; init; } = Theme.Quiet;
    public Color MessageBackgroundColor { get; init; } = Theme.FrameGrey.WithAlpha(0.5f);

    /// <summary>What a player has written. None for news.</summary>
    public ChatMessageInfo_core? Sent { get; init; }

    /// <summary>Whether the sender is online. None for news.</summary>
    public bool? IsOnline { get; init; }

    public Sprite? HeroAvatar { get; init; }
    public Sprite? HeroChatPattern { get; init; }

    /// <summary>The room into which the button of a piece of news leads. Without it there is no button.</summary>
    public string RoomToEnter { get; init; } = "";
}

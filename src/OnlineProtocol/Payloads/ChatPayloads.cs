namespace OnlineProtocol;

/// <summary>What a player says.</summary>
public sealed record ChatText(string Text);

/// <summary>Asks for the history of a room, or of <see cref="Protocol.GlobalChat"/>.</summary>
public sealed record ChatRequest(string Channel);

/// <summary>A text with the sender and the time that the server has set.</summary>
/// <param name="ActorId">-1 outside a room.</param>
public sealed record ChatRecord(string UserId, string SenderName, int ActorId, string Text, long Time);

/// <summary>The last records of a channel, oldest first.</summary>
public sealed record ChatHistory(IReadOnlyList<ChatRecord> Records);

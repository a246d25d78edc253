namespace Orvane.Logic;

/// <summary>Base of what a game tells about one actor of an online room.</summary>
public record ActorCustomData_Core;

/// <summary>Base of what a game shows of an online room to everybody in the lobby.</summary>
public record RoomPublicCustomData_Core;

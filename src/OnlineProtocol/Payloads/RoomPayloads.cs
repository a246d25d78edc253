using System.Text.Json;

namespace OnlineProtocol;

/// <summary>Somebody in a room: a person with or without a seat, or a computer player.</summary>
/// <param name="UserId">Empty for a computer player that the owner has added.</param>
/// <param name="Seat">Also the player's id in the game; -1 without a seat.</param>
/// <param name="CustomData">The game's actor data, as JSON.</param>
public sealed record ActorInfo(int ActorId, string UserId, string Name, PlayerType PlayerType, int Seat, string CustomData, bool Abandoned);

/// <summary>What became of an invitation.</summary>
public enum InvitationState { Invalid, Sent, Accepted, Declined }

/// <summary>A user who was asked into a room.</summary>
public sealed record Invitation(string UserId, InvitationState State);

/// <summary>All that those in a room know of it, apart from the game.</summary>
/// <param name="MasterId">The user whose device plays for the computer and for those who are away.</param>
/// <param name="Present">The users who are there now.</param>
public sealed record RoomState(
    RoomLabel Label, string OwnerId, string MasterId, IReadOnlyList<ActorInfo> Actors, IReadOnlyList<string> Present,
    IReadOnlyList<Invitation> Invitations);

/// <summary>Takes a seat. The server goes by the account's name, whatever stands here.</summary>
public sealed record JoinGameOpData(string? ActorName = null, JsonElement? ActorCustomData = null);

/// <summary>Adds, changes or removes a computer player. What is left out stays as it is.</summary>
public sealed record AIActorOpData(
    int ActorId = -1, PlayerType? PlayerType = null, string? ActorName = null, JsonElement? ActorCustomData = null);

/// <summary>Why somebody has given up his seat.</summary>
public enum AbandonReason_core { Invalid, TimeLimitExceeded, Surrender, AccountDeleted }

/// <summary>Somebody has given up his seat.</summary>
public sealed record ActorAbandoned(int ActorId, AbandonReason_core Reason);

/// <summary>Actors whose time runs out at the timestamp, or has.</summary>
public sealed record TimeNotice(IReadOnlyList<int> ActorIds, long Timestamp);

/// <summary>One move of a game.</summary>
/// <param name="Number">How many moves came before it.</param>
/// <param name="Steps">The count of done steps after it. Chance depends on it, so all devices must agree.</param>
public sealed record MoveMessage(int Number, int PlayerId, byte[] Data, int Steps);

/// <summary>The game after a count of moves.</summary>
/// <param name="Save">The model's text, zipped, in Base64; empty before the start.</param>
public sealed record SaveMessage(int Moves, string Save);

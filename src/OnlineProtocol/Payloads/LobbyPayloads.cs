using System.Text.Json.Serialization;

namespace OnlineProtocol;

/// <summary>
/// The milliseconds that a player has for a move. Rooms store them, so another time is a new line. Each has a text such as
/// <c>LKey_TimeLimitForMove_OneDay</c>, but for the time of a <see cref="LiveGame"/>.
/// </summary>
public enum TimeLimit
{
    NoLimit = 0,
    FiveMinutes = 300_000,
    OneDay = 86_400_000,
    TwoDays = 172_800_000,
    ThreeDays = 259_200_000,
    OneWeek = 604_800_000,
}

/// <summary>
/// The kind of game in which all stay at the table until its end. Its minutes are also told by the texts <c>LKey_Room Live Hint</c>,
/// <c>LKey_Live Game Is Kept</c> and <c>LKey_LiveGameDesc_0</c>.
/// </summary>
public static class LiveGame
{
    public const TimeLimit Limit = TimeLimit.FiveMinutes;
}

/// <summary>How far a room has come.</summary>
public enum RoomLobbyState { Invalid, Open, Full, GameStarted, GameEnded }

/// <summary>Asks for a new room.</summary>
/// <param name="TimeLimit">A value of <see cref="OnlineProtocol.TimeLimit"/>.</param>
/// <param name="CustomData">The game's public room data, as JSON.</param>
/// <param name="State">Makes a copy of a room from what <see cref="Procedures.GetRoomState"/> answered.</param>
public sealed record CreateMatchRequest(
    string Name = "", bool PasswordProtected = false, string Password = "", int TimeLimit = 0, string CustomData = "", int MaxPlayers = 2,
    [property: JsonPropertyName("stringified_state")] string State = "");

/// <summary>Names a room.</summary>
public sealed record MatchRequest(string MatchId);

/// <summary>What lists show of a room.</summary>
public sealed record RoomLabel(
    string MatchId, string Name, RoomLobbyState LobbyState, bool PasswordProtected, int MaxPlayers, int ActorsCount, TimeLimit TimeLimit,
    string CustomData)
{
    [JsonIgnore]
    public bool IsStarted => LobbyState >= RoomLobbyState.GameStarted;
}

/// <summary>The open rooms, newest first.</summary>
public sealed record LobbyMatches(IReadOnlyList<RoomLabel> Matches);

/// <summary>An actor whose turn it is.</summary>
public sealed record CurrentActor(int ActorId, string ActorName);

/// <summary>A room in which a user has a seat.</summary>
public sealed record MatchDataInUserGames(RoomLabel Label, int ActorId, IReadOnlyList<CurrentActor> CurrentActors);

/// <summary>Asks for one of the <see cref="Collections"/>.</summary>
public sealed record StorageRequest(string Collection, string UserId = "", int Limit = 10);

/// <summary>An entry of a collection.</summary>
public sealed record StorageObject<T>(string Key, T Value);

/// <summary>The entries of a collection.</summary>
public sealed record StorageList<T>(IReadOnlyList<StorageObject<T>> Objects);

/// <summary>What the operator asks about a room or a user.</summary>
public sealed record OperatorRequest(string MatchId = "", string UserId = "", [property: JsonPropertyName("a_dev")] string Phrase = "");

namespace CoreOnline;

/// <summary>What lists show of a room.</summary>
public interface IRoomLabel_core
{
    string GetRoomId();
    string GetRoomName();
    RoomPublicCustomData_Core? GetRoomPublicCustomData();
    RoomLobbyState GetLobbyState();
    bool IsPasswordProtected();
    int GetMaxPlayers();
    int GetActorsCount();
    TimeLimit GetTimeLimit();
}

/// <summary>A room in which the player has a seat.</summary>
public interface ISavedRoom_core : IRoomLabel_core
{
    int GetActorId();

    /// <summary>Whose turn it is.</summary>
    IReadOnlyList<CurrentActor> GetCurrentActors();

    bool IsActorCurrentActor() => GetCurrentActors().Any(actor => actor.ActorId == GetActorId());
}

/// <summary>A room of the lobby. It never changes, so everybody may keep it.</summary>
public class RoomLabel_core(RoomLabel label, RoomPublicCustomData_Core? customData) : IRoomLabel_core
{
    public string GetRoomId() => label.MatchId;
    public string GetRoomName() => label.Name;
    public RoomPublicCustomData_Core? GetRoomPublicCustomData() => customData;
    public RoomLobbyState GetLobbyState() => label.LobbyState;
    public bool IsPasswordProtected() => label.PasswordProtected;
    public int GetMaxPlayers() => label.MaxPlayers;
    public int GetActorsCount() => label.ActorsCount;
    public TimeLimit GetTimeLimit() => label.TimeLimit;
}

/// <summary>One of the player's saved games.</summary>
public sealed class SavedRoom_core(MatchDataInUserGames game, RoomPublicCustomData_Core? customData)
    : RoomLabel_core(game.Label, customData), ISavedRoom_core
{
    public int GetActorId() => game.ActorId;
    public IReadOnlyList<CurrentActor> GetCurrentActors() => game.CurrentActors;
}

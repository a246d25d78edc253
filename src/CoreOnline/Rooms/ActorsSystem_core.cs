/*
 * Answers questions about the actors from the room state that the line holds at that moment, and
 * keeps no copy, so outside a room there are no actors and lookups give null or -1. Changes to
 * computer players go to the server as messages, and show here once a new state has come.
 * RoomSystem_core gets its instance from the game, replaces the state and then calls TellChange.
 */
namespace CoreOnline;

/// <summary>Reads the actors off the room's state. A game derives its own for what it knows of seats and heroes.</summary>
public class ActorsSystem_core(ServerLine line) : IActorsSystem_core
{
    public event SimpleOnlineEvent_core? OnActorsInRoomDataChanged;

    private IReadOnlyList<ActorInfo> Actors => line.Room?.Actors ?? [];

    public List<IActorData_core> GetActorsDataList() => [.. Actors.Select(ToData)];

    public IActorData_core? GetLocalPlayerActorData() => line.LocalActor is { } actor ? ToData(actor) : null;

    public int GetLocalPlayerInGameId() => line.LocalActor?.Seat ?? -1;

    /// <summary>
    /// Without the check of the seat, asking for -1 would find the first actor who has none.
    /// </summary>
    public int GetActorIdForInGameId(int inGameId) => GetIdOf(actor => actor.Seat >= 0 && actor.Seat == inGameId);

    /// <summary>
    /// Actors without a user id are passed over, so an empty id finds nobody.
    /// </summary>
    public int GetActorIdForUserID(string? userId) => GetIdOf(actor => actor.UserId != "" && actor.UserId == userId);

    public bool IsLocalPlayerRoomOwner() => line.IsOwner;

    public bool IsRoomOwner(int actorId) => Find(actorId) is { UserId: not "" and var user } && user == line.Room?.OwnerId;

    public bool IsPlayerWithIDLocal(int actorId) => line.LocalActor?.ActorId == actorId;

    /// <summary>
    /// An actor can stay in the list while his user is away, so being found is not enough.
    /// </summary>
    public bool IsActorInRoom(int actorId) => Find(actorId) is { } actor && line.Room?.Present.Contains(actor.UserId) == true;

    public bool HasLostSeat(int actorId) => Find(actorId) is { Abandoned: true };

    public bool IsPlayerReady(int actorId) => IsReady(Find(actorId));

    public bool IsLocalPlayerReadyToPlay() => IsReady(line.LocalActor);

    /// <summary>
    /// Also true when nobody has a seat; CanGameBeStarted therefore compares the number of players
    /// first.
    /// </summary>
    public bool AreAllPlayersReadyToPlay() => Actors.Where(actor => actor.Seat >= 0).All(IsReady);

    public bool AddAIPlayerToRoom(PlayerType playerType, string? name, ActorCustomData_Core? customData) =>
        playerType.IsAI() && !string.IsNullOrEmpty(name)
        && TellAsOwner(RoomOpCode.ADD_AI_ACTOR, new AIActorOpData(-1, playerType, name, RoomSystem_core.ToJson(customData)));

    public bool ModifyAIPlayerInRoom(
        int actorId, string? name, PlayerType playerType, ActorCustomData_Core? customData, bool changeName, bool changeType,
        bool changeData)
    {
        // Parts that are not to change are sent as null, and the checks below look only at the
        // parts that are: with changeName false, an empty name is no obstacle.
        var change = new AIActorOpData(
            actorId, changeType ? playerType : null, changeName ? name : null, changeData ? RoomSystem_core.ToJson(customData) : null);
        return (!changeType || playerType.IsAI()) && (!changeName || !string.IsNullOrEmpty(name))
            && TellAsOwner(RoomOpCode.UPDATE_AI_ACTOR, change);
    }

    public bool DeleteAIPlayer(int actorId) => TellAsOwner(RoomOpCode.REMOVE_AI_ACTOR, new AIActorOpData(actorId));

    internal void TellChange() => OnActorsInRoomDataChanged?.Invoke();

    internal ActorInfo? Find(int actorId) => Actors.FirstOrDefault(actor => actor.ActorId == actorId);

    internal IActorData_core ToData(ActorInfo actor) =>
        new ActorData(actor.ActorId, line.Clean(actor.Name), actor.PlayerType, actor.Seat, line.Game.ReadActorData(actor.CustomData));

    private int GetIdOf(Func<ActorInfo, bool> isWanted) => Actors.FirstOrDefault(isWanted)?.ActorId ?? -1;

    /// <summary>
    /// The game judges by the actor's custom data and the room's size; without an actor or a room
    /// the answer is false.
    /// </summary>
    private bool IsReady(ActorInfo? actor) =>
        actor is not null && line.Room is { } room && line.Game.IsReady(line.Game.ReadActorData(actor.CustomData), room.Label.MaxPlayers);

    /// <summary>
    /// False tells the caller that he isn't the owner and nothing was sent; true doesn't mean that
    /// the server has agreed.
    /// </summary>
    private bool TellAsOwner(RoomOpCode code, AIActorOpData data)
    {
        if (line.IsOwner)
            line.Tell(code, data);
        return line.IsOwner;
    }

    private sealed record ActorData(int ActorID, string ActorName, PlayerType PlayerType, int InGameID,
        ActorCustomData_Core? ActorCustomData)
        : IActorData_core;
}

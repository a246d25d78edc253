/*
 * Keeps the actor and the state of one seat and leaves the drawing to a subclass. Data comes in
 * through SetPlayerInfo, which derives the state and calls Show; clicks go out through the
 * protected handlers, which raise the events with the seat itself as the argument.
 */
namespace Client;

/// <summary>A seat of an online room. It shows who sits in it and tells of clicks; it never talks to the server.</summary>
public abstract class UserInRoomSlot_core : Component
{
    public enum UserInRoomSlotState { EmptySlot, PlayerReady, PlayerConsidering, PlayerAI, PlayerHost }

    public event Action<UserInRoomSlot_core>? OnDeleteButtonOrLeaveRoomClicked, OnAddAIButtonClicked;
    public event Action<UserInRoomSlot_core, PlayerType>? OnAITypeChanged;

    public IActorData_core? ActorData { get; private set; }
    public UserInRoomSlotState CurrentState { get; private set; }

    /// <summary>
    /// The order of the cases decides: an owner who is also ready is PlayerHost, and a computer is
    /// PlayerAI without being asked whether it is ready.
    /// </summary>
    public static UserInRoomSlotState GetStateForPlayerInfo(IActorData_core? actor, IActorsSystem_core actors) => actor switch
    {
        null => UserInRoomSlotState.EmptySlot,
        _ when actors.IsRoomOwner(actor.ActorID) => UserInRoomSlotState.PlayerHost,
        _ when actor.PlayerType.IsAI() => UserInRoomSlotState.PlayerAI,
        _ when actors.IsPlayerReady(actor.ActorID) => UserInRoomSlotState.PlayerReady,
        _ => UserInRoomSlotState.PlayerConsidering,
    };

    /// <param name="actor">None for an empty seat.</param>
    public void SetPlayerInfo(IActorData_core? actor, IRoomSystem_core room)
    {
        ActorData = actor;
        CurrentState = GetStateForPlayerInfo(actor, room.ActorsSystem);
        Show(room);
    }

    /// <summary>
    /// Runs at the end of each SetPlayerInfo, when ActorData and CurrentState already hold the new
    /// values.
    /// </summary>
    protected abstract void Show(IRoomSystem_core room);

    protected void OnDeleteClicked() => OnDeleteButtonOrLeaveRoomClicked?.Invoke(this);

    protected void OnAddAIClicked() => OnAddAIButtonClicked?.Invoke(this);

    protected void OnAITypeChange(PlayerType type) => OnAITypeChanged?.Invoke(this, type);
}

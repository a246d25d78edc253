/*
 * Keeps track of invitations in both directions: those sent from the current room and those the
 * player has received. Sent ones are judged by the room's state first and by _sent where the state
 * lists none. Received ones are read from the server's storage, and _invitedTo keeps the room ids
 * of the last full listing. Both sets are emptied when the session ends.
 */
namespace CoreOnline;

/// <summary>Sends invitations and reads the player's own.</summary>
internal sealed class InvitationsSystem_core : IInvitationsSystem_core
{
    private readonly ServerLine _line;

    /// <summary>
    /// The server's answer can overtake the state that lists an invitation, and one to a user who blocks is never listed.
    /// </summary>
    private readonly HashSet<(string RoomId, string UserId)> _sent = [];
    private HashSet<string> _invitedTo = [];

    public InvitationsSystem_core(ServerLine line)
    {
        _line = line;
        line.Ended += () =>
        {
            _invitedTo = [];
            _sent.Clear();
        };
    }

    public event Action<string>? OnPlayerInvited;

    public bool RequestInvitePlayerToCurrentRoom(string? userId)
    {
        if (!_line.IsConnected || string.IsNullOrEmpty(userId))
            return false;
        // Fixed before sending, because the player may be in another room when the answer comes.
        var roomId = _line.RoomId;
        _line.Tell(RoomOpCode.INVITE, new UserRequest(userId), () =>
        {
            _sent.Add((roomId, userId));
            OnPlayerInvited?.Invoke(userId);
        });
        // Says only that the request is on its way; a refusal comes through the line's Refused
        // event.
        return true;
    }

    public void RefuseInvitation(string roomId) => _line.Start(() => _line.Rpc(Procedures.RejectInvitation, new MatchRequest(roomId)));

    public async Task<List<IRoomLabel_core>> GetAllRoomsWithInvitation()
    {
        var rooms = await Read();
        // A failed reading gives an empty list, and so empties this set as well.
        _invitedTo = [.. rooms.Select(room => room.MatchId)];
        return [.. rooms.Select(_line.ToLabel)];
    }

    public bool IsPlayerInvitedToRoom(IRoomLabel_core? label) => label is not null && _invitedTo.Contains(label.GetRoomId());

    public async Task<bool> IsLocalPlayerInvitedToRoom(string roomId) => (await Read()).Exists(room => room.MatchId == roomId);

    public bool WasPlayerInvitedToRoom(string userId) => StateOf(userId) is InvitationState.Sent or InvitationState.Accepted;

    public bool WasPlayerDeclinedTheInvitation(string userId) => StateOf(userId) == InvitationState.Declined;

    /// <summary>
    /// A listed state wins: a user in _sent whom the room lists as Declined counts as declined.
    /// With neither, the result is null and both questions above answer false.
    /// </summary>
    private InvitationState? StateOf(string userId) => _line.Room?.Invitations.FirstOrDefault(one => one.UserId == userId)?.State
        ?? (_sent.Contains((_line.RoomId, userId)) ? InvitationState.Sent : null);

    private async Task<List<RoomLabel>> Read()
    {
        var reply = await _line.Rpc(Procedures.ListStorage, new StorageRequest(Collections.Invitations, _line.UserId));
        return [.. reply.Read<StorageList<RoomLabel>>()?.Objects.Select(entry => entry.Value).OfType<RoomLabel>() ?? []];
    }
}

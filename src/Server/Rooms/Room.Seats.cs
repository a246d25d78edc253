/*
 * Fills the room's seats until a game can begin, and begins it. Operations on seats and
 * invitations first refuse whoever may not do them, then build a changed copy of the record, which
 * Commit stores and takes over, and push the new state last. A refusal or a failed save thus
 * leaves the seats as they were. Seats for people and computer players are both given through
 * Seated. Start turns the full seats into a game and closes them to further change.
 */
using System.Text.Json;

namespace Server;

// Before the game: seats, computer players, invitations and the start.
internal sealed partial class Room
{
    public async Task TakeSeat(Connection caller, JoinGameOpData request)
    {
        var actor = GetActorOf(caller);
        Refuse.If(_record.IsStarted, Refusal.GameStarted);
        if (request.ActorCustomData is not { } data || data.GetRawText() == "{}")
            return;

        var user = _services.Store.GetUser(caller.UserId);
        var next = _record.With(Seated(actor with { Name = user.DisplayName }, data));
        if (next.OwnerId == "")
            next = next with { OwnerId = user.Id };
        if (next.GetInvitationOf(user.Id) == InvitationState.Sent)
            next = next.With(new Invitation(user.Id, InvitationState.Accepted));

        var owner = next.Persons.Where(person => person.UserId == next.OwnerId);
        // The owner hears of it only if he is away and this very step makes the room ready; a
        // change of seat in a room that was ready before sends nothing.
        var news = CanStart(next) && !CanStart(_record) ? NewsForAbsent(owner, PushNotificationType.GameCanBeStarted) : [];
        await Commit(new RoomChange(_record, next) { News = [.. news], Newcomer = user.Id }, null);
        // Takes the actor as it was looked up, since the seated copy would not match the entry. If
        // he had a seat already, nothing is found.
        _guests.Remove(actor);
        PushState();
    }

    public async Task AddComputer(Connection caller, AIActorOpData request)
    {
        DemandOwner(caller);
        Refuse.If(_record.Actors.Count >= _record.Places, Refusal.RoomFull);
        Refuse.If(request.PlayerType is null || request.ActorName is null || request.ActorCustomData is null, Refusal.BadRequest);
        // The type and the seat of -1 are fillers: the check above makes sure that the request
        // brings a type and data, from which SeatComputer sets both. A refused request still uses
        // up its number, so ids may have gaps.
        await SeatComputer(new ActorInfo(++_lastActorId, "", "", PlayerType.Invalid, -1, "", false), request);
    }

    public Task ChangeComputer(Connection caller, AIActorOpData request) => SeatComputer(GetComputer(caller, request.ActorId), request);

    public async Task RemoveComputer(Connection caller, AIActorOpData request)
    {
        await Commit(_record.Without(GetComputer(caller, request.ActorId)));
        PushState();
    }

    public async Task Invite(Connection caller, string userId)
    {
        var sender = GetActorOf(caller);
        Refuse.If(_record.IsStarted, Refusal.GameStarted);
        Refuse.If(sender.Seat < 0, Refusal.NoSeat);
        var store = _services.Store;
        Refuse.If(store.FindUser(userId) is null, Refusal.NoSuchUser);

        // The sender doesn't learn that he is blocked.
        if (_record.GetInvitationOf(userId) == InvitationState.Sent || FindActorOf(userId) is not null
            || store.IsBlocking(userId, caller.UserId))
            return;
        // Stands after the silent returns, so a repeated invitation ends quietly even when the
        // user has reached his limit.
        Refuse.If(store.GetRoomsWithInvitation(userId).Count >= _services.Limits.InvitationsOfUser, Refusal.TooManyInvitations);
        await Commit(
            _record.With(new Invitation(userId, InvitationState.Sent)), NewsFor(userId, PushNotificationType.InviteToRoom, sender.Name));
        PushState();
    }

    public async Task RejectInvitation(string userId)
    {
        Refuse.Unless(_record.GetInvitationOf(userId) == InvitationState.Sent, Refusal.NotAllowed);
        await Commit(_record.With(new Invitation(userId, InvitationState.Declined)));
        PushState();
    }

    public async Task Start(Connection caller)
    {
        DemandOwner(caller);
        Refuse.Unless(CanStart(_record), Refusal.NotReady);
        // The list is indexed by seat further down, so the actors must stand in seat order;
        // CanStart has made sure that no place is empty.
        var seats = _record.Actors.Select(actor => new RoomSeat(actor.Name, actor.PlayerType, RoomRecord.DataOf(actor))).ToList();
        var game = _services.Games.Start(Id, _record.Name, _record.GetData(), seats, _services.Dice.Roll);

        // From here on the lists show what was drawn.
        var drawn = _record.Actors.Select(actor => actor with
        {
            CustomData = Wire.Write(seats[actor.Seat].Data with
            {
                PlayerCharacterType = game.Players[actor.Seat].PlayerCharacterType,
                HeroSelectionType = HeroSelectionType.NotRandom,
            }),
        });
        // An expiry of 0 means none, so a running game isn't deleted for its age; RoomClock sets a
        // new one when the game ends.
        var next = _record with
        {
            State = RoomLobbyState.GameStarted,
            Expiry = 0,
            Invitations = [],
            CustomData = Wire.Write(_record.GetData() with { MapType = game.MapType, MapSelectionType = MapSelectionType.NotRandom }),
        };
        var news = NewsForAbsent(next.Persons, PushNotificationType.StartGame);
        next = next.WithActors(drawn).AfterLeaving(caller.UserId);
        await Commit(new RoomChange(_record, next) { Start = game.Save(), News = [.. news] }, game);
        // Comes after the commit, so a failed start leaves the guests in the room, and before the
        // save is pushed, which would otherwise reach them too.
        SendGuestsAway();

        // The save goes first: whoever sees in the state that the game has started may load it.
        PushSave(_present);
        PushState();
        Push(RoomOpCode.GAME_STARTED, null);
    }

    public Task Delete(string userId)
    {
        Refuse.Unless(_record.OwnerId == userId, Refusal.NotOwner);
        Refuse.If(_record.IsStarted, Refusal.GameStarted);
        return Delete();
    }

    private static bool CanStart(RoomRecord room) =>
        room.Actors.Count == room.Places && room.Actors.All(actor => RoomRecord.DataOf(actor).IsReady(room.Places));

    /// <summary>The state tells them why.</summary>
    private void SendGuestsAway()
    {
        // FindAll makes a new list, so TakeOut can shorten _present meanwhile and the two pushes
        // below still reach those who were taken out.
        var connections = _present.FindAll(connection => _record.FindSeatOf(connection.UserId) is null);
        connections.ForEach(TakeOut);
        _guests.Clear();
        PushState(connections);
        Push(RoomOpCode.DISPLACED, null, connections);
    }

    private async Task Delete()
    {
        await _services.Store.DeleteRoom(Id);
        IsDeleted = true;
        Push(RoomOpCode.DISPLACED, null);
    }

    private void DemandOwner(Connection caller)
    {
        Refuse.Unless(GetActorOf(caller).UserId == _record.OwnerId, Refusal.NotOwner);
        Refuse.If(_record.IsStarted, Refusal.GameStarted);
    }

    /// <summary>
    /// An actor with a user id gets the same refusal as an unknown id, so the owner can't change or
    /// remove a person this way.
    /// </summary>
    private ActorInfo GetComputer(Connection owner, int actorId)
    {
        DemandOwner(owner);
        return _record.Actors.FirstOrDefault(actor => actor.ActorId == actorId && actor.UserId == "")
            ?? throw new RefusedException(Refusal.NotAllowed);
    }

    /// <summary>
    /// What is null in the request stays as the actor has it; without new data he keeps his seat
    /// and hero, and Seated isn't asked.
    /// </summary>
    private async Task SeatComputer(ActorInfo actor, AIActorOpData request)
    {
        Refuse.Unless(request.PlayerType is null or PlayerType.AIEasy or PlayerType.AIMedium or PlayerType.AIHard, Refusal.BadRequest);
        actor = actor with
        {
            PlayerType = request.PlayerType ?? actor.PlayerType,
            Name = Refuse.UnlessPlain(request.ActorName ?? actor.Name, PlainText.LongestName, Refusal.BadName),
        };
        await Commit(_record.With(request.ActorCustomData is { } data ? Seated(actor, data) : actor));
        PushState();
    }

    /// <summary>The actor on the seat and with the hero that the data names, if both are free.</summary>
    private ActorInfo Seated(ActorInfo actor, JsonElement json)
    {
        var data = Refuse.UnlessRead<SkirmoraActorCustomData>(json.GetRawText());
        Refuse.Unless(data.IsSound(_record.Places), Refusal.BadSeat);
        // Leaves out the actor's own entry, so he can change his hero and keep his seat, or the
        // other way round.
        var others = _record.Actors.Where(other => other.ActorId != actor.ActorId).Select(RoomRecord.DataOf).ToList();
        Refuse.If(others.Exists(other => other.SeatID == data.SeatID), Refusal.SeatTaken);
        // Several actors may have Invalid at once, as it takes no hero from anybody.
        Refuse.If(
            data.PlayerCharacterType != PlayerCharacterType.Invalid
            && others.Exists(other => other.PlayerCharacterType == data.PlayerCharacterType),
            Refusal.HeroTaken);
        return actor with { Seat = data.SeatID, CustomData = Wire.Write(data) };
    }
}

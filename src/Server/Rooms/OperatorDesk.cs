/*
 * Serves the operator's tools: Answer reads rooms of any user, and Import rebuilds an exported
 * room as a copy. DemandKey has to run before Answer, which doesn't check the key itself. Import
 * puts the export through the checks of a new room, then through those of seats and game, and
 * stores it by Lobby.Open.
 */
namespace Server;

/// <summary>A room as the operator gets it: without its password.</summary>
public sealed record RoomExport(RoomLabel Label, IReadOnlyList<ActorInfo> Actors, StoredGame? Game);

/// <summary>What the operator's tools ask: the rooms of any user, and copies of them for a test server.</summary>
internal sealed class OperatorDesk(ServerSettings settings, Store store, Lobby lobby, Allowances allowances)
{
    /// <summary>Without an operator's key in the settings, nothing fits.</summary>
    public void DemandKey(string? given, string network)
    {
        // The suffix gives these attempts a count of their own, apart from others of the same
        // network.
        var guarded = $"{network} operator";
        // Once the allowance is spent, even the right key gets TooFast; before that, a right key
        // uses nothing up.
        Refuse.Unless(allowances.Has(Rate.WrongPasswords, guarded), Refusal.TooFast);
        if (Secrets.Fits(given, settings.OperatorKey))
            return;
        allowances.Take(Rate.WrongPasswords, guarded);
        throw new RefusedException(Refusal.NotAllowed);
    }

    public Reply Answer(string procedure, OperatorRequest request)
    {
        switch (procedure)
        {
            case Procedures.GetRoomState:
                var room = GetRoom(request.MatchId);
                return Reply.With(new RoomExport(room.GetLabel(), room.Actors, store.FindGame(room.Id)));
            case Procedures.GetRoomOfUser:
                // The variable belongs to the whole switch block, so this case assigns the one
                // declared above.
                room = GetRoom(request.MatchId);
                // A user without an entry still gets the label, with -1 and an empty list.
                return Reply.With(room.GetEntryOf(request.UserId) ?? new MatchDataInUserGames(room.GetLabel(), -1, []));
            case Procedures.GetMatchesOfOtherUser:
                Refuse.Unless(Secrets.Fits(request.Phrase, settings.DeveloperPhrase), Refusal.NotAllowed);
                return lobby.ListGamesOf(request.UserId, int.MaxValue);
            case Procedures.AddRoomToUserList:
                // A list of games is a query: who has the seat has the room in his list.
                Refuse.If(GetRoom(request.MatchId).FindSeatOf(request.UserId) is null, Refusal.NoSeat);
                return Reply.Done;
            default:
                throw new RefusedException(Refusal.BadRequest);
        }
    }

    /// <returns>The id of the copy.</returns>
    public Task<string> Import(string userId, string json)
    {
        Refuse.Unless(settings.AllowRoomImport, Refusal.NotAllowed);
        var (label, actors, stored) = Refuse.UnlessRead<RoomExport>(json);
        // The copy gets an id and expiry of its own, and its name, places and map are checked
        // again.
        var room = lobby.NewRoom(label.Name, label.MaxPlayers, label.TimeLimit, label.CustomData) with { OwnerId = userId, IsCopy = true };
        Refuse.Unless(AreSound(actors, room.Places), Refusal.BadSeat);
        room = room.WithActors(actors);
        if (stored is null)
            return lobby.Open(new RoomChange(null, room) { Newcomer = userId }, game: null);

        var game = stored.Replay();
        // A null game fails the comparison too. With 4 places the replay must have 4 players and
        // the export 4 actors; without a game, fewer actors are allowed.
        Refuse.Unless(game?.Players.Count == room.Places && actors.Count == room.Places, Refusal.RoomDamaged);
        room = room with { State = RoomLobbyState.GameStarted };
        return lobby.Open(new RoomChange(null, room) { Start = stored.Start, Moves = stored.Moves, Newcomer = userId }, game);
    }

    /// <summary>
    /// The count falls short if a seat or an actor id occurs twice: seats 0, 1, 1 leave 2 of 3. An
    /// empty list passes.
    /// </summary>
    private static bool AreSound(IReadOnlyList<ActorInfo> actors, int places) =>
        actors.All(actor => RoomRecord.DataOf(actor) is var data && data.IsSound(places) && data.SeatID == actor.Seat)
        && actors.DistinctBy(actor => actor.Seat).DistinctBy(actor => actor.ActorId).Count() == actors.Count;

    private RoomRecord GetRoom(string id) => store.FindRoom(id) ?? throw new RefusedException(Refusal.NoSuchRoom);
}

/*
 * Stores rooms with their actors, invitations, starts and moves, and reads them back. Save and the
 * other changes go through Write, which queues them for the store's one writer thread and undoes a
 * change that throws. Reads have connections of their own and see only what is committed, so a
 * check inside Save must use the connection it is given. Whole room records come from GetRooms,
 * which adds the actors; FindRoom adds the invitations too.
 */
using Dapper;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>All that one step of a room writes. It is stored whole or not at all.</summary>
/// <param name="Before">None for a new room.</param>
internal sealed record RoomChange(RoomRecord? Before, RoomRecord After)
{
    public byte[]? Start { get; init; }
    public int FirstMove { get; init; }
    public IReadOnlyList<StoredMove> Moves { get; init; } = [];
    public IReadOnlyList<NewsItem> News { get; init; } = [];

    /// <summary>A user who has one more game after it, and must not have too many.</summary>
    public string? Newcomer { get; init; }
}

// Rooms and their games. The lists of the lobby are queries, never copies.
public sealed partial class Store
{
    private const int OpenRooms = 100;
    private const int FirstStarted = (int)RoomLobbyState.GameStarted;

    internal Task Save(RoomChange change, Limits limits) => Write(db =>
    {
        var room = change.After;
        // The INSERT names no columns, so its values must stand in the order of the table's. The
        // UPDATE leaves out name, passwordHash, places, timeLimit, isCopy and created: a change to
        // these in After would not be stored.
        db.Execute(change.Before is null
            ? """
              INSERT INTO rooms VALUES (@Id, @Name, @OwnerId, @PasswordHash, @Places, @TimeLimit, @CustomData, @IsCopy, @Created,
                  @State, @WaitingFor, @Deadline, @Warned, @LookAt, @EmptyUntil, @Expiry, @WakeAt, @Fallen, @LeftSeat, @LeftDeadline,
                  @LeftWarned)
              """
            : """
              UPDATE rooms SET ownerId = @OwnerId, customData = @CustomData, state = @State, waitingFor = @WaitingFor, deadline = @Deadline,
                  warned = @Warned, lookAt = @LookAt, emptyUntil = @EmptyUntil, expiry = @Expiry, wakeAt = @WakeAt, fallen = @Fallen,
                  leftSeat = @LeftSeat, leftDeadline = @LeftDeadline, leftWarned = @LeftWarned
              WHERE id = @Id
              """, ToRow(room));
        // Lists are compared by reference, so a changed list must be a new one; one altered in
        // place would not be written. A new room has no Before, and its list is saved.
        if (room.Actors != change.Before?.Actors)
            SaveActors(db, room);
        if (room.Invitations != change.Before?.Invitations)
            SaveInvitations(db, room);
        if (change.Start is { } save)
            db.Execute("INSERT INTO starts VALUES (@Id, @save)", new { room.Id, save });
        // Dapper runs this once for each move, and not at all for an empty list. With FirstMove
        // 12, three moves get the numbers 12, 13 and 14.
        db.Execute("INSERT INTO moves VALUES (@Id, @number, @SenderId, @Data)",
            change.Moves.Select((move, index) => new { room.Id, number = change.FirstMove + index, move.SenderId, move.Data }));
        db.Execute("""
            INSERT INTO notifications (userId, type, roomId, roomName, sender, time)
            VALUES (@UserId, @Type, @RoomId, @RoomName, @Sender, @Time)
            """, change.News);
        // Counted last and on this connection, so that the rows just written are included: with a
        // limit of 10, an eleventh room is refused. The refusal takes back all the statements
        // above.
        if (change.Newcomer is { } user)
            Refuse.If(GetRoomsHeldBy(db, user).Count > limits.GamesOfUser, Refusal.TooManyGames);
    });

    /// <summary>Nobody has to look at its news any more but those who have lost their seat, or missed the end.</summary>
    internal Task DeleteRoom(string id) => Write("""
        DELETE FROM rooms WHERE id = @id;
        DELETE FROM chat WHERE channel = @id;
        UPDATE notifications SET seen = 1 WHERE roomId = @id AND type NOT IN (@TimeOver, @EndGame)
        """, new { id, PushNotificationType.TimeOver, PushNotificationType.EndGame });

    internal RoomRecord? FindRoom(string id) => GetRooms("WHERE id = @id", new { id }).FirstOrDefault() is { } room
        ? room with
        {
            Invitations =
                Query<(string UserId, InvitationState State)>("SELECT userId, state FROM invitations WHERE roomId = @id", new { id })
                .ConvertAll(row => new Invitation(row.UserId, row.State)),
        }
        : null;

    /// <summary>
    /// The pattern matches exactly one row. A room without a stored start gives null, whatever else
    /// is known of it.
    /// </summary>
    internal StoredGame? FindGame(string roomId) =>
        Query<byte[]>("SELECT save FROM starts WHERE roomId = @roomId", new { roomId }) is [var start]
            ? new StoredGame(start, GetMoves(roomId, 0, int.MaxValue))
            : null;

    /// <summary>
    /// With first 12 and count 2 these are the moves 12 and 13. Dapper fills the tuple by position,
    /// so the order of the columns matters.
    /// </summary>
    internal List<StoredMove> GetMoves(string roomId, int first, int count) => Query<(string? SenderId, byte[] Data)>(
            "SELECT senderId, data FROM moves WHERE roomId = @roomId AND number >= @first ORDER BY number LIMIT @count",
            new { roomId, first, count })
        .ConvertAll(row => new StoredMove(row.SenderId, row.Data));

    /// <summary>Like the next two lists, without the rooms' invitations.</summary>
    internal List<RoomRecord> GetOpenRooms() =>
        GetRooms("WHERE state = @state ORDER BY created DESC LIMIT @OpenRooms", new { state = RoomLobbyState.Open, OpenRooms });

    /// <summary>
    /// Needs a seat that the user hasn't abandoned. A room that he only owns is missing here,
    /// unlike in GetRoomsHeldBy.
    /// </summary>
    internal List<RoomRecord> GetRoomsOfUser(string userId) =>
        GetRooms("WHERE id IN (SELECT roomId FROM actors WHERE userId = @userId AND NOT abandoned) ORDER BY created DESC", new { userId });

    /// <summary>
    /// The inner state is the invitation's, the outer one the room's. The plus changes no value,
    /// but keeps SQLite from using an index on that column. The comparison relies on the order of
    /// RoomLobbyState.
    /// </summary>
    internal List<RoomRecord> GetRoomsWithInvitation(string userId) => GetRooms(
        "WHERE id IN (SELECT roomId FROM invitations WHERE userId = @userId AND state = @sent) AND +state < @FirstStarted ORDER BY created",
        new { userId, sent = InvitationState.Sent, FirstStarted });

    /// <summary>
    /// A wakeAt of 0 lies outside the range, so such a room is never due.
    /// </summary>
    internal List<string> GetDueRooms(long now) => Query<string>("SELECT id FROM rooms WHERE wakeAt BETWEEN 1 AND @now", new { now });

    /// <summary>None for a new server.</summary>
    internal long? GetNotedTime() => Query<long?>("SELECT noted FROM clock")[0];

    internal Task NoteTime(long now) => Write("UPDATE clock SET noted = @now", new { now });

    /// <summary>The ids of the rooms in which he has a seat, or which are his. One that he has opened is his before he sits down.</summary>
    internal List<string> GetRoomsHeldBy(string userId) => Read(db => GetRoomsHeldBy(db, userId));

    /// <summary>
    /// UNION drops duplicates: a user who sits in A and B and owns B and C holds three rooms. Save
    /// passes the writer's connection, which sees rows before they are committed.
    /// </summary>
    private static List<string> GetRoomsHeldBy(SqliteConnection db, string userId) => db.Query<string>("""
        SELECT roomId FROM actors WHERE userId = @userId AND NOT abandoned
        UNION SELECT id FROM rooms WHERE ownerId = @userId
        """, new { userId }).AsList();

    private static void SaveActors(SqliteConnection db, RoomRecord room)
    {
        db.Execute("DELETE FROM actors WHERE roomId = @Id", new { room.Id });
        db.Execute("INSERT INTO actors VALUES (@Id, @ActorId, @UserId, @Name, @PlayerType, @Seat, @CustomData, @Abandoned)",
            room.Actors.Select(a => new { room.Id, a.ActorId, a.UserId, a.Name, a.PlayerType, a.Seat, a.CustomData, a.Abandoned }));
    }

    private static void SaveInvitations(SqliteConnection db, RoomRecord room)
    {
        // The new rows must be in place before the news is updated below, since that statement
        // reads them to see who is still invited.
        db.Execute("DELETE FROM invitations WHERE roomId = @Id", new { room.Id });
        db.Execute("INSERT INTO invitations VALUES (@Id, @UserId, @State)",
            room.Invitations.Select(invitation => new { room.Id, invitation.UserId, invitation.State }));

        // The news of an invitation is done with when it was answered, and when the game has started without him.
        db.Execute("""
            UPDATE notifications SET seen = 1 WHERE roomId = @Id AND type = @InviteToRoom
            AND userId NOT IN (SELECT userId FROM invitations WHERE roomId = @Id AND state = @Sent)
            """, new { room.Id, PushNotificationType.InviteToRoom, InvitationState.Sent });
    }

    private static DynamicParameters ToRow(RoomRecord room)
    {
        var row = new DynamicParameters(room);
        // Turn and Interrupted have the same member names, so they are flattened under different
        // ones. Deadline and Warned without a prefix are Turn's.
        row.AddDynamicParams(new
        {
            WaitingFor = room.Turn.Seat,
            room.Turn.Deadline,
            room.Turn.Warned,
            LeftSeat = room.Interrupted.Seat,
            LeftDeadline = room.Interrupted.Deadline,
            LeftWarned = room.Interrupted.Warned,
        });
        return row;
    }

    /// <summary>
    /// Dapper begins a new object at each column named seat, first Turn and then Interrupted, so
    /// the order of the aliases must stay. The text of which becomes part of the SQL; values belong
    /// in parameters. Actors take one more query for each room: 100 open rooms cost 101.
    /// </summary>
    private List<RoomRecord> GetRooms(string which, object values) => Read(db => db.Query<RoomRecord, Turn, Turn, RoomRecord>($"""
            SELECT *, waitingFor AS seat, deadline, warned, leftSeat AS seat, leftDeadline AS deadline, leftWarned AS warned
            FROM rooms {which}
            """, (room, turn, interrupted) => room with { Turn = turn, Interrupted = interrupted }, values, splitOn: "seat").AsList())
        .ConvertAll(room => room with { Actors = GetActors(room.Id) });

    private List<ActorInfo> GetActors(string roomId) =>
        Query<(int Id, string UserId, string Name, PlayerType Type, int Seat, string Data, bool Abandoned)>(
            "SELECT actorId, userId, name, playerType, seat, customData, abandoned FROM actors WHERE roomId = @roomId ORDER BY seat",
            new { roomId })
        .ConvertAll(row => new ActorInfo(row.Id, row.UserId, row.Name, row.Type, row.Seat, row.Data, row.Abandoned));
}

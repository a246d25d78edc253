namespace Server;

/// <summary>Works out whom a room waits for, until when, and when it has to be woken next.</summary>
internal static class RoomClock
{
    /// <summary>After this time the server gives the steps that need no decision, and that no device gives.</summary>
    public const long Patience = 30 * Clock.Second;

    /// <summary>A master client that owes a step for so long passes the role on.</summary>
    public const long MastersTime = Clock.Minute;

    /// <summary>How long a room is kept that never starts, or whose game is over.</summary>
    public const long Life = 30 * Clock.Day;

    /// <summary>Before the start nobody keeps a seat for longer while he is away.</summary>
    public const long SeatLife = 5 * Clock.Minute;

    private const long EmptyLife = Clock.Minute;

    /// <param name="game">None before the start, and for a game that can't be replayed.</param>
    /// <param name="emptySince">Since when at least nobody has been there; none while somebody is.</param>
    /// <param name="hasMoved">A move is stored with this plan.</param>
    public static RoomRecord Plan(RoomRecord room, GameModel? game, Duties duties, long? emptySince, bool hasMoved, long now)
    {
        var isOver = game is not null && Duties.IsOver(game);
        if (game is not null)
            room = room with { Fallen = game.Players.Where(player => Duties.IsOut(game, player.Id)).Sum(player => 1 << player.Id) };
        if (isOver && room.State != RoomLobbyState.GameEnded)
            room = room with { State = RoomLobbyState.GameEnded, Expiry = now + Life };
        room = game is null || isOver
            ? room with { Turn = Turn.OfNobody, Interrupted = Turn.OfNobody, LookAt = PlanSeats(room, duties, now) }
            : PlanTurn(room, game, duties, isLeft: now - emptySince >= Patience, hasMoved, now);

        var isEmpty = emptySince is not null && !room.Persons.Any();
        room = room with { EmptyUntil = !isEmpty ? 0 : room.EmptyUntil == 0 ? now + EmptyLife : room.EmptyUntil };
        long[] times = [GetNextAlarm(room), room.LookAt, room.EmptyUntil, room.Expiry];
        return room with { WakeAt = times.Where(time => time > 0).DefaultIfEmpty().Min() };
    }

    public static bool IsDue(long time, long now) => time > 0 && time <= now;

    /// <summary>The time of the next warning or, after the last, the deadline.</summary>
    public static long GetNextAlarm(RoomRecord room) =>
        room.Turn.Deadline == 0 ? 0 : room.Turn.Deadline - GetNotice(room.TimeLimit, room.Turn.Warned);

    /// <summary>How long before the deadline the next warning comes; 0 after the last.</summary>
    private static long GetNotice(TimeLimit limit, Warning warned) => warned switch
    {
        Warning.None when limit >= TimeLimit.OneDay => Clock.Hour,
        Warning.LastMinute => 0,
        _ => Clock.Minute,
    };

    private static long PlanSeats(RoomRecord room, Duties duties, long now) =>
        room.IsStarted || room.Joined.All(person => duties.IsPresent(person.Seat)) ? 0
        : room.LookAt == 0 ? now + SeatLife
        : room.LookAt;

    /// <param name="isLeft">Nobody is there, and it isn't just that a line has broken or the server starts anew.</param>
    private static RoomRecord PlanTurn(RoomRecord room, GameModel game, Duties duties, bool isLeft, bool hasMoved, long now)
    {
        var isWithoutChoice = Duties.GetAnswerWithoutChoice(game) is not null;
        var isAutomatic = isWithoutChoice || Duties.GetAutomaticAnswer(game) is not null;
        var seat = duties.WaitsFor(game) ?? (isLeft && !isAutomatic ? Turn.Anybody : Turn.Nobody);
        var isAbandoned = seat >= 0 && room.Actors[seat].Abandoned;
        // Nobody is called back for what will be done without him.
        if (isWithoutChoice && seat >= 0 && !isAbandoned && !duties.IsPresent(seat))
            seat = Turn.Nobody;

        if (isAbandoned)
            room = room with { Turn = new Turn { Seat = seat }, Interrupted = Turn.OfNobody };
        else if (hasMoved)
            room = room with { Turn = Begin(room, seat, now), Interrupted = Turn.OfNobody };
        else if (seat != room.Turn.Seat)
            room = ChangeTurn(room, seat, now);

        // Also while the right device is there: a server that is killed doesn't see it go.
        var mayStall = Duties.GetAnswerOfServer(game) is not null || isAbandoned || seat == Turn.Nobody;
        return room with { LookAt = !mayStall ? 0 : hasMoved || room.LookAt == 0 ? now + Patience : room.LookAt };
    }

    /// <summary>Somebody has come or gone, and the game stands where it stood.</summary>
    private static RoomRecord ChangeTurn(RoomRecord room, int seat, long now) => seat == room.Interrupted.Seat
        ? room with { Turn = Resume(room, now), Interrupted = room.Turn }
        : room with { Turn = Begin(room, seat, now), Interrupted = room.Turn.Seat >= 0 ? room.Turn : room.Interrupted };

    private static Turn Begin(RoomRecord room, int seat, long now) => new()
    {
        Seat = seat,
        Deadline = seat >= 0 && room.TimeLimit != TimeLimit.NoLimit && !room.IsCopy ? now + (long)room.TimeLimit : 0,
    };

    /// <summary>
    /// Its time has run on, or a player could hold the game up for ever by going out and in. Whoever wasn't there to be warned still has
    /// the time that the warning tells.
    /// </summary>
    private static Turn Resume(RoomRecord room, long now)
    {
        var turn = room.Interrupted;
        return turn.Deadline == 0 ? turn : turn with { Deadline = Math.Max(turn.Deadline, now + GetNotice(room.TimeLimit, turn.Warned)) };
    }
}

namespace Server;

/// <summary>What is stored of a room beside its game. A change makes a new record, which holds once it is on the disk.</summary>
internal sealed record RoomRecord
{
    public string Id { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>Empty while no person has a seat; the next one who sits down gets the room.</summary>
    public string OwnerId { get; init; } = "";
    public string? PasswordHash { get; init; }
    public int Places { get; init; }
    public TimeLimit TimeLimit { get; init; }
    public string CustomData { get; init; } = "";

    /// <summary>A tester's copy of a room has no deadlines and sends no news.</summary>
    public bool IsCopy { get; init; }
    public long Created { get; init; }
    public RoomLobbyState State { get; init; } = RoomLobbyState.Open;

    public Turn Turn { get; init; } = Turn.OfNobody;

    /// <summary>
    /// The turn at the same step that ended because somebody came or went. When that changes back, it goes on, and its time has run on.
    /// </summary>
    public Turn Interrupted { get; init; } = Turn.OfNobody;

    /// <summary>A bit for each seat whose player is out.</summary>
    public int Fallen { get; init; }

    // The times that RoomClock sets; 0 for none.
    public long LookAt { get; init; }
    public long EmptyUntil { get; init; }
    public long Expiry { get; init; }
    public long WakeAt { get; init; }

    /// <summary>Those with a seat, in the order of the seats.</summary>
    public IReadOnlyList<ActorInfo> Actors { get; init; } = [];
    public IReadOnlyList<Invitation> Invitations { get; init; } = [];

    public bool IsStarted => State >= RoomLobbyState.GameStarted;

    /// <summary>The persons who still have their seats.</summary>
    public IEnumerable<ActorInfo> Persons => Actors.Where(actor => actor.UserId != "" && !actor.Abandoned);

    /// <summary>The persons with a seat in somebody else's room.</summary>
    public IEnumerable<ActorInfo> Joined => Persons.Where(person => person.UserId != OwnerId);

    /// <summary>The persons who can bring the game on.</summary>
    public IEnumerable<ActorInfo> Awaited => Persons.Where(person => Turn.IsOf(person) && (Fallen >> person.Seat & 1) == 0);

    public static SkirmoraActorCustomData DataOf(ActorInfo actor) => Refuse.UnlessRead<SkirmoraActorCustomData>(actor.CustomData);

    public SkirmoraRoomPublicCustomData GetData() => Refuse.UnlessRead<SkirmoraRoomPublicCustomData>(CustomData);

    public ActorInfo? FindSeatOf(string userId) => Persons.FirstOrDefault(actor => actor.UserId == userId);

    public InvitationState GetInvitationOf(string userId) => Invitations.FirstOrDefault(one => one.UserId == userId)?.State ?? default;

    public RoomLabel GetLabel() => new(Id, Name, State, PasswordHash is not null, Places, Actors.Count, TimeLimit, CustomData);

    /// <summary>The room as it stands in a user's list of games; none without a seat.</summary>
    public MatchDataInUserGames? GetEntryOf(string userId) => FindSeatOf(userId) is { } own
        ? new(GetLabel(), own.ActorId, [.. Awaited.Select(actor => new CurrentActor(actor.ActorId, actor.Name))])
        : null;

    /// <summary>Also keeps what the lobby shows of the seats.</summary>
    public RoomRecord WithActors(IEnumerable<ActorInfo> actors)
    {
        var seated = actors.OrderBy(actor => actor.Seat).ToList();
        var shown = seated.Select(DataOf)
            .Select(seat => new CharacterAndTeamInRoom(seat.PlayerCharacterType, seat.HeroSelectionType, seat.TeamID));
        return this with
        {
            Actors = seated,
            State = IsStarted ? State : seated.Count == Places ? RoomLobbyState.Full : RoomLobbyState.Open,
            CustomData = Wire.Write(GetData() with { CharacterAndTeamInRoomList = [.. shown] }),
        };
    }

    /// <summary>Adds the actor, or puts him in place of his older self.</summary>
    public RoomRecord With(ActorInfo actor) => WithActors(Without(actor).Actors.Append(actor));

    public RoomRecord Without(ActorInfo actor) => WithActors(Actors.Where(other => other.ActorId != actor.ActorId));

    public RoomRecord With(Invitation invitation) =>
        this with { Invitations = [.. Invitations.Where(other => other.UserId != invitation.UserId), invitation] };

    /// <summary>An owner without a seat passes the room on when he goes.</summary>
    public RoomRecord AfterLeaving(string userId) =>
        OwnerId == userId && FindSeatOf(userId) is null ? this with { OwnerId = Persons.FirstOrDefault()?.UserId ?? "" } : this;
}

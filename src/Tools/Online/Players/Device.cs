/*
 * Works the online systems as a player would and records what they report, so that a run can wait
 * for it. Requests mostly go through Do, which calls the systems and waits until a handler from
 * Listen has put a named event into Events. The game is held in Screen: LoadScreen takes it anew
 * on joining, start, rejoining or an error in the moves, and Show replays each further move on it.
 * Events and Screen have no locks, so a device has to be used on its loop only. Devices that have
 * signed up get their room, seats and game from StartGame.
 */
using System.Diagnostics;
using Client;
using CoreOnline;
using OnlineProtocol;
using Orvane.Logic.ObjectCore;

namespace Tools;

/// <summary>
/// A client without its screens: the real online systems on a line that can fail, and a game of its own that follows their events
/// as the controller's does. It lives on a <see cref="MainLoop"/>, and its texts are their keys.
/// </summary>
public sealed class Device : IOnlinePrefs, IDisposable
{
    private readonly RandomMoves _chance = new(Random.Shared.Next());
    /// <summary>
    /// By channel, and only for as long as the device lives; a channel without an entry counts as
    /// seen until 0.
    /// </summary>
    private readonly Dictionary<string, long> _chatSeenUntil = [];

    public Device(ServerAddress server, TimeProvider? clock = null)
    {
        // The loop is that of the calling code, so a device can be made only within work that a
        // MainLoop runs.
        Loop = SynchronizationContext.Current as MainLoop ?? throw new InvalidOperationException("A device needs a main loop.");
        Line = new FaultyLine(server);
        Systems = new OnlineSystems(new(new SkirmoraOnlineGame(), this, clock ?? TimeProvider.System, Loop.Post, key => key, ["darn"]));
        Systems.UseServer(Line.Address);
        // Comes before the first request, so that Events has the outcome of that one too.
        Listen();
    }

    public MainLoop Loop { get; }
    public FaultyLine Line { get; }
    public OnlineSystems Systems { get; }
    public string Language => "English";

    /// <summary>The events so far, by their names; one that carries something has it after a colon.</summary>
    public List<string> Events { get; } = [];

    /// <summary>The game as a screen would show it.</summary>
    public GameModel? Screen { get; private set; }

    public ILobbySystem_core Lobby => Systems.LobbySystem;
    public IRoomSystem_core Room => Systems.RoomSystem;
    public IGameplaySystem_core Gameplay => Room.GameplaySystem;
    public string Id => Systems.AuthorizationSystem.UserID;
    /// <summary>
    /// While a session is being renewed the device is not at rest, and TryMove then picks no move.
    /// </summary>
    public bool IsAtRest => Systems.ClientStateSystem.IsConnectedAndInRoom && !Systems.RenewSessionSystem.IsTryingToRenewSession;

    private static IEnumerable<PlayerCharacterType> Heroes => ContentCatalogue.Heroes.Select(hero => hero.HeroType);

    public static async Task<Device> Register(ServerAddress server, string name, TimeProvider? clock = null)
    {
        var device = new Device(server, clock);
        await device.SignUp(name);
        return device;
    }

    /// <summary>The first one opens the room; computer players get the seats that are left.</summary>
    /// <param name="hero">The first one's. The others', and his without one, are random.</param>
    /// <returns>The room's id.</returns>
    public static async Task<string> StartGame(
        IReadOnlyList<Device> devices, int places, TimeLimit timeLimit = TimeLimit.NoLimit, PlayerCharacterType hero = default)
    {
        var owner = devices[0];
        var roomId = await owner.OpenRoom(new RoomCreationData { TimeLimit = timeLimit }, places);
        // The place in the list is the seat, and the owner enters his own room like the rest. Two
        // devices and four places leave seats 2 and 3 to computer players.
        foreach (var (seat, device) in devices.Index())
        {
            await device.Enter(roomId);
            await device.SitDown(seat, seat == 0 ? hero : default);
        }

        for (var seat = devices.Count; seat < places; seat++)
            owner.Room.ActorsSystem.AddAIPlayerToRoom(PlayerType.AIEasy, "Computer",
                SkirmoraActorCustomData.ForSeat(seat, default, Heroes));
        // The computer players were added without waiting for an event, so the room itself is
        // asked until it can start.
        await Demand.Soon(owner.Room.CanGameBeStarted, "a full room");
        owner.Gameplay.StartGameInCurrentRoom();
        // Each device loads the game by its own events, so the owner's start alone says nothing
        // about the others.
        await Demand.Soon(() => devices.All(device => device.Screen is not null), "the start");
        return roomId;
    }

    /// <summary>Lets two devices play at random, game after game, until one comes to such a moment.</summary>
    /// <returns>The room's id.</returns>
    public static async Task<string> StartGameAt(
        Func<GameModel, bool> isThere, Device[] both, int places, TimeLimit timeLimit = TimeLimit.NoLimit,
        PlayerCharacterType hero = default)
    {
        var other = both[^1];
        while (true)
        {
            var room = await StartGame(both, places, timeLimit, hero);
            await Demand.Soon(IsLevel, "the same start");
            // Any stops at the first device that has moved, so at most one move is made before
            // both must show the same number of actions again. The loop also ends when neither can
            // move, hence the second check of the moment below.
            while (!isThere(other.Screen!) && both.Any(device => device.TryMove()))
                await Demand.Soon(IsLevel, "a move");
            if (isThere(other.Screen!))
                return room;
            // RoomLeft also clears Screen. Otherwise the next StartGame would take the old game
            // for its start.
            foreach (var device in both)
                await device.Do(() => device.Lobby.AbandonRoom(room), "RoomLeft");
        }

        // Compares how many actions are done, not the games themselves.
        bool IsLevel() => both.All(device => device.Screen?.Timeline.DoneActions.Count == other.Screen?.Timeline.DoneActions.Count);
    }

    public Task SignUp(string name) =>
        Do(() => Systems.AuthorizationSystem.CreateAccount($"{name}@example.org", BarePlayer.Password, name, ""), "CreateAccount");

    /// <summary>Takes a seat in the current room; without a hero he asks for a random one.</summary>
    public Task SitDown(int seat, PlayerCharacterType hero = PlayerCharacterType.Invalid) =>
        Do(() => Room.JoinGame("name", SkirmoraActorCustomData.ForSeat(seat, hero, Heroes)), "JoinedGame");

    public Task<string> OpenRoom(RoomCreationData room, int places = 2)
    {
        // Four places turn team play on, any other number turns it off. The room's data carries
        // only the hash of these rules.
        var rules = new RulesDataContainer(places == 4 ? RuleVariantTeamPlay.Enabled : RuleVariantTeamPlay.Disabled);
        var data = new SkirmoraRoomPublicCustomData { HashedGameRulesData = rules.GetHashedValue() };
        return Do(() => Lobby.RequestCreateRoom(room, data), "RoomCreated");
    }

    public Task Enter(string roomId, string? password = null) => Do(() => Lobby.JoinToRoom(roomId, password), "JoinedToRoom");

    public long GetChatSeenUntil(string channel) => _chatSeenUntil.GetValueOrDefault(channel);

    public void SetChatSeenUntil(string channel, long time) => _chatSeenUntil[channel] = time;

    public Task Leave() => Do(() => Lobby.LeaveRoom(Lobby.CurrentRoomID), "RoomLeft");

    /// <summary>Does something and waits for one of the events.</summary>
    /// <returns>What the event carries.</returns>
    public async Task<string> Do(Action request, params string[] events)
    {
        // Counted before the request, which may raise its event at once. Events from earlier on,
        // even of the same name, are skipped.
        var before = Events.Count;
        request();
        // WaitForChange also ends when the loop has been idle for a while, so the time is checked
        // even if nothing is posted. A failure that is not among the awaited events doesn't end
        // the wait; it can only show up in the message, among the last five.
        for (var waited = Stopwatch.StartNew(); Find() is null; await Loop.WaitForChange())
        {
            if (waited.Elapsed > Demand.Patience)
                throw new RunFailedException(
                    $"waited in vain for {string.Join(" or ", events)} after {string.Join(", ", Events.TakeLast(5))}");
        }

        // Splits at the first colon only, so what is carried may have colons itself: "Error:a:b"
        // gives "a:b", and "SignIn" gives an empty text.
        return Find()!.Split(':', 2).ElementAtOrDefault(1) ?? "";

        string? Find() => Events.Skip(before).FirstOrDefault(name => events.Contains(name.Split(':')[0]));
    }

    /// <summary>Makes a move if the next step is this device's.</summary>
    public bool TryMove()
    {
        if (Screen is not { } game || !IsAtRest)
            return false;
        var actors = Room.ActorsSystem;
        var seat = actors.GetLocalPlayerInGameId();
        // Seats whose actor is not in the room are left out, so only those present can be asked
        // for a move.
        var others = Enumerable.Range(0, game.Players.Count)
            .Where(other => other != seat && actors.IsActorInRoom(actors.GetActorIdForInGameId(other)));
        // The order counts, as the master is to come first: of two players, the one in seat 1
        // passes [1, 0] as master and [0, 1] otherwise.
        var duties = new Duties(Room.IsLocalPlayerMasterClient() ? [seat, .. others] : [.. others, seat]);
        // If nobody has to answer, the result is null, which differs from the seat as well.
        if (duties.AnsweredBy(game) != seat)
            return false;
        return TryMove(_chance.Next(game, duties, seat));
    }

    public bool TryMove(MoveInfo_core move)
    {
        // A move that is not sent leaves Screen as it was. One that is sent is shown right away,
        // without waiting for an event.
        if (!Gameplay.SendMoveInfo(move))
            return false;
        Show(move.PlayerID, move);
        return true;
    }

    /// <summary>Stops listening, as between two scenes.</summary>
    public void CloseScreen()
    {
        // Removing a handler that is not there does nothing, so this may be called repeatedly and
        // without a game.
        Gameplay.OnOtherPlayerMadeMove -= Show;
        Screen = null;
    }

    public void Dispose()
    {
        // The systems go first, while the line they use still stands.
        Systems.Dispose();
        Line.Dispose();
    }

    private void Show(int playerId, MoveInfo_core move)
    {
        // The move is replayed from its byte form, as in BareGame. The resulting game replaces
        // Screen only if the verdict is Taken; any other verdict ends the run with an exception.
        var ruling = Referee.Replay(Screen ?? throw new RunFailedException("a move came without a game"), MoveData.Write(move));
        Demand.That(ruling.Verdict == Verdict.Taken, "a move does not fit the game on the screen");
        Screen = ruling.Game;
    }

    private void LoadScreen(string cause)
    {
        Events.Add(cause);
        // Takes Show off before it is added again below; otherwise each further load would replay
        // every move once more.
        CloseScreen();
        Gameplay.LoadGameModelFromServer();
        // Null if there is no game to show; then Show stays off, since it cannot work without one.
        Screen = Gameplay.OnlineGameModelManager.GetOnlineGameModelCopy() as GameModel;
        if (Screen is not null)
            Gameplay.OnOtherPlayerMadeMove += Show;
    }

    private void Listen()
    {
        var signIn = Systems.AuthorizationSystem;
        signIn.OnSignIn += () => Events.Add("SignIn");
        // Note gives an Action<string>, and Invoke fits it to an event that has a delegate type of
        // its own.
        signIn.OnSignInFailed += Note("SignInFailed").Invoke;
        signIn.OnCreateAccount += () => Events.Add("CreateAccount");
        signIn.OnCreateAccountFailed += Note("CreateAccountFailed").Invoke;
        signIn.OnSignOut += () => Events.Add("SignOut");
        signIn.OnSignOutFailed += Note("SignOutFailed").Invoke;

        var renewal = Systems.RenewSessionSystem;
        renewal.OnDisconnected += () => Events.Add($"Disconnected:{renewal.IsTryingToRenewSession}");
        renewal.OnConnectionReestablished += () => Events.Add("Reestablished");
        renewal.OnConnectionReestablishFailed += Note("ReestablishFailed").Invoke;
        // Moves may have been made while the line was down, so the game is loaded again instead of
        // being continued.
        renewal.OnRejoinedToRoom += () => LoadScreen("Rejoined");
        renewal.OnRejoinedToRoomFailed += Note("RejoinFailed").Invoke;

        Lobby.OnRoomCreated += Note("RoomCreated");
        Lobby.OnRoomCreationFailed += Note("RoomCreationFailed").Invoke;
        Lobby.OnJoinedError += Note("JoinedError").Invoke;
        Lobby.OnRoomAbandoned += Note("RoomAbandoned");
        // One event does both, in this order: it is noted, then the screen is closed.
        Lobby.OnRoomLeft += Note("RoomLeft") + (_ => CloseScreen());

        Room.OnJoinedToRoom += _ => LoadScreen("JoinedToRoom");
        Room.OnJoinedGame += () => Events.Add("JoinedGame");
        Room.OnGameHasStarted += () => LoadScreen("GameHasStarted");
        Room.OnErrorOccured += Note("Error");
        Room.OnOtherActorJoined += actor => Events.Add($"Joined:{actor.ActorName}");
        Room.OnOtherActorLeft += actor => Events.Add($"Left:{actor.ActorName}");
        Room.OnOtherActorAbandoned += (actor, reason) => Events.Add($"Abandoned:{actor.ActorName} {reason}");
        Room.OnMasterClientChanged += _ => Events.Add($"Master:{Room.IsLocalPlayerMasterClient()}");

        // After such an error Screen may no longer match the server's game, so it is replaced as a
        // whole.
        Gameplay.OnErrorDuringProceedingMoves += reason => LoadScreen($"Reload:{reason}");
        Gameplay.OnTimeLimitWarningReceived += (actors, _) => Events.Add($"Warning:{string.Join(',', actors)}");
        Gameplay.OnActorsKickedOutOfARoom += actors => Events.Add($"Kicked:{string.Join(',', actors)}");

        Action<string> Note(string name) => carried => Events.Add($"{name}:{carried}");
    }
}

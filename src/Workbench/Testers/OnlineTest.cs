/*
 * Replaces the running online systems with new ones on a socket that this page also keeps, so that
 * its own calls and those of the systems share one connection. FirstFrame does the replacing,
 * subscribes to the new systems' events and fills the key table; EveryFrame looks up the pressed
 * key there. Match calls go through Call, which waits for the reply and writes refusals to the log
 * box. Destroyed takes the event handlers off again.
 */
using CoreOnline;
using OnlineProtocol;

namespace Workbench.Testers;

/// <summary>A console for the online layer: each function key makes one call, on the same line that the online systems use.</summary>
public sealed class OnlineTest : Component
{
    private const string Help = "F1 sign in, F2 join match, F3 join game, F4 create match, F5 start game, F6 load game, F7 match state";

    private InputField _matchId = null!, _userName = null!, _password = null!;
    private Label _log = null!;
    private IServerClient? _socket;
    /// <summary>
    /// Empty until FirstFrame has found a server, so without one the keys do nothing.
    /// </summary>
    private (Key Key, Action Act)[] _keys = [];

    /// <summary>
    /// Read anew at each use and not held in a field, because FirstFrame replaces the systems.
    /// </summary>
    private static ISystemsProvider_core Systems => OnlineManager_core.Instance!;

    public static void Build() => TesterPage.Build<OnlineTest>("Online Keys", (console, sheet) =>
    {
        Ui.Row(sheet, row =>
        {
            console._userName = Ui.Field(row, "User name");
            console._password = Ui.Field(row, "Password", ContentType.Password);
            console._matchId = Ui.Field(row, "Match id").Flexible();
            Ui.Button(row, "Delete match", clicked: console.DeleteMatch);
        });
        Ui.Text(sheet, Help, TextStyle.Body with { Color = Theme.Gold });
        console._log = TesterPage.MessageBox(sheet);
    });

    protected override void FirstFrame()
    {
        // Leaves the socket null and the existing systems as they are. The delete button still
        // works then, but Call answers it with NoAddress.
        if (ChosenServer.Address is not { } address)
        {
            Log("There is no server. Start with --server ADDRESS.");
            return;
        }

        // The new systems own the line, and close it.
        var socket = new GameServerClient(address, OnlineManager_core.Clock);
        _socket = socket;
        (Systems as IDisposable)?.Dispose();
        // The old systems are disposed before this, and the events are subscribed after it, so
        // that the handlers hang on the new systems.
        OnlineManager_core.Start(new SkirmoraOnlineGame(), new ContentFolder(App.ContentFolder), MainThread.Post, socket);
        Systems.AuthorizationSystem.OnEstablishConnection += OnEstablishConnection;
        Systems.AuthorizationSystem.OnSignInFailed += Log;
        Systems.RoomSystem.OnGameHasStarted += OnGameHasStarted;
        _keys =
        [
            (Key.F1, () => Systems.AuthorizationSystem.SignIn("", _password.Text, _userName.Text)),
            (Key.F2, JoinMatch),
            (Key.F3, JoinGame),
            (Key.F4, CreateMatch),
            (Key.F5, Systems.RoomSystem.GameplaySystem.StartGameInCurrentRoom),
            (Key.F6, LoadGame),
            (Key.F7, GetMatchState),
        ];
    }

    /// <summary>
    /// With no key pressed, Find gives an empty pair whose Act is null. If several go down in one
    /// frame, only the first in the table acts.
    /// </summary>
    protected override void EveryFrame() => Array.Find(_keys, key => Input.Down(key.Key)).Act?.Invoke();

    protected override void Destroyed()
    {
        // The systems are static and can outlast this page, so its handlers must come off.
        // Removing one that was never added does nothing, which covers a start without a server.
        if (OnlineManager_core.Instance is not { } systems)
            return;
        systems.AuthorizationSystem.OnEstablishConnection -= OnEstablishConnection;
        systems.AuthorizationSystem.OnSignInFailed -= Log;
        systems.RoomSystem.OnGameHasStarted -= OnGameHasStarted;
    }

    private static void LoadGame() => SceneLoader_core.Instance.LoadMultiplayerGame(Systems);

    private void OnEstablishConnection() => Log("OnEstablishConnection");

    private void OnGameHasStarted()
    {
        Log("Game has started!");
        LoadGame();
    }

    /// <summary>The systems follow a room's pushes only once they are told its id.</summary>
    private void JoinMatch()
    {
        var matchId = _matchId.Text;
        Log($"Attempt to join match: {matchId}");
        // Set before the join is sent, so that the id is known by the time the room begins to
        // push.
        Systems.LobbySystem.SetRoomID(matchId);
        Call(socket => socket.Join(matchId), _ => Log($"Joined to match with id '{matchId}'."));
    }

    /// <summary>
    /// Takes the match id from the field, not from the last match joined.
    /// </summary>
    private void JoinGame() => Call(socket =>
        socket.Send(_matchId.Text, RoomOpCode.JOIN_GAME, new { actorName = _userName.Text, actorCustomData = new { } }));

    private void GetMatchState()
    {
        Log("Get match state");
        Call(socket => socket.Send(_matchId.Text, RoomOpCode.GET_ROOM_STATE, new { }));
        Systems.RoomSystem.GameplaySystem.DebugLog();
    }

    /// <summary>
    /// The reply is the new match's id. It goes into the field, so F2, F3 and F7 then act on that
    /// match without any typing.
    /// </summary>
    private void CreateMatch() => Call(
        socket => socket.Rpc(Procedures.CreateMatch, new { Systems.AuthorizationSystem.UserID, name = "Room's Name", maxPlayers = 4 }),
        matchId =>
        {
            Log($"New match with id '{matchId}' created.");
            Log($"result: {matchId}");
            _matchId.Text = matchId;
        });

    private void DeleteMatch() => Call(socket => socket.Rpc(Procedures.DeleteMatch, new MatchRequest(_matchId.Text)),
        answer => Log($"Delte request sent. Response: {answer}"));

    /// <summary>
    /// The caller goes on while the reply is awaited, so whatever needs the reply belongs in
    /// answered, which runs only on success. GetMatchState, for one, may reach DebugLog before its
    /// answer is there.
    /// </summary>
    private async void Call(Func<IServerClient, Task<Reply>> call, Action<string>? answered = null)
    {
        var reply = _socket is null ? new Reply(Refusal.NoAddress) : await call(_socket);
        if (reply.IsOk)
            answered?.Invoke(reply.Json);
        else
            Log($"{reply.Code} {reply.Text}");
    }

    /// <summary>The latest line stands first.</summary>
    private void Log(string line)
    {
        DebugLogger_core.LogInfo(line);
        _log.SayAsItIs(TesterPage.Shorten($"{line}\n{_log.Text}"));
    }
}

using CoreOnline;

namespace Workbench.Testers;

/// <summary>The step that the rooms tester is at.</summary>
public enum RoomTestingState_core
{
    Invalid, Error, Done, Initializing, LogginIn, CreatingLastActiveUsersList, CreateLastActiveOnlineRoomsList, CopyingRoom,
    LoadingCopiedRoom, AbandoningRoom,
}

/// <summary>
/// Copies the running games of one server to another and opens each in the game's own scene, which replays the last moves and comes
/// back here with the outcome.
/// </summary>
public sealed partial class RoomsTester_core : Component
{
    private TesterSettings _settings = null!;
    private RoomsToTestData_core _rooms = null!;
    private ServerConnectionData_core _main = null!, _test = null!;
    private Label _stateBox = null!, _messageBox = null!;
    private CustomInteractabilityButton_core _newSearch = null!, _continue = null!;
    private TaskCompletionSource? _answer;

    public bool IsDuringTesting { get; private set; }

    public RoomTestingState_core CurrentState
    {
        get;
        private set
        {
            field = value;
            _stateBox.SayAsItIs($"{value}");
        }
    }

    private static OnlineSystems Systems => (OnlineSystems)OnlineManager_core.Instance!;

    /// <returns>The list that the scene's searches fill.</returns>
    public static RoomsToTestData_core Register(TesterSettings settings)
    {
        var rooms = new RoomsToTestData_core();
        Scenes.Register(PlatformSceneManager_core.DefaultRoomTesterSceneName, () => Build(settings, rooms));
        return rooms;
    }

    /// <summary>The online systems are there only from the first frame on.</summary>
    protected override void FirstFrame()
    {
        Systems.RoomSystem.OnJoinedToRoom += OnJoinedToRoom;
        Systems.LobbySystem.OnJoinedError += OnRefused;
        Systems.AuthorizationSystem.OnSignIn += OnDone;
        Systems.AuthorizationSystem.OnSignInFailed += OnRefused;
        CurrentState = RoomTestingState_core.Invalid;
        _messageBox.SayAsItIs(string.Join('\n', Precheck()));
        RefreshButtonsInteractability();
        if (RoomTesterState_core.Instance is not { BackFromGameplay: true } visit)
            return;
        _rooms.AddMessagesToCurrentRoom(visit.Messages);
        _rooms.SetErrorOccuredToCurrentRoom(visit.ErrorOccured);
        visit.Reset();
        Run(TestNextRoom);
    }

    protected override void BecameInactive()
    {
        _main.SignOut();
        _test.SignOut();
        if (OnlineManager_core.Instance is null)
            return;
        Systems.RoomSystem.OnJoinedToRoom -= OnJoinedToRoom;
        Systems.LobbySystem.OnJoinedError -= OnRefused;
        Systems.AuthorizationSystem.OnSignIn -= OnDone;
        Systems.AuthorizationSystem.OnSignInFailed -= OnRefused;
    }

    private static void Build(TesterSettings settings, RoomsToTestData_core rooms) =>
        TesterPage.Build<RoomsTester_core>("Rooms Tester", (tester, sheet) =>
        {
            tester._settings = settings;
            tester._rooms = rooms;
            tester._main = new ServerConnectionData_core("Main Server", settings.Main);
            tester._test = new ServerConnectionData_core("Test Server", settings.Test);
            Ui.Row(sheet, row =>
            {
                tester._newSearch = Ui.Button(row, "New search", clicked: () => tester.Run(tester.StartTests));
                tester._continue = Ui.Button(row, "Continue", clicked: () => tester.Run(tester.TestNextRoom));
                tester._stateBox = Ui.Text(row, "", TextStyle.SectionHead).Flexible();
            });
            tester._messageBox = TesterPage.MessageBox(sheet);
        });

    /// <summary>Ends with the last room, with a failure that concerns all rooms, or on the way to the game's scene.</summary>
    private async void Run(Func<Task> steps)
    {
        IsDuringTesting = true;
        RefreshButtonsInteractability();
        try
        {
            await Initialize();
            await steps();
        }
        catch (TesterException failure) when (Objects.Exists(this))
        {
            CurrentState = RoomTestingState_core.Error;
            _messageBox.SayAsItIs(failure.Message);
            DebugLogger_core.LogError(failure.Message);
        }
        catch (TesterException)
        {
            return;
        }

        IsDuringTesting = RoomTesterState_core.IsAutomaticTestModeOn;
        RefreshButtonsInteractability();
    }

    private async Task StartTests()
    {
        _rooms.Clear();
        await CreateLastActiveOnlineRoomsList(await CreateLastOnlineUsersList());
        await CopyAndLoadCurrentRoom();
    }

    private async Task TestNextRoom()
    {
        await LeaveCurrentRoom();
        await CopyAndLoadCurrentRoom();
    }

    /// <summary>A room that can't be copied or entered gets the reason as its outcome, and the next one is tried.</summary>
    private async Task CopyAndLoadCurrentRoom()
    {
        while (_rooms.CurrentRoom is { } room)
        {
            if (await TryForRoom(() => CopyAndJoin(room)))
                return;
            await LeaveCurrentRoom();
        }

        CurrentState = RoomTestingState_core.Done;
        Log($"Ukończono wszystkie testy\n{_rooms.GetReport()}");
    }

    private async Task CopyAndJoin(LastActiveRoom_core room)
    {
        await CopyRoomToTestServer(room);
        CurrentState = RoomTestingState_core.LoadingCopiedRoom;
        await AskSystems(() => Systems.LobbySystem.JoinToRoom(room.CopiedRoomID));
    }

    private async Task LeaveCurrentRoom()
    {
        Systems.LobbySystem.LeaveRoom(Systems.LobbySystem.CurrentRoomID);
        if (_rooms.CurrentRoom is { CopiedRoomID: not "" } room)
            await TryForRoom(() => AbandonRoom(room.CopiedRoomID));
        _rooms.CurrentRoomId++;
    }

    private async Task<bool> TryForRoom(Func<Task> step)
    {
        try
        {
            await step();
            return true;
        }
        catch (TesterException failure) when (Objects.Exists(this))
        {
            _rooms.AddMessageToCurrentRoom($"{CurrentState}: {failure.Message}");
            _rooms.SetErrorOccuredToCurrentRoom(true);
            CurrentState = RoomTestingState_core.Error;
            return false;
        }
    }

    /// <summary>Ends with the next event of success or failure.</summary>
    private Task AskSystems(Action request)
    {
        _answer = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        request();
        return _answer.Task;
    }

    private void OnDone() => _answer?.TrySetResult();

    private void OnRefused(string error) => _answer?.TrySetException(new TesterException(error));

    private void OnJoinedToRoom(string roomId)
    {
        RoomTesterState_core.CreateInstanceIfNeeded();
        RoomTesterState_core.Instance!.SetAutomaticTestMode(true);
        CurrentState = RoomTestingState_core.Done;
        OnDone();
        SceneLoader_core.Instance.LoadMultiplayerGame(Systems);
    }

    private IEnumerable<string> Precheck() => _main.Precheck().Concat(_test.Precheck());

    private void RefreshButtonsInteractability()
    {
        _newSearch.CustomInteractable = !IsDuringTesting;
        _continue.CustomInteractable = !IsDuringTesting && _rooms.CurrentRoom is not null;
    }

    private void Log(string message)
    {
        DebugLogger_core.Log(message, DebugLogType.OnlineLogic);
        _messageBox.SayAsItIs(TesterPage.Shorten(message));
    }
}

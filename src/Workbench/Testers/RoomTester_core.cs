namespace Workbench.Testers;

/// <summary>What the older tester is busy with.</summary>
public enum RoomTesterProcedure_core
{
    None, CreatingLastActiveUsersList, CreatingLastActiveRoomList, CopyingRoom, DeletingGame, JoiningGame, LoggingIn,
    ContinueSearchBackFromGameplay,
}

/// <summary>The base of a tester that keeps its rooms in a file. It tells how far the last run got; the search is a subclass's.</summary>
public class RoomTester_core : Component
{
    protected InputField _specificRoomIdTextField = null!, _specificRoomPlayerIdTextField = null!;
    protected RoomTesterRoomsData_core _roomsAndPlayersData = new();

    private Label _state = null!, _message = null!;

    public event Action<RoomTesterProcedure_core>? OnCurrentStateChanged;

    public RoomTesterProcedure_core CurrentState
    {
        get;
        protected set
        {
            field = value;
            _state.SayAsItIs($"{value}");
            OnCurrentStateChanged?.Invoke(value);
        }
    }

    /// <summary>The next return from a game does not go on with the search.</summary>
    protected static bool SingleRoomMode { get; set; }

    public static void Build<T>() where T : RoomTester_core, new() => TesterPage.Build<T>("Room Tester", (tester, sheet) =>
    {
        Ui.Row(sheet, row =>
        {
            Ui.Button(row, "New search", clicked: tester.OnStarNewSearchButtonClicked);
            Ui.Button(row, "Continue", clicked: tester.OnContinueSearchButtonClicked);
            tester._specificRoomIdTextField = Ui.Field(row, "Room id");
            tester._specificRoomPlayerIdTextField = Ui.Field(row, "Player id");
            Ui.Button(row, "Test this room", clicked: tester.OnTestSpecificRoomButtonClicked);
        }, align: Align.MiddleLeft);
        tester._state = Ui.Text(sheet, $"{RoomTesterProcedure_core.None}", TextStyle.SectionHead);
        tester._message = TesterPage.MessageBox(sheet);
    });

    protected override void Created() => RoomTesterState_core.CreateInstanceIfNeeded();

    protected override void FirstFrame() => OnRoomTesterEnter();

    protected virtual void OnRoomTesterEnter()
    {
        var isBack = RoomTesterState_core.Instance is { BackFromGameplay: true };
        if (RoomTesterRoomsData_core.LoadSavedDataIfExisting() is { } data)
        {
            _roomsAndPlayersData = data;
            if (!isBack)
                MarkCrashedRoom();
            TellProgress();
        }

        if (isBack && !SingleRoomMode)
            StartContinueSearchBackFromGameplayProcedure();
        SingleRoomMode = false;
    }

    protected virtual void OnStarNewSearchButtonClicked() { }

    protected virtual void OnContinueSearchButtonClicked() { }

    protected virtual void OnTestSpecificRoomButtonClicked() { }

    protected virtual Routine OnReturnFromGameplayCoroutine()
    {
        yield return Wait.NextFrame;
        CurrentState = RoomTesterProcedure_core.None;
    }

    protected void StartContinueSearchBackFromGameplayProcedure()
    {
        CurrentState = RoomTesterProcedure_core.ContinueSearchBackFromGameplay;
        Start(OnReturnFromGameplayCoroutine());
    }

    protected void LogOtherProcedureIsRunningMessage() =>
        DebugLogger_core.LogInfo($"Obecnie uruchomioną inną procedurę ({CurrentState}). Poczekaj na jej zakończenie.");

    protected void LogError(string text) => Log(text, isError: true);

    protected void Log(string text, bool isError = false)
    {
        _message.SayAsItIs(text);
        if (isError)
            DebugLogger_core.LogError(text);
        else
            DebugLogger_core.LogInfo(text);
    }

    /// <summary>A room that is still in progress at a fresh start has brought the last run down.</summary>
    private void MarkCrashedRoom()
    {
        var crashed = _roomsAndPlayersData.GetInProgressRoomInfo() with { TestState = TestState_core.Tested_ERROR };
        _roomsAndPlayersData.SetInProgressRoomInfo(
            crashed.WithMessage("Prawdopodobnie crash podczas wczytywania. Albo nieobsłuzony nullref"));
        _roomsAndPlayersData.SaveDataToFile();
    }

    private void TellProgress()
    {
        var (next, count) = (_roomsAndPlayersData.GetFirstNotTestedRoomId(), _roomsAndPlayersData.LastActiveRooms.Count);
        if (count > 0)
        {
            Log("Wczytano ostatnio zapisane pokoje z pliku. "
                + (next < 0 ? "Prawdopodobnie ostatnim razem przetestowano wszystkie pokoje." : $"Ostatnio przetestowano: {next}/{count}"));
        }
    }
}

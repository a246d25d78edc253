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
    protected InputField specificRoomIdTextField = null!, specificRoomPlayerIdTextField = null!;
    protected RoomTesterRoomsData_core roomsAndPlayersData = new();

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
    protected static bool singleRoomMode { get; set; }

    public static void Build<T>() where T : RoomTester_core, new() => TesterPage.Build<T>("Room Tester", (tester, sheet) =>
    {
        Ui.Row(sheet, row =>
        {
            Ui.Button(row, "New search", clicked: tester.onStarNewSearchButtonClicked);
            Ui.Button(row, "Continue", clicked: tester.onContinueSearchButtonClicked);
            tester.specificRoomIdTextField = Ui.Field(row, "Room id");
            tester.specificRoomPlayerIdTextField = Ui.Field(row, "Player id");
            Ui.Button(row, "Test this room", clicked: tester.onTestSpecificRoomButtonClicked);
        }, align: Align.MiddleLeft);
        tester._state = Ui.Text(sheet, $"{RoomTesterProcedure_core.None}", TextStyle.SectionHead);
        tester._message = TesterPage.MessageBox(sheet);
    });

    protected override void Created() => RoomTesterState_core.CreateInstanceIfNeeded();

    protected override void FirstFrame() => onRoomTesterEnter();

    protected virtual void onRoomTesterEnter()
    {
        var isBack = RoomTesterState_core.Instance is { BackFromGameplay: true };
        if (RoomTesterRoomsData_core.LoadSavedDataIfExisting() is { } data)
        {
            roomsAndPlayersData = data;
            if (!isBack)
                MarkCrashedRoom();
            TellProgress();
        }

        if (isBack && !singleRoomMode)
            startContinueSearchBackFromGameplayProcedure();
        singleRoomMode = false;
    }

    protected virtual void onStarNewSearchButtonClicked() { }

    protected virtual void onContinueSearchButtonClicked() { }

    protected virtual void onTestSpecificRoomButtonClicked() { }

    protected virtual Routine onReturnFromGameplayCoroutine()
    {
        yield return Wait.NextFrame;
        CurrentState = RoomTesterProcedure_core.None;
    }

    protected void startContinueSearchBackFromGameplayProcedure()
    {
        CurrentState = RoomTesterProcedure_core.ContinueSearchBackFromGameplay;
        Start(onReturnFromGameplayCoroutine());
    }

    protected void logOtherProcedureIsRunningMessage() =>
        DebugLogger_core.LogInfo($"Obecnie uruchomioną inną procedurę ({CurrentState}). Poczekaj na jej zakończenie.");

    protected void logError(string text) => log(text, isError: true);

    protected void log(string text, bool isError = false)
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
        var crashed = roomsAndPlayersData.GetInProgressRoomInfo() with { TestState = TestState_core.Tested_ERROR };
        roomsAndPlayersData.SetInProgressRoomInfo(
            crashed.WithMessage("Prawdopodobnie crash podczas wczytywania. Albo nieobsłuzony nullref"));
        roomsAndPlayersData.SaveDataToFile();
    }

    private void TellProgress()
    {
        var (next, count) = (roomsAndPlayersData.GetFirstNotTestedRoomId(), roomsAndPlayersData.LastActiveRooms.Count);
        if (count > 0)
        {
            log("Wczytano ostatnio zapisane pokoje z pliku. "
                + (next < 0 ? "Prawdopodobnie ostatnim razem przetestowano wszystkie pokoje." : $"Ostatnio przetestowano: {next}/{count}"));
        }
    }
}

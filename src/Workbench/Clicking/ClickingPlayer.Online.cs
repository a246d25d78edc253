namespace Workbench;

// An online game goes by the real clock wherever another device or the line is waited for.
public sealed partial class ClickingPlayer
{
    private const int StepsBetweenLeaves = 60;

    private Action<int>? _progressed;
    private int _reloads;
    private bool _isPatient;
    private double _busyAt;

    /// <summary>The count of steps at which the player goes to the lobby for a while; none when he stays.</summary>
    private int? _leavesAt;

    /// <summary>A patient player draws no chance meanwhile: how long it lasts depends on the other device.</summary>
    private bool IsHoldingBack => _isPatient && Time.Now - _busyAt < RestSeconds;

    private bool IsOtherDeviceDue => _controller.IsWaitingForOtherDevice && Time.Now - _changedAt > RestSeconds;

    /// <summary>Plays one seat, from the main menu of a client that knows no server yet to the final screen.</summary>
    /// <param name="progressed">Is told the count of steps whenever the game has come further.</param>
    public static ClickResult PlayOnline(ClickGame setting, OnlineSeat seat, Action<int> progressed)
    {
        var player = new ClickingPlayer(setting)
        {
            _progressed = progressed,
            _isPatient = seat.IsPatient,
            _leavesAt = seat.Leaves ? StepsBetweenLeaves * (seat.Number + 1) : null,
        };
        return player.Play(() =>
        {
            new OnlineWay(setting, seat, player.KeepPicture).StartGame();
            player.EnterOnlineGame("the start of the game");
        });
    }

    private void EnterOnlineGame(string what)
    {
        RealTime.WaitFor(() => Objects.First<GameplayController>() is { currentState: not null, IsLeaving: false }, what);
        Enter();
    }

    private void LeaveOnce()
    {
        if (_steps < _leavesAt || IsOver)
            return;
        _leavesAt = null;
        KeepPicture("before leaving");
        if (!OnlineWay.LeaveAndComeBack(() => IsOver))
            return;
        EnterOnlineGame("the way back from the lobby");
        KeepPicture("back from the lobby");
    }

    private void AwaitReload()
    {
        _reloads++;
        EngineHost.StepUntil(() => false, 1);
        KeepPicture("reload");
        EnterOnlineGame("the way back into the game");
    }

    // The screen of a player who waits has to tell the truth as well.
    private void AwaitOtherDevice()
    {
        var version = _controller.ModelVersion;
        bool IsStill() => _controller.IsWaitingForOtherDevice && _controller.ModelVersion == version;
        string? FindDifference() => _check.FindDifference() ?? _check.FindDifferenceInWait();

        KeepPicture(NameOfMoment());
        if (FindDifference() is not null)
            EngineHost.StepUntil(() => !IsStill(), 3 * RestSeconds);
        if (IsStill() && FindDifference() is { } difference)
            throw new GameFaultException(difference);
        RealTime.WaitFor(() => !IsStill(), "the move of another device");
        _progressAt = _busyAt = Time.Now;
    }
}

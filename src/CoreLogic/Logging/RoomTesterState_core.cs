namespace Orvane.Logic;

/// <summary>
/// What the online-rooms tester and the game tell each other across scenes: whether games report back to the tester, how the last one
/// ended, and what was said meanwhile. Without the tester there is no instance.
/// </summary>
public sealed class RoomTesterState_core
{
    private readonly Lock _gate = new();
    private List<string> _messages = [];
    private volatile bool _isAutomaticTestModeOn;

    private RoomTesterState_core()
    {
    }

    public static RoomTesterState_core? Instance { get; private set; }
    public static bool IsAutomaticTestModeOn => Instance is { _isAutomaticTestModeOn: true };

    /// <summary>The last game ended with an error.</summary>
    public bool ErrorOccured { get; set; }

    /// <summary>The tester's scene is entered on return from a game.</summary>
    public bool BackFromGameplay { get; set; }

    public IReadOnlyList<string> Messages
    {
        get
        {
            lock (_gate)
                return [.. _messages];
        }
    }

    public static void CreateInstanceIfNeeded() => Instance ??= new RoomTesterState_core();

    public static void CleanInstance() => Instance = null;

    public void SetAutomaticTestMode(bool isOn) => _isAutomaticTestModeOn = isOn;

    /// <summary>Errors come from any thread.</summary>
    public void AddMessage(string? message)
    {
        if (string.IsNullOrEmpty(message))
            return;
        lock (_gate)
            _messages.Add(message);
    }

    public string GetAllMessagesAsSingleString() => string.Concat(Messages.Select(message => message + "\n"));

    public void Reset()
    {
        _isAutomaticTestModeOn = ErrorOccured = BackFromGameplay = false;
        lock (_gate)
            _messages = [];
    }
}

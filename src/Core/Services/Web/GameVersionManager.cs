/*
 * Holds what the service last said about this version and online play. CheckVersionWithServer
 * starts a request unless a recent answer exists; a valid answer goes through processVersionData,
 * which stores it and raises the event. Until then VersionData keeps its defaults and
 * IsDataFromServer is false, which tells the two cases apart.
 */
namespace Core;

/// <summary>Asks whether this version is current and whether online play is available. Until there is an answer, it is.</summary>
public sealed class GameVersionManager : OrvaneServerConnectionManager_core
{
    private const double SecondsBetweenChecks = 600;

    private static GameVersionManager? _instance;
    /// <summary>
    /// Negative infinity makes the time since the last answer infinite, so the first check is
    /// always due.
    /// </summary>
    private double _lastAnswer = double.NegativeInfinity;

    public event Action? OnVersionDataCheckedWithServer;

    public static GameVersionManager Instance => SingleInstance.GetForWholeRun(ref _instance, "Multiplayer Version Manager");
    public static string ClientAppVersion => App.Version;

    public VersionData VersionData { get; private set; } = new();
    public bool IsDataFromServer { get; private set; }
    public ClientVersionState GameClientVersionState => VersionData.ClientVersionState;
    public OnlineMultiplayerState OnlineMultiplayerState => VersionData.OnlineMultiplayerState;
    public bool IsOnlinePlayAvailable => VersionData.IsOnlinePlayAvailable;

    public static bool IsInstanceActive() => Objects.Exists(_instance);

    /// <summary>Asks again when the last answer is ten minutes old.</summary>
    public void CheckVersionWithServer()
    {
        // After an answer at second 100, calls start a request again from second 700. Failed
        // requests do not move the time, so they cause no waiting period.
        if (Time.Real - _lastAnswer >= SecondsBetweenChecks)
            Start(SendRequestToServer(true));
    }

    public void processVersionData(VersionData data)
    {
        // Both properties are set before the event, so listeners read the new state.
        IsDataFromServer = true;
        VersionData = data;
        OnVersionDataCheckedWithServer?.Invoke();
    }

    protected internal override void ServerChanged()
    {
        // Running requests are stopped first, then the old server's answer is dropped and
        // listeners are told of the defaults.
        StopAll();
        _lastAnswer = double.NegativeInfinity;
        IsDataFromServer = false;
        VersionData = new();
        OnVersionDataCheckedWithServer?.Invoke();
        AskSoon();
    }

    protected override void FirstFrame()
    {
        DebugLogger_core.LogInfo($"Client version: {ClientAppVersion}, engine version: {App.EngineVersion}");
        AskSoon();
    }

    protected override Routine WWWRequest()
    {
        if (WebServices.Version == "")
            yield break;
        var request = Web.Post(WebServices.Version, [PlatformField, GameField, LanguageField, ClientVersionField]);
        yield return Wait.For(request);
        // JSON can carry a number that the enum does not name, so both states are checked before
        // the data is accepted.
        if (HasFailed(request, "WWW Version Data Download Error: ") || WebJson.Parse<VersionData>(request.Text) is not { } data
            || !Enum.IsDefined(data.OnlineMultiplayerState) || !Enum.IsDefined(data.ClientVersionState))
            yield break;
        // Set before the listeners run, so a check started by one of them finds a fresh answer.
        _lastAnswer = Time.Real;
        processVersionData(data);
    }

    protected override void OnConnectionNotAllowed(OnlineFeaturePermissionState state) =>
        DebugLogger_core.LogError("Cannot check the version with the server.");
}

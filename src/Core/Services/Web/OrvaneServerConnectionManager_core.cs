namespace Core;

/// <summary>The base of every client of a web service: one request at a time, and the platform's permission first.</summary>
public abstract class OrvaneServerConnectionManager_core : Component
{
    private const string DataPath = "Configuration Data/OrvaneServerConnectionManagerData";

    public static string GamePostParameterValue => Identity.GameName;

    public bool InConnection { get; private set; }

    protected static (string, string) GameField => ("game", GamePostParameterValue);
    protected static (string, string) PlatformField => ("platform", $"{GetPlatformParameterValue()}");
    protected static (string, string) ClientVersionField => ("clientVersion", App.Version);
    protected static (string, string) SecretClientField => ("secret_client", GetSecretClientParameterName());

    protected static (string, string) LanguageField =>
        ("language", LanguageManager.GetEnglishLanguageName(GlobalPrefs_core.Instance.Language));

    private static Data Identity => Resources.Data<Data>(DataPath) ?? new();

    public static int GetPlatformParameterValue() => (int)PlatformVerifier.CurrentPlatformType;

    public static string GetSecretClientParameterName() => Identity.SecretClientParameterName;

    public static string GetSecretServerParameterName() => Identity.SecretServerParameterName;

    /// <summary>A request that comes while another one runs ends with that one and sends nothing.</summary>
    /// <param name="backgroundCall">The player has not asked for it.</param>
    public Routine SendRequestToServer(bool backgroundCall)
    {
        if (InConnection)
        {
            yield return Wait.While(() => InConnection);
            yield break;
        }

        InConnection = true;
        OnlineFeaturePermissionState state;
        try
        {
            var platform = PlatformHelper_core.Instance.CurrentPlatform;
            yield return Wait.Inner(platform.VerifyOnlineFeaturePermissionIfNeeded(OnlineFeatureType.Basic, backgroundCall));
            state = platform.GetPermissionStateForOnlineFeature(OnlineFeatureType.Basic);
            if (state == OnlineFeaturePermissionState.Allowed)
                yield return Wait.Inner(WWWRequest());
        }
        finally
        {
            InConnection = false;
        }

        if (state != OnlineFeaturePermissionState.Allowed)
            OnConnectionNotAllowed(state);
    }

    /// <summary>What the old server has told, or is about to tell, no longer counts.</summary>
    protected internal virtual void ServerChanged() { }

    /// <summary>Tells a failure in the log, after the words given.</summary>
    protected static bool HasFailed(WebOperation request, string warning)
    {
        if (request.Error is not null)
            EngineLog.Write(LogKind.Warning, warning + request.Error);
        return request.Error is not null;
    }

    /// <summary>The exchange itself, with the handling of the answer.</summary>
    protected abstract Routine WWWRequest();

    protected abstract void OnConnectionNotAllowed(OnlineFeaturePermissionState state);

    /// <summary>Asks in the background as soon as this frame is on the screen.</summary>
    protected void AskSoon()
    {
        Start(Ask());

        Routine Ask()
        {
            yield return Wait.EndOfFrame;
            yield return Wait.Inner(SendRequestToServer(true));
        }
    }

    /// <summary>The two tokens are names by which client and service know each other, not protection.</summary>
    private sealed record Data(string GameName = "", string SecretClientParameterName = "", string SecretServerParameterName = "");
}

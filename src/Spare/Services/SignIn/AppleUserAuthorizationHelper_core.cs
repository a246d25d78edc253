/*
 * Receives the results of a sign-in through two static callbacks and passes them to the single
 * Instance. There each result is stored first and then announced by an event, so handlers can
 * already read the new values from the properties. The user's data also goes to the preferences,
 * from which the next run starts.
 */
namespace Spare;

/// <summary>
/// The first member is the value that UserCredentialState holds until an answer arrives.
/// </summary>
public enum AppleUserCredentialState { Revoked, Authorized, NotFound }

/// <summary>Keeps and passes on what a sign-in with Apple tells. On the desktop nothing starts one.</summary>
public sealed class AppleUserAuthorizationHelper_core : Component
{
    private const int Success = 1;

    private static AppleUserAuthorizationHelper_core? _instance;

    public delegate void OnUserSignedInHandler(AppleUserAuthorizationHelper_core sender, bool success, string identityToken, string error);

    public event OnUserSignedInHandler? OnUserSignedIn;
    public event Action<AppleUserAuthorizationHelper_core, AppleUserCredentialState>? OnGotCredentialState;

    public static AppleUserAuthorizationHelper_core Instance => SingleInstance.GetForWholeRun(ref _instance, "Apple Helper");
    public static bool ISAppleSignInFeatureAvailable => PlatformVerifier.IsCurrentPlatform(PlatformVerifier.PlatformType.iOS);

    /// <summary>
    /// Starts with what was stored earlier, so a user from a previous run is known before any
    /// callback.
    /// </summary>
    public AppleUserInfo UserInfo { get; private set; } = GlobalPrefs_core.Instance.AppleUserInfo;
    public AppleUserCredentialState UserCredentialState { get; private set; }
    /// <summary>
    /// Rests on the stored user id alone and does not look at UserCredentialState.
    /// </summary>
    public bool WereUserAuthorizedAtLeastOnce => !string.IsNullOrWhiteSpace(UserInfo.UserId);

    public static void LoginCompletedCallback(int result, AppleUserInfo userInfo) => Instance.OnLoginCompleted(result, userInfo);

    public static void GetCredentialStateCallback(AppleUserCredentialState state) => Instance.OnGetCredentialStateCompleted(state);

    /// <returns>Whether a sign-in has begun: never on the desktop.</returns>
    public bool LogIn() => false;

    /// <returns>Whether the question is under way: never on the desktop.</returns>
    public bool GetCredentialState() => false;

    private void OnLoginCompleted(int result, AppleUserInfo userInfo)
    {
        // Stored whatever the result, so the error of a failed attempt is kept as well.
        GlobalPrefs_core.Instance.AppleUserInfo = UserInfo = userInfo;
        // Only a failure without a text gets the substitute: result 0 with a blank error gives it,
        // while result 1 passes the blank on unchanged.
        var error = result != Success && string.IsNullOrWhiteSpace(userInfo.Error) ? "Unkown error" : userInfo.Error;
        if (result == Success)
            DebugLogger_core.LogInfo("Apple Auth - OK.");
        else
            EngineLog.Write(LogKind.Error, $"Apple Auth - Error: {error}.");
        // Handlers should go by the success flag, since the error text is handed over as it came
        // when the sign-in succeeded.
        OnUserSignedIn?.Invoke(this, result == Success, userInfo.IdToken, error);
    }

    private void OnGetCredentialStateCompleted(AppleUserCredentialState state)
    {
        UserCredentialState = state;
        EngineLog.Write(LogKind.Note, $"Apple Credential State Dowloaded: {state}");
        OnGotCredentialState?.Invoke(this, state);
    }
}

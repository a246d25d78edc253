/*
 * Wraps a social network client, which may be missing, behind sign-in, sharing and two profile
 * fields. LogIn hands the attempt to the client, whose answer comes to Finish; that asks for the
 * profile if the player is signed in and then raises OnUserLoggedToFacebook. First name and e-mail
 * arrive later, each with its own event. A session that already exists at the first frame skips
 * the sign-in and goes straight to the profile.
 */
namespace Spare;

/// <summary>The client of a social network. Its answers come on the main thread; an error is a text, and none is success.</summary>
public interface ISocialNetwork
{
    bool IsLoggedIn { get; }
    string? AccessToken { get; }

    void LogIn(IReadOnlyList<string> permissions, Action<string?> finished);

    void LogOut();

    void Get(string query, Action<IReadOnlyDictionary<string, string>, string?> finished);

    void Share(string link, string name, string caption, string description, string picture, Action<string?> finished);
}

/// <summary>Sign-in through a social network. This build has no client for one: every attempt ends as cancelled.</summary>
public sealed class FacebookHelper_core : Component
{
    private static FacebookHelper_core? _instance;

    public delegate void OnUserLoggedToFacebookHandler(FacebookHelper_core sender, bool success, string? accessToken, string? error);

    public event OnUserLoggedToFacebookHandler? OnUserLoggedToFacebook;
    public event Action<FacebookHelper_core, string>? OnUserFirstNameRecived, OnUserEmailRecived;

    public static FacebookHelper_core FacebookHelperInstance => SingleInstance.GetForWholeRun(ref _instance, "FacebookHelper");

    /// <summary>
    /// Null until someone sets it, and the members here allow for that: the state reads as signed
    /// out and sharing does nothing.
    /// </summary>
    public ISocialNetwork? Network { get; set; }
    public string FirstName { get; private set; } = "";
    public string Email { get; private set; } = "";
    public string? AccesToken => Network?.AccessToken;
    public bool IsFacebookFeatureAvailable => Network is not null;
    public bool IsLoggedIn => Network is { IsLoggedIn: true };

    /// <summary>False when the player is signed in already.</summary>
    public bool LogIn()
    {
        if (IsLoggedIn)
            return false;
        // Posted instead of called, so that LogIn returns before the event comes, as with a client
        // that answers later. Finish(null) then finds nobody signed in and reports a cancelled
        // attempt.
        if (Network is null)
            MainThread.Post(() => Finish(null));
        else
            Network.LogIn(["public_profile", "email"], Finish);
        // Means only that an attempt has begun; its outcome comes with the event.
        return true;
    }

    public void LogOut()
    {
        if (IsLoggedIn)
            Network?.LogOut();
    }

    /// <summary>
    /// The client takes the link before the name, and all five are strings, so the compiler would
    /// not notice a mix-up.
    /// </summary>
    public void Share(string linkName, string linkCaption, string linkDescription, string linkURL, string pictureURL) =>
        Network?.Share(linkURL, linkName, linkCaption, linkDescription, pictureURL,
            error => DebugLogger_core.LogInfo(error is null ? "Share success." : $"Error during shareing content to facebook: {error}"));

    protected override void FirstFrame()
    {
        if (!IsLoggedIn)
            return;
        DebugLogger_core.LogInfo("User is logged to facebook already");
        // OnUserLoggedToFacebook is not raised on this path; only the profile events follow.
        AskForProfile();
    }

    /// <summary>
    /// No error is not yet success: the client must also report the player as signed in.
    /// </summary>
    private void Finish(string? error)
    {
        if (error is not null)
        {
            DebugLogger_core.LogInfo($"Error during logging to facebook: {error}");
        }
        else if (IsLoggedIn)
        {
            DebugLogger_core.LogInfo("User is logged to facebook");
            AskForProfile();
        }
        else
        {
            DebugLogger_core.LogInfo("User is NOT logged to facebook after logging try. Probably user canceled operation.");
            // Setting the error here is what turns the success flag of the event below to false.
            error = "Operation failure: User has canceled log-in request.";
        }

        OnUserLoggedToFacebook?.Invoke(this, error is null, AccesToken, error);
    }

    private void AskForProfile()
    {
        Ask("first_name", name =>
        {
            // Stored before the event, so a handler that reads the property finds the new name.
            FirstName = name;
            OnUserFirstNameRecived?.Invoke(this, name);
        });
        Ask("email", email =>
        {
            Email = email;
            OnUserEmailRecived?.Invoke(this, email);
        });
    }

    // The answer stays out of the log, which feedback uploads.
    private void Ask(string field, Action<string> received) => Network?.Get($"/me?fields={field}", (answer, error) =>
    {
        // The answer is looked at only when there was no error. A missing e-mail is logged, as the
        // player may withhold it, while a missing first name passes silently; in both cases the
        // property keeps its value and no event comes.
        if (error is not null)
            DebugLogger_core.LogInfo($"Request username Error: {error}");
        else if (answer.TryGetValue(field, out var value))
            received(value);
        else if (field == "email")
            DebugLogger_core.LogInfo("User has no email, or not grant email premission to this app.");
    });
}

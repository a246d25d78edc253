/*
 * Drives the platform helpers, the social sign-ins and the name checker without their real
 * services. Two nested fakes supply what a test needs: Network ends a sign-in as told, and Offline
 * plays a platform whose network may come back. Several tests put a fake or helper into a shared
 * instance before they use the code that reads it. Work that spans frames is run on the scheduler
 * or by the helper itself, and the test then polls for its result.
 */
namespace Client.Tests.Services;

/// <summary>What stands in for the services of consoles, stores and social networks.</summary>
public sealed class StandInTests : ClientFixture
{
    /// <summary>
    /// A sign-in that ends with neither a login nor a fault counts as canceled, so the first case
    /// expects the helper's own text where the network gave null.
    /// </summary>
    [Theory]
    [InlineData(false, null, "Operation failure: User has canceled log-in request.", "")]
    [InlineData(false, "Refused", "Refused", "")]
    [InlineData(true, null, null, "Ann")]
    public void A_social_sign_in_tells_its_end_once(bool succeeds, string? fault, string? told, string name)
    {
        var helper = FacebookHelper_core.FacebookHelperInstance;
        helper.Network = new Network(succeeds, fault);
        var ends = new List<(bool, string?)>();
        helper.OnUserLoggedToFacebook += (_, success, _, error) => ends.Add((success, error));

        Assert.True(helper.LogIn());

        // Comparing the whole list also proves that the event came once. It has to precede the
        // last LogIn, which after a failure starts another sign-in and would add a second end.
        Assert.Equal([(succeeds, told)], ends);
        Assert.Equal((name, ""), (helper.FirstName, helper.Email));
        Assert.Equal(!succeeds, helper.LogIn());
    }

    [Fact]
    public void A_failed_sign_in_with_Apple_always_has_a_reason()
    {
        ExpectFault("Apple Auth - Error");
        (bool, string)? end = null;
        AppleUserAuthorizationHelper_core.Instance.OnUserSignedIn += (_, success, _, error) => end = (success, error);

        // The error is a single blank, so this shows that a reason made of white space is replaced
        // too, not just an empty one.
        AppleUserAuthorizationHelper_core.LoginCompletedCallback(0, new("", "", "", "", " ", default));

        Assert.Equal((false, "Unkown error"), end);
    }

    [Fact]
    public void Checked_names_are_kept_until_newer_ones_push_them_out()
    {
        var names = new ProfanityCheckedStringsDictionary_core(PlatformHelper_core.Instance, maxDisplayNames: 2);
        PlatformHelper_core.Instance.CurrentPlatform = new GOGHelper_core();
        string[] players = ["Ann", "Bob", "Cyd"];
        // ToList makes the names go in once and in order. With room for two, adding Cyd pushes out
        // Ann, yet her entry is still held here and is waited for as well.
        var entries = players.Select(names.AddToCheckIfNeeded).ToList();
        UntilAnswered(() => entries.TrueForAll(entry => entry!.Checked));

        // Looking up without adding matters: otherwise asking for Ann would put her back and push
        // out another name.
        Assert.Equal(["", "Bob", "Cyd"], players.Select(name => names.GetCheckedString(name, addToCheckIfNotExists: false)));
    }

    [Fact]
    public void The_helper_of_a_console_complains_on_the_desktop_and_allows_online_play()
    {
        ExpectFault("not the Switch");
        var console = new SwitchHelper_core();
        Scheduler.Run(console.VerifyOnlineFeaturePermissionIfNeeded(OnlineFeatureType.Multiplayer, backgroundCall: true));

        Until(() => console.GetPermissionStateForOnlineFeature(OnlineFeatureType.Multiplayer) == OnlineFeaturePermissionState.Allowed);
        Until(() => SwitchManager_core.Instance.SaveCycleRunning);
    }

    [Theory]
    [InlineData(true, false, OnlineFeaturePermissionState.NetworkNotAvaible)]
    [InlineData(false, false, OnlineFeaturePermissionState.NetworkNotAvaible)]
    [InlineData(false, true, OnlineFeaturePermissionState.Allowed)]
    public void Only_what_the_player_asks_for_tries_to_get_the_network_back(bool background, bool comesBack,
        OnlineFeaturePermissionState expected)
    {
        var platform = new Offline(comesBack);
        var check = Scheduler.Run(platform.VerifyOnlineFeaturePermissionIfNeeded(OnlineFeatureType.Basic, background));
        Until(() => !check.IsRunning);

        // A background check must leave HasTried false. One the player asked for sets it, and then
        // comesBack decides between Allowed and no network.
        Assert.Equal((expected, !background), (platform.GetPermissionStateForOnlineFeature(OnlineFeatureType.Basic), platform.HasTried));
    }

    [Fact]
    public void Without_permission_feedback_ends_unsent()
    {
        ExpectFault("Cannot connect due to permissions.");
        // A server has to be set, since without one a log ends as FAILED before the permission can
        // be what stops it.
        WebServices.Server = "https://example.invalid";
        PlatformHelper_core.Instance.CurrentPlatform = new Offline(comesBack: false);
        var sender = SceneObject.New<LogsSender_core>("Sender");
        var ends = new List<SendLogStatus_core>();
        sender.OnLogSendOperationEnd += (_, status, _) => ends.Add(status);

        sender.SendLogToServer("Hello", FeedbackType.Feedback, sendLastSave: false);
        UntilAnswered(() => !sender.InConnection);

        Assert.Equal([SendLogStatus_core.CONNECTION_NOT_ALLOWED], ends);
    }

    private sealed class Offline(bool comesBack) : DefaultPlatformHelper
    {
        public bool HasTried { get; private set; }

        /// <summary>
        /// Down until a reconnect has been tried, and after that up only if the test wants it back.
        /// </summary>
        protected override bool IsConnectedToNetwork() => HasTried && comesBack;

        protected override IEnumerator<Wait> TryToReconnect()
        {
            // Set before the inner routine runs, so that IsConnectedToNetwork can already answer
            // true while that routine is at work.
            HasTried = true;
            yield return Wait.Inner(base.TryToReconnect());
            if (comesBack)
                SetBoth(OnlineFeaturePermissionState.None);
        }
    }

    private sealed class Network(bool succeeds, string? fault) : ISocialNetwork
    {
        public bool IsLoggedIn { get; private set; }
        public string? AccessToken => IsLoggedIn ? "token" : null;

        public void LogIn(IReadOnlyList<string> permissions, Action<string?> finished)
        {
            // The state changes before the callback, so a helper that reads IsLoggedIn or
            // AccessToken inside it sees how the sign-in ended. The callback runs before LogIn
            // returns, which lets the test check without waiting.
            IsLoggedIn = succeeds;
            finished(fault);
        }

        public void LogOut() => IsLoggedIn = false;

        /// <summary>
        /// Gives a first name but no email, which is why the helper's Email is expected to stay
        /// empty.
        /// </summary>
        public void Get(string query, Action<IReadOnlyDictionary<string, string>, string?> finished) =>
            finished(new Dictionary<string, string> { ["first_name"] = "Ann" }, null);

        public void Share(string link, string name, string caption, string description, string picture, Action<string?> finished) =>
            finished(null);
    }
}

/*
 * Runs the static client against a server started inside the test process, once fresh and once
 * with what an operator supplies. Each test body goes through WithServer, which starts the server,
 * steps the engine, runs the body, demands that the server met no error and disposes of it. Inside
 * the body, Choose points the client at the server and waits until its services have finished
 * asking. Whatever is asked later is awaited with WaitFor, which steps the engine by hand between
 * looks at a condition.
 */
using System.Diagnostics;
using System.Text.RegularExpressions;
using Client;
using Core;
using Engine;
using Fixtures;
using Orvane.Managers;

namespace Server.Tests;

/// <summary>The server against the client as the program puts it together. A client is static, so these tests share one class.</summary>
[Collection(nameof(WholeClientTests))]
public sealed class WholeClientTests : ClientFixture
{
    private static ISystemsProvider_core Online => OnlineManager_core.Instance!;

    /// <summary>
    /// Reads the four Instance properties anew at each use, so Choose looks at the managers as they
    /// are at that moment.
    /// </summary>
    private static OrvaneServerConnectionManager_core[] Services =>
        [GameVersionManager.Instance, LocalizationDownloader.Instance, DLCManagerSkirmora.Instance, CrosspromotionManager_core.Instance];

    [Fact]
    public void A_fresh_server_answers_every_web_service_and_takes_feedback() => WithServer(server =>
    {
        Choose(server);
        Assert.Equal(ClientVersionState.LatestVersion, GameVersionManager.Instance.GameClientVersionState);
        Assert.Equal(OnlineMultiplayerState.Available, GameVersionManager.Instance.OnlineMultiplayerState);
        Assert.NotEmpty(SaveDataHandler_core.LoadStringFromFile(SaveDataHandler_core.GetPathForFile("dlcInfoList.json")));
        Assert.True(HeroDataHelper.IsAvailable(PlayerCharacterType.DraculaPlayer));
        Assert.Empty(CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _).PromotionsList);

        Online.AuthorizationSystem.CreateAccount("ann@example.org", BarePlayer.Password, "ann", "");
        // The local email is empty until the account exists, so it serves as the sign that the
        // server has answered.
        WaitFor(() => Online.AccountManagementSystem.GetLocalEmail() != "");
        var sender = SceneObject.New<NakamaLogsSender_core>("Sender");
        var outcome = "";
        // An empty outcome means that the sending has not ended; the handler joins status and
        // message, which gives "SUCCESS 1".
        sender.OnLogSendOperationEnd += (_, status, message) => outcome = $"{status} {message}";
        EngineLog.Write(LogKind.Note, $"A long line{new string('.', 2000)}");
        sender.SendLogToServer($"Nice\u001b[2J game{new string('!', 100_000)}", FeedbackType.Feedback, false);
        WaitFor(() => outcome != "");
        Assert.Equal("SUCCESS 1", outcome);
        var report = new StringWriter();
        // Given the same data folder as the running server, the report reads what that server has
        // just stored.
        var settings = ServerSettings.Read($"--Data={server.Folder}");
        FeedbackReport.Print(settings, report);
        // The text was sent with an escape character before "[2J"; the expected line has the
        // printable rest without it.
        Assert.Contains("desc: Nice[2J game!", report.ToString());
        Assert.Contains("userEmail: ann@example.org", report.ToString());

        // What is too long to read there is in a file, and the id serves as a name.
        var log = Regex.Match($"{report}", "consoleLogs: in (.*)").Groups[1].Value;
        Assert.Contains("A long line", File.ReadAllText(log));
        // The name starts with the same 1 that the sending reported, so the removal has to tell
        // the report's own file from a neighbour that merely begins alike.
        var notes = Path.Combine(Path.GetDirectoryName(log)!, "1-notes.txt");
        File.WriteAllText(notes, "The operator's own.");
        AccountRemoval.Run(settings, Regex.Match($"{report}", "userID: (.*)").Groups[1].Value, report);
        Assert.Equal((false, true), (File.Exists(log), File.Exists(notes)));
    }, "--ServerKey=key");

    [Fact]
    public void What_an_operator_gives_holds_until_another_server_is_chosen() => WithServer(server =>
    {
        // These files have to be in place before Choose, because that is when the client asks for
        // texts, DLC and promotions.
        var web = Directory.CreateDirectory(Path.Combine(server.Folder, "web")).FullName;
        File.WriteAllText(Path.Combine(web, "Localization.csv"), "Key,English\nLKey_LocalizationVersion,9999\nLKey_Back,Return\n");
        File.WriteAllText(Path.Combine(web, "dlc.json"), """{"secretServer":"skirmora-server","DLCList":[{"Name":2}]}""");
        File.WriteAllText(Path.Combine(web, "promotions.json"), """{"PromotionsList":[{"GameTitle":"Another Game"}]}""");
        Choose(server);
        Assert.Equal(OnlineMultiplayerState.UpdateRequired, GameVersionManager.Instance.OnlineMultiplayerState);
        Assert.Equal("Return", LanguageManager.GetLocalized("LKey_Back"));
        Assert.Single(DLCManagerSkirmora.Instance.GetCurrentDLCInfo(out _));
        Assert.Single(CrosspromotionManager_core.Instance.GetCurrentPromotionInfo(out _).PromotionsList);

        Online.AuthorizationSystem.CreateAccount("ann@example.org", BarePlayer.Password, "ann", "");
        // Waits for a live connection, so that the later choice of no server has one to end.
        WaitFor(() => Online.ClientStateSystem.IsConnected);
        GlobalPrefs_core.Instance.PasswordForAutologin = BarePlayer.Password;
        Assert.Equal(server.Address.Line, GlobalPrefs_core.Instance.ServerLine);
        ChosenServer.Choose(null);
        // No engine step lies between Choose(null) and these checks, so connection, stored
        // password and texts must be given up within the call itself.
        Assert.False(Online.ClientStateSystem.IsConnected);
        Assert.Equal("", GlobalPrefs_core.Instance.PasswordForAutologin);
        Assert.Equal("Back", LanguageManager.GetLocalized("LKey_Back"));

        var told = "";
        Online.AuthorizationSystem.OnSignInFailed += text => told = text;
        Online.AuthorizationSystem.SignIn("ann", BarePlayer.Password);
        WaitFor(() => told.StartsWith("Online games need a server."));
    }, "--Version:Current=9.1.0", "--Version:LastCompatible=9.0.0");

    private static void WithServer(Action<LocalServer> test, params string[] settings)
    {
        // The engine keeps to one thread, so nothing is awaited here.
        var server = Task.Run(() => ServerInside.StartNew(TimeProvider.System, settings)).Result;
        try
        {
            EngineHost.Step();
            test(server);
            // Reached when the body has passed; a failed assertion skips it and goes straight to
            // the disposal.
            server.DemandNoError();
        }
        finally
        {
            // Disposes on a pool thread, so that its continuations do not depend on this one,
            // which is blocked until the server is gone.
            Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        }
    }

    private static void Choose(LocalServer server)
    {
        ChosenServer.Choose(server.Address);
        _ = Services;
        // The condition below also holds before any service has begun to connect, so a few steps
        // come first to let them start.
        EngineHost.Step(3);
        WaitFor(() => !Services.Any(service => service.InConnection));
    }

    /// <summary>
    /// Tests the condition before the first step, so one that already holds costs no frame. The
    /// limit is measured in real time, because the server works by the clock and not by engine
    /// frames.
    /// </summary>
    private static void WaitFor(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); Thread.Sleep(2))
        {
            Assert.True(waited.Elapsed < Demand.Patience, "It never came true.");
            EngineHost.Step();
        }
    }
}

/// <summary>The logger belongs to the whole process: what the rules say to a forged move of another test would fail these.</summary>
[CollectionDefinition(nameof(WholeClientTests), DisableParallelization = true)]
public sealed class LoggerIsTaken;

/*
 * Opens the online tester scenes and works them as a person would, through captions, buttons and
 * keys. A test first prepares what its scene needs: games on Host and a second server, a saved
 * list of rooms, or a player's name. It then enters the scene through OpenTester and waits for a
 * line in Texts, which reads the screen anew at every call. The outcome is checked on the screen
 * and also in the tester's room records, in the saved list or in the client's systems.
 */
using OnlineProtocol;
using Tools;
using Workbench.Testers;
using KeysConsole = Workbench.Testers.OnlineTest;

namespace Client.Tests.Online;

/// <summary>
/// The phrase handed to the base class here is the same one that the first test gives to
/// RoomsTester_core.Register, so the two have to be changed together.
/// </summary>
public sealed class TesterTests() : OnlineTest("--DeveloperPhrase=phrase")
{
    private static string Texts => SceneQuery.TextsOnScreen();

    /// <summary>
    /// With takesCopies false the second server is started with --AllowRoomImport=False, no replay
    /// may be seen, and the report has to begin with the refusal. With replayFails the text "a
    /// fault" is itself the reported failure.
    /// </summary>
    [Theory]
    [InlineData(true, false, "OK")]
    [InlineData(true, true, "a fault")]
    [InlineData(false, false, "CopyingRoom: Test Server: NotAllowed")]
    public async Task The_rooms_tester_copies_running_games_to_a_second_server_and_replays_them(
        bool takesCopies, bool replayFails, string outcome)
    {
        var (ann, bob, cid) = (Other("ann"), Other("bob"), Other("cid"));
        // One game has a single player for two places and stays without moves, the other gets
        // thirty; the tester has to find both.
        var fresh = Await(() => Device.StartGame([cid], places: 2));
        var played = Await(() => Device.StartGame([ann, bob], places: 2));
        // Bob is tried just when ann could not move, so a pass makes one move, whoever's turn it
        // is.
        for (var move = 0; move < 30; move++)
            WaitFor(() => ann.TryMove() || bob.TryMove());
        Await(() => cid.OpenRoom(new()));
        Settle();
        // Taken before the tester runs and compared at the end, to show that testing a copy leaves
        // the game on Host as it was.
        var hash = Await(() => Host.GetHashOf(played));

        await using var second = Await(() => ServerInside.StartNew(Clock, $"--AllowRoomImport={takesCopies}"));
        var rooms = RoomsTester_core.Register(new(AccountOn(Host), AccountOn(second), "phrase"));
        var hasReplayed = false;
        OpenTester("RoomsTester");
        Click("New search");
        WaitFor(() =>
        {
            // A replay can be noticed only while it runs, so the wait itself has to look for it.
            // The fault is put in here as well, in the middle of the replay.
            if (GameplayHelper.Instance?.Controller is { ProceedingReplay: true } controller)
            {
                hasReplayed = true;
                if (replayFails)
                    controller.RequestSceneReload(outcome);
            }

            return Texts.Contains("Ukończono wszystkie testy");
        });

        // Both sides are sorted because the order in which the tester finds the rooms does not
        // matter.
        Assert.Equal(new[] { fresh, played }.Order(), rooms.RoomsToTest.Select(room => room.OryginalRoomID).Order());
        Assert.All(rooms.RoomsToTest, room => Assert.Single(room.Messages));
        var report = rooms.RoomsToTest.Find(room => room.OryginalRoomID == played)!;
        Assert.StartsWith(outcome, report.Messages[0]);
        Assert.Equal(outcome != "OK", report.ErrorDuringTesting);
        Assert.Equal(takesCopies, hasReplayed);
        Assert.Equal(hash, Await(() => Host.GetHashOf(played)));
        Assert.True(Find("New search").Get<CustomInteractabilityButton_core>()!.CustomInteractable);
        Assert.False(RoomTesterState_core.IsAutomaticTestModeOn);
        second.DemandNoError();
        // Without a copy there is nothing to export from the second server.
        if (!takesCopies)
            return;
        var copy = Await(() => second.Export(report.CopiedRoomID));
        Assert.Contains(copy.Actors, actor => actor.UserId == Systems.AuthorizationSystem.UserID && actor.Abandoned);
    }

    [Fact]
    public void The_older_tester_marks_the_room_at_which_the_last_run_crashed()
    {
        // The second state is the first InProgress, so that room counts as the one that crashed:
        // it becomes Tested_ERROR and gets a message. The fourth is InProgress too and must stay
        // so.
        TestState_core[] states =
            [TestState_core.Tested_OK, TestState_core.InProgress, TestState_core.NotTested, TestState_core.InProgress];
        new RoomTesterRoomsData_core { LastActiveRooms = [.. states.Select(state => new RoomInfo_core { TestState = state })] }
            .SaveDataToFile();
        Scenes.Register("older", RoomTester_core.Build<RoomTester_core>);
        OpenTester("older");

        Assert.Contains("Ostatnio przetestowano: 2/4", Texts);
        var saved = RoomTesterRoomsData_core.LoadSavedDataIfExisting()!.LastActiveRooms;
        Assert.Equal([states[0], TestState_core.Tested_ERROR, .. states[2..]], saved.Select(room => room.TestState));
        Assert.Contains("crash", Assert.Single(saved[1].Messages));
    }

    [Fact]
    public void The_function_keys_sign_in_and_make_enter_and_delete_a_match()
    {
        Other("ann");
        ChooseServer();
        Scenes.Register("keys", KeysConsole.Build);
        OpenTester("keys");
        Find("User name").Get<InputField>()!.Text = "ann";
        Find("Password").Get<InputField>()!.Text = Password;

        ScriptedInput.Key(Key.F1);
        WaitFor(() => Texts.Contains("OnEstablishConnection"));
        // The next key is pressed only after the line for the one before has appeared, since
        // joining with F2 needs the match that F4 has made.
        foreach (var (key, line) in new[] { (Key.F4, "New match"), (Key.F2, "Joined to match") })
        {
            ScriptedInput.Key(key);
            WaitForAnswer(() => Texts.Contains(line), line);
        }

        WaitFor(() => Systems.RoomSystem.GetMaxNumberOfPlayersInRoom() == 4);
        Click("Delete match");
        WaitFor(() => !Systems.LobbySystem.IsInRoom);
    }

    private static TesterServer AccountOn(LocalServer server) =>
        new(server.Address, "tester@example.org", Password, LocalServer.OperatorKey);

    private static void OpenTester(string scene)
    {
        Open(scene);
        Rest();
    }
}

/*
 * Tests how a client and the server agree again after a line breaks, lags or is refused. WithGame
 * signs in ann and bob, starts a two-place game and hands both devices to the test; ann sits in
 * seat 0 and bob in seat 1. A test then spoils a line through FaultyLine, waits with Soon for
 * events or states, and compares StateText hashes of the screens, the device models and the stored
 * game. Equal hashes mean equal games, so no test has to compare games piece by piece.
 */
using Dapper;
using Microsoft.Extensions.Time.Testing;

namespace Server.Tests;

public sealed class LineTests : ServerTest
{
    /// <summary>
    /// With true the server gets the move and only the answer is lost, so sending it again must not
    /// store it twice. With false the call itself is lost, and the repeat must bring it for the
    /// first time.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public Task A_move_on_a_line_that_breaks_is_stored_exactly_once(bool reachesServer) => WithGame(async (ann, bob, room) =>
    {
        ann.Line.SwallowsCalls = !reachesServer;
        ann.Line.SwallowsAnswers = true;
        Assert.True(ann.TryMove());
        // The screen shows the move before any answer has come, so this hash is what bob and the
        // server have to arrive at.
        var expected = StateText.HashOf(ann.Screen!);
        // When the call gets through, the line may be cut only after bob has seen the move;
        // otherwise the case of a stored but unanswered move would not be tested. In the other
        // case the condition holds at once.
        await Soon(() => !reachesServer || StateText.HashOf(bob.Screen!) == expected);
        await ann.Do(() => Mend(ann.Line), "Rejoined");

        await Soon(() => StateText.HashOf(bob.Screen!) == expected);
        // The last four events leave no room for a reload: the move is kept across the break
        // instead of being replaced by the server's game.
        Assert.Equal(["Disconnected:True", "Reestablished", "Master:False", "Rejoined"], ann.Events[^4..]);
        Assert.Equal(expected, StateText.HashOf(ann.Screen!));
        Assert.Single((await Host.Export(room)).Game!.Moves);
    });

    [Fact]
    public Task Leaving_waits_for_a_move_whose_line_breaks() => WithGame(async (ann, bob, room) =>
    {
        ann.Line.SwallowsCalls = true;
        Assert.True(ann.TryMove());
        // Not awaited yet, because the move before it gets no answer until the line is mended.
        var leaving = ann.Leave();
        Mend(ann.Line);
        await leaving;

        Assert.Single((await Host.Export(room)).Game!.Moves);
        // The device gets its line back to deliver the move, but must not enter again the room
        // that it is leaving.
        Assert.DoesNotContain("Rejoined", ann.Events);
        // Only the last event about ann counts, since her broken line may already have shown her
        // leaving once.
        await Soon(() => bob.Events.LastOrDefault(one => one.EndsWith(":ann")) == "Left:ann");
    });

    [Fact]
    public Task Leaving_too_fast_after_other_calls_is_tried_again() => WithGame(async (ann, bob, room) =>
    {
        // Chats until the server refuses one, which uses up the allowance of 30 calls, so that the
        // leaving below meets the limit too.
        while (await ann.Systems.ChatSystem.SendRoomChatMessage("hello"))
            Assert.True(ann.IsAtRest);
        var leaving = ann.Leave();
        // The answer to this call comes after the refusal of the leaving, so time moves on only
        // when the refusal is there.
        await ann.Systems.ChatSystem.SendRoomChatMessage("answered after the refusal");
        await Pass(TimeSpan.FromSeconds(5));
        await leaving;
        await Soon(() => bob.Events.Contains("Left:ann"));
    }, "--Limits:CallsAtOnce=30", "--Limits:CallsASecond=30");

    [Fact]
    public Task Of_two_devices_that_give_the_same_step_the_later_one_reloads() => WithGame(async (ann, bob, room) =>
    {
        // The delay lets ann's move reach the server first, while bob still acts on the game as it
        // was before it.
        bob.Line.Delay = TimeSpan.FromMilliseconds(300);
        Assert.True(ann.TryMove());
        Assert.True(bob.Gameplay.SendMoveInfo(new() { PlayerID = 1, Actions = [Duties.GetAutomaticAnswer(bob.Screen!)!] }));

        await Soon(() => ann.Events.Concat(bob.Events).Any(one => one.StartsWith("Reload")));
        var stored = await Host.GetHashOf(room);
        await Soon(() => new[] { ann, bob }.All(device => StateText.HashOf(ModelOf(device)) == stored));
        // One reload between the two devices: the one whose step was stored goes on undisturbed.
        Assert.Single(ann.Events.Concat(bob.Events), one => one.StartsWith("Reload"));
    });

    [Fact]
    public Task Steps_that_were_refused_come_back_only_when_the_servers_game_is_there() => WithGame(async (ann, bob, room) =>
    {
        bob.Line.Delay = TimeSpan.FromMilliseconds(300);
        Assert.True(bob.Gameplay.SendMoveInfo(new() { PlayerID = 1, Actions = [Duties.GetAutomaticAnswer(bob.Screen!)!] }));
        // Waits until the refusal is in. The server's game has not been loaded yet, so the step
        // must not be handed out to be played on the old one.
        await bob.Gameplay.WaitForOwnMoves();
        Assert.DoesNotContain(bob.Events, one => one.StartsWith("Reload"));
        Assert.Empty(bob.Gameplay.TakeUnsentSteps(room, 1, out _));

        await Soon(() => bob.Events.Exists(one => one.StartsWith("Reload")));
        // After the reload the refused step can be taken back, and it is there once.
        Assert.Single(bob.Gameplay.TakeUnsentSteps(room, 1, out _));
    });

    [Fact]
    public Task Moves_are_held_while_nobody_listens_and_no_own_one_goes_before_them() => WithGame(async (ann, bob, room) =>
    {
        var start = ModelOf(bob);
        bob.CloseScreen();
        bob.Systems.ChatSystem.OnRoomChatMessageArrived += _ => bob.Events.Add("Chat");
        Assert.True(ann.TryMove());
        // The chat is sent after the move, so its arrival shows that the move has arrived too. The
        // unchanged model below therefore means that the move is held, not that it is late.
        await bob.Do(() => ann.Systems.ChatSystem.SendRoomChatMessage("after the move"), "Chat");

        Assert.Equal(StateText.HashOf(start), StateText.HashOf(ModelOf(bob)));
        // Bob's step would rest on a game that lacks ann's move, so it is refused on the device.
        Assert.False(bob.Gameplay.SendMoveInfo(new() { PlayerID = 1, Actions = [Duties.GetAutomaticAnswer(start)!] }));
        var told = new List<int>();
        bob.Gameplay.OnOtherPlayerMadeMove += (player, _) => told.Add(player);
        bob.Gameplay.MakeAllCachedMoveInfosIfNeeded();
        // Seat 0 is ann's, and her move is told once.
        Assert.Equal([0], told);
        Assert.Equal(await Host.GetHashOf(room), StateText.HashOf(ModelOf(bob)));
    });

    [Fact]
    public Task A_restart_that_has_lost_the_session_is_mended_with_the_password() => WithGame(async (ann, bob, room) =>
    {
        // Without its row the old session cannot be renewed after the restart, so the devices have
        // to sign in with the password.
        await Host.Running.Store.Write(db => db.Execute("DELETE FROM sessions"));
        await Restart(TimeSpan.Zero);
        await Soon(() => ann.Events.Contains("Rejoined") && bob.Events.Contains("Rejoined"));
        Assert.True(ann.TryMove() || bob.TryMove());
    });

    [Fact]
    public Task Entering_or_giving_up_on_one_device_puts_the_other_one_out() => WithGame(async (ann, bob, room) =>
    {
        var second = Keep(new Device(Host.Address));
        await second.Do(() => second.Systems.AuthorizationSystem.SignIn("ann", BarePlayer.Password), "SignIn");
        // The second device enters as the same player, and the first one is told that it was
        // displaced. It keeps its connection, and bob does not see ann leave.
        Assert.Equal(Reply.KeyOf(Refusal.Displaced), await ann.Do(() => second.Lobby.JoinToRoom(room), "RejoinFailed"));
        Assert.True(ann.Systems.ClientStateSystem.IsConnectedAndInLobby);
        await Soon(() => second.IsAtRest);
        Assert.DoesNotContain("Left:ann", bob.Events);

        // Now the other way round: the first device gives up the game from the lobby, and the
        // second one, which is in the room, is put out.
        await second.Do(() => ann.Lobby.AbandonRoom(room), "RejoinFailed");
        Assert.False(second.Lobby.IsInRoom);
    });

    [Fact]
    public Task A_call_without_an_answer_breaks_the_line_and_three_vain_tries_end_the_session() => WithDevices(async () =>
    {
        var clock = new FakeTimeProvider();
        var ann = await NewDevice("ann", clock);
        ann.Line.SwallowsCalls = true;
        ann.Lobby.RequestCreateRoom(new(), null);
        // Time on the device stands still unless it is moved here. It goes on in single seconds,
        // so that each wait and each new try can begin before the next one runs out, until the
        // ended session has emptied the id.
        await Soon(() =>
        {
            clock.Advance(TimeSpan.FromSeconds(1));
            return ann.Id == "";
        });

        string[] expected =
        [
            "CreateAccount", "Disconnected:True", "ReestablishFailed:LKey_OnlineError_NoAnswer",
            "RoomCreationFailed:LKey_OnlineError_NoAnswer",
        ];
        // The events are sorted, so the test fixes which ones come and how often, but not their
        // order.
        Assert.Equal(expected, ann.Events.Order());
        Assert.False(ann.Systems.RenewSessionSystem.IsTryingToRenewSession);
    });

    private static GameModel ModelOf(Device device) => (GameModel)device.Gameplay.OnlineGameModelManager.GetOnlineGameModelCopy()!;

    /// <summary>What was swallowed is lost with its connection, and the next one works.</summary>
    private static void Mend(FaultyLine line)
    {
        // The cut comes first; if the flags were cleared before it, the old connection could carry
        // calls again.
        line.Cut();
        line.SwallowsCalls = line.SwallowsAnswers = false;
    }

    private Task WithGame(Func<Device, Device, string, Task> test, params string[] settings) => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        await test(ann, bob, await Device.StartGame([ann, bob], places: 2));
    }, settings);
}

/*
 * Moves the fake clock and checks who is warned, called back, replaced by the computer or spared
 * while a game waits for an answer. Pass lets time go by with the server running and Restart lets
 * it go by with the server down; the difference matters, as time down and the first minute after a
 * start count against nobody. Some tests play with BareGame and BarePlayer, others with Device
 * inside WithDevices, where events and screens matter. What comes of it is read through the
 * clients, from Host.Export or from the database. Mails and events arrive in their own time, so
 * Soon and Do wait for them.
 */
using Dapper;
using static OnlineProtocol.PushNotificationType;

namespace Server.Tests;

public sealed class TimeTests : ServerTest
{
    /// <summary>As it is stored.</summary>
    private const int RoomWaitsForAnybody = -2;

    [Fact]
    public async Task A_game_goes_on_over_days_and_restarts_until_a_player_misses_his_time()
    {
        // Made before the server, which takes its mail settings from it.
        var box = Keep(new MailBox());
        await Serve(box.Settings);
        var game = Keep(await BareGame.Start(Host.Address, "slow", TimeLimit.OneDay));
        var (ann, bob) = (game.Players[0], game.Players[1]);
        await Host.Running.Store.Write(db => db.Execute("UPDATE users SET mailConfirmed = 1"));
        await bob.Client.Rpc(Procedures.ChangeNotificationPlatforms, new NotificationPlatformsChange("""{"2":{"2":true}}""")).Ok();
        // Stops one move early: it is seat 0's turn, and replaying the game with the prepared next
        // move shows that this move will leave seat 1 a decision. So Ann's single move below
        // starts Bob's time.
        while (game.Seat != 0 || !IsDecisionOf(1, Referee.Replay(game.Game, game.Next.Data).Game))
            await game.Move().Ok();

        // Ann's move comes late but in time, and Bob is away.
        await bob.Client.Leave(game.RoomId).Ok();
        // 22 of the 24 hours: still in time.
        await Pass(TimeSpan.FromHours(22));
        await game.Move().Ok();
        await ann.Client.Leave(game.RoomId).Ok();
        Assert.Equal("slowb", (await GamesOf(bob))[0].CurrentActors.Single().ActorName);
        await Soon(() => !box.Mails.IsEmpty);
        Assert.Equal(("It’s your turn", "slowb@example.org"), (box.Mails.Single().Subject, $"{box.Mails.Single().To}"));

        // The days on which the server is down count against nobody, nor does the minute after.
        await Pass(TimeSpan.FromHours(12));
        await Restart(TimeSpan.FromDays(3));
        // Bob has used 12 hours before the restart. Of these 10 hours 59 minutes the first minute
        // is free, which makes 22 hours 58 minutes, just too little for the next news.
        await Pass(TimeSpan.FromMinutes(10 * 60 + 59));
        Assert.Equal([Turn], await NewsOf(bob));
        Assert.True(await HasUnseen(bob));
        await bob.Enter(game.RoomId);
        Assert.False(await HasUnseen(bob)); // he has looked for himself
        await bob.Client.Leave(game.RoomId).Ok();
        // Now 23 hours are used and one is left, which brings TimeRunning. His short visit has not
        // set his time back.
        await Pass(TimeSpan.FromMinutes(2));
        Assert.Equal([Turn, TimeRunning], await NewsOf(bob));
        await Soon(() => box.Mails.Count == 2);
        // 23 hours 59 minutes: the last minute begins.
        await Pass(TimeSpan.FromMinutes(59));
        Assert.Equal([Turn, TimeRunning, TimeForMoveAllmostOver], await NewsOf(bob));
        await Restart(TimeSpan.FromHours(1));
        // The hour down would have ended his time if it counted; the news are still the same
        // three.
        Assert.Equal(3, (await NewsOf(bob)).Count);
        // One free minute after the start and one that counts, which completes the 24 hours.
        await Pass(TimeSpan.FromMinutes(2));
        Assert.Equal(TimeOver, (await NewsOf(bob))[^1]);
        await Soon(() => box.Mails.Count == 3);
        Assert.Equal(["It’s your turn", "Time is running out", "Time is up"], box.Mails.Select(mail => mail.Subject));

        Assert.Empty(await GamesOf(bob));
        await Refused(Refusal.GameStarted, bob.Client.Join(game.RoomId));
        Assert.Equal([Turn], await NewsOf(ann)); // the computer plays on once she is there
        Assert.Equal("slowa", (await GamesOf(ann))[0].CurrentActors.Single().ActorName);
        // The server runs already, so only the main loop that devices need is added here, and not
        // WithDevices, which would start another server.
        await MainLoop.Run(async () =>
        {
            var late = Keep(new Device(Host.Address));
            await late.Do(() => late.Systems.AuthorizationSystem.SignIn("slowb", BarePlayer.Password), "SignIn");
            const string Reason = "You ran out of time in “slow”. The computer has taken your seat.";
            // Bob learns the same reason in two ways: when he tries to join and when he asks
            // afterwards.
            Assert.Equal(Reason, await late.Do(() => late.Lobby.JoinToRoom(game.RoomId), "JoinedError"));
            Assert.Equal(Reason, await late.Lobby.FindWhyClosed(game.RoomId));

            var device = Keep(new Device(Host.Address));
            await device.Do(() => device.Systems.AuthorizationSystem.SignIn("slowa", BarePlayer.Password), "SignIn");
            await device.Enter(game.RoomId);
            Assert.Equal(PlayerType.AIMedium, device.Screen!.GetPlayerType(1));
            // Ann's device is the only one left and has to move for the computer in seat 1 too.
            // The assertion ends the loop with a failure as soon as it cannot.
            while (!Duties.IsOver(device.Screen))
                Assert.True(device.TryMove());
            await device.Leave();
            Assert.Equal(RoomLobbyState.GameEnded, (await Host.Export(game.RoomId)).Label.LobbyState);
        });

        await Pass(TimeSpan.FromDays(30));
        Assert.Empty(await GamesOf(ann));
    }

    [Fact]
    public Task A_master_client_who_runs_out_of_time_loses_the_role_before_he_hears_of_it() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        await Device.StartGame([ann, bob], places: 2, TimeLimit.FiveMinutes);
        await PlayUntil(game => IsDecisionOf(0, game), ann, bob);

        // The discard lets Pass run without being awaited; Do goes on when the named event has
        // come. Four minutes leave one of the five, which is when the warning is due, and the next
        // minute ends the time.
        await ann.Do(() => _ = Pass(TimeSpan.FromMinutes(4)), "Warning");
        await ann.Do(() => _ = Pass(TimeSpan.FromMinutes(1)), "Kicked");
        // The order is the point: the role has to be gone before Kicked arrives, or her device
        // would hear of it while still in charge.
        Assert.Equal(["Warning:1", "Master:False", "Kicked:1"], ann.Events[^3..]);
        await Soon(() => bob.Screen!.GetPlayerType(0) == PlayerType.AIMedium);
        Assert.Equal(["Warning:1", "Master:True", "Left:ann", "Kicked:1", "Abandoned:ann TimeLimitExceeded"], bob.Events[^5..]);
        Assert.False(ann.TryMove());
        await ann.Leave();
    });

    [Fact]
    public async Task Who_goes_out_and_in_again_wins_no_time()
    {
        const int Visits = 10;
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.FiveMinutes));
        // Goes on until a player must decide something that is not automatic but for which
        // GetAnswerWithoutChoice has an answer.
        while (Duties.GetAutomaticAnswer(game.Game) is not null || Duties.GetAnswerWithoutChoice(game.Game) is null)
            await game.Move().Ok();

        var (seat, player) = (game.Seat, game.Players[game.Seat]);
        for (var visits = 0; visits < Visits; visits++)
        {
            // Checked at the start of each visit, the last time after nine visits of 30 seconds,
            // so 4 minutes 30 seconds must not be enough. The tenth visit completes the five
            // minutes.
            Assert.False(await IsOut());
            await player.Client.Leave(game.RoomId).Ok();
            if (visits == Visits / 2)
            {
                await Restart(TimeSpan.Zero);
                await Pass(TimeSpan.FromMinutes(1)); // which counts for nobody
                // Called not for the news but because it connects the player again after the
                // restart; without a line he could not enter.
                await NewsOf(player);
            }

            await player.Enter(game.RoomId);
            await Pass(TimeSpan.FromMinutes(5) / Visits);
        }

        Assert.True(await IsOut());

        async Task<bool> IsOut() => (await Host.Export(game.RoomId)).Actors[seat].Abandoned;
    }

    [Fact]
    public Task Who_goes_out_and_in_wins_no_time_either_where_he_answers_for_the_computer_alone() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        var room = await Device.StartGameAt(AsksAnnForComputer, [ann, bob], places: 4, TimeLimit.FiveMinutes);
        await bob.Leave();
        // A round is half a minute out and half a minute in. At most seven minutes go by against a
        // limit of five, which leaves room for time that is not counted to the second, but not for
        // time that starts anew with each visit.
        for (var minutes = 0; minutes < 7 && !await IsOut(); minutes++)
        {
            await ann.Leave();
            await Pass(TimeSpan.FromSeconds(30));
            await ann.Enter(room);
            await Pass(TimeSpan.FromSeconds(30));
        }

        Assert.True(await IsOut());

        async Task<bool> IsOut() => (await Host.Export(room)).Actors[0].Abandoned;
    });

    [Fact]
    public Task When_all_have_left_a_computer_to_decide_each_is_called_back_once_and_has_all_the_time() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        // The game has to stand at a step that is not automatic and for which Duties, given seats
        // 0 and 1, names nobody to wait for.
        var room = await Device.StartGameAt(
            game => Duties.GetAutomaticAnswer(game) is null && new Duties([0, 1]).WaitsFor(game) is null,
            [ann, bob], places: 4, TimeLimit.OneDay);

        // Nobody is called back whose line has only broken.
        await Restart(TimeSpan.Zero);
        // Both must be back in the room first, or the empty list of news would prove nothing.
        await Soon(() => ann.IsAtRest && bob.IsAtRest && ann.Events.Contains("Rejoined") && bob.Events.Contains("Rejoined"));
        Assert.Empty(NewsOf(ann));

        await ann.Leave();
        await bob.Leave();
        // Ten days against a limit of one. Ann looks in each day without answering, yet there is
        // neither a second call nor a TimeOver for either of them.
        for (var days = 0; days < 10; days++)
        {
            await Pass(TimeSpan.FromDays(1));
            await ann.Enter(room);
            await ann.Leave();
        }

        Assert.Equal([Turn], NewsOf(ann));
        Assert.Equal([Turn], NewsOf(bob));

        // Earlier servers have left such games without a word.
        await Host.Running.Store.Write(db => db.Execute($"""
            UPDATE rooms SET waitingFor = {RoomWaitsForAnybody}, leftSeat = -1, lookAt = 0, wakeAt = 0;
            DELETE FROM notifications; ALTER TABLE rooms DROP COLUMN leftWarned; PRAGMA user_version = 5
            """));
        // The file now has an older version number and lacks the column leftWarned, so this start
        // must bring it up to date before it can look after the room.
        await Restart(TimeSpan.Zero);
        // The first minute after the start is free, so the server needs the second one to act.
        await Pass(TimeSpan.FromMinutes(2));
        Assert.Equal([Turn], NewsOf(bob));
        await Soon(() => bob.Systems.ClientStateSystem.IsConnected);
        await bob.Enter(room);
        Assert.True(bob.TryMove());

        // Reads the table and not the client, so it works for players whose line is gone. It hides
        // the NewsOf of the base class.
        List<PushNotificationType> NewsOf(Device player) => Host.Running.Store.Read(db =>
            db.Query<PushNotificationType>("SELECT type FROM notifications WHERE userId = @Id", new { player.Id }).AsList());
    });

    [Theory]
    [InlineData(TimeLimit.FiveMinutes, 0)]
    [InlineData(TimeLimit.OneDay, 59 * 60 - 1)]
    public Task Who_was_not_waited_for_while_he_was_away_is_warned_before_he_loses_his_seat(TimeLimit limit, int calmSeconds) =>
        WithDevices(async () =>
        {
            var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
            var room = await Device.StartGameAt(AsksAnnForComputer, [ann, bob], places: 4, limit);
            await ann.Leave(); // Bob's device owes the computer's answer
            // The number behind a TimeLimit is used as milliseconds, so Ann is away for one minute
            // more than the whole limit.
            await Pass(TimeSpan.FromMilliseconds((int)limit) + TimeSpan.FromMinutes(1));
            await ann.Enter(room);
            // With five minutes she is warned one second after her return. With one day she has 58
            // minutes 59 seconds of calm, the warning comes at 59 minutes and the loss of the seat
            // at 60. In both cases a minute lies between warning and loss.
            await Pass(TimeSpan.FromSeconds(calmSeconds));
            Assert.DoesNotContain("Warning:1", ann.Events);
            await ann.Do(() => _ = Pass(TimeSpan.FromSeconds(1)), "Warning");
            Assert.DoesNotContain("Kicked:1", ann.Events);
            await ann.Do(() => _ = Pass(TimeSpan.FromMinutes(1)), "Kicked");
        });

    [Fact]
    public Task A_master_client_that_does_not_play_for_the_computer_passes_the_role_on() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        await Device.StartGame([ann, bob], places: 4, TimeLimit.FiveMinutes);
        // Ann's device could now move for the computer, but the test does not let it.
        await PlayUntil(game => game.GetPlayerType(game.GetFirstExpectedOwnerId()).IsAI(), ann, bob);

        // After 30 seconds the role is still Ann's, so Bob's device has nothing to do; the second
        // half minute hands it over.
        await Pass(TimeSpan.FromSeconds(30));
        Assert.False(bob.TryMove());
        await bob.Do(() => _ = Pass(TimeSpan.FromSeconds(30)), "Master");
        Assert.True(bob.TryMove());
    });

    [Fact]
    public async Task Automatic_steps_that_no_device_gives_are_given_by_the_server()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.NoLimit));
        await Pass(TimeSpan.FromSeconds(45));
        // 45 seconds are too short for the server to step in here.
        Assert.Empty((await Host.Export(game.RoomId)).Game!.Moves);

        await Restart(TimeSpan.Zero);
        await Pass(TimeSpan.FromSeconds(90));
        var stored = (await Host.Export(game.RoomId)).Game!;
        // A step without a sender is one that the server gave itself. There is just one, after
        // which GetAnswerOfServer has nothing more to give and the player whose turn it is has
        // been told.
        Assert.Null(Assert.Single(stored.Moves).SenderId);
        Assert.Null(Duties.GetAnswerOfServer(stored.Replay()!));
        Assert.Equal([Turn], await NewsOf(game.Players[stored.Replay()!.GetFirstExpectedOwnerId()]));
    }

    [Fact]
    public async Task Who_is_away_with_one_answer_left_is_not_waited_for()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game0", TimeLimit.NoLimit));
        // The loop has no step of its own: games counts up only when a finished game is replaced,
        // so that each new one gets its own name.
        for (var games = 1; game.Game.GetFirstExpected() is not SelectFighterAsDefenderEAD
            || Duties.GetAnswerWithoutChoice(game.Game) is null;)
        {
            // One game in ten is over before somebody attacks without a choice.
            if (game.IsOver)
                game = Keep(await BareGame.Start(Host.Address, $"game{games++}", TimeLimit.NoLimit));
            else
                await game.Move().Ok();
        }

        var (attacker, moves) = (game.Game.GetFirstExpectedOwnerId(), game.Moves);
        await game.Players[attacker].Client.Leave(game.RoomId).Ok();
        await Pass(TimeSpan.FromSeconds(45));
        var stored = (await Host.Export(game.RoomId)).Game!;
        // One move more than the players made, and without a sender: the server answered for the
        // one who left, and the turn went to the other seat, 0 or 1.
        Assert.Equal((moves + 1, null), (stored.Moves.Count, stored.Moves[^1].SenderId));
        Assert.Equal(1 - attacker, stored.Replay()!.GetFirstExpectedOwnerId());
    }

    [Fact]
    public async Task Steps_that_a_player_may_hold_back_are_left_to_him()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.OneDay));
        while (!game.Game.GenerateExpectedActionsList(0).Exists(action => action is StartManeuverEAD))
            await game.Move().Ok();
        await game.Move(game.ToMessage(MoveData.Write(0, new StartManeuverPAD(0)))).Ok();
        // Gives seat 0's automatic answers until the game reaches a step that MayBeDoneAlready
        // marks. Until then GetAutomaticAnswer must have an answer, as the test relies on it.
        while (!Duties.MayBeDoneAlready(game.Game))
            await game.Move(game.ToMessage(MoveData.Write(0, Duties.GetAutomaticAnswer(game.Game)!))).Ok();

        await game.Players[0].Client.Leave(game.RoomId).Ok();
        await Pass(TimeSpan.FromMinutes(10));
        // Ten minutes on, the server has added nothing, and the player can still give the step
        // himself when he is back.
        Assert.Equal(game.Moves, (await Host.Export(game.RoomId)).Game!.Moves.Count);
        await game.Players[0].Enter(game.RoomId);
        await game.Move().Ok();
    }

    [Fact]
    public async Task A_player_who_is_out_is_not_called_back_for_a_computers_decision()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.NoLimit));
        // Sets the state in the table without playing up to it. Though the room waits for anybody,
        // only gamea may be listed as the one to act.
        await Host.Running.Store.Write(db => db.Execute($"UPDATE rooms SET waitingFor = {RoomWaitsForAnybody}, fallen = 2"));
        Assert.Equal(["gamea"], (await GamesOf(game.Players[0]))[0].CurrentActors.Select(actor => actor.ActorName));
    }

    /// <summary>
    /// Reading the news does not mark them as seen. Unlike NewsOf this does not connect again, so
    /// after a restart NewsOf has to be called first.
    /// </summary>
    private static async Task<bool> HasUnseen(BarePlayer player) =>
        (await player.Client.Rpc(Procedures.GetNotifications).Read<NewsList>()).Notifications.Any(news => !news.Seen);

    /// <summary>
    /// An automatic step is nobody's decision, even if it belongs to this seat.
    /// </summary>
    private static bool IsDecisionOf(int seat, GameModel game) =>
        game.GetFirstExpectedOwnerId() == seat && Duties.GetAutomaticAnswer(game) is null;

    /// <summary>
    /// Ann is the first device and so has seat 0. The step must belong to a computer and the game
    /// must name her seat as the one to act for it.
    /// </summary>
    private static bool AsksAnnForComputer(GameModel game) => game.GetPlayerType(game.GetFirstExpectedOwnerId()).IsAI()
        && game.WhatPlayerShouldDoAlternativeOwnerAction(game.GetFirstExpected(), out _) == 0;

    private static async Task PlayUntil(Func<GameModel, bool> isReached, params Device[] devices)
    {
        while (true)
        {
            // Waits until all screens have done the same number of actions, so that the first one
            // can speak for all of them.
            await Soon(() => devices.DistinctBy(device => device.Screen!.Timeline.DoneActions.Count).Count() == 1);
            if (isReached(devices[0].Screen!))
                return;
            // TryMove makes the move as it is asked. Assert.Contains stops at the first device
            // that could, so there is one move a round, and it fails if none could, which keeps
            // the loop from running on for good.
            Assert.Contains(devices, device => device.TryMove());
        }
    }
}

/*
 * Tests rooms on a running server, from opening and seating through the start and the moves to
 * giving up. The first tests use WithDevices and mix full clients with players who send bare
 * calls. The tests of running games call Serve themselves and let BareGame play the seats. Pass
 * moves time on, Refused demands a certain refusal, and Host.Export shows what is stored. Many
 * checks depend on what was done just before, for instance on who is seated or how much time has
 * passed, so the order of the steps must be kept.
 */
using Client;
using Dapper;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Server.Tests;

public sealed class RoomTests : ServerTest
{
    [Fact]
    public Task A_guest_without_a_seat_keeps_nobody_out_and_who_is_invited_always_gets_in() => WithDevices(async () =>
    {
        var (ann, bob, carl, dan) = (await NewDevice("ann"), await NewDevice("bob"), await Player("carl"), await Player("dan"));
        // With two places, ann and one more person fill the room, and bob, who is in it without a
        // seat, must not count.
        var room = await ann.OpenRoom(new(), places: 2);
        await ann.Enter(room);
        await ann.SitDown(0);
        await bob.Enter(room);
        Assert.Equal([1], await CountPlayersInOpenRooms());
        ann.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(carl.Id);
        await Soon(() => ann.Systems.InvitationsSystem.WasPlayerInvitedToRoom(carl.Id));
        // Dan takes the last seat, and the room drops off the list of open rooms.
        await dan.SitDown(room, 1);
        Assert.Empty(await CountPlayersInOpenRooms());
        // Eve is turned away from the full room, while carl still gets in because he was invited
        // before.
        await Refused(Refusal.RoomFull, (await Player("eve")).Client.Join(room));
        await carl.Enter(room);

        // The game starts without them.
        await Soon(ann.Room.CanGameBeStarted);
        await ann.Do(ann.Gameplay.StartGameInCurrentRoom, "GameHasStarted");
        // Bob had no seat, so the start puts him out and tells him why.
        await Soon(() => bob.Events[^1] == $"RejoinFailed:{Reply.KeyOf(Refusal.GameStarted)}");
        Assert.False(bob.Lobby.IsInRoom);
        await Refused(Refusal.NotInRoom, carl.Client.Send(room, RoomOpCode.GET_ROOM_STATE));

        // Counts the seated and not the visitors: with ann seated and bob only present, the answer
        // is 1.
        async Task<IEnumerable<int>> CountPlayersInOpenRooms()
        {
            await Pass(TimeSpan.FromSeconds(2));
            return (await carl.Client.Rpc(Procedures.GetLobbyMatches).Read<LobbyMatches>()).Matches.Select(label => label.ActorsCount);
        }
    });

    [Fact]
    public Task A_room_is_filled_and_started_as_the_windows_do_it() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        // The listed word in the name is masked for those who see the list, as "**** den".
        var room = await ann.OpenRoom(new() { DisplayName = "darn den", PasswordProtected = true, Password = "secret" }, places: 4);
        await ann.Enter(room);
        await Sit(ann, 0, MedusaPlayer, "JoinedGame");
        await Pass(TimeSpan.FromSeconds(2));
        bob.Lobby.RefreshLobbyLoop();
        await Soon(() => bob.Lobby.GetCachedLobbyRoomsList().Count == 1);
        var label = bob.Lobby.GetCachedLobbyRoomsList()[0];
        Assert.Equal(("**** den", true, 1, 4),
            (label.GetRoomName(), label.IsPasswordProtected(), label.GetActorsCount(), label.GetMaxPlayers()));
        var shown = Assert.IsType<SkirmoraRoomPublicCustomData>(label.GetRoomPublicCustomData()).CharacterAndTeamInRoomList;
        Assert.Equal([new(MedusaPlayer, HeroSelectionType.NotRandom, 1)], shown);

        // The wrong password is tried first, so the entry that follows succeeds only through the
        // right one.
        Assert.Contains("password", await bob.Do(() => bob.Lobby.JoinToRoom(room, "guessed"), "JoinedError"));
        await bob.Enter(room, "secret");
        Assert.False(bob.Room.ActorsSystem.IsLocalPlayerReadyToPlay());
        Assert.Equal(Reply.KeyOf(Refusal.SeatTaken), await Sit(bob, 0, AlicePlayer, "Error"));
        Assert.Equal(Reply.KeyOf(Refusal.HeroTaken), await Sit(bob, 1, MedusaPlayer, "Error"));
        // Without a hero of his own, bob leaves the choice to the list of Medusa and Bigfoot that
        // Sit passes. Medusa is ann's, so he must get Bigfoot, as the started game shows below.
        await Sit(bob, 3, Invalid, "JoinedGame");
        // Two of the four seats are still empty, so even the owner cannot start.
        Assert.Equal(Reply.KeyOf(Refusal.NotReady), await ann.Do(ann.Gameplay.StartGameInCurrentRoom, "Error"));

        var actors = Assert.IsType<SkirmoraActorsSystem>(ann.Room.ActorsSystem);
        actors.AddAIPlayerToRoom([], PlayerType.AIEasy, SinbadPlayer, SkinType.Basic, "One", teamId: 2, seatId: 1);
        actors.AddAIPlayerToRoom([], PlayerType.AIEasy, AlicePlayer, SkinType.Basic, "Two", teamId: 1, seatId: 2);
        await Soon(ann.Room.CanGameBeStarted);
        // The two computers fill the last seats, so the right password does not help carl.
        await Refused(Refusal.RoomFull, (await Player("carl")).Client.Join(room, "secret"));
        // Only changeType is set, so the empty name is ignored: seat 1 turns from easy to hard and
        // is still called "One" in the started game.
        actors.ModifyAIPlayerInRoom(actors.GetActorIdForInGameId(1), "", PlayerType.AIHard, null, false, changeType: true, false);
        actors.DeleteAIPlayer(actors.GetActorIdForInGameId(2));
        await Soon(() => actors.IsSeatAvailable(2));
        // Seat 1 keeps its hero through the change of type, so Sinbad must not become free.
        Assert.False(actors.GetAvailablePlayerCharacterTypesFlagsArray()[(int)SinbadPlayer]);
        // No hero is named and the list holds only Dracula, so the choice can only fall on him.
        actors.AddAIPlayerToRoom([DraculaPlayer], PlayerType.AIMedium, Invalid, SkinType.Basic, "Three", teamId: 1, seatId: 2);

        // Bob's line is broken at the start; he hears of it when he is back.
        await Soon(ann.Room.CanGameBeStarted);
        await bob.Do(bob.Line.Cut, "Disconnected");
        // Ann starts the game, but the wait is for bob's event, which can reach him only when his
        // line is back.
        await bob.Do(ann.Gameplay.StartGameInCurrentRoom, "GameHasStarted");
        (string, PlayerType, PlayerCharacterType)[] expected =
        [
            ("ann", PlayerType.Human, MedusaPlayer), ("One", PlayerType.AIHard, SinbadPlayer),
            ("Three", PlayerType.AIMedium, DraculaPlayer), ("bob", PlayerType.Human, BigfootPlayer),
        ];
        Assert.Equal(expected, bob.Screen!.Players.Select(player => (player.Name, player.PlayerType, player.PlayerCharacterType)));
        Assert.Contains(bob.Screen.MapType, RoomGames.GetMapsFor(4));
        // Bob has seat 3 and is not the master; his return has not taken that role from ann.
        Assert.Equal((3, false, true), (bob.Room.ActorsSystem.GetLocalPlayerInGameId(), bob.Room.IsLocalPlayerMasterClient(),
            ann.Room.IsLocalPlayerMasterClient()));
        // Waits for bob's second coming before the order is checked, because ann may hear of it
        // later than bob himself.
        await Soon(() => ann.Events.Count(one => one == "Joined:bob") == 2);
        Assert.Equal(["Joined:bob", "Left:bob", "Joined:bob"], ann.Events.Where(one => one.EndsWith(":bob")));

        // Takes a seat and returns the text of the awaited event: "JoinedGame" when it succeeds,
        // "Error" with the reason when it does not.
        static Task<string> Sit(Device device, int seat, PlayerCharacterType hero, string outcome) =>
            device.Do(() => device.Room.JoinGame("any", SkirmoraActorCustomData.ForSeat(seat, hero, [MedusaPlayer, BigfootPlayer])),
                outcome);
    });

    [Fact]
    public Task A_seat_frees_itself_when_its_holder_stays_away_before_the_start() => WithDevices(async () =>
    {
        var (ann, bob, carl) = (await NewDevice("ann"), await Player("bob"), await Player("carl"));
        var room = await ann.OpenRoom(new() { PasswordProtected = true, Password = "secret" }, places: 2);
        await ann.Enter(room);
        await ann.SitDown(0);
        ann.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(bob.Id);
        await Soon(() => ann.Systems.InvitationsSystem.WasPlayerInvitedToRoom(bob.Id));
        await bob.SitDown(room, 1);
        await bob.Client.Leave(room).Ok();
        // After four minutes the seat is still held for bob, so the room counts as full.
        await Pass(TimeSpan.FromMinutes(4));
        await Refused(Refusal.RoomFull, carl.Client.Join(room, "secret"));

        // The host may be away for as long as he likes, and who was invited finds back without the password.
        await ann.Leave();
        // Six minutes after bob left, his seat is free and the room is gone from his games. He can
        // sit down again without the password, as his invitation still counts.
        await Pass(TimeSpan.FromMinutes(2));
        Assert.Empty(await GamesOf(bob));
        await bob.SitDown(room, 1);
        await Pass(TimeSpan.FromHours(1));
        // Ann has been away for more than an hour and still has her seat, because the time limit
        // does not apply to the owner.
        Assert.Equal(["ann", "bob"], (await Host.Export(room)).Actors.Select(actor => actor.Name));
    });

    [Fact]
    public Task An_owner_who_abandons_passes_the_room_on_and_an_empty_room_goes() => WithDevices(async () =>
    {
        var (ann, bob) = (await Player("ann"), await NewDevice("bob"));
        var room = await ann.OpenRoom();
        await ann.Client.Leave(room).Ok();
        // Leaving a second time is accepted as well, so a repeated call does no harm.
        await ann.Client.Leave(room).Ok();
        await bob.Enter(room);
        await bob.Do(() => bob.Room.JoinGame("bob", SkirmoraActorCustomData.ForSeat(1, AlicePlayer, [])), "JoinedGame");
        // With bob seated the game can start, and the absent owner is told so by a notification.
        Assert.Equal([PushNotificationType.GameCanBeStarted], await NewsOf(ann));
        // The room uses up ann's limit of one game although she is not in it.
        await Refused(Refusal.TooManyGames, ann.Client.Rpc(Procedures.CreateMatch));

        // Giving up works from outside the room. Bob hears of it, becomes the owner, and ann's
        // place in her list of games is free again.
        Assert.Equal("ann Surrender", await bob.Do(() => ann.Client.Send(room, RoomOpCode.ABANDON_GAME), "Abandoned"));
        await Soon(bob.Room.ActorsSystem.IsLocalPlayerRoomOwner);
        Assert.Empty(await GamesOf(ann));
        await bob.Do(() => bob.Lobby.AbandonRoom(room), "RoomLeft");
        Assert.Equal([$"RoomAbandoned:{room}", $"RoomLeft:{room}"], bob.Events[^2..]);
        Assert.False(bob.Lobby.IsInRoom);

        var neverStarted = await ann.OpenRoom();
        // The empty room can still be read after 59 seconds and is gone after 61.
        await Pass(TimeSpan.FromSeconds(59));
        await Host.Export(room);
        await Pass(TimeSpan.FromSeconds(2));
        await Refused(Refusal.NoSuchRoom, ann.Client.Join(room));
        await ann.Enter(neverStarted);
        // A room that was never started disappears from ann's games within 30 days, even though
        // she has entered it.
        await Pass(TimeSpan.FromDays(30));
        Assert.Empty(await GamesOf(ann));
    }, "--Limits:GamesOfUser=1");

    [Fact]
    public async Task What_follows_by_itself_is_taken_from_the_player_whom_it_meets_while_he_is_there()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game"));
        // Plays on until the player in seat 0 may begin a maneuver, since that step brings about
        // an automatic one that concerns him.
        while (!game.Game.GenerateExpectedActionsList(0).Exists(action => action is StartManeuverEAD))
            await game.Move().Ok();
        await game.Move(game.ToMessage(MoveData.Write(0, new StartManeuverPAD(0)))).Ok();

        var (ann, bob) = (game.Players[0], game.Players[1]);
        // A drawn card, and Mr. Hyde's damage before it.
        var early = game.ToMessage(MoveData.Write(1, Duties.GetAutomaticAnswer(game.Game)!));
        // The step is legal, but while ann is there it has to come from her, so bob is too early.
        await Refused(Refusal.OutOfStep, bob.Client.Send(game.RoomId, RoomOpCode.MOVE, early));
        await ann.Client.Leave(game.RoomId).Ok();
        // The same message is taken once ann has left. No move was stored in between, so its
        // number still fits.
        await bob.Client.Send(game.RoomId, RoomOpCode.MOVE, early).Ok();
    }

    [Fact]
    public async Task A_move_is_taken_once_under_its_number_and_with_its_steps()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game"));
        await game.PlayToDecision();
        var (sender, other, move) = (game.Players[game.Seat], game.Players[1 - game.Seat], game.Next);
        // One too high in the number or in the steps means that sender and server do not stand at
        // the same position.
        await Refused(Refusal.OutOfStep, game.Move(move with { Number = move.Number + 1 }));
        await Refused(Refusal.OutOfStep, game.Move(move with { Steps = move.Steps + 1 }));
        await game.Move().Ok();

        // The move is stored already. Sent again unchanged by the same player it is answered as a
        // success, so a device that lost the answer can simply repeat it.
        await Send(sender, move).Ok();
        // The repeat counts only from its sender and with the same data. Another player, or other
        // data under the used number, is refused.
        await Refused(Refusal.OutOfStep, Send(other, move));
        await Refused(Refusal.OutOfStep, Send(sender, move with { Data = game.Next.Data }));
        // Who has left the room cannot move, not even with the message that is due; after entering
        // he can play on.
        await other.Client.Leave(game.RoomId).Ok();
        await Refused(Refusal.NotInRoom, Send(other, game.Next));
        await other.Enter(game.RoomId);
        await game.PlayToEnd(Host);
        Assert.Equal(RoomLobbyState.GameEnded, (await GamesOf(other))[0].Label.LobbyState);

        Task<Reply> Send(BarePlayer player, MoveMessage message) => player.Client.Send(game.RoomId, RoomOpCode.MOVE, message);
    }

    [Fact]
    public async Task A_game_that_cannot_be_replayed_is_kept_and_refused_and_can_be_given_up()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.FiveMinutes));
        await game.PlayToDecision();
        // Spoils the first stored move, on which all later ones rest, so the game cannot be
        // rebuilt from the store.
        await Host.Running.Store.Write(db => db.Execute("UPDATE moves SET data = x'00' WHERE number = 0"));
        // Only a restart makes the server read the moves again instead of going on with the game
        // in its memory.
        await Restart(TimeSpan.Zero);
        await Pass(TimeSpan.FromHours(1));

        var player = game.Players[game.Seat];
        // The hour is far longer than the limit of five minutes, yet nobody is told of anything
        // but turns: a damaged game must not be lost on time.
        Assert.Empty((await NewsOf(player)).Where(news => news != PushNotificationType.Turn).ToList());
        await Refused(Refusal.RoomDamaged, player.Client.Join(game.RoomId));
        // Giving up needs no replay, so the player gets rid of the damaged game while its moves
        // stay stored for inspection.
        await player.Client.Send(game.RoomId, RoomOpCode.ABANDON_GAME).Ok();
        Assert.Empty(await GamesOf(player));
        Assert.Equal(game.Moves, (await Host.Export(game.RoomId)).Game!.Moves.Count);
        Assert.Contains(Host.Log, line => line.Contains(game.RoomId));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task The_operator_reads_a_room_and_copies_it_where_that_is_allowed(bool isAllowed)
    {
        await Serve($"--AllowRoomImport={isAllowed}", "--DeveloperPhrase=phrase");
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.FiveMinutes));
        await game.PlayToDecision(seat: 0);
        var original = game.Players[0].Id;
        // The operator's key alone is not enough for the games of another user; the same call
        // succeeds with the phrase set above.
        await Refused(Refusal.NotAllowed, Host.AskAsOperator(Procedures.GetMatchesOfOtherUser, new(UserId: original)));
        var games = Host.AskAsOperator(Procedures.GetMatchesOfOtherUser, new(UserId: original, Phrase: "phrase"));
        Assert.Equal(game.RoomId, (await games.Read<StorageList<MatchDataInUserGames>>()).Objects.Single().Key);

        var tester = await Player("tester");
        // The player's id is replaced throughout the state, so the tester takes over seat 0 in the
        // copy.
        var state = (await Host.AskAsOperator(Procedures.GetRoomState, new(game.RoomId)).Ok()).Json.Replace(original, tester.Id);
        var copy = await tester.Client.Rpc(Procedures.CreateMatch, new CreateMatchRequest(State: state));
        Assert.Equal(isAllowed ? Refusal.None : Refusal.NotAllowed, copy.Code);
        if (!isAllowed)
            return;
        await Host.AskAsOperator(Procedures.GetRoomOfUser, new(copy.Json, "anybody")).Read<MatchDataInUserGames>();
        await Host.AskAsOperator(Procedures.AddRoomToUserList, new(copy.Json, tester.Id)).Ok();
        // The copied game has a limit of five minutes and it is the tester's turn. After an hour
        // the position is unchanged and no news has come, so no time runs in a copy.
        await Pass(TimeSpan.FromHours(1));
        Assert.Equal(StateText.HashOf(game.Game), StateText.HashOf(BareGame.Read(await tester.Enter(copy.Json))));
        Assert.Empty(await NewsOf(tester));
    }
}

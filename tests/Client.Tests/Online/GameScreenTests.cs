using CoreOnline;
using OnlineProtocol;
using static Client.StatsHelper;

namespace Client.Tests.Online;

public sealed class GameScreenTests : OnlineGameTest
{
    private const string LastMinute = "You have less than 1 minute left";

    private static HeroPanelBarController BobsBar => Views.HeroesPanelController.GetHeroPanelOfPlayer(Bob)!.HeroPanelBarController;

    // Any hero may be Bob's, and some are called differently in a sentence.
    private static string WaitingForBob => TellOfBob("LKey_Wait");
    private static string BobIsAway => TellOfBob("LKey_Wait Away");

    private static string TellOfBob(string key) =>
        LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, LocalizationHelper.NameHero(Model.Players[Bob]));

    private static int OnlineGames => new[] { BattleResultType.Won, BattleResultType.Lost }
        .Select(result => GetStatIDForBattlesSummary(BattleType.Online, result))
        .Sum(id => Math.Max(0, PlayerStatisticsAndAchievementsManager.Instance.StatisticsController.GetIntStatValue(id)));

    [Fact]
    public void What_is_taken_back_is_never_sent_and_what_is_sent_is_never_taken_back()
    {
        Enter(Prepare(CanAnnAttackOrManeuver));
        var before = StepsOf(Model);
        Assert.False(Controller.canUndoLastAction(Ann));
        Assert.False(Controller.UndoMoveInGameModel(Ann));

        BeginAttack();
        Assert.Equal(before, StepsOf(BobsDevice.Screen));
        ScriptedInput.Click(Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.Object);
        WaitFor(() => Controller.IsWaitingForPlayer && StepsOf(Model) == before);

        Settle();
        ScriptedInput.Click(Views.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        WaitFor(() => StepsOf(BobsDevice.Screen) > before);
        Assert.IsType<StartManeuverPAD>(BobsDevice.Screen!.Timeline.DoneActions[before].PAD);
    }

    [Fact]
    public void Whoever_leaves_is_told_what_is_lost_and_what_waits()
    {
        var room = Prepare(CanAnnAttackOrManeuver);
        Enter(room);
        ScriptedInput.Key(Key.Escape);
        Use(() => PauseMenuWindow.Instance!.exitButton.Object);
        WaitFor(() => Shows("You can continue this game from the lobby."));
        Use(() => PopUpWindowWithMessage.Instance.CancelButton!.Object);
        Use(() => PauseMenuWindow.Instance!.CancelButton!.Object);
        Settle();

        BeginAttack();
        var steps = StepsOf(Model);
        ScriptedInput.Key(Key.Escape);
        GoToLobby();
        WaitFor(() => OnlineMessages.IsShown && PopUpWindowWithMessage.Instance.MessageLabel!.Text.Contains("has not been sent yet"));
        Use(() => PopUpWindowWithMessage.Instance.CancelButton!.Object);
        Settle();
        Assert.Equal((room, steps), (Systems.LobbySystem.CurrentRoomID, StepsOf(Model)));

        GoToLobby();
        Use(() => PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        WaitFor(() => IsInLobby);

        void GoToLobby() => Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
    }

    [Fact]
    public void The_game_goes_on_in_another_language_without_a_replay_and_with_what_is_held_back()
    {
        var room = Prepare(CanAnnAttackOrManeuver);
        Enter(room);
        var before = StepsOf(Model);
        BeginAttack();
        var steps = StepsOf(Model);
        ChooseGerman();

        Assert.False(Controller.ProceedingReplay);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Assert.Equal((room, steps, Language.German), (Model.RoomId, StepsOf(Model), GlobalPrefs_core.Instance.Language));
        Use(() => Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.Object);
        WaitFor(() => Controller.IsWaitingForPlayer && StepsOf(Model) == before);
    }

    [Fact]
    public void A_confirmed_maneuver_outlasts_a_cut_line_and_is_sent_when_the_player_leaves()
    {
        var room = Prepare(IsAnnsFirstTurn);
        Enter(room);
        Maneuver();
        var (steps, sent) = (StepsOf(Model), StepsOf(BobsDevice.Screen));
        Assert.True(steps > sent);
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        WaitForGame(room);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Assert.Equal((steps, sent, true), (StepsOf(Model), StepsOf(BobsDevice.Screen), Controller.canUndoLastAction(Ann)));

        ScriptedInput.Key(Key.Escape);
        Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
        WaitFor(() => IsInLobby);
        Assert.Equal(steps, StepsOf(BobsDevice.Screen));
    }

    [Fact]
    public void A_confirmed_maneuver_is_there_again_after_a_long_loss_of_the_server()
    {
        var room = Prepare(IsAnnsFirstTurn);
        Enter(room);
        Maneuver();
        var steps = StepsOf(Model);
        LoseServerForLong(room);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Assert.Equal((steps, true), (StepsOf(Model), Controller.canUndoLastAction(Ann)));
    }

    [Fact]
    public void What_was_played_on_a_silent_line_is_sent_after_what_others_have_given_of_it()
    {
        var room = Prepare(CanAnnAttackOrManeuver);
        Enter(room);
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        WaitFor(() => Controller.GetNoteOnLeaving(out _).Contains("The server has not answered", StringComparison.Ordinal));
        while (Duties.GetAutomaticAnswer(Model) is { } step)
            Controller.PerformAction(step, PerformType_Core.Automatically);
        var choice = new RandomPlayer(1).Decide(Model, Model.generateExpectedActionsListForFirstAction())!;
        Assert.Equal(ActionStatus_core.Ok, Controller.PerformAction(choice, PerformType_Core.Manually));
        var place = StepsOf(Model) - 1;

        Await(async () =>
        {
            await AnnsOtherDevice.Enter(room);
            Assert.True(AnnsOtherDevice.TryMove(new MoveInfo_core { PlayerID = Ann, Actions = [new StartManeuverPAD(Ann)] }));
            await AnnsOtherDevice.Leave();
        });
        WaitForAnswer(() => BobsDevice.TryMove(), "the card that Bob's device draws for her");
        MendLine();
        WaitForGame(room);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Assert.False(OnlineMessages.IsShown);
        Assert.True(MoveData.AreEqual(choice, Model.Timeline.DoneActions[place].PAD!));
    }

    [Fact]
    public void An_opponent_who_is_first_with_what_follows_by_itself_disturbs_nobody()
    {
        const int Refusals = 3;
        Enter(Prepare(IsAnnsAction));
        var (scene, player) = (Controller, new RandomPlayer(1));
        WaitFor(() =>
        {
            if (Duties.GetAutomaticAnswer(BobsDevice.Screen!) is not { } step)
                BobsDevice.TryMove();
            else if (BobsDevice.IsAtRest)
                BobsDevice.TryMove(new MoveInfo_core { PlayerID = Bob, Actions = [step] });
            if (Controller.IsWaitingForPlayer && Duties.GetAutomaticAnswer(Model) is null)
            {
                var choice = player.Decide(Model, Model.generateExpectedActionsListForFirstAction())!;
                Controller.PerformAction(choice, PerformType_Core.Manually);
                Controller.decideCurrentState();
            }

            return Controller != scene || BobsDevice.Events.Count(one => one.StartsWith("Reload", StringComparison.Ordinal)) == Refusals;
        });
        Assert.Same(scene, Controller);
    }

    [Fact]
    public void Both_players_see_the_same_Alice()
    {
        Enter(Prepare(
            game => game.Players[Ann].Deck.CardsOnDrawPile.Count > 3 && FindDrinkMe(game) is not null,
            annsHero: PlayerCharacterType.AlicePlayer));
        var before = SizeIn(Model);
        Assert.True(ActionHelper.PlayCard(Controller, FindDrinkMe(Model)!.Value, Ann));
        Controller.decideCurrentState();
        WaitFor(() => Controller.IsWaitingForPlayer && Model.GetFirstExpected() is ProceedSchemeEAD);
        Settle();
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ConfirmButton.Object);
        WaitFor(() => SizeIn(Model) != before && Controller.IsWaitingForPlayer);
        Settle();
        Assert.False(Controller.canUndoLastAction(Ann));
        Assert.Equal(SizeIn(Model), SizeIn(BobsDevice.Screen!));

        static AliceSize? SizeIn(GameModel game) => game.Players[Ann].Heroes[0].GetFirstComponentOfType<AliceSizeComponent>()?.Size;

        static CardID? FindDrinkMe(GameModel game) => game.GenerateExpectedActionsList(Ann).OfType<StartSchemeWithCardEAD>()
            .SelectMany(scheme => scheme.CardsToPlay).Cast<CardID?>().FirstOrDefault(card =>
                LocalizationHelper.GetLocalizedCardName(game.CardManager.GetCardWithIdOrNULL(card!.Value), game) == "Drink Me");
    }

    [Fact]
    public void Who_has_played_on_while_the_game_went_another_way_is_told_what_is_lost()
    {
        var room = Prepare(game => CanAnnAttackOrManeuver(game) && !HasTwoActions(game) && IsNobodyHurt(game));
        Enter(room);
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        Await(async () =>
        {
            await AnnsOtherDevice.Enter(room);
            var attack = AnnsOtherDevice.Screen!.GenerateExpectedActionsList(Ann).OfType<StartFightWithCardEAD>().Single();
            AnnsOtherDevice.TryMove(new MoveInfo_core { PlayerID = Ann, Actions = [new StartFightWithCardPAD(attack.Cards[0], Ann)] });
            while (AnnsOtherDevice.Screen!.TurnOwnerPlayerId == Ann)
                await Tools.Demand.Soon(() => AnnsOtherDevice.TryMove() || BobsDevice.TryMove(), "the end of the turn");
        });
        MendLine();
        Read("The game has moved on, and this no longer fits it: Maneuver.");
    }

    [Fact]
    public void Who_has_declined_while_he_decided_otherwise_elsewhere_is_told_so()
    {
        var room = Prepare(game => game.GetFirstExpected() is SelectCardForDefenceEAD { OwnerPlayerId: Ann, Cards.Count: > 0 });
        Enter(room);
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.SkipButton.Object);
        Await(async () =>
        {
            await AnnsOtherDevice.Enter(room);
            var defence = (SelectCardForDefenceEAD)AnnsOtherDevice.Screen!.GetFirstExpected()!;
            AnnsOtherDevice.TryMove(new MoveInfo_core { PlayerID = Ann, Actions = [new SelectCardForDefencePAD(defence.Cards[0], Ann)] });
            await AnnsOtherDevice.Leave();
        });
        MendLine();
        Read("The game has moved on, and your last choice no longer fits it.");
    }

    [Fact]
    public void The_program_does_not_end_before_the_server_has_what_is_confirmed()
    {
        var room = Prepare(IsAnnsFirstTurn);
        Enter(room);
        Maneuver();
        var steps = StepsOf(Model);
        App.Quit();
        EngineHost.Step();
        Assert.Equal(steps, StepsOf(Await(() => Host.Export(room)).Game!.Replay()));
    }

    [Fact]
    public void Who_watches_the_result_of_a_fight_is_told_whom_he_waits_for_also_in_another_language()
    {
        var room = Prepare(game => game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: Bob });
        Enter(room);
        bool Tells(string text)
        {
            var labels = new List<Label>();
            Views.FightPhaseWindowController.CombatSummaryView.Object.GetAllInChildren(labels);
            return labels.Exists(label => label.Text == text && SceneQuery.IsVisible(label.Object));
        }

        WaitFor(() => Tells(WaitingForBob));
        Await(BobsDevice.Leave);
        WaitFor(() => Tells(BobIsAway));
        Await(() => BobsDevice.Enter(room));
        WaitFor(() => Tells(WaitingForBob));

        // A look at a deck takes nothing away.
        var deck = Views.InfoAboutHeroWindow;
        deck.RequestOpenInfoAboutHero(
            Model.Players[Bob].PlayerCharacterType, InfoAboutHeroWindowController.HeroInformationContentType.Decklist, true);
        WaitFor(() => deck is { State: ViewState.OPENED, IsAnimating: false } && !Tells(WaitingForBob));
        ScriptedInput.Key(Key.Escape);
        WaitFor(() => Tells(WaitingForBob));

        ChooseGerman();
        Assert.False(Controller.ProceedingReplay);
        Assert.StartsWith("Warten auf ", WaitingForBob);
        WaitFor(() => Tells(WaitingForBob));
        Assert.True(BobsDevice.TryMove());
        WaitFor(() => Model.CurrentFightInfo is null);
        Assert.False(Tells(WaitingForBob));
    }

    [Fact]
    public void A_step_without_a_decision_that_does_not_come_is_waited_for_like_any_other()
    {
        Enter(Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD)
            && game.Players[Bob].Deck.CardsOnDrawPile.Count > 1));
        Assert.True(BobsDevice.TryMove(new MoveInfo_core { PlayerID = Bob, Actions = [new StartManeuverPAD(Bob)] }));
        WaitFor(() => Model.Timeline.DoneActions[^1].PAD is StartManeuverPAD && Controller.IsWaitingForOtherDevice);
        Assert.False(Shows(WaitingForBob));
        WaitFor(() => Shows(WaitingForBob));
        Await(BobsDevice.Leave);
        WaitFor(() => Shows(BobIsAway));
    }

    [Fact]
    public void A_player_leaves_for_the_lobby_comes_back_and_is_shown_what_was_played_meanwhile()
    {
        var room = Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD));
        Enter(room);
        LeaveForLobby();
        Assert.True(BobsDevice.TryMove());
        Use(() => Objects.First<RoomListElement_core>()?.Object);
        Use(() => Window!.confirmButton!.Object);
        WaitFor(() => GameplayHelper.Instance?.IsDuringReplay() == true);
        var controller = Controller;

        // A move that arrives in the middle of the replay waits for its end.
        BobsDevice.TryMove();
        WaitFor(() => Controller is { IsAtRest: true, ProceedingReplay: false } && StepsOf(Model) >= StepsOf(BobsDevice.Screen));
        Assert.Same(controller, Controller);
    }

    [Fact]
    public void Whoever_leaves_a_live_game_is_asked_first_and_gives_it_up()
    {
        Enter(Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes));
        ScriptedInput.Key(Key.Escape);
        Use(() => PauseMenuWindow.Instance!.exitButton.Object);
        WaitFor(() => Shows("You can continue this game from the lobby. But if your 5 minutes for a move run out"));
        Use(() => PopUpWindowWithMessage.Instance.CancelButton!.Object);
        Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
        Read("If you give up this game, you can’t come back");
        WaitFor(() => IsInLobby && BobsDevice.Events.Contains("Abandoned:ann Surrender"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_gives_up_his_seat_on_a_silent_line_is_out_of_the_room_when_it_mends(bool isOver)
    {
        Enter(Prepare(isOver ? Duties.IsOver : IsAnnsAction, timeLimit: TimeLimit.FiveMinutes));
        if (isOver)
        {
            PassResultOfFight();
        }
        else
        {
            ScriptedInput.Key(Key.Escape);
            Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
        }

        SceneObject? Last() => isOver
            ? Views.FinalScreenWindow.Object.GetInChildren<Button>()?.Object
            : PopUpWindowWithMessage.Instance.ConfirmButton!.Object;
        WaitFor(() => Last() is { } button && SceneQuery.CanClick(button));
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        ScriptedInput.Click(Last()!);
        Pass(TimeSpan.FromSeconds(10));
        CutLine();
        Line.SwallowsCalls = Line.SwallowsAnswers = false;
        WaitFor(() => IsInLobby && Systems.ClientStateSystem.IsConnected && !Systems.RenewSessionSystem.IsTryingToRenewSession);
        Settle();
        Assert.False(Systems.LobbySystem.IsInRoom);
        Assert.Equal("Left:ann", BobsDevice.Events[^1]);
    }

    [Fact]
    public void A_cut_line_leads_back_into_the_game_and_a_server_that_is_gone_to_the_main_menu()
    {
        var room = Prepare(IsAnnsAction);
        Enter(room);
        var first = Controller;
        ClickCalmly("Open Chat");
        ScriptedInput.Type("half a sen");
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        WaitForGame(room);
        Assert.NotSame(first, Controller);
        Assert.Equal("half a sen", Views.ChatController.Window.inputField.Text);
        WaitFor(() => !PopUpWindow.IsAnyPopupInstanceVisible() && Controller.IsWaitingForPlayer && IsAnnsAction(Model));

        StopServer();
        Read("The connection was lost.");
        WaitFor(() => IsInMenu && !PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void After_a_cut_line_there_is_a_replay_only_for_who_has_missed_a_move(bool missesMove)
    {
        Enter(Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD)));
        WaitFor(() => Controller.IsWaitingForOtherDevice);
        var first = Controller;
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        if (missesMove)
            Assert.True(BobsDevice.TryMove());
        WaitFor(() => GameplayHelper.Instance?.Controller is { currentState: not null } next && next != first);
        Assert.Equal(missesMove, Controller.ProceedingReplay);
    }

    [Fact]
    public void A_player_who_enters_his_game_on_another_device_is_told_so_on_the_first()
    {
        var room = Prepare(IsAnnsAction);
        Enter(room);
        Await(() => AnnsOtherDevice.Enter(room));
        Read("on another device");
        WaitFor(() => IsInMenu);
    }

    [Fact]
    public void A_card_counts_as_played_when_it_is_sent_and_not_again_when_it_has_to_be_sent_anew()
    {
        var room = Prepare(game => game.GetFirstExpected() is SelectCardForDefenceEAD { OwnerPlayerId: Ann, Cards.Count: > 0 });
        Enter(room);
        Line.SwallowsCalls = true;
        Assert.True(Controller.CurrentExpectedActionsForLocalPlayerContains<SelectCardForDefenceEAD>(out var defence));
        Controller.PerformAction(new SelectCardForDefencePAD(defence.Cards[0], Ann), PerformType_Core.Manually);
        Assert.False(Controller.MoveInfoManager.HasLocalPlayerAnyMoveToSent());
        Assert.Equal(1, GetNumberOfCardsPlayed());

        LoseServerForLong(room);
        Assert.Contains(Model.Timeline.DoneActions, step => step.PAD is SelectCardForDefencePAD { OwnerPlayerId: Ann } defended
            && defended.DefenceCard == defence.Cards[0]);
        Assert.Equal(1, GetNumberOfCardsPlayed());
    }

    /// <summary>In a slow game nearly every fighter falls so.</summary>
    [Fact]
    public void A_fighter_that_falls_while_the_attacker_is_away_counts_once()
    {
        var room = Prepare(game => game.GetFirstExpected() is SelectCardForDefenceEAD { OwnerPlayerId: Bob }
            && CountStruckDown(game) == 0 && CountStruckDown(Decline(game)) == 1);
        Enter(room);
        LeaveForLobby();
        Assert.True(BobsDevice.TryMove(new MoveInfo_core { PlayerID = Bob, Actions = [new SkipPAD_Core(Bob)] }));
        while (CountStruckDown(BobsDevice.Screen!) == 0)
            WaitForAnswer(() => BobsDevice.TryMove(), "the steps that lead to the fall");
        Assert.Equal(0, GetNumberOfDefeatedHeroes() + GetNumberOfDefeatedSidekicks());
        for (var i = 0; i < 20; i++)
            GlobalPrefs_core.Instance.SetStepsCountedInRoom($"played meanwhile {i}", 1);

        Enter(room);
        Assert.Equal(1, GetNumberOfDefeatedHeroes() + GetNumberOfDefeatedSidekicks());
        MendLine();
        WaitForGame(room);
        Assert.Equal(1, GetNumberOfDefeatedHeroes() + GetNumberOfDefeatedSidekicks());

        static int CountStruckDown(GameModel game) => game.Timeline.DoneActions.Count(step => step.PAD is DefeatFighterPAD
            && step.EAD is DefeatFighterEAD { FighterToRemove.PlayerID: Bob, DamageSource: { FighterID.PlayerID: Ann } source }
            && source.Type == DamageSource.DamageSourceType.ConcreteFighter);

        // As far as the game goes on without her.
        static GameModel Decline(GameModel game)
        {
            game = game.GetCopy();
            var whileAway = new Duties([Bob]);
            PerformedActionData_core? next = new SkipPAD_Core(Bob);
            while (next is not null && game.PerformAction(next, PerformType_Core.Automatically) == ActionStatus_core.Ok)
                next = whileAway.AnsweredBy(game) == Bob ? Duties.GetAutomaticAnswer(game) : null;
            return game;
        }
    }

    [Fact]
    public void Whose_account_was_deleted_is_told_that_and_promised_nothing()
    {
        Enter(Prepare(IsAnnsAction));
        Server.AccountRemoval.Run(Server.ServerSettings.Read($"--Data={Host.Folder}"), "ann", TextWriter.Null);
        WaitFor(() => Shows("This account was deleted, or its password was changed."));
        Assert.False(Shows("The name or the password is wrong.") || Shows("You can continue this game"));
    }

    [Fact]
    public void A_line_that_breaks_between_two_rooms_is_told_and_leaves_the_player_in_neither()
    {
        var other = Prepare(IsAnnsAction);
        Await(BobsDevice.Leave);
        Enter(Prepare(IsAnnsAction));
        Line.SwallowsCalls = true;
        SceneLoader_core.Instance.LoadMultiplayerIntermediaryScene(true, other, Systems);
        Until(() => Scenes.Current != GameplayScene.Name);
        Rest();
        CutLine();
        Line.SwallowsCalls = false;
        Read("The connection was lost.");
        WaitFor(() => Systems.ClientStateSystem.IsConnected && !Systems.RenewSessionSystem.IsTryingToRenewSession);
        Assert.True(IsInMenu);
        Assert.False(Systems.LobbySystem.IsInRoom);
    }

    [Fact]
    public void A_line_that_breaks_while_the_scene_loads_is_noticed()
    {
        var room = Prepare(IsAnnsAction);
        Systems.LobbySystem.JoinToRoom(room);
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        SceneLoader_core.Instance.LoadMultiplayerGame(Systems);
        StopServer();
        Read("The connection was lost.");
        WaitFor(() => IsInMenu);
    }

    [Fact]
    public void Whose_room_was_taken_by_another_device_while_the_scene_loaded_does_not_wait_for_the_line()
    {
        var room = Prepare(IsAnnsAction);
        Systems.LobbySystem.JoinToRoom(room);
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        // The game has been taken from the online systems, and its scene is still to come.
        Systems.RoomSystem.GameplaySystem.OnlineGameModelManager.GetOnlineGameModelCopy()!.SetThisInstanceAsCurrent();
        SceneLoader_core.Instance.LoadNextGame();
        Await(() => AnnsOtherDevice.Enter(room));
        WaitForAnswer(() => !Systems.LobbySystem.IsInRoom, "the loss of the room");
        CutLine();
        WaitForAnswer(() => Systems.RenewSessionSystem.IsTryingToRenewSession, "the loss of the line");
        Until(() => PopUpWindow.IsAnyPopupInstanceVisible());
        Read("The connection was lost.");
        WaitFor(() => IsInMenu);
    }

    [Fact]
    public void Who_lets_his_time_run_out_is_warned_told_and_out_of_the_room()
    {
        var room = Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes);
        Enter(room);
        Pass(TimeSpan.FromMinutes(4));
        WaitFor(() => Shows(LastMinute));
        EngineHost.Step(600);
        Assert.True(Shows(LastMinute));
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        WaitForGame(room);
        WaitFor(() => Shows(LastMinute));

        Pass(TimeSpan.FromMinutes(1));
        Read("You ran out of time");
        WaitFor(() => IsInLobby && !Systems.LobbySystem.IsInRoom && !PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Fact]
    public void Whose_time_runs_out_while_his_line_is_silent_is_told_that_on_his_return()
    {
        Enter(Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes));
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        Pass(TimeSpan.FromMinutes(4));
        Pass(TimeSpan.FromMinutes(1));
        CutLine();
        Line.SwallowsCalls = Line.SwallowsAnswers = false;
        Read("You ran out of time in the game “");
        WaitFor(() => IsInLobby && !PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Fact]
    public void Who_has_given_up_on_another_device_is_not_told_that_his_time_was_up()
    {
        var room = Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes);
        Enter(room);
        Line.SwallowsCalls = Line.SwallowsAnswers = true;
        Await(() => AnnsOtherDevice.Do(() => AnnsOtherDevice.Lobby.AbandonRoom(room), "RoomAbandoned"));
        CutLine();
        Line.SwallowsCalls = Line.SwallowsAnswers = false;
        Read("This game has already started.");
    }

    [Fact]
    public void Who_loses_the_line_in_a_live_game_is_told_how_long_he_keeps_his_seat()
    {
        Enter(Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes));
        StopServer();
        Read("But if your 5 minutes for a move run out");
    }

    [Fact]
    public void A_deleted_opponent_is_played_by_the_computer_and_has_not_surrendered()
    {
        Enter(Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD)));
        Server.AccountRemoval.Run(Server.ServerSettings.Read($"--Data={Host.Folder}"), "bob", TextWriter.Null);
        WaitFor(() => Shows("The computer plays on."));
        Assert.False(Shows("has surrendered."));
    }

    [Fact]
    public void An_opponent_who_sits_there_until_his_time_is_up_has_not_left()
    {
        Enter(Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD),
            timeLimit: TimeLimit.FiveMinutes));
        Pass(TimeSpan.FromMinutes(4));
        Pass(TimeSpan.FromMinutes(1));
        WaitFor(() => Shows("<b>bob</b> has run out of time.") && Shows("The computer plays on."));
        Assert.False(Shows("has left the room."));
    }

    [Fact]
    public void Who_comes_in_his_last_minute_is_warned_too()
    {
        var room = Prepare(IsAnnsAction, timeLimit: TimeLimit.FiveMinutes);
        Pass(TimeSpan.FromMinutes(4));
        Enter(room);
        WaitFor(() => Shows(LastMinute));
    }

    [Fact]
    public void The_last_minute_is_told_until_the_move_has_gone_out()
    {
        Enter(Prepare(game => CanAnnAttackOrManeuver(game) && HasTwoActions(game), timeLimit: TimeLimit.FiveMinutes));
        Pass(TimeSpan.FromMinutes(4));
        WaitFor(() => Shows(LastMinute));
        BeginAttack();
        Assert.True(Shows(LastMinute));
        Use(() => Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.Object);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        WaitFor(() => !Shows(LastMinute));
    }

    [Fact]
    public void An_opponent_who_leaves_is_shown_as_away_and_one_who_gives_up_is_played_by_the_computer()
    {
        var room = Prepare(game => game.GenerateExpectedActionsList(Bob).Exists(action => action is StartManeuverEAD));
        Enter(room);
        Assert.True(Controller.IsWaitingForOtherDevice && BobsBar.isOnline);
        WaitFor(() => Shows(WaitingForBob));
        Await(BobsDevice.Leave);
        WaitFor(() => !BobsBar.isOnline && Shows(BobIsAway));
        Await(() => BobsDevice.Enter(room));
        WaitFor(() => BobsBar.isOnline && Shows(WaitingForBob));
        Await(BobsDevice.Leave);

        var (first, before) = (Controller, StepsOf(Model));
        Await(() => BobsDevice.Do(() => BobsDevice.Lobby.AbandonRoom(room), "RoomAbandoned"));
        WaitFor(() => Shows("<b>bob</b> has surrendered.") && Shows("The computer plays on."));
        Assert.Equal(2, SceneQuery.TextsOnScreen().Split("has surrendered.").Length);
        WaitFor(() => Controller.IsWaitingForPlayer);
        Assert.True(StepsOf(Await(() => Host.Export(room)).Game!.Replay()) > before + 1);

        // The handover lies among the steps that are taken back and shown again.
        var steps = StepsOf(Model);
        Controller.PlayReplay();
        WaitFor(() => !Controller.ProceedingReplay && Controller.IsWaitingForPlayer);
        Assert.Equal(steps, StepsOf(Model));
        Assert.Same(first, Controller);
    }

    [Fact]
    public void The_master_client_ends_the_computers_fight_with_somebody_who_is_away()
    {
        Enter(Prepare(game => game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: not Bob } finish
            && game.WhatPlayerShouldDoAlternativeOwnerAction(finish, out _) == Bob, places: 4));
        Assert.True(Controller.IsWaitingForOtherDevice);
        var before = StepsOf(Model);
        Await(BobsDevice.Leave);
        WaitFor(() => StepsOf(Model) > before);
        Settle();
        var stored = Await(() => Host.Export(Model.RoomId!)).Game!.Replay()!;
        Assert.IsType<FinishFightPAD>(stored.Timeline.DoneActions[before].PAD);
    }

    [Fact]
    public void The_computer_plays_on_while_the_master_client_watches_a_replay()
    {
        Enter(Prepare(game => StepsOf(game) > 150 && game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: > Bob }, places: 4));
        WaitFor(() => Controller.CanReplay);
        Controller.PlayReplay();
        var before = StepsOf(Online());
        Await(BobsDevice.Leave);
        WaitFor(() => StepsOf(Online()) > before);
        Assert.True(Controller.ProceedingReplay);
        WaitFor(() => Controller is { IsAtRest: true, ProceedingReplay: false } && StepsOf(Model) >= StepsOf(Online()));

        static GameModel? Online() => Systems.RoomSystem.GameplaySystem.OnlineGameModelManager.GetOnlineGameModelCopy() as GameModel;
    }

    [Fact]
    public void Who_leaves_a_game_that_is_over_has_not_surrendered()
    {
        var room = Prepare(Duties.IsOver);
        Enter(room);
        Await(() => BobsDevice.Do(() => BobsDevice.Lobby.AbandonRoom(room), "RoomAbandoned"));
        WaitFor(() => Shows("<b>bob</b> has left the room."));
        Assert.False(Shows("has surrendered."));
    }

    [Fact]
    public void The_button_of_a_fights_result_confirms_as_the_round_one_does()
    {
        Enter(Prepare(game => game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: Ann }
            && game.Timeline.ExpectedActions.Any(step => step.EAD is StartActionEAD { OwnerPlayerId: Ann })));
        Use(() => Views.FightPhaseWindowController.CombatSummaryView.Object.GetInChildren<Button>()?.Object);
        WaitFor(() => Model.CurrentFightInfo is null && Controller.IsWaitingForPlayer);
        Assert.Equal("You can continue this game from the lobby.", Controller.GetNoteOnLeaving(out _));
    }

    [Fact]
    public void A_game_that_ended_while_the_player_was_away_counts_once_and_its_final_screen_frees_the_seat()
    {
        var room = Prepare(game => Duties.IsOver(game)
            && game.Timeline.ExpectedActions.Any(step => step.EAD is EndGameEAD end && end.EndGameData.winnersIDs.Contains(Ann)));
        Enter(room);
        Assert.True(PlayerStatisticsAndAchievementsManager.Instance.AchievementsController
            .AchievementsList[(int)AchievementId.OnlineWin].IsUnlocked);
        Assert.Equal(1, OnlineGames);
        ScriptedInput.Key(Key.Escape);
        Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
        WaitFor(() => IsInMenu && !Systems.LobbySystem.IsInRoom);

        Enter(room);
        Assert.Equal(1, OnlineGames);
        PassResultOfFight();
        Use(() => Views.FinalScreenWindow.Object.GetInChildren<Button>()?.Object);
        WaitFor(() => IsInLobby && BobsDevice.Events.Contains("Abandoned:ann Surrender"));
    }

    [Fact]
    public void From_one_game_the_way_leads_into_another_and_from_a_room_that_is_gone_to_the_lobby()
    {
        var other = Prepare(IsAnnsAction);
        Await(BobsDevice.Leave);
        Enter(Prepare(IsAnnsAction));
        WaitFor(() => Systems.LobbySystem.GetUserRoomsCount() == 2);

        SceneLoader_core.Instance.LoadMultiplayerIntermediaryScene(true, other, Systems);
        WaitForGame(other);
        Assert.Contains("Left:ann", BobsDevice.Events[^2..]);

        SceneLoader_core.Instance.LoadMultiplayerIntermediaryScene(true, "gone", Systems);
        Read("This game no longer exists.");
        Assert.True(IsInLobby);
        Assert.False(Systems.LobbySystem.IsInRoom);
    }

    // It is the drawn card that makes a maneuver final, unless it is the last one, which is no secret. And one that would defeat Mr. Hyde
    // waits for a second click.
    private static bool CanAnnAttackOrManeuver(GameModel game) => game.Players[Ann].Deck.CardsOnDrawPile.Count > 1
        && game.GenerateExpectedActionsList(Ann).OfType<StartFightWithCardEAD>().Any(fight => fight.Cards.Count > 0)
        && !AnswerCost.Of(game, Ann, new StartManeuverPAD(Ann)).DefeatsHero;

    /// <summary>Later in a game all her fighters may be blocked, and a maneuver moves nobody.</summary>
    private static bool IsAnnsFirstTurn(GameModel game) => IsAnnsAction(game) && HasTwoActions(game);

    /// <summary>No single attack decides such a game.</summary>
    private static bool IsNobodyHurt(GameModel game) =>
        game.Players.SelectMany(player => player.Heroes).All(hero => hero.HitPointsLeft == hero.MaxHitPoints);

    private static bool HasTwoActions(GameModel game) => game.Timeline.ExpectedActions.Count(step => step.EAD is StartActionEAD) > 1;

    /// <summary>A game that a fight has decided shows it before the final screen.</summary>
    private void PassResultOfFight()
    {
        if (Model.CurrentFightInfo is { WinnerID: >= 0 })
            Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ConfirmButton.Object);
    }

    private void BeginAttack()
    {
        Assert.True(Controller.CurrentExpectedActionsForLocalPlayerContains<StartFightWithCardEAD>(out var attack));
        Assert.True(ActionHelper.PlayCard(Controller, attack.Cards[0], Ann));
        Controller.decideCurrentState();
        WaitFor(() => Controller.IsWaitingForPlayer);
        Settle();
    }

    private void Maneuver()
    {
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ManeuverButton.Object);
        WaitFor(() => Controller is { IsWaitingForPlayer: true, currentState: MovementState });
        Settle();
        Assert.Equal("You can continue this game from the lobby.", Controller.GetNoteOnLeaving(out _));
        ConfirmManeuver();
    }

    private void LeaveForLobby()
    {
        ScriptedInput.Key(Key.Escape);
        Use(() => PauseMenuWindow.Instance!.lobbyButton.Object);
        WaitFor(() => IsInLobby && BobsDevice.Events[^1] == "Left:ann");
    }

    /// <summary>The player comes back to the game through the lobby.</summary>
    private void LoseServerForLong(string room)
    {
        StopServer();
        Read("The connection was lost.");
        WaitFor(() => IsInMenu && !PopUpWindow.IsAnyPopupInstanceVisible());
        Line.SwallowsCalls = false;
        Await(Host.Start);
        Systems.AuthorizationSystem.SignIn("ann", Password);
        WaitFor(() => Systems.ClientStateSystem.IsConnected);
        Enter(room);
    }

    /// <summary>What was swallowed is lost with its connection, and the next one works.</summary>
    private void MendLine()
    {
        var before = Controller;
        CutLine();
        Line.SwallowsCalls = Line.SwallowsAnswers = false;
        WaitFor(() => GameplayHelper.Instance?.Controller is { } next && next != before);
    }

    private void ConfirmManeuver()
    {
        Use(() => Views.PlayersPanelController.PlayersPanelButtonContent.ConfirmButton.Object);
        WaitFor(() => Controller is { IsWaitingForPlayer: true, currentState: not MovementState });
        Settle();
    }

    private void ChooseGerman()
    {
        var (before, menus) = (Controller, Views.MenuWindowsGameplayNavigator);
        menus.Show(WindowToLoad.Settings);
        Settle();
        menus.switchToWindow(menus.selectLanguageWindow, menus.settingsWindow);
        Use(() => SceneQuery.WithText("Deutsch")?.Parent);
        Use(() => menus.selectLanguageWindow!.confirmButton!.Object);
        WaitFor(() => GameplayHelper.Instance?.Controller is { currentState: not null } next && next != before);
    }
}

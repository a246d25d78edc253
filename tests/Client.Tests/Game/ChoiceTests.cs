namespace Client.Tests.Game;

public sealed class ChoiceTests : GameTest
{
    private static Fighter Mover => Model.GetFighterOfId(Model.CurrentMovementData!.CurrentFighterData!.fighterID)!;

    [Fact]
    public void A_scheme_that_would_do_nothing_waits_with_its_reason_for_the_confirm_button()
    {
        static bool IsGlance(CardID card) => card.IndexAtDeck == 0;
        StartAt("Medusa,Sinbad,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person].cardInHand.Any(IsGlance)
            && !game.HasAnyOpponentAtHeroArea(game.Players[Person]));
        var glance = Model.Players[Person].cardInHand.First(IsGlance);

        var before = StateText.Of(Model);
        ClickCard(glance);
        EngineHost.Step(600);
        Assert.IsType<ProceedSchemeEAD>(Model.GetFirstExpected());
        Assert.Contains(LanguageManager.GetLocalized("LKey_2_00_Warning"), SceneQuery.TextsOnScreen());
        Back();
        Assert.Equal(before, StateText.Of(Model));

        ClickCard(glance);
        Confirm();
        Assert.Null(Model.CurrentSchemeInfo);
        Assert.Null(Hand.PlayedCard);
    }

    /// <summary>
    /// Nobody returns by Baptism of Blood or Winged Frenzy, Little Red is healthy, and Strange Case hits nobody. A click on the card alone
    /// would have spent it.
    /// </summary>
    [Theory]
    [InlineData("Dracula", 1, "LKey_2_10_Help_Warning")]
    [InlineData("Medusa", 10, "LKey_2_10_Help_Warning")]
    [InlineData("LittleRed", 0, "LKey_Maximum Health Warning")]
    [InlineData("JekyllHyde", 10, "LKey_11_11_Warning")]
    public void A_scheme_of_which_a_part_is_in_vain_waits_with_its_reason_for_the_confirm_button(string hero, int scheme, string reason)
    {
        StartAt($"{hero},Sinbad,Sarpedon,1", game =>
            Asks<StartSchemeWithCardEAD>(game, schemes => schemes.CardsToPlay.Any(card => card.IndexAtDeck == scheme))
            && IsInVain(game.Players[Person], game));
        ClickCard(Model.Players[Person].cardInHand.First(card => card.IndexAtDeck == scheme));
        Assert.IsType<ProceedSchemeEAD>(Model.GetFirstExpected());
        Assert.Contains(LanguageManager.GetLocalized(reason), SceneQuery.TextsOnScreen());

        bool IsInVain(Player player, GameModel game) => hero switch
        {
            "LittleRed" => player.Heroes[0].HitPointsLeft == player.Heroes[0].MaxHitPoints,
            "JekyllHyde" => player.Deck.CardsOnDrawPile.Count > 0 && !game.HasAnyoneInRange(player.Heroes[0]),
            "Dracula" => player.Heroes[0].HitPointsLeft < player.Heroes[0].MaxHitPoints && !GameModel.HasAnyDeadSidekicks(player),
            _ => !GameModel.HasAnyDeadSidekicks(player),
        };
    }

    [Fact]
    public void Who_lures_his_own_fighter_into_harm_reads_so_beside_it()
    {
        StartAt("Dracula,Sinbad,Sarpedon,1", game => Asks<SelectTargetForRaveningSeductionEAD>(game) && FindSisterInHarm(game) is not null);
        var warning = LanguageManager.GetLocalized("LKey_Hurt Ally Warning");
        Assert.DoesNotContain(warning, SceneQuery.TextsOnScreen());
        ClickSpace(FindSisterInHarm(Model)!.PlacesOnBoard[0]);
        Assert.Contains(warning, SceneQuery.TextsOnScreen());

        static Fighter? FindSisterInHarm(GameModel game) => game.Players[Person].SideKicks.FirstOrDefault(sister => sister.IsOnBoard
            && game.GetNeighboursOf(sister.PlacesOnBoard[0]).Exists(space =>
                game.Players[Person].GetFighterType(space.fighterId) == FighterType.Sidekick));
    }

    [Fact]
    public void Nobody_is_asked_whose_card_to_take_where_the_only_opponent_has_none()
    {
        StartAt("SherlockHolmes,Sinbad,Sarpedon,1", game => game.Players[1].cardInHand.Count == 0
            && Asks<StartSchemeWithCardEAD>(game, schemes => schemes.CardsToPlay.Any(card => card.IndexAtDeck == 6)));
        ClickCard(Model.Players[Person].cardInHand.First(card => card.IndexAtDeck == 6));
        Assert.Contains(LanguageManager.GetLocalized("LKey_Nobody Holds Cards Warning"), SceneQuery.TextsOnScreen());
        Confirm();
        Assert.Null(Model.CurrentSchemeInfo);
    }

    [Fact]
    public void A_move_in_a_fight_without_damage_is_asked_for_on_the_whole_board()
    {
        // Dreaming of Revenge moves fog tokens after the combat.
        static bool IsDream(CardID card) => card.IndexAtDeck == 3;
        StartAt("InvisibleMan,Sinbad,Sarpedon,1", game => Asks<SelectCardForDefenceEAD>(game, defense => defense.Cards.Any(IsDream))
            && game.CardManager.GetCardWithIdOrNULL(game.CurrentFightInfo!.Attacker!.SelectedCardID)!.Name == "REGROUP");
        ClickCard(Model.Players[Person].cardInHand.First(IsDream));
        Confirm();
        EngineHost.Step(120);

        Assert.IsType<FogMovementState>(Controller.currentState);
        Assert.Equal(0, Vector3.Distance(Views.CameraController.WholeView, Views.CameraController.LookedAt), 0.1);
    }

    [Fact]
    public void The_health_on_a_plate_falls_with_the_blow_and_not_before()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<SelectCardForDefenceEAD>(game, defense => defense.Cards.Count > 0));
        var plate = Views.FighterUICanvasController.GetFighterInfoView(Model.CurrentFightInfo!.Defender!.FighterID)!;
        var before = plate.HealthText;

        ScriptedInput.Click(Buttons.SkipButton.Object);
        Until(() => Views.FighterUICanvasController.IsAnimating);
        Assert.Equal(before, plate.HealthText);
        Until(() => !Views.FighterUICanvasController.IsAnimating);
        Assert.NotEqual(before, plate.HealthText);
    }

    [Theory]
    [InlineData("Dracula,Alice,Soho,1", nameof(SelectNewAttackCardForOpponentEAD))]
    [InlineData("InvisibleMan,Alice,Soho,1", nameof(SelectCardFromHandToPutBackEAD))]
    [InlineData("SherlockHolmes,Dracula,BaskervilleManor,1", nameof(FinishMarkOpponentHandAsSeenEAD))]
    [InlineData("Alice,Medusa,Soho,1", nameof(SelectCardToDiscardEAD))]
    [InlineData("LittleRed,Medusa,Sherwood,1", nameof(ReturnBattleCardToHandEAD))]
    public void Cards_that_cover_a_fight_leave_both_fighters_health_in_view(string game, string question)
    {
        StartAt(game, model => model.GetFighterInFight(Person)?.IsAlive == true && model.GetFighterInFight(1)?.IsAlive == true
            && model.GenerateExpectedActionsList(Person).Exists(asked => asked.GetType().Name == question
                || (asked is SelectOptionsFromListEAD { ActionsToChooseFrom: [[{ } first, ..], ..] } && first.GetType().Name == question)));
        var window = Views.OverviewAndSelectCardsWindow;
        Assert.Equal(ViewState.OPENED, window.State);
        var (mine, theirs) = (Model.GetFighterInFight(Person)!, Model.GetFighterInFight(1)!);
        Assert.Equal([mine.HitPointsLeft, theirs.HitPointsLeft], HealthInView());

        (mine.HitPointsLeft, theirs.HitPointsLeft) = (7, 12);
        Views.FighterUICanvasController.Refresh();
        EngineHost.Step(2);
        Assert.Equal([7, 12], HealthInView());

        window.Minimise(false);
        EngineHost.Step(60);
        Assert.Empty(HealthInView());

        List<int> HealthInView()
        {
            List<HealthShield> shields = [];
            window.Object.GetAllInChildren(shields);
            return [.. shields.Where(shield => SceneQuery.IsVisible(shield.Object)).OrderBy(shield => shield.Place.Position.X)
                .Select(shield => shield.Health)];
        }
    }

    [Fact]
    public void A_card_gives_way_to_another_and_back_returns_to_the_choice_of_an_action()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<StartFightWithCardEAD>(game, attack => attack.Cards.Count > 1));
        var before = StateText.Of(Model);
        var cards = Model.GenerateExpectedActionsList(Person).OfType<StartFightWithCardEAD>().Single().Cards;

        ClickCard(cards[0]);
        ClickCard(cards[1]);
        Assert.Equal(cards[1], Hand.PlayedCard!.CardView.CardID);
        Assert.Equal(cards[1],
            ((StartFightWithCardPAD)Model.Timeline.GetAllDoneActionsUntilTIncludingT<StartFightWithCardPAD>(Person)[^1]).CardID);

        Back();
        Assert.Equal(before, StateText.Of(Model));
        Assert.Null(Hand.PlayedCard);
        Assert.IsType<StartActionState>(Controller.currentState);
    }

    /// <summary>He stays where he stands in the fog, or puts cards back.</summary>
    [Theory]
    [InlineData("InvisibleMan")]
    [InlineData("KingArthur")]
    public void The_sign_on_Confirm_tells_whether_Back_will_work(string hero)
    {
        StartAt($"{hero},Medusa,Sarpedon,1", game => Asks<SelectCardFromRevealToPutBackEAD>(game)
            || Asks<TeleportToFogEAD>(game, jump => jump.FieldsID.Contains(game.Players[Person].Heroes[0].PlacesOnBoard[0])));
        var isFinal = Buttons.ConfirmButton.Object.Child("Warning")!.ActiveSelf;
        var question = Model.GetFirstExpected();
        Confirm();
        Assert.NotSame(question, Model.GetFirstExpected());
        Assert.Equal(isFinal, !Controller.canUndoLastAction(Person));
    }

    [Fact]
    public void Back_stays_dark_after_the_last_two_cards_of_a_deck()
    {
        static bool IsDrink(CardID card) => card.IndexAtDeck == 1;
        StartAt("Alice,Medusa,Sarpedon,1", game => Asks<StartSchemeWithCardEAD>(game, scheme => scheme.CardsToPlay.Any(IsDrink))
            && game.Players[Person].Deck.CardsOnDrawPile.Count == 2);
        ClickCard(Model.Players[Person].cardInHand.First(IsDrink));
        Confirm();
        Assert.Empty(Model.Players[Person].Deck.CardsOnDrawPile);
        Assert.False(Views.PlayersPanelController.PlayersPanelLeftContent.BackButton.CustomInteractable);
    }

    /// <summary>Rolling Fog and Into the Woods begin with the click on the card.</summary>
    [Theory]
    [InlineData("InvisibleMan", 9)]
    [InlineData("LittleRed", 1)]
    public void Confirm_warns_before_it_throws_the_movement_of_a_scheme_away(string hero, int scheme)
    {
        StartAt($"{hero},Medusa,Sarpedon,1", game =>
            Asks<StartSchemeWithCardEAD>(game, schemes => schemes.CardsToPlay.Any(card => card.IndexAtDeck == scheme)));
        ClickCard(Model.Players[Person].cardInHand.First(card => card.IndexAtDeck == scheme));
        var warning = LanguageManager.GetLocalized("LKey_Nothing Moved Warning");
        Assert.DoesNotContain(warning, SceneQuery.TextsOnScreen());

        Confirm();
        Assert.Contains(warning, SceneQuery.TextsOnScreen());
        Assert.NotNull(Model.CurrentSchemeInfo);

        Confirm();
        Assert.Null(Model.CurrentSchemeInfo);
    }

    [Fact]
    public void A_boost_outlasts_the_change_to_another_fighter_and_the_end_of_a_maneuver_can_be_taken_back()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game =>
            Asks<SelectCardToBoostManeuverEAD>(game) && Asks<SelectFighterToStartMoveEAD>(game, choice => choice.Fighters.Count == 2));
        var player = Model.Players[Person];
        var card = player.cardInHand[0];
        ClickSpace(player.Heroes[0].PlacesOnBoard[0]);
        ClickCard(card);
        Confirm();
        var boosted = Model.CurrentMovementData!.CurrentFighterData!.MovesLeft;

        ClickSpace(player.SideKicks[0].PlacesOnBoard[0]);
        Assert.Same(player.SideKicks[0], Mover);
        Assert.Equal(boosted, Model.CurrentMovementData.CurrentFighterData.MovesLeft);
        Assert.DoesNotContain(card, Hand.CardsScroll!.GetAllCardIDs());

        var moving = StateText.Of(Model);
        Confirm();
        Assert.Null(Model.CurrentMovementData);
        Back();
        Assert.Equal(moving, StateText.Of(Model));
    }

    [Theory]
    [InlineData("Open", DoorState.Open)]
    [InlineData("Close", DoorState.Closed)]
    public void A_move_through_a_closed_door_opens_it_asks_and_is_taken_back_as_one(string answer, DoorState after)
    {
        StartAt("Sinbad,Medusa,Zovevu,1", game => Asks<MoveFighterEAD>(game) && FindWayThroughClosedDoor(game) is not null);
        var (target, door) = FindWayThroughClosedDoor(Model)!.Value;
        var before = StateText.Of(Model);

        ClickSpace(target);
        var window = Views.GetControllerOfType<CloseOrOpenDoorWindow>()!;
        Assert.Equal(ViewState.OPENED, window.State);
        Assert.Contains("1/1", Views.UpperTooltipsController.GetText());
        EngineHost.Step(120);
        Assert.Equal(PerspectiveCameraController.DefaultLookAtHeight, Views.CameraController.GetCameraZoom());
        List<Button> buttons = [];
        window.Object.GetAllInChildren(buttons);
        Click(buttons.Single(button => button.Object.Name.Contains(answer)).Object);

        Assert.Equal([target], Mover.PlacesOnBoard);
        Assert.Equal(after, Model.Board.Lines[door].DoorState);
        Back();
        Assert.Equal(before, StateText.Of(Model));
    }

    [Theory]
    [InlineData("LittleRed", false)]
    [InlineData("Beowulf", true)]
    public void A_scheme_that_says_choose_one_can_not_be_skipped_and_one_that_costs_rage_can(string hero, bool isSkipOffered)
    {
        StartAt($"{hero},Sinbad,Sarpedon,1", game => game.CurrentFightInfo is null && Asks<SelectOptionsFromListEAD>(game));
        Assert.IsType<SelectOptionsFromListState>(Controller.currentState);
        Assert.Equal(isSkipOffered, Buttons.SkipButton.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Who_can_not_defend_reads_so_once()
    {
        Open("fight defenceless");
        EngineHost.Step(60 * 10);
        Assert.Contains("Confirm to continue.", SceneQuery.TextsOnScreen());
        Assert.Equal(2, SceneQuery.TextsOnScreen().Split("can defend").Length);
    }

    [Fact]
    public void A_choice_without_anything_to_choose_is_not_put_to_the_player()
    {
        StartAt("Dracula,Sinbad,Sarpedon,1", game =>
            game.GetFirstExpected() is SelectFighterToDealDamageEAD { OwnerPlayerId: Person, Fighters.Count: 0 });

        Assert.IsNotType<SelectFighterToDealDamageState>(Controller.currentState);
    }

    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(1, 1, false)]
    [InlineData(0, 1, true)]
    public void Only_a_lone_opponent_is_proposed_for_damage(int allies, int opponents, bool isProposed)
    {
        StartAt("Dracula,Sinbad,Sarpedon,1", game => Asks<SelectFighterToDealDamageEAD>(game, damage =>
            damage.Fighters.Count == allies + opponents && damage.Fighters.Count(fighter => fighter.PlayerID == Person) == allies));
        EngineHost.Step(120);
        Assert.Equal(isProposed, Buttons.ConfirmButton.CustomInteractable);

        var target = Model.GetFighterOfId(((SelectFighterToDealDamageEAD)Model.GetFirstExpected()!).Fighters[0])!;
        var health = target.HitPointsLeft;
        ClickSpace(target.PlacesOnBoard[0]);
        Confirm();
        Assert.True(target.HitPointsLeft < health);
    }

    [Fact]
    public void The_attacker_holds_his_card_again_while_Dracula_chooses_and_then_gives_up_the_chosen_one()
    {
        GameplayController.StartNextSceneWithoutReplay();
        Continue("Sinbad,Dracula,Sarpedon,1", game => game.GetFirstExpected() is ReturnOpponentSelectedAttackCardEAD
            && game.CurrentFightInfo!.Attacker!.FighterID.PlayerID == Person);
        var attacker = Model.CurrentFightInfo!.Attacker!;
        var card = attacker.SelectedCardID;
        Assert.DoesNotContain(card, Hand.CardsScroll!.GetAllCardIDs());

        // The game stops after each step that was shown, as it does for a defender who takes his time.
        PauseAfter<ReturnOpponentSelectedAttackCardPAD>();
        Assert.Equal(CardID.Invalid, attacker.SelectedCardID);
        Assert.Contains(card, Hand.CardsScroll!.GetAllCardIDs());

        PauseMenuWindow.Instance!.Close();
        PauseAfter<SelectNewAttackCardForOpponentPAD>();
        Assert.DoesNotContain(attacker.SelectedCardID, Hand.CardsScroll!.GetAllCardIDs());

        static void PauseAfter<T>()
        {
            Until(() => Model.Timeline.DoneActions.TakeLast(5).Any(step => step.PAD is T));
            PauseMenuControler.Show();
            EngineHost.Step(240);
        }
    }

    [Fact]
    public void The_ability_of_King_Arthur_is_announced_and_a_boost_can_be_exchanged_only_by_going_back()
    {
        StartAt("KingArthur,Medusa,Sarpedon,1", game => Asks<SelectCardAsFightExtraBoostEAD>(game, boost =>
            boost.CardsToSelect.Count > 1 && ActionHelper.IsActionFromSpecialAbility(boost, PlayerCharacterType.KingArthurPlayer)));
        Until(() => !Views.KingsArthurSpecialAbilityAnimationController.IsPlaying);
        Assert.NotNull(Views.UpperTooltipsController.Object.GetInChildren<HeroSpecialAbilityIcon>());
        var cards = ((SelectCardAsFightExtraBoostEAD)Model.GetFirstExpected()!).CardsToSelect;

        ClickCard(cards[0]);
        ClickCard(cards[1]);
        Assert.Equal(cards[0], Boost());
        Back();
        ClickCard(cards[1]);
        Assert.Equal(cards[1], Boost());

        static CardID Boost() => Model.CurrentFightInfo!.Attacker!.CombatValueChangers.Single().SourceCardID;
    }

    [Fact]
    public void Beowulf_spends_his_rage_to_defeat_a_sidekick_outright()
    {
        StartAt("Beowulf,SherlockHolmes,Sarpedon,1", game => game.GetFirstExpected() is SelectOptionsFromListEAD list
            && NoContestExpectethState.IsNoContestExpectethState([list]) && game.CanChooseOptions(list, [0]));
        Assert.IsType<NoContestExpectethState>(Controller.currentState);
        Assert.Null(Controller.gameplayHelper.NextSteps.FindAutomatic(Controller.ExpectedActionsForLocalPlayer));

        Controller.currentState!.OnConfirmButtonClicked();
        Assert.NotNull(Controller.gameplayHelper.NextSteps.FindAutomatic(Controller.ExpectedActionsForLocalPlayer));
        Settle();

        Assert.False(Model.Players[1].SideKicks[0].IsAlive);
        Assert.Equal(0, Controller.gameplayHelper.GetFighterRage(Person));
    }

    [Fact]
    public void The_value_to_discard_is_told_at_once()
    {
        GameplayController.StartNextSceneWithoutReplay();
        Continue("Sinbad,SherlockHolmes,Sarpedon,1",
            game => Asks<DiscardCardAndTakeDamageEqualToItsBoostEAD>(game, discard => discard.CardsToSelectFrom.Count > 1));
        Until(() => Controller.IsWaitingForPlayer);
        Until(() => SceneQuery.TextsOnScreen().Contains("Discard a card of value"), seconds: 2);
    }

    [Fact]
    public void Two_fighters_change_places_when_the_player_confirms_it()
    {
        StartAt("Beowulf,Medusa,Zovevu,1", game => Asks<SwapFightersEAD>(game));
        var swap = (SwapFightersEAD)Model.GetFirstExpected()!;
        var (first, second) = (Views.BoardController.GetFighter(swap.Fighter1)!, Views.BoardController.GetFighter(swap.Fighter2)!);
        var before = (first.SpaceID, second.SpaceID);

        Confirm();

        Assert.Equal(before, (second.SpaceID, first.SpaceID));
    }

    private static (int Target, int Door)? FindWayThroughClosedDoor(GameModel game)
    {
        if (game.CurrentMovementData is not { CanUseDoors: true, CurrentFighterData: { } move } movement)
            return null;
        var fighter = game.GetFighterOfId(move.fighterID)!;
        var plain = Search(BreadthFirstSearch.DoorMode.BlockMove);
        var reach = Search(BreadthFirstSearch.DoorMode.IncreaseCost);
        foreach (var (space, doors) in reach.Fields.Zip(reach.Doors))
        {
            if (!plain.Fields.Contains(space) && doors is [{ LineState: DoorState.Closed } door]
                && !game.Board.Fields[game.Board.Lines[door.LineIdWithDoor].OtherEnd(door.FieldIdToStop)].IsOccupied)
                return (space, door.LineIdWithDoor);
        }

        return null;

        MoveFighterData Search(BreadthFirstSearch.DoorMode mode) =>
            game.GenerateMoveFighterData(fighter, false, movement.HowManyMovePoints.type, move.MovesLeft, mode);
    }
}

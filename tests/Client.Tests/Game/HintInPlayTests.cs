namespace Client.Tests.Game;

public sealed class HintInPlayTests : GameTest
{
    private static string Hint => Views.UpperTooltipsController.ShownText;

    [Fact]
    public void Damage_in_the_turn_of_the_computer_is_explained_while_it_shows()
    {
        Watch(GameMoment.Find("Sinbad,JekyllHyde,Sarpedon,1", (game, last) => last is DealDamagePAD
            && game.Timeline.GetLastDoneActionWithCertainPAD(last)?.EAD
                is DealDamageEAD { FighterID.PlayerID: 1, DamageSource.Type: DamageSource.DamageSourceType.Game }
            && game.TurnOwnerPlayerId == 1 && game.Players[1].Deck.CardsOnDrawPile.Count > 0));
        // He may have fought before.
        Until(() => Model.CurrentFightInfo is null && Views.FighterUICanvasController.IsAnimating, 90);
        Assert.Equal("A maneuver costs Mr. Hyde 1 health.", Hint);
    }

    [Fact]
    public void Of_two_fighters_who_are_hurt_in_turn_each_is_named_at_his_own_damage()
    {
        static List<DealDamageEAD> Blows(GameModel game) =>
            [.. game.Timeline.ExpectedActions.Select(step => step.EAD).TakeWhile(action => action is DealDamageEAD).Cast<DealDamageEAD>()];
        List<DealDamageEAD> blows = [];
        Continue("Sinbad,Alice,Sarpedon,1", game =>
            (blows = Blows(game)) is [{ DamageSource.Type: not DamageSource.DamageSourceType.Game } first, _]
            && game.GetFighterOfId(first.FighterID)!.HitPointsLeft > first.Damage);
        if (Controller.ProceedingReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);

        foreach (var blow in blows)
        {
            Until(() => !Controller.ProceedingReplay && Views.FighterUICanvasController.IsAnimating);
            var hurt = LanguageManager.GetLocalized($"{LocalizationHelper.NameFighter(blow.FighterID, Model).Text}:to");
            Assert.EndsWith($" {hurt}.", Views.UpperTooltipsController.GetText());
            Until(() => !Views.FighterUICanvasController.IsAnimating);
        }
    }

    [Fact]
    public void The_card_that_boosts_the_maneuver_of_the_computer_is_explained_while_it_shows()
    {
        var moment = GameMoment.Find("Sinbad,Alice,Sarpedon,2", (_, last) => last is SelectCardToBoostManeuverPAD { OwnerPlayerId: 1 });
        var boost = (SelectCardToBoostManeuverPAD)moment.Answers[^1].Action;
        Watch(moment);

        Until(() => Model.Timeline.GetLastPerformedAction() is SelectCardToBoostManeuverPAD);
        EngineHost.Step(30);
        Assert.Equal($"Boost: +{Model.CardManager.GetCardWithIdOrNULL(boost.BoostCard)!.PrintedBoostValue}", Hint);
    }

    [Theory]
    [InlineData("KingArthur")]
    [InlineData("JekyllHyde")]
    public void A_played_scheme_is_not_in_the_hand_while_its_window_is_open(string hero)
    {
        StartAt($"{hero},Sinbad,Sarpedon,1", game => Asks<DrawCardFromRevealEAD>(game));
        Assert.Equal(Model.Players[Person].cardInHand.Except([Model.CurrentSchemeInfo!.CardID]).ToHashSet(),
            Hand.CardsScroll!.GetAllCardIDs().ToHashSet());
    }

    [Theory]
    [InlineData("Sinbad")]
    [InlineData("Alice")]
    public void A_played_scheme_stays_beside_the_board_while_its_exhaustion_is_shown(string hero)
    {
        StartAt($"{hero},Medusa,Sarpedon,1", game => Asks<ProceedSchemeEAD>(game) && game.Players[Person].Deck.CardsOnDrawPile.Count == 0
            && game.GetHeroOfPlayerID(Person)!.HitPointsLeft > 6
            && game.CardManager.GetCardWithIdOrNULL(game.CurrentSchemeInfo!.CardID)!.Effects
                .Any(effect => effect.ExpectedToInvoke is DrawCardEAD));
        var scheme = Model.CurrentSchemeInfo!.CardID;
        var health = Model.GetHeroOfPlayerID(Person)!.HitPointsLeft;
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() =>
        {
            Assert.True(Model.CurrentSchemeInfo is null || Hand.PlayedCard?.CardView.CardID == scheme,
                $"after {Model.Timeline.GetLastPerformedAction()}");
            return Model.CurrentSchemeInfo is null;
        }, 120);
        Assert.True(Model.GetHeroOfPlayerID(Person)!.HitPointsLeft < health);
    }

    [Fact]
    public void The_damage_of_a_sidekicks_scheme_is_the_sidekicks()
    {
        var moment = GameMoment.Find("Bigfoot,Sinbad,Sarpedon,1", (game, last) => last is SelectFighterToDealDamagePAD
            && game.CardManager.GetCardWithIdOrNULL(game.CurrentSchemeInfo?.CardID ?? CardID.Invalid)?.Name == "JACKALOPE HORNS");
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        Assert.StartsWith("The Jackalope deals 2",
            new GameplayHelper(game).HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(game.GetFirstExpected(), out _));
    }

    [Fact]
    public void A_window_of_cards_tells_at_once_what_it_asks_for()
    {
        Check<DrawCardFromRevealEAD>("JekyllHyde,Sinbad", "Take 2 cards.", game => game.Players[Person].Deck.CardsRevealed.Count > 2);
        Check<SelectCardFromHandToPutBackEAD>("InvisibleMan,Sinbad", "Put 2 cards back on top of your deck.");
        Check<DiscardCardAndTakeDamageEqualToItsBoostEAD>("Sinbad,SherlockHolmes", "Discard a card of value",
            game => game.GetFirstExpected() is DiscardCardAndTakeDamageEqualToItsBoostEAD { CardsToSelectFrom.Count: > 1 });
        Check<SelectCardToDiscardEAD>("Bigfoot,JekyllHyde", "You may keep only 7 cards.", game => game.CurrentFightInfo is null);

        static void Check<T>(string heroes, string hint, Func<GameModel, bool>? where = null)
            where T : ExpectedActionData_core
        {
            var moment = GameMoment.Find($"{heroes},Sarpedon,1",
                (game, _) => game.GetFirstExpected() is T && Asks<T>(game) && where?.Invoke(game) != false);
            var hints = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game).HintHelper;
            Assert.StartsWith(hint, hints.GetLocalizedHintMessageForCurrentGameModelState(out var message));
            Assert.Equal(0, message.delay);
        }
    }

    [Fact]
    public void Terror_from_the_fog_warns_when_no_opponent_stands_in_it()
    {
        static bool IsTerror(CardID card) => card.IndexAtDeck == 8;
        StartAt("InvisibleMan,Sinbad,Sarpedon,1", game => Asks<StartManeuverEAD>(game) && game.Players[Person].cardInHand.Any(IsTerror)
            && InvisibleManIsOnTheFog.IsOnTheFog(Person, game) && game.GetOpponentsOnFog(game.Players[Person]).Count == 0);

        PressCard(Model.Players[Person].cardInHand.First(IsTerror));
        EngineHost.Step(120);
        Assert.Contains("No opposing fighter stands on a fog token.", SceneQuery.TextsOnScreen());
    }

    [Theory]
    [InlineData("JekyllHyde", "")]
    [InlineData("Alice", "Confirm your setup.")]
    public void Only_a_player_who_has_placed_something_is_told_to_confirm_it(string hero, string hint)
    {
        var moment = GameMoment.Find($"{hero},Sinbad,Sarpedon,1", (game, _) =>
            game.GetFirstExpected() is ConfirmAllStartChoicesEAD { OwnerPlayerId: Person });
        var hints = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game).HintHelper;
        Assert.Equal(hint, hints.GetLocalizedHintMessageForCurrentGameModelState(out _));
    }

    [Fact]
    public void A_scheme_that_asks_is_shown_also_to_a_player_who_skips_what_others_do()
    {
        GlobalPrefs_core.Instance.SkipOppnentsAnimations = true;
        Continue("Alice,RobinHood,Sarpedon,1", game => Asks<MakeChoiceForStealFromTheRichCardEAD>(game));
        if (Controller.ProceedingReplay)
            ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Until(() => Views.AnimationsController.MustBeSeen);
        Settle();
        Assert.IsType<StealFromTheRichState>(Controller.currentState);
    }

    [Fact]
    public void Notes_of_achievements_wait_for_the_end_of_the_fight_and_come_one_by_one()
    {
        StartAt("Sinbad,Medusa,Sarpedon,1", game => Asks<FinishFightEAD>(game));
        Views.NotificationsPanel.RequestShowNotification(new() { Title = "Elementary", WaitsForFight = true });
        Views.NotificationsPanel.RequestShowNotification(new() { Title = "Snow Angel", WaitsForFight = true });
        EngineHost.Step(120);
        Assert.DoesNotContain("Elementary", SceneQuery.TextsOnScreen());

        Confirm();
        Until(() => SceneQuery.TextsOnScreen().Contains("Elementary"));
        EngineHost.Step(60);
        Assert.DoesNotContain("Snow Angel", SceneQuery.TextsOnScreen());
        Until(() => SceneQuery.TextsOnScreen().Contains("Snow Angel"));
        Assert.DoesNotContain("Elementary", SceneQuery.TextsOnScreen());
    }
}

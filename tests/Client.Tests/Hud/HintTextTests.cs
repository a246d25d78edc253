/*
 * Checks the texts that HintHelper gives a player: hints for the awaited decision, warnings on
 * cards, lines that explain a combat value, and fight results. Tests that need one situation
 * search for it with GameMoment.Find or StillGame.FindTurnOf, replay the found answers with
 * PlayUpTo and build a GameplayHelper on the resulting game. Others let RandomPlayers play seeded
 * games to the end and read the hint before each step. The helper keeps reading the game it was
 * given, so its texts follow that game's current state. Player 0 is the reader: he is "you", and
 * while player 1 decides he is told to wait.
 */
using System.Runtime.CompilerServices;
using TooltipBoostType = Client.HintHelper.TooltipBoostType;

namespace Client.Tests.Hud;

public sealed class HintTextTests : ClientFixture
{
    /// <summary>Their states answer by themselves, or have words of their own.</summary>
    private static readonly Type[] NeedNoHint =
    [
        typeof(StartYourTurnEAD), typeof(EndGameEAD), typeof(ConfirmSurrenderOrSpectateEAD), typeof(FinishMarkOpponentHandAsSeenEAD),
        typeof(SelectFighterForSchemeEAD), typeof(ProceedSchemeEAD), typeof(FinishSchemeEAD), typeof(SelectCardForDefenceTriggerEAD),
        typeof(SelectBattleOpponentCardFromHandToDiscardTriggerEAD), typeof(GetSpecificCardsFromDeckAndDiscardEAD),
        typeof(KingArthurProphecyEAD), typeof(PlaceCardFromDrawPileOnRevealedEAD),
    ];

    [Fact]
    public void Every_decision_of_every_hero_has_a_hint()
    {
        // Invalid is a member of the enum but no hero. The names become a list because they are
        // counted and indexed by seed below.
        var heroes = Enum.GetValues<PlayerCharacterType>().Where(hero => hero != PlayerCharacterType.Invalid)
            .Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString).ToList();
        // Collected over all the games, so that a failure names each silent decision type once and
        // in order, instead of stopping at the first.
        var silent = new SortedSet<string>();
        // The seed modulo the number of heroes picks the first player, so six rounds put each hero
        // in seat 0 six times.
        for (var seed = 0; seed < 6 * heroes.Count; seed++)
        {
            // A repeatable shuffle that changes with the seed. For seed 0, "Sinbad" gets (6 * 31 +
            // 105) * 7 % 17 = 14. For seed 10 the factor is 17, so all keys are 0 and the stable
            // sort leaves the order of the enum. The query runs only when the names are joined
            // below, still within the same round.
            var others =
                heroes.Where(hero => hero != heroes[seed % heroes.Count]).OrderBy(hero => (hero.Length * 31 + hero[1]) * (seed + 7) % 17);
            // Seeds divisible by 5 give four players, the others two. The hero under test goes
            // first, because only the decisions of player 0 are checked.
            var players = others.Take(seed % 5 == 0 ? 3 : 1).Prepend(heroes[seed % heroes.Count]);
            var run = new GameMoment(GameScenes.ReadSetUp($"{string.Join(',', players)},Sarpedon,{seed}"), []).PlayUpTo(0);
            var helper = new GameplayHelper(run.Game);
            // The first run only sets the game up. This one goes on with the same game object, so
            // the helper made above sees each step, and each player gets a random seed of his own.
            run = new GameRun(run.Game, [.. run.Game.Players.Select(player => new RandomPlayer(seed + player.Id))]);
            while (run.Result is null)
            {
                // The decision and its hint must be read before Step, which answers the decision
                // and moves the game on.
                var first = run.Game.GetFirstExpected()!;
                var hint = helper.HintHelper.GetLocalizedHintMessageForCurrentGameModelState(out _);
                run.Step();
                // A brace left in the text means that a placeholder of the localized sentence was
                // not filled in.
                Assert.DoesNotContain("{", hint);
                // After Step the last answer is the one to this decision. Only those that player 0
                // had to give by hand need a hint; steps performed automatically may pass in
                // silence.
                if (hint == "" && first.OwnerPlayerId == 0 && run.Answers[^1].How == PerformType_Core.Manually
                    && !NeedNoHint.Contains(first.GetType()))
                    silent.Add(first.GetType().Name);
            }
        }

        Assert.True(silent.Count == 0, string.Join('\n', silent));
    }

    [Fact]
    public void Who_has_the_turn_is_told_after_a_while_and_others_are_waited_for()
    {
        var hints = HelperAtTurnOf("Sinbad,Medusa,Sarpedon,1", 0).HintHelper;
        // The first letter is left out so that the word matches both at the start of a sentence
        // and within it.
        Assert.Contains("aneuver", hints.GetLocalizedHintMessageForCurrentGameModelState(out var message));
        Assert.Equal((HintHelper.HintMessageType.SimpleFound, 4), (message.Type, message.delay));

        hints = HelperAtTurnOf("Sinbad,Medusa,Sarpedon,1", 1).HintHelper;
        Assert.Equal("Waiting for Medusa", hints.GetLocalizedHintMessageForCurrentGameModelState(out message));
        Assert.Equal((HintHelper.HintMessageType.WithWaitAnimation, 1), (message.Type, message.playerId));
        // The same words must come when the action is handed over directly, though it is not the
        // one the game is waiting for.
        Assert.Equal("Waiting for Medusa", hints.GetLocalizedHintMessageBasedOnExpectedAction(new ConfirmEndTurnEAD(1), out _));
    }

    /// <summary>
    /// A null warning means that the card must give none. The pairs for Sinbad and King Arthur
    /// stand on both sides of a limit: card 7 warns with two cards left to draw but not with three,
    /// card 8 with one but not with two.
    /// </summary>
    [Theory]
    [InlineData("Sinbad", 7, 2, "LKey_Exhausted Warning")]
    [InlineData("Sinbad", 7, 3, null)]
    [InlineData("Alice", 1, 1, "LKey_Exhausted Warning")]
    [InlineData("KingArthur", 8, 1, "LKey_1_08_Warning")]
    [InlineData("KingArthur", 8, 2, null)]
    [InlineData("Medusa", 0, 9, "LKey_2_00_Warning")]
    [InlineData("Dracula", 1, 9, "LKey_9_01_Warning")]
    [InlineData("LittleRed", 0, 9, "LKey_Maximum Health Warning")]
    [InlineData("InvisibleMan", 11, 9, "LKey_11_11_Warning")]
    public void A_card_that_would_be_wasted_says_why(string hero, int card, int cardsLeft, string? warning)
    {
        // With the sidekicks alive and the first hero at full health, cards that bring back or
        // heal have nothing to do. The "is var" pattern always matches and only gives the hero a
        // name.
        var moment = GameMoment.Find($"{hero},Bigfoot,Sarpedon,1",
            (game, _) => game.GetFirstExpected() is StartActionEAD && game.Players[0].IsEverySidekickAlive()
                && game.Players[0].Heroes[0] is var healthy && healthy.HitPointsLeft == healthy.MaxHitPoints);
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        // Shortened only after the replay, since the recorded answers belong to the full pile.
        // Take keeps the whole pile if it holds fewer cards than asked for.
        game.Players[0].Deck.CardsOnDrawPile = [.. game.Players[0].Deck.CardsOnDrawPile.Take(cardsLeft)];
        Assert.Equal(warning is not null,
            new GameplayHelper(game).HintHelper.GetWarningTooltipForCardIfExist(new CardID(0, card, 0), out var text));
        Assert.Equal(warning is null ? "" : LanguageManager.GetLocalized(warning), text);
    }

    [Fact]
    public void With_a_knife_and_nobody_in_her_zone_Little_Red_is_warned_of_a_scheme_that_only_hurts()
    {
        const int neverLeaveThePath = 3;
        // Both conditions are needed: the knife decides what the scheme does, and the empty zone
        // leaves it no opponent.
        var moment = GameMoment.Find("LittleRed,Bigfoot,Sarpedon,1", (game, _) => game.GetFirstExpected() is StartActionEAD
            && game.GetLittleRedBasketItem(game.Players[0]) == LittleRedBasketItem.Knife
            && !game.HasAnyOpponentAtHeroArea(game.Players[0]));
        var hints = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game).HintHelper;
        Assert.True(hints.GetWarningTooltipForCardIfExist(new CardID(0, neverLeaveThePath, 0), out var text));
        Assert.Equal(LanguageManager.GetLocalized("LKey_No Opponents In Your Zone"), text);
    }

    [Theory]
    [InlineData("Sinbad,SherlockHolmes", 0, false, "Sherlock Holmes deals")]
    [InlineData("Bigfoot,Sinbad", 0, true, "Your deck is empty")]
    [InlineData("Sinbad,Bigfoot", 1, true, "Bigfoot’s deck is empty")]
    [InlineData("JekyllHyde,Sinbad", 0, false, "A maneuver costs Mr. Hyde")]
    public void Damage_without_a_blow_is_blamed_on_its_cause(string heroes, int hurt, bool isDeckEmpty, string hint)
    {
        var hints = new List<string>();
        // A single game may not contain the wanted damage, so the hints of twenty seeded games are
        // gathered.
        for (var seed = 0; seed < 20; seed++)
        {
            var game = new GameMoment(GameScenes.ReadSetUp($"{heroes},Sarpedon,{seed}"), []).PlayUpTo(0).Game;
            var helper = new GameplayHelper(game);
            for (var run = new GameRun(game, [new RandomPlayer(seed), new RandomPlayer(seed + 1)]); run.Result is null; run.Step())
            {
                // The comparison reads (Count == 0) == isDeckEmpty. Exhaustion and the other
                // causes share the source type Game, so the state of the hurt player's deck tells
                // them apart. The hint is read before the loop's Step deals the damage.
                if (game.GetFirstExpected() is DealDamageEAD { DamageSource.Type: DamageSource.DamageSourceType.Game } damage
                    && damage.FighterID.PlayerID == hurt && game.Players[hurt].Deck.CardsOnDrawPile.Count == 0 == isDeckEmpty)
                    hints.Add(helper.HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(damage, out _));
            }
        }

        // Assert.All would pass on an empty list, so this makes sure that the damage was met at
        // all.
        Assert.NotEmpty(hints);
        Assert.All(hints, said => Assert.StartsWith(hint, said));
    }

    [Fact]
    public void Who_fell_to_exhaustion_has_fallen_though_he_is_back_before_the_fight_ends()
    {
        // A lone Outlaw hardly ever falls and returns.
        var moment = GameMoment.Find("RobinHood,Bigfoot,Sarpedon,1", (game, _) => game.GetFirstExpected() is FinishFightEAD
            && FindSteps<RespawnSidekickEAD>(game) is [.., var back]
            && FindExhausted(game) is { Count: > 1 } fallen && fallen.Contains(back.FighterID));
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        // The number includes the Outlaw who has returned and is alive again, so counting the dead
        // at this moment would give one too few.
        Assert.Contains($"{FindExhausted(game).Count} Outlaws are defeated by exhaustion",
            new GameplayHelper(game).HintHelper.GetLocalizedMessageForLossesToEffects());

        // Counts the recorded defeats of player 0's sidekicks, whatever their state is now. That
        // keeps those who have come back.
        static List<FighterID> FindExhausted(GameModel game) => [.. FindSteps<DefeatFighterEAD>(game)
            .Where(fall => fall.DamageSource.Type == DamageSource.DamageSourceType.Game).Select(fall => fall.FighterToRemove)
            .Where(fallen => fallen.PlayerID == 0 && game.GetFighterOfId(fallen)!.Type == FighterType.Sidekick)];

        // Walks back from the newest step to the one that started the fight, so earlier fights do
        // not count. The second Reverse restores the order of events, which makes the last element
        // the latest respawn.
        static List<T> FindSteps<T>(GameModel game) where T : ExpectedActionData_core => [.. game.Timeline.DoneActions.Reverse()
            .TakeWhile(step => step.PAD is not StartFightWithCardPAD).Select(step => step.EAD).OfType<T>().Reverse()];
    }

    [Fact]
    public void A_value_is_explained_by_the_printed_one_then_the_last_new_one_then_each_boost()
    {
        var helper = HelperAtTurnOf("Sinbad,Medusa,Sarpedon,1", 0);
        // The printed value must be above 1, so that the new value of 1 set below counts as a
        // decrease.
        var card = helper.GameModel.CardManager.GetAllCardsFromDrawpile(helper.GameModel.Players[0]).First(card => card.PrintedValue > 1);
        var lines = helper.HintHelper.GetLocalizedMessagesForBoost(card.ID,
        [
            CombatValueChanger.CreateBoost(2, CombatValueChangerSourceType.Boost, card.ID) with { IsCancelled = true },
            CombatValueChanger.CraeteSetValue(9, CombatValueChangerSourceType.CardEffect, card.ID),
            CombatValueChanger.CraeteSetValue(1, CombatValueChangerSourceType.CardEffect, card.ID),
            CombatValueChanger.CreateBoost(0, CombatValueChangerSourceType.VoyageCard),
        ]);
        // Of the two set values only the last, 1, is told, and it comes before the boost although
        // the boost stands first in the list. The cancelled boost gives two lines, 2 added and 2
        // taken away again. The boost of 0 gives none.
        Assert.Equal([(card.PrintedValue, TooltipBoostType.Base), (1, TooltipBoostType.ChangeLess), (2, TooltipBoostType.Add),
            (2, TooltipBoostType.Decrease)],
            lines.Select(line => (line.Value, line.Type)));
        Assert.StartsWith("Boost: ", lines[2].LocalizedMessage);
    }

    /// <summary>
    /// The four rows cover each combination of attack and scheme. The predicate compares both flags
    /// for equality, so an action that should be impossible must really be missing from the
    /// expected ones.
    /// </summary>
    [Theory]
    [InlineData(false, false, "Only a maneuver is possible now.")]
    [InlineData(true, false, "Maneuver, or choose a card to attack.")]
    [InlineData(false, true, "Maneuver, or choose a scheme to play.")]
    [InlineData(true, true, "Maneuver, or choose a card to attack or scheme.")]
    public void A_turn_names_the_actions_that_are_possible(bool canAttack, bool canScheme, string hint) =>
        Assert.Equal(hint, HintAt("Sinbad,Medusa", game => game.GenerateExpectedActionsList(0) is var expected
            && expected.Exists(action => action is StartManeuverEAD)
            && expected.Exists(action => action is StartFightWithCardEAD) == canAttack
            && expected.Exists(action => action is StartSchemeWithCardEAD) == canScheme, out _));

    [Fact]
    public void What_anothers_card_does_to_the_reader_is_told_to_him()
    {
        // Without a fight side or a selected card the lookup falls back to CardID.Invalid, and a
        // card that is not found has a null name, which differs from "DASH".
        static bool IsMovedByDash(GameModel game) => game.GetFirstExpected() is ContinueMovementEAD { OwnerPlayerId: 1 }
            && game.CardManager.GetCardWithIdOrNULL(game.GetFightSideOf(1)?.SelectedCardID ?? CardID.Invalid)?.Name == "DASH";
        var moment = GameMoment.Find("Sinbad,Medusa,Sarpedon,1", (game, _) => IsMovedByDash(game));
        var game = moment.PlayUpTo(moment.Answers.Count).Game;
        var hints = new GameplayHelper(game).HintHelper;
        Assert.Equal("Waiting for Medusa", hints.GetLocalizedHintMessageForCurrentGameModelState(out _));

        // Built by hand and never performed. Its owner is player 1, so the battle opponent it aims
        // at is the reader, and the sentence must say "your card".
        var cancel = new CancelAllOponentFightEffectsEAD(new Target(Target.TargetType.BattleOpponent, -1), 1);
        Assert.Equal("Medusa cancels all effects of your card.",
            hints.GetLocalizedHintMessageBasedOnExpectedAction(cancel, out var message));
        Assert.Equal(1, message.playerId);
    }

    [Fact]
    public void The_result_tells_what_the_winner_has_lost()
    {
        // The winner must be alive, as a fallen fighter is told to be defeated instead of losing
        // health. A single loss line makes sure that the text is about him.
        HintAt("Beowulf,Sinbad", game => game.GetFirstExpected() is FinishFightEAD
            && game.GetFightSideOf(game.CurrentFightInfo!.WinnerID) is { DamageReceived: > 0 } winner
            && game.GetFighterOfId(winner.FighterID)!.IsAlive && HasOneLossToTell(game), out var hints);
        var winner = hints.GetLocalizedMessageForShowFightSummaryWinner();
        Assert.EndsWith(" wins the combat.", winner);
        // Either side may win, so the name is taken from the winner's own sentence by cutting off
        // its ending, and the loss must then begin with that name.
        Assert.Matches($"^{winner.Replace(" wins the combat.", "")} loses [0-9]+ health to", hints.GetLocalizedMessageForLossesToEffects());
    }

    /// <summary>An attacker who loses can be hurt by effects only. A defender's loss to the blow is told with the blow.</summary>
    [Theory]
    [InlineData(false, false, "blocks the attack.", "loses {0} health to (an effect|exhaustion)\\.")]
    [InlineData(true, false, "deals {1} damage", "loses {0} health to (an effect|exhaustion)\\.")]
    [InlineData(true, true, "", "is defeated by (an effect|exhaustion)\\.")]
    public void The_result_tells_what_the_loser_has_lost_to_effects(bool isDefender, bool hasFallen, string caption, string line)
    {
        // The predicate fills these in while it searches, so that the expected sentences can be
        // formatted with the numbers of the fight it accepts.
        var (lost, blow) = (0, 0);
        // What the loser lost to effects is the damage he received minus the blow: 5 received and
        // 3 dealt leave 2. The test for a blow of at least 0 also serves to store it, and "side ==
        // fight.Defender == isDefender" compares the first result with the flag.
        var said = HintAt("SherlockHolmes,Medusa", game => game.GetFirstExpected() is FinishFightEAD
            && game.CurrentFightInfo is { } fight && (blow = fight.DealtDamage) >= 0
            && game.GetFightSideOf(fight.WinnerID) is { DamageReceived: 0 }
            && game.GetBattleOpponent(fight.WinnerID) is { } loser && game.GetFightSideOf(loser.Id) is { } side
            && side == fight.Defender == isDefender && (lost = side.DamageReceived - blow) > 0
            && game.GetFighterOfId(side.FighterID)!.IsAlive != hasFallen && HasOneLossToTell(game), out var hints);
        Assert.Contains(string.Format(caption, lost, blow), said);
        // The closing "$" demands that nothing follows this loss, which HasOneLossToTell has made
        // the only one.
        Assert.Matches(string.Format(line, lost) + "$", hints.GetLocalizedMessageForLossesToEffects());
    }

    [Fact]
    public void Sidekicks_of_one_name_that_fall_to_the_same_cause_are_told_in_one_line()
    {
        HintAt("RobinHood,InvisibleMan", game => game.GetFirstExpected() is FinishFightEAD && CountFallen(game) > 1, out var hints);
        // The line may follow others, so it can begin at the start of the text or after a line
        // break.
        Assert.Matches("(^|\n)[2-4] Outlaws are defeated by exhaustion\\.", hints.GetLocalizedMessageForLossesToEffects());

        // Counts the damage steps since the fight began that hit a sidekick who is dead now, so
        // unlike FindExhausted it passes over one who has returned.
        static int CountFallen(GameModel game) => game.Timeline.DoneActions.Reverse()
            .TakeWhile(step => step.PAD is not StartFightWithCardPAD)
            .Count(step => step.EAD is DealDamageEAD { DamageSource.Type: DamageSource.DamageSourceType.Game } damage
                && game.GetFighterOfId(damage.FighterID) is { Type: FighterType.Sidekick, IsAlive: false });
    }

    /// <summary>The schemes' numbers in their decks. The last cards of a deck are no secret, so their draw can be taken back.</summary>
    [Theory]
    [InlineData("LittleRed", 0, true)]
    [InlineData("Dracula", 10, true)]
    [InlineData("Sinbad", 7, false)]
    public void The_warning_asks_the_rules_whether_a_scheme_can_be_taken_back(string hero, int scheme, bool canBeTakenBack)
    {
        // Stops where player 0 is about to proceed with this very scheme. More than three cards
        // must be left to draw, so that the secret of the next cards still matters.
        var moment = GameMoment.Find($"{hero},Medusa,Sarpedon,1", (game, _) =>
            game.GetFirstExpected() is ProceedSchemeEAD { OwnerPlayerId: 0 } && game.CurrentSchemeInfo!.CardID.IndexAtDeck == scheme
            && game.Players[0].Deck.CardsOnDrawPile.Count > 3);
        var helper = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game);
        // IsFinal is asked about the one click that would proceed, without performing it. A step
        // that is not final can be taken back, hence the negation.
        Assert.Equal(canBeTakenBack, !helper.NextSteps.IsFinal(GivenAnswer.ByOneClick(new ProceedSchemePAD(0))));
    }

    /// <summary>Nobody else has lost anything to an effect, and he to one thing only.</summary>
    private static bool HasOneLossToTell(GameModel game) =>
        !new GameplayHelper(game).HintHelper.GetLocalizedMessageForLossesToEffects().Contains('\n');

    /// <summary>
    /// If the caller leaves out the last argument, the compiler passes the source text of his
    /// predicate. It is handed on to Find because the lambda written here reads the same for all
    /// callers.
    /// </summary>
    private static string HintAt(string heroes, Func<GameModel, bool> isThere, out HintHelper hints,
        [CallerArgumentExpression(nameof(isThere))] string sought = "")
    {
        var moment = GameMoment.Find($"{heroes},Sarpedon,1", (game, _) => isThere(game), sought);
        hints = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game).HintHelper;
        return hints.GetLocalizedHintMessageForCurrentGameModelState(out _);
    }

    /// <summary>
    /// Replays the game up to a turn of the given player and returns the whole helper, for tests
    /// that need its game model as well as its hints.
    /// </summary>
    private static GameplayHelper HelperAtTurnOf(string game, int playerId)
    {
        var moment = StillGame.FindTurnOf(game, playerId);
        return new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game);
    }
}

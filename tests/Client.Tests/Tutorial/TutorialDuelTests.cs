/*
 * Plays the duel that ends the tutorial many times with seeded players. TutorialRehearsal supplies
 * the game, and GameRun steps it with one decider for each side. The first test follows the
 * tutorial's advice against random answers and demands a win; the second plays at random until a
 * hero is about to fall, opens that game in the real scene and checks that the statistics stay at
 * zero.
 */
using Client.Tests.Game;
using static Client.TutorialCast;

namespace Client.Tests.Tutorial;

public sealed class TutorialDuelTests : GameTest
{
    [Fact]
    public void Merlins_last_advice_wins_the_duel_whatever_Alice_answers_and_whichever_card_is_the_boost()
    {
        HashSet<string> ways = [];
        for (var seed = 0; seed < 40; seed++)
        {
            var game = TutorialRehearsal.Play(ContentFolder.Find());
            var run = new GameRun(game, [new GoodPupil(seed), new RandomPlayer(seed)]);
            // Stops as soon as the turn passes on, so the win has to come within the person's own
            // turn; otherwise there is no result and the assertion below fails.
            while (run.Result is null && game.TurnOwnerPlayerId == Person)
                run.Step();

            Assert.Equal([Person], run.Result?.winnersIDs);
            // Boosts and defending card together name one way, and the set drops repeats, so its
            // size shows how many different courses the 40 seeds have covered.
            ways.Add(string.Join(", ", game.CurrentFightInfo!.Attacker!.CombatValueChangers.Select(boost => boost.SourceCardID))
                + $" against {game.CurrentFightInfo.Defender!.SelectedCardID}");
        }

        // Four boosts, and Regroup or no defense.
        Assert.Equal(8, ways.Count);
    }

    /// <summary>
    /// Seeds are tried lazily, and the first game with the wanted loser is taken whose last choice
    /// was the person's. If none of the 1000 fits, First throws and the test fails.
    /// </summary>
    [Theory]
    [InlineData(TutorialCast.Person)]
    [InlineData(TutorialCast.Opponent)]
    public void The_duel_stands_in_no_record_whoever_loses_it(int loser)
    {
        // The computer's last choices are taken back when a game is opened, and may turn out another way.
        Enumerable.Range(0, 1000).Select(PlayAtRandom)
            .First(game => ((DefeatFighterEAD)game.GetFirstExpected()!).FighterToRemove.PlayerID == loser
                && game.Timeline.DoneActions.Last(step => step.PAD is { } answer && ActionKinds.IsChoice(answer)).EAD.OwnerPlayerId
                    == TutorialCast.Person)
            .SetThisInstanceAsCurrent();
        GameplayController.StartNextSceneWithoutReplay();
        Open(GameplayScene.Name);
        Settle();

        // Without this check the zeros below would prove nothing, as a duel that had not ended
        // would leave them at zero too.
        Assert.IsType<EndGameState>(Controller.currentState);
        Assert.Equal(0, StatsHelper.GetTotalNumberOfBattlesPlayedOfType(StatsHelper.BattleType.Local));
        Assert.Equal(0, StatsHelper.GetNumberOfDefeatedHeroes());
        Assert.All([StatsHelper.BattleResultType.Won, StatsHelper.BattleResultType.Lost], result =>
            Assert.Equal(0, StatsHelper.GetNumberOfWonOrLostGamesWithHero(PlayerCharacterType.KingArthurPlayer, result)));
    }

    /// <returns>The duel when a hero is about to fall.</returns>
    private static GameModel PlayAtRandom(int seed)
    {
        var game = TutorialRehearsal.Play(ContentFolder.Find());
        var run = new GameRun(game, [new RandomPlayer(seed), new RandomPlayer(seed)]);
        // Leaves the defeat of the fighter with index 0 expected but not performed, which lets the
        // caller read the loser from it. Defeats of other fighters are played through.
        while (game.GetFirstExpected() is not DefeatFighterEAD { FighterToRemove.FighterIndex: 0 })
            run.Step();
        return game;
    }

    /// <summary>Attacks with Excalibur and a boost.</summary>
    private sealed class GoodPupil(int seed) : IDecider
    {
        private readonly RandomPlayer _hand = new(seed);
        private readonly Random _chance = new(seed);

        /// <summary>
        /// Attacks with Excalibur whenever an attack is possible, otherwise picks a boost by chance
        /// when one is asked for, and leaves the rest to the random player. The same seed gives the
        /// same decisions.
        /// </summary>
        public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected) =>
            expected.OfType<StartFightWithCardEAD>().Any() ? new StartFightWithCardPAD(Excalibur, Person)
            : expected.OfType<SelectCardAsFightExtraBoostEAD>().FirstOrDefault() is { } boost
                ? OfferedAnswers.PickTo(boost, game, _chance.Next)
            : _hand.Decide(game, expected);
    }
}

using static Client.TutorialCast;

namespace Client.Tests.Tutorial;

public sealed class TutorialDuelTests
{
    [Fact]
    public void Merlins_last_advice_wins_the_duel_whatever_Alice_answers_and_whichever_card_is_the_boost()
    {
        HashSet<string> ways = [];
        for (var seed = 0; seed < 40; seed++)
        {
            var game = TutorialRehearsal.Play(ContentFolder.Find());
            var run = new GameRun(game, [new GoodPupil(seed), new RandomPlayer(seed)]);
            while (run.Result is null && game.TurnOwnerPlayerId == Person)
                run.Step();

            Assert.Equal([Person], run.Result?.winnersIDs);
            ways.Add(string.Join(", ", game.CurrentFightInfo!.Attacker!.CombatValueChangers.Select(boost => boost.SourceCardID))
                + $" against {game.CurrentFightInfo.Defender!.SelectedCardID}");
        }

        // Four boosts, and Regroup or no defense.
        Assert.Equal(8, ways.Count);
    }

    /// <summary>Attacks with Excalibur and a boost.</summary>
    private sealed class GoodPupil(int seed) : IDecider
    {
        private readonly RandomPlayer _hand = new(seed);
        private readonly Random _chance = new(seed);

        public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected) =>
            expected.OfType<StartFightWithCardEAD>().Any() ? new StartFightWithCardPAD(Excalibur, Person)
            : expected.OfType<SelectCardAsFightExtraBoostEAD>().FirstOrDefault() is { } boost
                ? OfferedAnswers.PickTo(boost, game, _chance.Next)
            : _hand.Decide(game, expected);
    }
}

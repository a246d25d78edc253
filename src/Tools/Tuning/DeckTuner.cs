namespace Tools;

/// <summary>Looks for the few changes of numbers after which every hero wins about half of his games, whoever judges.</summary>
/// <param name="judges">By the kind of the players.</param>
public sealed class DeckTuner(IReadOnlyDictionary<string, StrengthModel> judges)
{
    /// <summary>A change that gains less isn't worth a new number on a card.</summary>
    private const double LeastGain = 0.25;
    private const int MostPoints = 2;

    private static readonly List<PlayerCharacterType> Heroes = EnumsLogic.GetAllPlayerCharacterTypes();

    /// <summary>Takes the best single change again and again, until none gains enough.</summary>
    public TrialDecks Tune(TrialDecks start)
    {
        var numbers = Heroes.SelectMany(start.NumbersOf).ToList();
        for (var best = (Decks: start, Fault: FaultOf(start)); ;)
        {
            var next = (from number in numbers
                        from points in new[] { -1, 1 }
                        where best.Decks.Allows(number, points) && Math.Abs(best.Decks[number] + points - start[number]) <= MostPoints
                        let changed = best.Decks.With(number, points)
                        select (Decks: changed, Fault: FaultOf(changed))).MinBy(change => change.Fault);
            if (next.Fault > best.Fault - LeastGain)
                return best.Decks;
            best = next;
        }
    }

    /// <summary>Far deviations weigh most.</summary>
    private double FaultOf(TrialDecks decks) => (from judge in judges
                                                 from hero in Heroes
                                                 let deviation = judge.Value.ShareOf(hero, decks) - 0.5
                                                 select Math.Pow(deviation / ToleranceFor(judge.Key), 2)).Sum();

    /// <summary>How far from a half a hero may be.</summary>
    private static double ToleranceFor(string judge) => judge == "playout" ? 0.07 : 0.1;
}

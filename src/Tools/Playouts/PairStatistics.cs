/*
 * Counts wins by ordered pair of winner and loser, and derives the rest from that table when
 * asked. A pairing's games are thus the sum of two entries, one for each direction.
 */
namespace Tools;

/// <summary>Who beat whom over many games, and how often the first player won.</summary>
public sealed class PairStatistics
{
    private const int PairsTold = 3;

    private readonly Dictionary<(PlayerCharacterType Winner, PlayerCharacterType Loser), int> _wins = [];
    private int _wonByFirst;

    public int Games { get; private set; }
    /// <summary>
    /// Not a number until a game has been added.
    /// </summary>
    public double FirstPlayersShare => (double)_wonByFirst / Games;

    public void Add(PlayerCharacterType winner, PlayerCharacterType loser, bool firstWon)
    {
        Games++;
        _wonByFirst += firstWon ? 1 : 0;
        _wins[(winner, loser)] = _wins.GetValueOrDefault((winner, loser)) + 1;
    }

    /// <summary>A line for each hero. Games against his like are left out.</summary>
    public void PrintHeroes(TextWriter output)
    {
        // A game between two of the same hero is a win and a loss for him at once, and would pull
        // his share towards half.
        var games = _wins.Where(pair => pair.Key.Winner != pair.Key.Loser).ToList();
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            var won = games.Where(pair => pair.Key.Winner == hero).Sum(pair => pair.Value);
            var lost = games.Where(pair => pair.Key.Loser == hero).Sum(pair => pair.Value);
            // Skips heroes without games, for whom there is no share to work out.
            if (won + lost > 0)
                output.WriteLine(WinShare.Tell(TypedNames.NameOf(hero), won, won + lost));
        }
    }

    public string TellMostLopsided()
    {
        // With 7 wins of A over B and 3 of B over A, the entries rank at 0.7 and 0.3. Equal shares
        // are ordered by heroes, so the output doesn't depend on the order of adding.
        var pairs = from pair in _wins
                    let played = pair.Value + _wins.GetValueOrDefault((pair.Key.Loser, pair.Key.Winner))
                    orderby (double)pair.Value / played descending, pair.Key
                    select $"{TypedNames.NameOf(pair.Key.Winner)} beat {TypedNames.NameOf(pair.Key.Loser)} {pair.Value} of {played}";
        return string.Join(", ", pairs.Take(PairsTold));
    }
}

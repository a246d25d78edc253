/*
 * Adds up the results of many games by kind of player and by hero, and prints them as a summary.
 * Add takes one finished game at a time under a lock, so games played side by side can share one
 * object. It goes through the seats and files wins, waste, missed chances, thinking times and
 * fallbacks under the name of the kind or hero. Print reads the same tables without the lock, so
 * it is to be called when no more games are being added.
 */
using Orvane.AI;

namespace Tools;

/// <summary>Who won over many games, how long the computer players thought, and how often they fell back.</summary>
public sealed class MatchStatistics
{
    /// <summary>
    /// Guards the tables below, whose plain collections don't bear writes from several threads.
    /// </summary>
    private readonly Lock _gate = new();
    private readonly SortedDictionary<string, (int Won, int Played)> _kinds = [];
    private readonly SortedDictionary<string, (int Won, int Played)> _heroes = [];
    private readonly SortedDictionary<string, List<TimeSpan>> _times = [];
    private readonly SortedDictionary<string, Waste> _waste = [];
    private readonly SortedDictionary<string, List<string>> _missed = [];
    private readonly List<Fallback> _fallbacks = [];
    private readonly int[] _winsOfTeam = new int[2];

    public bool HasComputers { get; private set; }
    public int Fallbacks => _fallbacks.Count;

    public void Add(
        GameSetting setting, int winnerTeam, IReadOnlyList<TimedDecider> players, WastedMoves waste, MissedChances? missed = null)
    {
        lock (_gate)
        {
            _winsOfTeam[winnerTeam]++;
            for (var seat = 0; seat < players.Count; seat++)
            {
                // Who meets his like tells nothing about either.
                var won = GameModel.GetTeamIDForPlayer(seat) == winnerTeam;
                // With two kinds, seats 2 and 3 repeat those of 0 and 1. Counting only the first
                // two seats enters a game of four once for each kind, not twice.
                if (seat < 2 && setting.KindOf(0) != setting.KindOf(1))
                    Count(_kinds, setting.KindOf(seat), won);
                // seat ^ 1 is the neighbour in the pairs 0 and 1, 2 and 3, so the number of seats
                // must be even. Heroes are counted at every seat where the two differ.
                if (setting.Heroes[seat] != setting.Heroes[seat ^ 1])
                    Count(_heroes, TypedNames.NameOf(setting.Heroes[seat]), won);
                _waste.TryAdd(setting.KindOf(seat), new Waste());
                _waste[setting.KindOf(seat)].Add(waste, seat);
                if (missed is not null)
                {
                    // The entry is made even when nothing was missed, so that Print shows the kind
                    // with zeros.
                    _missed.TryAdd(setting.KindOf(seat), []);
                    _missed[setting.KindOf(seat)].AddRange(missed.Of(seat).Select(chance => chance.What));
                }

                // Only computer players have thinking times and fallbacks to add. What counts for
                // all kinds must stay above this line.
                if (players[seat].Computer is not { } computer)
                    continue;
                HasComputers = true;
                _times.TryAdd(setting.KindOf(seat), []);
                _times[setting.KindOf(seat)].AddRange(players[seat].Times);
                _fallbacks.AddRange(computer.Fallbacks.Select(move => move.Fallback));
            }
        }
    }

    public void Print(TextWriter output)
    {
        foreach (var (name, (won, played)) in _heroes.Concat(_kinds))
            output.WriteLine(WinShare.Tell(name, won, played));
        output.WriteLine($"team 0 won {_winsOfTeam[0]}, team 1 won {_winsOfTeam[1]}");
        // A kind whose computers recorded no time has an empty list, which is left out here.
        foreach (var (kind, times) in _times.Where(kind => kind.Value.Count > 0))
            output.WriteLine(TimedDecider.Describe(kind, times));
        foreach (var (kind, waste) in _waste)
            output.WriteLine($"{kind} {waste}");
        foreach (var (kind, missed) in _missed)
        {
            output.WriteLine($"{kind} missed "
                + string.Join(", ", MissedChances.Kinds.Select(what => $"{what} {missed.Count(chance => chance == what)}")));
        }

        foreach (var (kind, count) in _fallbacks.CountBy(kind => kind))
            output.WriteLine($"fell back on {kind}: {count}");
    }

    private static void Count(SortedDictionary<string, (int Won, int Played)> table, string name, bool hasWon)
    {
        // A new name starts from the default (0, 0): a win makes it (1, 1), and a loss after that
        // (1, 2).
        var (won, played) = table.GetValueOrDefault(name);
        table[name] = (won + (hasWon ? 1 : 0), played + 1);
    }

    /// <summary>What one kind of player could as well have left.</summary>
    private sealed class Waste
    {
        /// <summary>
        /// Keeps a title for each idle scheme, repeats included, so that ToString can give both the
        /// total and the share of each: A, B, A becomes 3, then "A 2, B 1".
        /// </summary>
        private readonly List<string> _idleSchemes = [];
        private int _schemes, _circles, _turns;

        public void Add(WastedMoves game, int player)
        {
            _idleSchemes.AddRange(game.IdleSchemesOf(player));
            _schemes += game.SchemesOf(player);
            _circles += game.CirclesOf(player);
            _turns += game.TurnsOf(player);
        }

        public override string ToString() => $"walked away and back in {_circles} of {_turns} turns, "
            + $"played {_idleSchemes.Count} of {_schemes} schemes for nothing"
            + string.Concat(_idleSchemes.CountBy(title => title).Select(title => $", {title.Key} {title.Value}"));
    }
}

using System.Collections.Concurrent;

namespace Orvane.AI;

/// <summary>What checks of the simulation have reached and excused, over any number of games at the same time.</summary>
public sealed class SimulationTally
{
    private readonly ConcurrentDictionary<string, bool> _titles = new();
    private readonly ConcurrentDictionary<GameState, bool> _phases = new();
    private readonly ConcurrentDictionary<string, int> _excused = new();
    private long _roots;
    private long _moves;

    public long Roots => _roots;

    /// <summary>The offered moves that the rules were given.</summary>
    public long Moves => _moves;

    /// <summary>How many differences each of the known simplifications has excused.</summary>
    public IEnumerable<KeyValuePair<string, int>> Excused => _excused.OrderBy(excuse => excuse.Key, StringComparer.Ordinal);
    public IEnumerable<string> UnreachedTitles =>
        _titles.Where(title => !title.Value).Select(title => title.Key).Order(StringComparer.Ordinal);
    public IEnumerable<GameState> UnreachedPhases =>
        Enum.GetValues<GameState>().Where(phase => phase < GameState.Effect).Except(_phases.Keys);

    internal void Know(string title) => _titles.TryAdd(title, false);

    internal void Reach(string title) => _titles[title] = true;

    internal void Reach(GameState phase) => _phases.TryAdd(phase, true);

    internal void Excuse(string reason) => _excused.AddOrUpdate(reason, 1, (_, count) => count + 1);

    internal void CountRoot() => Interlocked.Increment(ref _roots);

    internal void CountMove() => Interlocked.Increment(ref _moves);
}

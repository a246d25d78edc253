namespace ContentBuilder;

/// <summary>The lowest tones of some chords as one line: each lies as near to the one before it as the instrument allows.</summary>
public sealed class BassLine
{
    /// <summary>In half tones, from the lowest tone up.</summary>
    private const int Range = 17;

    private readonly Dictionary<Chord, int> _keys = new(ReferenceEqualityComparer.Instance);
    private readonly HashSet<int> _scale;
    private readonly int _lowest;

    public BassLine(IReadOnlyList<Chord> chords, int lowest)
    {
        _lowest = lowest;
        _scale = [.. chords.SelectMany(chord => chord.Tones)];
        // The best way to each place of the present chord, and what it has cost. It begins and ends near home, where other parts join.
        var home = lowest + Range / 3;
        var ways = new Dictionary<int, (int Cost, List<int> Keys)> { [home] = (0, []) };
        foreach (var chord in chords)
            ways = Enumerable.Range(lowest, Range).Where(key => key % 12 == chord.Bass).ToDictionary(key => key, key =>
            {
                var (from, way) = ways.MinBy(way => way.Value.Cost + GetCost(key - way.Key));
                return (way.Cost + GetCost(key - from) + (key - lowest) / 4, way.Keys.Append(key).ToList());
            });
        var best = ways.MinBy(way => way.Value.Cost + GetCost(home - way.Key)).Value.Keys;
        for (var i = 0; i < chords.Count; i++)
            _keys[chords[i]] = best[i];
    }

    public int GetKey(Chord chord) => _keys[chord];

    /// <summary>The fifth above it; below it, where that lies too high.</summary>
    public int GetFifth(Chord chord)
    {
        var above = chord.GetKey(GetKey(chord) + 7, 0);
        return above <= _lowest + Range ? above : chord.GetKey(GetKey(chord) - 5, 0);
    }

    /// <summary>
    /// The tone of the scale beside the next one, on this side of it, or else on the other: it must not grind against the chord above it.
    /// </summary>
    public int GetStepTo(Chord next, Chord present)
    {
        var (key, target) = (GetKey(present), GetKey(next));
        var side = target > key ? -1 : 1;
        ReadOnlySpan<int> steps = [GetNeighbor(target, side), GetNeighbor(target, -side)];
        foreach (var step in steps)
            if (!present.Tones.Contains((step + 1) % 12))
                return step;
        return key;
    }

    private int GetNeighbor(int key, int side)
    {
        do
            key += side;
        while (!_scale.Contains(key % 12));
        return key;
    }

    private static int GetCost(int leap) => leap * leap + (Math.Abs(leap) > 7 ? 200 : 0);
}

namespace Orvane.Logic.ObjectCore;

/// <summary>
/// The rules' source of chance. It keeps no running generator: every draw is a function of the stored seed, the caller's modifier
/// and, in the game, the state. So a copy draws what its source would draw, and undoing needs no restoring.
/// </summary>
public class Randomizer_core : IDescribed
{
    public int TimeSeed { get; private set; } = SeedOf(DateTime.UtcNow);

    /// <summary>Repeats a game from a known seed.</summary>
    public virtual void SetSeed(int seed) => TimeSeed = seed;

    /// <summary>A number from <paramref name="minValue"/> up to but without <paramref name="maxValue"/>.</summary>
    public int RandomValueInRange(int minValue, int maxValue, int seedModifier) =>
        new SubtractiveGenerator(GetCurrentSeed(seedModifier)).Next(minValue, maxValue);

    /// <summary>The items in another order; the list stays as it is.</summary>
    public IReadOnlyList<T> Shuffle<T>(IReadOnlyList<T> list, int seedModifier)
    {
        var generator = new SubtractiveGenerator(GetCurrentSeed(seedModifier));
        var rest = new List<T>(list);
        var shuffled = new T[rest.Count];
        for (var i = 0; i < shuffled.Length; i++)
        {
            // The last one needs no draw.
            var drawn = rest.Count > 1 ? generator.Next(0, rest.Count) : 0;
            shuffled[i] = rest[drawn];
            rest.RemoveAt(drawn);
        }

        return shuffled;
    }

    public virtual Randomizer_core GetCopy() => (Randomizer_core)MemberwiseClone();

    public virtual void Describe(StateFields f) => TimeSeed = f.Value(nameof(TimeSeed), TimeSeed);

    protected virtual int GetCurrentSeed(int seedModifier) => unchecked(seedModifier + TimeSeed);

    internal static int SeedOf(DateTime time) =>
        ((((((time.Month * 100) + time.Day + time.Hour) * 100) + time.Minute) * 100) + time.Second);
}

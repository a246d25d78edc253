namespace Core;

/// <summary>
/// Measures in the first seconds of a scene whether the machine keeps up with it, and takes the next lower quality where it doesn't. That
/// may have been the doing of another program, so each quality gets a second chance. It never overrules a player.
/// </summary>
public sealed class QualityMeter : Component
{
    /// <summary>Frames while everything is loaded and painted for the first time, and frames that count.</summary>
    private const int Settling = 45, Measured = 75;

    /// <summary>So many times the wanted length of a frame is too slow: fewer things are drawn.</summary>
    private const float Slowest = 60 / 36f;

    private const float SecondsBetweenChances = 20;
    private const int Chances = 2;

    /// <summary>How often the machine was too slow for each quality since the program was started.</summary>
    private static readonly int[] Failures = new int[Enum.GetValues<Quality>().Length];

    private readonly float[] _times = new float[Measured];

    public static void Reset() => Array.Clear(Failures);

    protected override void BecameActive() => Start(Measure());

    private Routine Measure()
    {
        while (true)
        {
            for (var frame = 0; frame < Settling + Measured; frame++)
            {
                yield return Wait.NextFrame;
                _times[Math.Max(0, frame - Settling)] = Time.RealDelta * Calm.Rate;
            }

            if (App.IsQualityChosen)
                yield break;
            // The median, so that one slow frame does not count.
            Array.Sort(_times);
            var isTooSlow = _times[Measured / 2] > Slowest;
            if (isTooSlow && App.Quality > Quality.Low)
            {
                Failures[(int)App.Quality]++;
                App.SuggestedQuality = App.Quality - 1;
                continue;
            }

            if (App.Quality >= App.ExpectedQuality || Failures[(int)App.Quality + 1] >= Chances)
                yield break;
            yield return Wait.RealSeconds(SecondsBetweenChances);
            if (!isTooSlow)
                App.SuggestedQuality = App.Quality + 1;
        }
    }
}

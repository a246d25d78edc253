namespace Core;

/// <summary>
/// Measures in the first seconds of a scene whether the machine keeps up with it, and takes the next lower quality where it doesn't. It
/// never overrules a player.
/// </summary>
public sealed class QualityMeter : Component
{
    /// <summary>Frames while everything is loaded and painted for the first time, and frames that count.</summary>
    private const int Settling = 45, Measured = 75;

    /// <summary>Seconds a frame: slower than that, fewer things are drawn.</summary>
    private const float Slowest = 1 / 36f;

    private readonly float[] _times = new float[Measured];
    private int _frame;

    protected override void EveryFrame()
    {
        if (App.IsQualityChosen || App.Quality == Quality.Low)
        {
            Enabled = false;
            return;
        }

        if (_frame >= Settling)
            _times[_frame - Settling] = Time.RealDelta;
        if (++_frame < Settling + Measured)
            return;
        // The median, so that one slow frame does not count.
        Array.Sort(_times);
        Enabled = _times[Measured / 2] > Slowest;
        if (Enabled)
        {
            App.SuggestedQuality = App.Quality - 1;
            _frame = 0;
        }
    }
}

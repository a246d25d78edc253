using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Holds frames back so that there are never more than wanted, whatever the screen can show.</summary>
internal sealed class FramePacer
{
    /// <summary>Frames come slightly early, so that a screen of the same rate sets the pace.</summary>
    private const double Slack = 0.995;

    private double _next;

    public void Wait(int rate)
    {
        var length = Slack / Math.Max(1, rate);
        var now = Now();
        if (_next - now is > 0 and var ahead && ahead <= length)
        {
            // The system sleeps whole milliseconds. What is left of the last one, half of it at most, is waited out.
            Thread.Sleep((int)Math.Round(ahead * 1000));
            while (Now() < _next)
                Thread.SpinWait(50);
        }

        _next = Math.Max(_next + length, Now());
    }

    private static double Now() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}

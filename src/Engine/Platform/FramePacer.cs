using System.Diagnostics;

namespace Engine.Platform;

/// <summary>Holds frames back so that there are never more than wanted, whatever the screen can show.</summary>
internal sealed class FramePacer
{
    /// <summary>Sleeping may last this much longer than asked for, so the rest is waited out.</summary>
    private const double SleepError = 0.002;

    /// <summary>Frames come slightly early, so that a screen of the same rate sets the pace.</summary>
    private const double Slack = 0.995;

    private double _next;

    public void Wait(int rate)
    {
        var length = Slack / Math.Max(1, rate);
        var now = Now();
        if (_next - now is > 0 and var ahead && ahead <= length)
        {
            if (ahead > SleepError)
                Thread.Sleep(TimeSpan.FromSeconds(ahead - SleepError));
            while (Now() < _next)
                Thread.SpinWait(50);
        }

        _next = Math.Max(_next + length, Now());
    }

    private static double Now() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
}

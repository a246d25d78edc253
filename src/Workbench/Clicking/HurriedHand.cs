using System.Diagnostics;

namespace Workbench;

/// <summary>
/// Clicks twice where one click was meant, with the system's own pointer, and taps a gamepad's button twice or holds it too long. It keeps
/// its own time, as a person does: frames come when they are done.
/// </summary>
/// <param name="window">Its frames take their real time meanwhile.</param>
public sealed class HurriedHand(SystemDevice device, WindowOptions window)
{
    private const int FramesASecond = 30, PressedFor = 40, Watched = 900;
    private const double ShortestHold = 0.05, LongestHold = 2, GoldenRatio = 0.618034;

    private int _holds;

    /// <param name="point">In pixels of the window.</param>
    /// <param name="between">Milliseconds from one click to the next.</param>
    /// <param name="tremble">Pixels that the hand moves between them.</param>
    public void ClickTwice(Vector2 point, int between, int tremble)
    {
        var (left, top) = Screen.Corner;
        var (x, y) = (left + (int)MathF.Round(point.X), top + Screen.Height - (int)MathF.Round(point.Y));
        ScriptedInput.MoveTo(point);
        EngineHost.Step(2);
        window.StepsByTheClock = true;
        Watch(FramesASecond / 5, () => false);
        var hand = new Thread(() =>
        {
            Click();
            Thread.Sleep(between - PressedFor);
            if (tremble != 0)
                device.MoveTo(x + tremble, y);
            Click();
            Thread.Sleep(Watched);
        });
        hand.Start();
        Watch(int.MaxValue, () => !hand.IsAlive);
        window.StepsByTheClock = false;
    }

    /// <summary>Taps a button of the gamepad twice.</summary>
    /// <param name="between">Milliseconds from one tap to the next.</param>
    public void TapTwice(PadButton button, int between)
    {
        window.StepsByTheClock = true;
        Hold(button, PressedFor);
        WatchFor(between - PressedFor);
        Hold(button, PressedFor);
        WatchFor(Watched);
        window.StepsByTheClock = false;
    }

    /// <summary>Holds a button of the gamepad, each time for another while.</summary>
    /// <returns>The seconds.</returns>
    public double HoldForAWhile(PadButton button)
    {
        var seconds = ShortestHold + (LongestHold - ShortestHold) * (++_holds * GoldenRatio % 1);
        window.StepsByTheClock = true;
        Hold(button, seconds * 1000);
        WatchFor(Watched);
        window.StepsByTheClock = false;
        return seconds;
    }

    private static void Hold(PadButton button, double milliseconds)
    {
        ScriptedInput.Press(button);
        WatchFor(milliseconds);
        ScriptedInput.Release(button);
    }

    private static void WatchFor(double milliseconds)
    {
        var began = Stopwatch.GetTimestamp();
        Watch(int.MaxValue, () => Stopwatch.GetElapsedTime(began).TotalMilliseconds >= milliseconds);
    }

    private static void Watch(int frames, Func<bool> isOver)
    {
        for (var frame = 0; frame < frames && !isOver(); frame++)
        {
            var began = Stopwatch.GetTimestamp();
            EngineHost.Step();
            var left = TimeSpan.FromSeconds(1.0 / FramesASecond) - Stopwatch.GetElapsedTime(began);
            if (left > TimeSpan.Zero)
                Thread.Sleep(left);
        }
    }

    private void Click()
    {
        device.Press();
        Thread.Sleep(PressedFor);
        device.Release();
    }
}

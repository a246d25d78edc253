using System.Diagnostics;

namespace Workbench;

/// <summary>
/// Clicks twice where one click was meant, with the system's own pointer. It keeps its own time, as a person does: frames come when they
/// are done.
/// </summary>
/// <param name="window">Its frames take their real time meanwhile.</param>
public sealed class HurriedHand(SystemDevice device, WindowOptions window)
{
    private const int FramesASecond = 30, PressedFor = 40, Watched = 900;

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

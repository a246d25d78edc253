using System.Diagnostics;
using Engine;

namespace Tools.Commands;

/// <summary>Measures frames: of a scene in the window, and of a busy scene without one.</summary>
internal static class SceneBench
{
    private const int Frames = 600;
    private const int Objects = 1000;
    private const int Tweens = 50;

    /// <summary>A scene of the game as fast as the machine draws it. One that offers "roam" moves its camera all the time.</summary>
    public static int Run(string scene, Arguments args)
    {
        SceneWindow.OpenDrawing(scene, args);
        InputScript.TryCall("roam");
        EngineHost.Step(Frames / 2); // meanwhile the music and the pictures are decoded
        Console.WriteLine($"{scene}: {Measure(Frames)}");
        var errors = EngineHost.Errors;
        SceneWindow.OpenHeadless(scene, args);
        InputScript.TryCall("roam");
        Console.WriteLine($"{scene} without drawing: {Measure(Frames * 10)}");
        errors += EngineHost.Errors;
        EngineHost.Reset();
        Console.WriteLine($"errors {errors}");
        return errors == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    /// <summary>1,000 objects, each with a label and a step in every frame, and 50 running tweens.</summary>
    public static void RunHeadless()
    {
        EngineHost.StartHeadless();
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            for (var i = 0; i < Objects; i++)
                SceneObject.New($"{i}", canvas, o =>
                {
                    o.Add<Label>(l =>
                    {
                        l.Text = $"Object {i}";
                        l.Font = Resources.Font("Text");
                    });
                    o.Add<Busy>();
                });
        });
        for (var i = 0; i < Tweens; i++)
            ValueTween.RotateBy(SceneObject.New($"Tween {i}"), new Vector3(0, 0, 1), 1, Ease.Linear, endless: true);
        EngineHost.Step(Frames);
        var result = Measure(Frames * 10);
        EngineHost.Reset();
        Console.WriteLine($"headless, {Objects:N0} objects with labels and steps, {Tweens} tweens: {result}");
    }

    private static string Measure(int frames)
    {
        var times = new double[frames];
        using var process = Process.GetCurrentProcess();
        var worked = process.TotalProcessorTime;
        var allocated = GC.GetTotalAllocatedBytes(true);
        var withGarbage = 0;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < frames; i++)
        {
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var before = Stopwatch.GetTimestamp();
            EngineHost.Step();
            times[i] = Stopwatch.GetElapsedTime(before).TotalMilliseconds;
            withGarbage += GC.GetAllocatedBytesForCurrentThread() > bytes ? 1 : 0;
        }

        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        allocated = GC.GetTotalAllocatedBytes(true) - allocated;
        process.Refresh();
        worked = process.TotalProcessorTime - worked;
        Array.Sort(times);
        return $"{frames / seconds:N0} frames/s, 99 of 100 within {times[frames * 99 / 100]:0.00} ms, "
            + $"{worked.TotalMilliseconds / frames:0.00} ms of all processors, {allocated / (double)frames:N0} bytes a frame, "
            + $"garbage in {withGarbage} of {frames} frames";
    }

    private sealed class Busy : Component
    {
        private float _sum;

        protected override void EveryFrame() => _sum += Time.Delta;
    }
}

using Engine;
using Workbench;

namespace Tools;

/// <summary>Measures frames: of a scene in the window, and of a busy scene without one.</summary>
internal static class SceneBench
{
    private const int Frames = 600;
    private const int Turns = 10;
    private const int Objects = 1000;
    private const int Tweens = 50;

    /// <summary>A scene of the game as fast as the machine draws it. One that offers "roam" moves its camera all the time.</summary>
    public static int Run(string scene, Arguments args)
    {
        SceneWindow.OpenDrawing(scene, args);
        InputScript.TryCall("roam");
        EngineHost.Step(Frames / 2); // meanwhile the music and the pictures are decoded
        if (args.Has("--compare"))
            return Compare(scene);
        MeasureInPairs(scene);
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

    /// <summary>Draws only the changes and then everything, frame by frame: not a pixel may differ.</summary>
    private static int Compare(string scene)
    {
        Screen.Redraw = Redraw.Compared;
        EngineHost.Step(Frames);
        var (wrong, errors) = (Screen.WrongPixels, EngineHost.Errors);
        EngineHost.Reset();
        Console.WriteLine($"{scene}: frames {Frames}, wrong pixels {wrong}, errors {errors}");
        return wrong + errors == 0 ? ExitCode.Ok : ExitCode.Failed;
    }

    /// <summary>The two ways take turns, so that both meet the same load of the machine.</summary>
    private static void MeasureInPairs(string scene)
    {
        var (changes, everything) = (new FrameTimes(), new FrameTimes());
        for (var i = 0; i < Turns; i++)
        {
            Screen.Redraw = Redraw.Changes;
            changes.Measure(Frames / Turns);
            Screen.Redraw = Redraw.Everything;
            everything.Measure(Frames / Turns);
        }

        Console.WriteLine($"{scene}: {changes}");
        Console.WriteLine($"{scene}, everything drawn: {everything}");
    }

    private static FrameTimes Measure(int frames)
    {
        var times = new FrameTimes();
        times.Measure(frames);
        return times;
    }

    private sealed class Busy : Component
    {
        private float _sum;

        protected override void EveryFrame() => _sum += Time.Delta;
    }
}

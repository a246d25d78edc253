/*
 * Opens a scene in a window, runs the lines of an optional script in it and saves a picture. The
 * script is read before the window opens, so a missing one ends the command early. A script that
 * fails is reported and counted as one error beside the engine's faults, but the picture is still
 * taken, showing where it stopped.
 */
using Engine;
using Workbench;

namespace Tools;

/// <summary>Opens a scene in the window, lets a script play in it and saves what it shows then.</summary>
internal static class ShotCommand
{
    public static int Run(Arguments args)
    {
        var scene = args.Word(0, "The scene");
        var file = args.Word(1, "The file for the picture");
        string[] script = [];
        if (args.Text("--script") is { } path)
            script = File.Exists(path) ? File.ReadAllLines(path) : throw new ArgumentsException($"There is no script {path}.");

        SceneWindow.Open(scene, args);
        var fault = "";
        try
        {
            InputScript.Run(script, Console.Out);
        }
        catch (ScriptException e)
        {
            fault = e.Message;
            Console.Error.WriteLine($"{args.Text("--script")}, {fault}");
        }

        InputScript.Take(file);
        var (frames, errors) = (Time.Frame, EngineLog.Faults.Count + (fault == "" ? 0 : 1));
        EngineHost.Reset();
        Console.WriteLine($"frames {frames}, errors {errors}");
        return errors == 0 ? ExitCode.Ok : ExitCode.Failed;
    }
}

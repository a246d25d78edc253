using System.Runtime.InteropServices;

namespace Client;

/// <summary>From the command line to a window with its first scene.</summary>
public static class Launcher
{
    /// <returns>The program's exit code.</returns>
    public static int Run(string[] args, string firstScene, Action compose)
    {
        var options = StartOptions.Read(args, firstScene, out var fault);
        if (options is null)
        {
            Console.Error.WriteLine(fault);
            Console.Error.WriteLine(StartOptions.Usage);
            return 2;
        }

        if (!Screen.IsThere)
        {
            Console.Error.WriteLine("There is no screen here to open a window on. ./play runs the game on a virtual one.");
            return 1;
        }

        // Whoever stops the program closes the window: what is open is saved.
        using var stopped = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);

        EngineLog.PrintFaults();
        compose();
        if (!Scenes.Has(options.Scene))
        {
            Console.Error.WriteLine($"There is no scene \"{options.Scene}\". There are: {string.Join(", ", Scenes.Names)}.");
            return 2;
        }

        if (options.Picture is { } picture)
            WindowPicture.Keep(picture);
        EngineHost.RunWindow(new WindowOptions { Title = "Skirmora", Width = options.Width, Height = options.Height }, options.Scene);
        return 0;
    }

    private static void Close(PosixSignalContext signal)
    {
        signal.Cancel = true;
        MainThread.Post(App.Quit);
    }
}

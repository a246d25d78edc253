/*
 * Takes the program from its arguments to a running window, and turns each foreseen failure into a
 * message and an exit code. Run first reads the options, then checks the screen, OpenSSL and the
 * content files, then sets up signals, settings and scenes, and at last hands over to
 * EngineHost.RunWindow. The exit code is 0 for help or a window that ended normally, 1 for
 * whatever goes through Refuse, and 2 for wrong arguments or an unknown scene. Tell reports
 * without ending the start; Refuse is Tell with the exit code 1.
 */
using System.Runtime.InteropServices;

namespace Client;

/// <summary>From the command line to a window with its first scene.</summary>
public static class Launcher
{
    private const string Title = "Skirmora", Icon = "Materials/icon", Splash = "Materials/splash";

    private const string NoSound = "Nothing will be heard, because the game's sound library, openal, is missing. Unpack the whole archive "
        + "again. If it is gone once more then, a virus scanner takes it away: allow it there.";

    /// <summary>What to do about a missing graphics driver.</summary>
    private static string DriverAdvice => OperatingSystem.IsWindows()
        ? "Install the newest one for your graphics card, from the website of the card's maker. In a virtual machine, switch on 3D "
            + "acceleration. Where neither helps, get the \"OpenCL, OpenGL, and Vulkan Compatibility Pack\" from the Microsoft Store."
        : OperatingSystem.IsMacOS()
        ? "It comes with macOS. Install the system's updates, and start the Mac anew, not in safe mode. A virtual machine may have none."
        : "Install the one for your graphics card or, on Debian and Ubuntu, the packages libgl1 and libgl1-mesa-dri.";

    /// <returns>The program's exit code.</returns>
    public static int Run(string[] args, string firstScene, Action compose)
    {
        // Joined before the options are read, because the fault or the usage text just below may
        // be all that this run prints.
        ParentConsole.Join();
        var options = StartOptions.Read(args, firstScene, out var fault);
        if (options is null)
        {
            Console.Error.WriteLine(fault);
            Console.Error.WriteLine(StartOptions.Usage);
            return 2;
        }

        if (options.WantsHelp)
        {
            Console.WriteLine(StartOptions.Usage);
            return 0;
        }

        if (!Screen.IsThere)
            return Refuse("There is no screen here to open a window on.", showsBox: false);
        if (!OpenSsl.IsThere)
            return Refuse(OpenSsl.Advice, showsBox: options.Picture is null);
        // Who asks for pictures of the window is not in front of it.
        if (ContentCheck.FindFault(App.ContentFolder) is { } damage)
            return Refuse(NotWhole($"{damage} in {App.ContentFolder}"), showsBox: options.Picture is null);

        // Missing sound is only told, not refused: the game goes on in silence.
        if (!Sounds.CanBePlayed)
            Tell(NoSound, showsBox: options.Picture is null);

        // Whoever stops the program closes the window: what is open is saved.
        using var stopped = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Close);
        // Each registration lasts until Run returns; disposing it gives the signal its usual
        // effect back.
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Close);
        using var left = PosixSignalRegistration.Create(PosixSignal.SIGHUP, Close); // its terminal is closed

        CompileAhead.Begin(App.PlayersFolder(Title));
        EngineLog.PrintFaults();
        compose();
        MenuScene.AsksAtFirstStart = options.Picture is null;
        // With --size nothing of RestoreAndFollow runs: the stored choice is not applied, and its
        // watcher does not save the size of this run over it.
        if (!options.HasSize)
            MainThread.Post(ScreenChoice.RestoreAndFollow);
        if (options.Server is { } server)
            MainThread.Post(() => ChosenServer.Choose(server));
        // StartOptions.Read accepts any scene name, so a wrong one is caught here. This has to
        // come before ParentConsole.Leave, which may silence the error stream on Windows.
        if (!Scenes.Has(options.Scene))
        {
            Console.Error.WriteLine($"There is no scene \"{options.Scene}\". There are: {string.Join(", ", Scenes.Names)}.");
            return 2;
        }

        // A run for pictures keeps its console. Any other lets go of it on Windows, where later
        // faults reach only a redirected stream or the box.
        if (options.Picture is { } picture)
            WindowPicture.Keep(picture);
        else
            ParentConsole.Leave();
        try
        {
            var window = new WindowOptions
            {
                Title = Title,
                Icon = Icon,
                Splash = Splash,
                SplashGround = Theme.RowGround,
                Width = options.Width,
                Height = options.Height,
                GrowsWithScreen = !options.HasSize,
            };
            EngineHost.RunWindow(window, options.Scene);
            return 0;
        }
        catch (Exception e) when (e.GetBaseException() is DllNotFoundException missing)
        {
            // Only the first line is kept, without its closing dot, since NotWhole adds one: "x is
            // gone.\nTried y" becomes "x is gone".
            return Refuse(NotWhole(missing.Message.Split('\n')[0].TrimEnd('.')), showsBox: OperatingSystem.IsWindows());
        }
        catch (NoScreenException noScreen)
        {
            return Refuse(noScreen.Message, showsBox: false);
        }
        catch (NoGraphicsException noGraphics)
        {
            // Where the graphics library itself is missing, its caller only stumbles over a null.
            var cause = noGraphics.GetBaseException() is not NullReferenceException and { Message: var message } ? $"\n\n({message})" : "";
            return Refuse($"{noGraphics.Message} {DriverAdvice}{cause}", options.Picture is null);
        }
    }

    private static string NotWhole(string why) =>
        $"The game is not whole: {why}. Unpack the whole archive again, and start the game there.";

    private static int Refuse(string why, bool showsBox)
    {
        Tell(why, showsBox);
        return 1;
    }

    private static void Tell(string fault, bool showsBox)
    {
        // Written even when a box follows, so a script that reads the error stream gets the reason
        // too.
        Console.Error.WriteLine(fault);
        if (showsBox)
            Screen.ShowError(Title, fault);
    }

    private static void Close(PosixSignalContext signal)
    {
        // Without this the runtime would end the process once the handler returns, before the
        // posted Quit could run.
        signal.Cancel = true;
        // Signal handlers do not run on the main thread, so quitting is handed over to it.
        MainThread.Post(App.Quit);
    }
}

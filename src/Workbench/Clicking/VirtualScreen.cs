using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Workbench;

/// <summary>An X server of this program's own, that nobody sees and nobody else works on. Windows opened from now on stand there.</summary>
public sealed partial class VirtualScreen : IDisposable
{
    public const string Missing = "This needs Linux with Xvfb and libXtst, which ./test installs.";

    private readonly Process _server;

    private VirtualScreen(Process server, SystemDevice device)
    {
        _server = server;
        Device = device;
    }

    /// <summary>The screen's pointer and keys.</summary>
    public SystemDevice Device { get; }

    /// <returns>None where such a server can't be had.</returns>
    public static VirtualScreen? Open(int width, int height)
    {
        if (!OperatingSystem.IsLinux() || !IsInstalled("Xvfb"))
            return null;

        // The server chooses a free number and writes it. It ends by itself when its last program has gone, even one that was killed.
        var server = Process.Start(new ProcessStartInfo("Xvfb",
            ["-displayfd", "1", "-terminate", "-r", "-nolisten", "tcp", "-screen", "0", $"{width}x{height}x24", "+extension", "GLX"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        var display = $":{server.StandardOutput.ReadLine()}";
        if (SystemDevice.Open(display) is not { } device)
        {
            server.Kill();
            server.Dispose();
            return null;
        }

        Set("DISPLAY", display);
        Set("SDL_VIDEODRIVER", "x11");
        Set("ALSOFT_DRIVERS", "null"); // nobody hears it either
        // The library would start a bus for this screen, which holds on to it for good.
        if (Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS") is null)
            Set("DBUS_SESSION_BUS_ADDRESS", "disabled:");
        return new VirtualScreen(server, device);
    }

    public void Dispose()
    {
        Device.Dispose();
        _server.WaitForExit();
        _server.Dispose();
    }

    private static bool IsInstalled(string program) =>
        Environment.GetEnvironmentVariable("PATH")!.Split(':').Any(folder => File.Exists(Path.Combine(folder, program)));

    /// <summary>For this program's native libraries as well, which don't see what .NET sets.</summary>
    private static void Set(string name, string value)
    {
        Environment.SetEnvironmentVariable(name, value);
        _ = Setenv(name, value, 1);
    }

    [LibraryImport("libc", EntryPoint = "setenv", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Setenv(string name, string value, int replaces);
}

using System.Runtime.InteropServices;

namespace Server;

/// <summary>The console window that Windows opens for a program that was started by a double click, and closes with it.</summary>
internal static partial class OwnWindow
{
    /// <summary>Waits, so that the last lines can be read.</summary>
    public static void KeepOpen()
    {
        if (!OperatingSystem.IsWindows() || Console.IsInputRedirected || GetConsoleProcessList(new uint[2], 2) != 1)
            return;
        Console.WriteLine("Press Enter to close this window.");
        Console.ReadLine();
    }

    /// <summary>In a window that was there before, its shell counts, too.</summary>
    [LibraryImport("kernel32.dll")]
    private static partial uint GetConsoleProcessList([Out] uint[] processes, uint length);
}

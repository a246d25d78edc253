using System.Runtime.InteropServices;

namespace Client;

/// <summary>
/// On Windows the game has no console of its own, or one would stand behind its window. Started from one, it still writes there.
/// </summary>
internal static partial class ParentConsole
{
    private const uint Parent = uint.MaxValue;

    /// <summary>Before anything is written. Output that goes to a file or another program stays there.</summary>
    public static void Join()
    {
        if (OperatingSystem.IsWindows())
            AttachConsole(Parent);
    }

    /// <summary>
    /// Before the window opens, or the game would end with the console, and at a Ctrl+C there that is meant for another program. What is
    /// written from now on goes only to a file or another program.
    /// </summary>
    public static void Leave()
    {
        if (!OperatingSystem.IsWindows())
            return;
        if (!Console.IsOutputRedirected)
            Console.SetOut(TextWriter.Null);
        if (!Console.IsErrorRedirected)
            Console.SetError(TextWriter.Null);
        FreeConsole();
    }

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool FreeConsole();

    [LibraryImport("kernel32.dll")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(uint process);
}

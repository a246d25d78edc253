using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine.Platform;

/// <summary>A box of the system, for when there will be no window.</summary>
internal static partial class ErrorBox
{
    private const int Columns = 76;
    private const uint Stop = 0x10;

    /// <summary>Returns when the player has closed it, or at once where it can't be shown.</summary>
    public static void Show(string title, string text)
    {
        // Windows has its own, which is there even when the program lies alone on the desktop.
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, text, title, Stop);
        else if (!OperatingSystem.IsLinux())
            Sdl.ShowError(title, text);
        else if (!IsZenityMute())
            Sdl.ShowError(title, Wrap(text));
    }

    /// <summary>
    /// Where X shows no box, the library turns to zenity, and crashes if that doesn't tell its version: without a screen that answers, or
    /// without a library that zenity needs.
    /// </summary>
    private static bool IsZenityMute()
    {
        try
        {
            var start = new ProcessStartInfo("zenity", "--version") { RedirectStandardOutput = true, RedirectStandardError = true };
            using var zenity = Process.Start(start)!;
            return zenity.StandardOutput.ReadToEnd() == "";
        }
        catch (Win32Exception)
        {
            return false; // there is none, and the library copes with that
        }
    }

    /// <summary>On Linux the box is as wide as its longest line, even if the screen isn't.</summary>
    private static string Wrap(string text)
    {
        var column = 0;
        var wrapped = new StringBuilder();
        foreach (var word in text.Replace("\n", " \n ").Split(' '))
        {
            if (word != "\n" && column > 0 && column + word.Length > Columns)
            {
                wrapped.Append('\n');
                column = 0;
            }

            wrapped.Append(column > 0 && word != "\n" ? " " : "").Append(word);
            column = word == "\n" ? 0 : column + word.Length + 1;
        }

        return wrapped.ToString();
    }

    [LibraryImport("user32.dll", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint window, string text, string title, uint kind);
}

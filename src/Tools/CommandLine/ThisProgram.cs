using System.Diagnostics;
using System.Reflection;

namespace Tools.CommandLine;

/// <summary>Starts the running program once more.</summary>
public static class ThisProgram
{
    /// <summary>Its input and output are the caller's.</summary>
    public static Process Start(IEnumerable<string> args)
    {
        var program = Path.ChangeExtension(Assembly.GetExecutingAssembly().Location, OperatingSystem.IsWindows() ? ".exe" : null);
        return Process.Start(new ProcessStartInfo(program, args) { RedirectStandardOutput = true, RedirectStandardInput = true })!;
    }

    /// <summary>The lines that it prints, as they come.</summary>
    public static IEnumerable<string> Run(IEnumerable<string> args)
    {
        using var process = Start(args);
        while (process.StandardOutput.ReadLine() is { } line)
            yield return line;
        process.WaitForExit();
    }
}

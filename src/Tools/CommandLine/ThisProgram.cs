using System.Diagnostics;
using System.Reflection;

namespace Tools.CommandLine;

/// <summary>Starts the running program once more.</summary>
public static class ThisProgram
{
    /// <summary>The lines that it prints, as they come.</summary>
    public static IEnumerable<string> Run(IEnumerable<string> args)
    {
        var program = Path.ChangeExtension(Assembly.GetExecutingAssembly().Location, OperatingSystem.IsWindows() ? ".exe" : null);
        using var process = Process.Start(new ProcessStartInfo(program, args) { RedirectStandardOutput = true })!;
        while (process.StandardOutput.ReadLine() is { } line)
            yield return line;
        process.WaitForExit();
    }
}

using System.Diagnostics;
using System.Reflection;

namespace Tools;

/// <summary>Starts the running program once more.</summary>
public static class ThisProgram
{
    /// <summary>How much memory is filled before a collection, in hexadecimal. The runtime reads it from its environment only.</summary>
    private const string CollectionSetting = "DOTNET_GCgen0size", CollectionSize = "10000000";

    /// <summary>
    /// The runtime optimises code once no new code has run for so many milliseconds. On a busy machine that takes minutes.
    /// </summary>
    private const string OptimisingSetting = "DOTNET_TC_CallCountingDelayMs", NoDelay = "0";

    private static string Path => System.IO.Path.ChangeExtension(
        Assembly.GetExecutingAssembly().Location, OperatingSystem.IsWindows() ? ".exe" : null);

    /// <summary>Its input and output are the caller's.</summary>
    public static Process Start(IEnumerable<string> args) =>
        Process.Start(new ProcessStartInfo(Path, args) { RedirectStandardOutput = true, RedirectStandardInput = true })!;

    /// <summary>Waits for a run that seldom collects its garbage and optimises its code at once.</summary>
    /// <returns>What it ends with, or null when this one is such a run.</returns>
    public static int? RunForLongWork(IEnumerable<string> args)
    {
        if (Environment.GetEnvironmentVariable(CollectionSetting) is not null)
            return null;
        var start = new ProcessStartInfo(Path, args)
        {
            Environment = { [CollectionSetting] = CollectionSize, [OptimisingSetting] = NoDelay },
        };
        using var process = Process.Start(start)!;
        process.WaitForExit();
        return process.ExitCode;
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

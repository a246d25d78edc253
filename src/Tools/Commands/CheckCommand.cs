namespace Tools;

/// <summary>Validates all content: a line for each fault, then how many files were read and how many faults they have.</summary>
internal static class CheckCommand
{
    public static int Run(Arguments args)
    {
        var report = ContentChecks.Run(ContentFolder.Find());
        foreach (var fault in report.Faults)
            Console.WriteLine(fault);
        Console.WriteLine($"files {report.FileCount}, faults {report.Faults.Count}");
        return report.Faults.Count == 0 ? ExitCode.Ok : ExitCode.Failed;
    }
}

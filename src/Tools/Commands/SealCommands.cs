namespace Tools;

/// <summary>What <c>./publish</c> does to an app for macOS, and how it looks at the finished archive.</summary>
internal static class SealCommands
{
    public static int Close(Arguments args)
    {
        AppSeal.Close(args.Word(0, "The app"));
        return ExitCode.Ok;
    }

    public static int Check(Arguments args)
    {
        var faults = AppSealCheck.FindFaults(args.Word(0, "The archive"));
        foreach (var fault in faults)
            Console.Error.WriteLine(fault);
        return faults.Count == 0 ? ExitCode.Ok : ExitCode.Failed;
    }
}

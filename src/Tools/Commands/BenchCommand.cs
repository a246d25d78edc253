namespace Tools;

/// <summary>Measures the rates that we care about: rules, search and frames, and with a scene, frames of that scene.</summary>
internal static class BenchCommand
{
    public static int Run(Arguments args)
    {
        if (args.Words.Count == 0)
            return MeasureRates();
        return args.Words[0] switch
        {
            "start" => GameBench.Start(args),
            "memory" => GameBench.Memory(args),
            "frames" => GameBench.Frames(args),
            var scene => SceneBench.Run(scene, args),
        };
    }

    private static int MeasureRates()
    {
        var maker = new GameMaker(ContentFolder.Find());
        new RulesBench(maker).Run();
        new SearchBench(maker).Run();
        SceneBench.RunHeadless();
        return ExitCode.Ok;
    }
}

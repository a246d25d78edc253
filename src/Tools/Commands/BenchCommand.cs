using Tools.Play;

namespace Tools.Commands;

/// <summary>Measures the rates that we care about: rules and frames, and with a scene, frames of that scene.</summary>
internal static class BenchCommand
{
    public static int Run(Arguments args)
    {
        if (args.Words.Count > 0)
            return SceneBench.Run(args.Words[0], args);
        new RulesBench(new GameMaker(ContentFolder.Find())).Run();
        SceneBench.RunHeadless();
        return ExitCode.Ok;
    }
}

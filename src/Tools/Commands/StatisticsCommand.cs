/*
 * Adds the keys given as words to a statistic, saves it and prints all its counts; without words
 * it only prints. A word that is no whole number throws before Save, so the file stays as it was.
 */
namespace Tools;

/// <summary>Counts the given keys into the file of board statistics, and prints what it holds.</summary>
public static class StatisticsCommand
{
    private const string UsualFile = "Resources/AI/testtt.csv";

    public static int Run(Arguments args)
    {
        var file = args.Text("--file") ?? UsualFile;
        // A missing file means an empty statistic only if there are keys to count.
        var statistic = args.Words.Count > 0 && !File.Exists(file) ? new BoardStatistic() : BoardStatistic.Load(file);
        foreach (var word in args.Words)
            statistic.Gather(long.TryParse(word, out var key) ? key : throw new ArgumentsException($"\"{word}\" is no whole number."));
        if (args.Words.Count > 0)
            statistic.Save(file);

        foreach (var (key, count) in statistic.Counts)
            Console.WriteLine($"{key},{count}");
        Console.WriteLine($"keys {statistic.Counts.Count}");
        return ExitCode.Ok;
    }
}

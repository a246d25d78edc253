namespace Tools;

/// <summary>How often each key was met, kept in a file with a line "key,count" for each.</summary>
public sealed class BoardStatistic
{
    private readonly OrderedDictionary<long, long> _statistic = [];

    public IReadOnlyDictionary<long, long> Counts => _statistic;

    /// <exception cref="ArgumentsException">The file is missing, or one of its lines is no new key with its count.</exception>
    public static BoardStatistic Load(string file)
    {
        if (!File.Exists(file))
            throw new ArgumentsException($"There is no file {file}.");
        var loaded = new BoardStatistic();
        foreach (var (index, line) in File.ReadLines(file).Index())
        {
            if (line.Split(',') is not [var first, var second, ..]
                || !long.TryParse(first, out var key) || !long.TryParse(second, out var count) || !loaded._statistic.TryAdd(key, count))
                throw new ArgumentsException($"Line {index + 1} of {file} is no new key with its count.");
        }

        return loaded;
    }

    public void Gather(long key) => _statistic[key] = Counts.GetValueOrDefault(key) + 1;

    /// <summary>An empty table writes nothing: the file keeps what it has.</summary>
    public void Save(string file)
    {
        if (_statistic.Count == 0)
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllText(file, string.Join(Environment.NewLine, _statistic.Select(entry => $"{entry.Key},{entry.Value}")));
    }
}

namespace ContentBuilder;

/// <summary>All pieces of music. Those of one folder are played in turn.</summary>
public static class MusicTable
{
    public static readonly IReadOnlyDictionary<string, Func<Score>> All = new Dictionary<string, Func<Score>>
    {
        ["Menu/The Carved Table"] = MenuMusic.TheCarvedTable,
        ["Menu/Lamplight"] = MenuMusic.Lamplight,
        ["Game/First Steps"] = GameMusic.FirstSteps,
        ["Game/Over the Hills"] = GameMusic.OverTheHills,
        ["Game/Under Old Trees"] = GameMusic.UnderOldTrees,
        ["Game/The Long Evening"] = GameMusic.TheLongEvening,
    };

    /// <summary>In LUFS. At the table music leaves room for cards and pieces.</summary>
    public static double GetLoudness(string name) => name.StartsWith("Game/", StringComparison.Ordinal) ? -26 : -23;
}

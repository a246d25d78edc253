namespace ContentBuilder;

/// <summary>All pieces of music. Those of one folder are played in turn.</summary>
public static class MusicTable
{
    public static readonly IReadOnlyDictionary<string, Func<Score>> All = new Dictionary<string, Func<Score>>
    {
        ["Menu/The Carved Table"] = TheCarvedTable.Write,
        ["Menu/Lamplight"] = Lamplight.Write,
        ["Game/First Steps"] = FirstSteps.Write,
        ["Game/Over the Hills"] = OverTheHills.Write,
        ["Game/Under Old Trees"] = UnderOldTrees.Write,
        ["Game/The Long Evening"] = TheLongEvening.Write,
        ["Game/Salt and Rope"] = SaltAndRope.Write,
        ["Game/A Lamp in the Fog"] = ALampInTheFog.Write,
        ["Game/The Painted Roses"] = ThePaintedRoses.Write,
        ["Game/The Old King's Pavane"] = TheOldKingsPavane.Write,
    };

    /// <summary>In LUFS. At the table music leaves room for cards and pieces.</summary>
    public static double GetLoudness(string name) => name.StartsWith("Game/", StringComparison.Ordinal) ? -26 : -23;
}

namespace Orvane.Logic;

/// <summary>Which game is to be played: board, rule variants, and the players with their heroes.</summary>
public sealed class NewGameData : NewGameData_core
{
    public MapType MapType { get; set; } = MapType.Marmoreal;

    /// <summary>None when the game is played by the plain rules.</summary>
    public RulesDataContainer? RulesDataContainer { get; set; }

    /// <summary>Repeats a game; without it the clock gives the seed.</summary>
    public int? Seed { get; set; }

    public List<NewPlayerData> GetNewPlayerData() => [.. PlayersData.Cast<NewPlayerData>()];

    public override NewGameData GetCopy() => (NewGameData)base.GetCopy();

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        MapType = f.Value(nameof(MapType), MapType);
        // A reader makes a list only where it is given none.
        RulesDataContainer[]? kept = f is StateReader ? null : RulesDataContainer is { } some ? [some] : [];
        RulesDataContainer = f.List(nameof(RulesDataContainer), kept) is [var rules, ..] ? rules : null;
    }
}

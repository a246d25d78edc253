namespace Orvane.Logic;

/// <summary>What the screens tell about a hero or a sidekick. The rules take the same numbers from <see cref="HeroTable"/>.</summary>
public sealed class ScriptableFighter
{
    public PlayerCharacterType PlayerCharacterType { get; init; }
    public FighterType FighterType { get; init; }
    public AttackType AttackType { get; init; }

    /// <summary>Part of the key of the localised name.</summary>
    public string CardEnglishName { get; init; } = "";

    public int StartHealth { get; init; }
    public int MovePoints { get; init; }

    /// <summary>On a hero: how many sidekicks fight beside it.</summary>
    public int SidekicksCount { get; init; }

    /// <summary>Files may carry it. Nothing in the game asks for it.</summary>
    public int[]? CustomData { get; init; }
}

/// <summary>All fighters in one file.</summary>
public sealed class ScriptableFightersAgregate
{
    public IReadOnlyList<ScriptableFighter> ScriptableFighters { get; init; } = [];
}

namespace Orvane.Logic;

/// <summary>Identity of a fighter: its player and its index there, the hero at 0 and the sidekicks after it.</summary>
public readonly record struct FighterID(int PlayerID, int FighterIndex) : IDescribedValue<FighterID>
{
    public static readonly FighterID Invalid = new(-1, -1);

    /// <summary>Placeholder for the fighter who plays the current scheme.</summary>
    public static readonly FighterID SchemeCaster = new(-1, 1);

    public FighterID Described(StateFields f) => new(f.Value(nameof(PlayerID), PlayerID), f.Value(nameof(FighterIndex), FighterIndex));
}

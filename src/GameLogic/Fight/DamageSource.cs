namespace Orvane.Logic;

/// <summary>Who deals damage: a fighter, or the game itself.</summary>
public readonly record struct DamageSource(DamageSource.DamageSourceType Type, FighterID FighterID) : IDescribedValue<DamageSource>
{
    public enum DamageSourceType
    {
        Invalid = 0,
        ConcreteFighter = 1,
        Game = 2,
    }

    public DamageSource Described(StateFields f) => new(f.Value(nameof(Type), Type), f.Value(nameof(FighterID), FighterID));
}

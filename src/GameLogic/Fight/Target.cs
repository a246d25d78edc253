namespace Orvane.Logic;

/// <summary>Whom a card effect aims at, seen from the owner of the effect.</summary>
public readonly record struct Target(Target.TargetType Type, int Value) : IDescribedValue<Target>
{
    public enum TargetType
    {
        Invalid = 0,

        /// <summary>The player whose id is <see cref="Value"/>.</summary>
        Concrete = 1,
        BattleOpponent = 2,
        AdjacentToOwnerFighter = 3,
        AllOpposingInHeroesZone = 4,
        AdjacentToOwnerFighterOpponents = 5,
        AdjacentToOwnerSidekick = 6,
        AllAdjacentToOwnerSidekick = 7,
        AllAdjacentToOwnerFigher = 8,
        AdjacentToOwnerHero = 9,
        AllOpposingAdjacentToOwnerHero = 10,
        AllOpposingOnFog = 11,
        AnyOneOpposing = 12,
        SchemeOpponent = 13,

        /// <summary>The owner of the effect.</summary>
        Player = 14,
        NoOne = 15,
    }

    public Target Described(StateFields f) => new(f.Value(nameof(Type), Type), f.Value(nameof(Value), Value));
}

namespace Orvane.Logic.Enums;

/// <summary>Where a change of a combat value comes from.</summary>
public enum CombatValueChangerSourceType
{
    Invalid = 0,
    Boost = 1,
    CardEffect = 2,
    AliceAbility = 3,
    VoyageCard = 4,
    KingsArthurAbility = 5,
    InvisibleManAbility = 6,
}

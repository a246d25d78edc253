namespace Orvane.Logic.Enums;

/// <summary>Which fighters a movement lets move.</summary>
public enum FighterTypeToMove
{
    Invalid = 0,
    Concrete = 1,
    AnyInCombat = 2,
    CardOwnerCurrentBattleFighter = 3,
    YourFighter = 4,
    YourSidekick = 5,
    YourHero = 6,
    AnyFighter = 7,
    Attacker = 8,
}

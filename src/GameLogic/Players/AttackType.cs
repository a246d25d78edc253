namespace Orvane.Logic.Enums;

/// <summary>Ranged fighters reach their whole zone, melee fighters adjacent spaces.</summary>
public enum AttackType
{
    Invalid = 0,
    Range = 1,
    Melee = 2,
}

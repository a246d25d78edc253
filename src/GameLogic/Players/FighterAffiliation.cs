namespace Orvane.Logic.Enums;

/// <summary>Which side's fighters an effect may pick.</summary>
[Flags]
public enum FighterAffiliation
{
    Invalid = 1,
    Ally = 2,
    Enemy = 4,
    Anyone = 6,
}

namespace Orvane.Logic.Enums;

/// <summary>What a counted recovery of health counts.</summary>
public enum RecoverHealthCircumstancesType
{
    Invalid = 0,
    EachAdjacentOpposingFighter = 1,
}

namespace Orvane.Logic.Enums;

/// <summary>Which adjacent fighters a damage effect counts.</summary>
public enum AdjacentFighterType
{
    Invalid = 0,
    OwnSidekicks = 1,
}

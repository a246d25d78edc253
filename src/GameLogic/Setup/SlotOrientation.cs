namespace Orvane.Logic.Enums;

/// <summary>Side of a seat on the set-up screens.</summary>
public enum SlotOrientation
{
    Unknown = 0,
    LeftSide = 1,
    RightSide = 2,
}

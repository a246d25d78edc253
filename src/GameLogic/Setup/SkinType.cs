namespace Orvane.Logic.Enums;

/// <summary>The look of a player's figures.</summary>
public enum SkinType
{
    Invalid = 0,
    Monocolor = 1,
    Basic = 2,
    EarlyAccessSpecial = 3,
    Eighties = 4,
}

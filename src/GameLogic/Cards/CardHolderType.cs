namespace Orvane.Logic.Enums;

/// <summary>Where a card lies.</summary>
public enum CardHolderType
{
    Invalid = 0,
    Hand = 1,
    DrawPile = 2,
    DiscardPile = 3,
    ReviledPile = 4,
}

namespace Orvane.Logic.Enums;

/// <summary>Where a card is put back on a deck.</summary>
public enum DeckSide
{
    Invalid = 0,
    Top = 1,
    Bottom = 2,
}

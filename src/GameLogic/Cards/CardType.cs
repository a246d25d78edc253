namespace Orvane.Logic.Enums;

/// <summary>Kind of a card. A card may have several.</summary>
[Flags]
public enum CardType
{
    Invalid = 1,
    Attack = 2,
    Defense = 4,
    Scheme = 8,
}

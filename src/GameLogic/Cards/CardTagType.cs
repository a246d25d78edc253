namespace Orvane.Logic.Enums;

/// <summary>Tags printed on cards.</summary>
public enum CardTagType
{
    Invalid = 0,
    VoyageCardTag = 1,
    LittleRedBasketItem = 2,
    JekyllCard = 3,
    HydeCard = 4,
}

namespace Orvane.Logic.Enums;

/// <summary>The basket symbol of a card; <see cref="Wild"/> is the three symbols together.</summary>
[Flags]
public enum LittleRedBasketItem
{
    Invalid = 1,
    Wolfsbane = 2,
    Knife = 4,
    Pelt = 16,
    Wild = 22,
}

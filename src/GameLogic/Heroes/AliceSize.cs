/*
 * Lists the values AliceSizeComponent can hold; an unset one reads as NoType.
 */
namespace Orvane.Logic.Enums;

/// <summary>Alice's size.</summary>
public enum AliceSize
{
    NoType = 0,
    Small = 1,
    Big = 2,
}

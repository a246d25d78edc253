namespace Orvane.Logic.Enums;

/// <summary>Whether the board is chosen or drawn at random.</summary>
public enum MapSelectionType
{
    NoType = 0,
    NotRandom = 1,
    Random = 2,
}

namespace Orvane.Logic.Enums;

/// <summary>Whether the hero of a seat is chosen or drawn at random.</summary>
public enum HeroSelectionType
{
    NoType = 0,
    NotRandom = 1,
    Random = 2,
}

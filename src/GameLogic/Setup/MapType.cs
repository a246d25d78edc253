namespace Orvane.Logic.Enums;

/// <summary>The board of a game.</summary>
public enum MapType
{
    Invalid = 0,
    Sarpedon = 1,
    Marmoreal = 2,
    Zovevu = 3,
    Sherwood = 4,
    Yukon = 5,
    BaskervilleManor = 6,
    Soho = 7,
}

namespace Orvane.Logic.Enums;

/// <summary>The content pack that a hero, board or skin belongs to.</summary>
public enum SkirmoraDLC
{
    Invalid = 0,
    BaseGame = 1,
    Beowulf = 2,
    LittleRed = 3,
    Zovevu = 4,
    Bigfoot = 5,
    RobinHood = 6,
    SherwoodForest = 7,
    Yukon = 8,
    SherlockHolmes = 9,
    Dracula = 10,
    JekyllHyde = 11,
    InvisibleMan = 12,
    BaskervilleManor = 13,
    Soho = 14,
    RizazuVozi1 = 15,
    SkinsEarlyAccessBundle1 = 16,
    SkinsEarlyAccessBundle2 = 17,
    Skins80sBundle1 = 18,
    Skins80sBundle2 = 19,
}

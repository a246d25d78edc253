namespace Orvane.Logic.Enums;

/// <summary>The hero that a fighter belongs to; numbered like <see cref="PlayerCharacterType"/>.</summary>
public enum FighterCharacterType
{
    Invalid = 0,
    Sinbad = 1,
    Alice = 2,
    Medusa = 3,
    KingArthur = 4,
    Beowulf = 5,
    LittleRed = 6,
    Bigfoot = 7,
    RobinHood = 8,
    SherlockHolmes = 9,
    Dracula = 10,
    JekyllHyde = 11,
    InvisibleMan = 12,
}

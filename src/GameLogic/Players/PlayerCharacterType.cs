/*
 * Numbers the heroes a player can lead from 1 to 12, with 0, the value of an unset field, as
 * Invalid.
 */
namespace Orvane.Logic.Enums;

/// <summary>The hero that a player leads.</summary>
public enum PlayerCharacterType
{
    Invalid = 0,
    SinbadPlayer = 1,
    AlicePlayer = 2,
    MedusaPlayer = 3,
    KingArthurPlayer = 4,
    BeowulfPlayer = 5,
    LittleRedPlayer = 6,
    BigfootPlayer = 7,
    RobinHoodPlayer = 8,
    SherlockHolmesPlayer = 9,
    DraculaPlayer = 10,
    JekyllHydePlayer = 11,
    InvisibleManPlayer = 12,
}

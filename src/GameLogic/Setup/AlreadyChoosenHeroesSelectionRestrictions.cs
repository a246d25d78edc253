namespace Orvane.Logic.Enums;

/// <summary>Whether a hero already taken by another seat may be chosen again.</summary>
public enum AlreadyChoosenHeroesSelectionRestrictions
{
    Invalid = 0,
    ChoosingAllowed = 1,
    ChoosingForbidden = 2,
}

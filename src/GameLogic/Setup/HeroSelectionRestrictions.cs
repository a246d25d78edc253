namespace Orvane.Logic.Enums;

/// <summary>Whether the hero choice may offer a random hero.</summary>
public enum HeroSelectionRestrictions
{
    Invalid = 0,
    RandomSelectionAllowed = 1,
    RandomSelectionForbidden = 2,
}

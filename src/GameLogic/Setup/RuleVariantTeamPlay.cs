namespace Orvane.Logic.Enums;

/// <summary>Whether a board offers, or a game plays, two against two.</summary>
public enum RuleVariantTeamPlay
{
    NoType = 0,
    Disabled = 1,
    Enabled = 2,
}

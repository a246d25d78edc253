namespace Orvane.AI;

/// <summary>The titles by which the simulation knows a card. All else it reads from the card's printed effects.</summary>
public static class AICardConsts
{
    /// <summary>The one card that the opponent doesn't see in other hands.</summary>
    public const string FeintName = "FEINT";

    /// <summary>Only tried when it brings a sidekick back.</summary>
    public const string WingedFrenzyName = "WINGED FRENZY";
}

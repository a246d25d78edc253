namespace Orvane.AI;

/// <summary>The small numbers by which the simulation names fighters (player × 10 + index) and cards (player × 32 + index).</summary>
public static class AIIdHelper
{
    private const int FighterIdsPerPlayer = 10;

    public static int PlayerOfFighter(int fighter) => (int)((uint)fighter / FighterIdsPerPlayer);

    public static int HeroOf(int player) => player * FighterIdsPerPlayer;

    public static bool IsHero(int fighter) => (uint)fighter % FighterIdsPerPlayer == 0;

    public static int TeamOf(int player) => player & 1;

    public static int FindCardOwner(int card) => card / MostCards;

    /// <summary>The card in the masks of its owner.</summary>
    public static uint BitOf(int card) => 1u << (card & (MostCards - 1));

    public static FighterID GetModelFighterIDFromAIID(int fighter) =>
        fighter < 0 ? FighterID.Invalid : new FighterID(fighter / FighterIdsPerPlayer, fighter % FighterIdsPerPlayer);

    public static int GetFighterPlayerIDFromModelID(FighterID fighter) =>
        fighter == FighterID.Invalid ? InvalidID : HeroOf(fighter.PlayerID) + fighter.FighterIndex;
}

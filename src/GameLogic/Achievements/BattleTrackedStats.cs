/*
 * Keeps two counters for achievements, one cleared with each new turn and both with each new game.
 * Copying and describing carry them along with the rest of a state.
 */
namespace Orvane.Logic;

/// <summary>What the achievements count in the current game.</summary>
public sealed class BattleTrackedStats : IDescribed
{
    public int JekyllAndHydeTransformationsCount { get; set; }
    public int BigfootCurentTurnTraveledDistance { get; set; }

    public void ResetStatsForNewGame() => JekyllAndHydeTransformationsCount = BigfootCurentTurnTraveledDistance = 0;

    /// <summary>
    /// The transformations stay, as they add up over the whole game.
    /// </summary>
    public void ResetStatsForNewTurn() => BigfootCurentTurnTraveledDistance = 0;

    /// <summary>
    /// Both counters are plain numbers, so a shallow copy shares nothing with this one.
    /// </summary>
    public BattleTrackedStats GetCopy() => (BattleTrackedStats)MemberwiseClone();

    public void Describe(StateFields f)
    {
        JekyllAndHydeTransformationsCount = f.Value(nameof(JekyllAndHydeTransformationsCount), JekyllAndHydeTransformationsCount);
        BigfootCurentTurnTraveledDistance = f.Value(nameof(BigfootCurentTurnTraveledDistance), BigfootCurentTurnTraveledDistance);
    }
}

namespace Orvane.Logic;

/// <summary>Decides for a player: a script, chance, or the computer opponent.</summary>
public interface IDecider
{
    /// <param name="expected">What the player can do now; never empty.</param>
    /// <returns>The answer, or null when there is none to give.</returns>
    PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected);
}

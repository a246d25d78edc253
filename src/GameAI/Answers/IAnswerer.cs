namespace Orvane.AI;

/// <summary>Gives a computer player's decisions one by one, for a copy of the game on which the caller performs them.</summary>
public interface IAnswerer
{
    GameModel GameModel { get; }

    /// <returns>The answer to what the copy expects now; null when there is none.</returns>
    PerformedActionData_core? GetAnswer();
}

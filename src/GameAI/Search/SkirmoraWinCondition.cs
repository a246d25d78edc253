namespace Orvane.AI;

/// <summary>Who has won a simulated game.</summary>
public static class SkirmoraWinCondition
{
    /// <returns>The team, or <see cref="InvalidID"/>. When both fall in one move, the searching player counts it as lost.</returns>
    public static int WinnerID(AIGameState state, int mainPlayer)
    {
        var team = TeamOf(mainPlayer);
        return state.IsBeaten(team) ? team ^ 1 : state.GameEnded ? team : InvalidID;
    }
}

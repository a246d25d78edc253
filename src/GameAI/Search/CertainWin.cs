namespace Orvane.AI;

/// <summary>Looks for a win that nothing can prevent before the action is over: no answer of an enemy and no hidden card.</summary>
internal sealed class CertainWin(AIAlghoritmerSkirmora search)
{
    /// <summary>Whatever has won in so many deals of the hidden cards is certain.</summary>
    private const int Deals = 20;

    /// <summary>A card with more ways to go on than this is left to the ordinary search.</summary>
    private const int MostMoves = 1000;

    private int _movesLeft;

    private AIGameState State => search.State;

    /// <returns>The first move towards it, or null.</returns>
    public AIMoveTypeSkirmora? Find()
    {
        search.Determinizator.DeterminizeNormal();
        if (State.Phases.CurrentGameState.GameState is GameState.Maneuver or GameState.MoveFog or GameState.DispatchFighters)
            return null;
        foreach (var move in search.Generator.GeneratePosibleMove().ToArray())
        {
            var deals = 0;
            while (deals < Deals && WinsAfter(move))
                deals++;
            if (deals == Deals)
                return move;
        }

        return null;
    }

    private bool WinsAfter(AIMoveTypeSkirmora move)
    {
        _movesLeft = MostMoves;
        search.Determinizator.DeterminizeNormal();
        return search.Generator.GeneratePosibleMove().Contains(move) && IsWonAfter(move);
    }

    private bool IsWonAfter(AIMoveTypeSkirmora move)
    {
        // Nobody wins by walking.
        if (move == MANEUVER_START || _movesLeft-- <= 0)
            return false;
        search.Performe(move);
        if (State.GameEnded)
            return !State.IsBeaten(TeamOf(search.MainAIID));
        if (State.Turn.HasActionEnded)
            return false;

        var isOwnChoice = search.IsOwn(search.Decider);
        var before = State.GetCopy();
        foreach (var next in search.Generator.GeneratePosibleMove().ToArray())
        {
            if (IsWonAfter(next) == isOwnChoice)
                return isOwnChoice;
            State.FullCopy(before);
        }

        return !isOwnChoice;
    }
}

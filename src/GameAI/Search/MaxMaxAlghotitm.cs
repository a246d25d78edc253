namespace Orvane.AI;

/// <summary>Tries every line of a few moves in one deal, and hopes that everybody chooses what is best for the searching player.</summary>
internal class MaxMaxAlghotitm(AIAlghoritmerSkirmora search) : ISearchTreeAlghoritm
{
    /// <summary>Counted in choices: moves without an alternative are free.</summary>
    private const int MaxDeepSearch = 3;

    protected AIAlghoritmerSkirmora Search => search;

    public void Calculate(CancellationToken cancel)
    {
        search.Determinizator.DeterminizeNormal();
        CalculateMove(SearchTree.Root, MaxDeepSearch, cancel);
    }

    /// <summary>Whether the player who decides now prefers the first value.</summary>
    protected virtual bool IsBetter(int value, int than, int decider) => value > than;

    private int CalculateMove(int vertex, int choicesLeft, CancellationToken cancel)
    {
        cancel.ThrowIfCancellationRequested();
        AIMoveTypeSkirmora[] moves = search.State.GameEnded ? [] : search.Generator.GeneratePosibleMove().ToArray();
        if (moves.Length == 0 || choicesLeft == 0 && (moves.Length > 1 || moves[0] == END_ACTION))
            return search.Heuristics.CalculateHeuristic(rollout: search.State.GameEnded);

        var before = search.State.GetCopy();
        var decider = search.Decider;
        var bestValue = 0;
        foreach (var move in moves)
        {
            var child = search.Tree.AddChild(vertex, move, decider);
            search.Performe(move);
            var value = CalculateMove(child, moves.Length > 1 ? choicesLeft - 1 : choicesLeft, cancel);
            search.State.FullCopy(before);
            if (search.Tree[vertex].BestChild != InvalidID && !IsBetter(value, bestValue, decider))
                continue;
            search.Tree[vertex].BestChild = child;
            bestValue = value;
        }

        return bestValue;
    }
}

/// <summary>The same, with opponents who choose what is worst for the searching player.</summary>
internal sealed class MinMaxAlghoritm(AIAlghoritmerSkirmora search) : MaxMaxAlghotitm(search)
{
    protected override bool IsBetter(int value, int than, int decider) => Search.IsOwn(decider) ? value > than : value < than;
}

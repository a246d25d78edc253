/*
 * Repeats a fixed number of iterations from one deal: Select walks down and adds a vertex unless
 * the game ends first, Rollout plays on at random, and BackPropagation credits the result along
 * _path. All of them change the one shared state, so it is reset after each iteration. Calculate
 * then marks the most visited children as the chosen line.
 */
namespace Orvane.AI;

/// <summary>A plain Monte Carlo tree search in one deal, which counts nothing but wins and losses.</summary>
internal sealed class MonteCarloUCB1(AIAlghoritmerSkirmora search) : ISearchTreeAlghoritm
{
    private const int HowManyMonteIterations = 10_000;
    private const int SafeNumber = 200;
    private const double ExplorationParameter = 1.4;

    private readonly List<int> _path = [];

    private AIGameState State => search.State;
    private SearchTree Tree => search.Tree;

    public void Calculate(CancellationToken cancel)
    {
        search.Determinizator.DeterminizeNormal();
        var start = State.GetCopy();
        for (var iteration = 1; iteration <= HowManyMonteIterations; iteration++)
        {
            cancel.ThrowIfCancellationRequested();
            Select(iteration);
            BackPropagation(Rollout());
            State.FullCopy(start);
        }

        for (var vertex = SearchTree.Root; !State.GameEnded; search.Performe(Tree[vertex].MoveType))
        {
            vertex = Tree[vertex].BestChild = search.FindMostVisited(vertex, search.Generator.GeneratePosibleMove());
            if (vertex == InvalidID)
                return;
        }
    }

    /// <summary>Descends to the first move that was never tried.</summary>
    private void Select(int iteration)
    {
        _path.Clear();
        var untried = false;
        // The loop step runs after the vertex has moved on, so the path includes the added vertex
        // but not the root.
        for (var vertex = SearchTree.Root; !untried && !State.GameEnded; _path.Add(vertex))
        {
            var moves = search.Generator.GeneratePosibleMove();
            var (best, bestValue) = (InvalidID, double.MinValue);
            foreach (var child in Tree.Childs(vertex))
            {
                double visits = Tree[child].howManyTimesVisited;
                // A score of 4 in 10 visits at iteration 100 gives 0.4 + 1.4 * sqrt(4.6 / 10),
                // about 1.35.
                var value = Tree[child].scoreValue / visits + ExplorationParameter * Math.Sqrt(Math.Log(iteration) / visits);
                // Remove has to come first: it also strikes the moves of children with a lower
                // value, so that only untried moves remain.
                if (moves.Remove(Tree[child].MoveType) && value > bestValue)
                    (best, bestValue) = (child, value);
            }

            untried = moves.Count > 0;
            vertex = untried ? Tree.AddChild(vertex, moves[0], search.Decider) : best;
            search.Performe(Tree[vertex].MoveType);
        }
    }

    private int Rollout()
    {
        for (var steps = 0; steps <= SafeNumber && !State.GameEnded; steps++)
        {
            var moves = search.Generator.GeneratePosibleMove();
            search.Performe(moves[State.Random.Next(moves.Count)]);
        }

        return SkirmoraWinCondition.WinnerID(State, search.MainAIID);
    }

    private void BackPropagation(int winner)
    {
        foreach (var index in _path)
        {
            ref var vertex = ref Tree[index];
            vertex.howManyTimesVisited++;
            // Counted for the team of whoever chose the move, so Select can take the highest value
            // for either side. Without a winner only the visit counts, which draws the mean
            // towards 0.
            vertex.scoreValue += winner == InvalidID ? 0 : TeamOf(vertex.playerID) == winner ? 1 : -1;
        }
    }
}

namespace Orvane.AI;

/// <summary>A move of the chosen line.</summary>
/// <param name="IsForced">The simulation had no other, so the game may have passed it without a question.</param>
public readonly record struct PlannedMove(AIMoveTypeSkirmora Move, int Player, bool IsForced);

/// <summary>One search: a position as a player knows it, the tree that grows from it, and the line that is chosen in the end.</summary>
public sealed class AIAlghoritmerSkirmora
{
    /// <param name="truth">The state of the game, at a decision of the player.</param>
    /// <param name="learnt">The tree of the search that has led here, when nothing new has come to light since.</param>
    public AIAlghoritmerSkirmora(GameModel game, AIGameState truth, int player, AIStaticValues values, SearchTree? learnt = null)
    {
        var known = truth.GetCopy();
        AIVisibleCardsHelper.ComputeVisibleCardsForPlayer(game, known, player);
        MainAIID = player;
        Values = values;
        State = known.GetCopy();
        Generator = new SkirmoraPossibleMoveGenerator(State);
        Determinizator = new SkirmoraDeterminizatod(State, known, truth);
        Heuristics = new HeuristicManagerSkirmora(State, player, values);
        Tree = new SearchTree(player, values.Tries + (learnt?.Count ?? 0));
        if (learnt is not null)
            Tree.GoOnFrom(learnt);
    }

    public int MainAIID { get; }
    public AIStaticValues Values { get; }
    public SearchTree Tree { get; }

    /// <summary>By which the player values a position.</summary>
    public HeuristicValues Weights => Heuristics.Weights;

    /// <summary>How many moves were generated and played.</summary>
    public long MovesPlayed { get; private set; }

    /// <summary>What the iterations allocated, which should be nothing.</summary>
    public long BytesAllocated { get; internal set; }

    internal AIGameState State { get; }
    internal SkirmoraPossibleMoveGenerator Generator { get; }
    internal SkirmoraDeterminizatod Determinizator { get; }
    internal HeuristicManagerSkirmora Heuristics { get; }

    /// <summary>Who decides in the state as it stands.</summary>
    internal int Decider => State.Phases.CurrentGameState.VertexOwner;

    /// <returns>The chosen line up to the end of the action, or to the next choice that needs a search of its own.</returns>
    public List<PlannedMove> Calculate(CancellationToken cancel = default)
    {
        ISearchTreeAlghoritm algorithm = Values.Search switch
        {
            SearchKind.MaxMax => new MaxMaxAlghotitm(this),
            SearchKind.MinMax => new MinMaxAlghoritm(this),
            SearchKind.PlainMonteCarlo => new MonteCarloUCB1(this),
            _ => new SingleObservarionISMCTS(this),
        };
        algorithm.Calculate(cancel);
        return ReadLine();
    }

    /// <returns>The first move towards a win that nothing can prevent before the action is over, or null.</returns>
    public AIMoveTypeSkirmora? FindCertainWin() => new CertainWin(this).Find();

    /// <summary>The chosen line with its statistics: visits, times possible, score.</summary>
    public override string ToString()
    {
        var text = GetInfo(Tree[SearchTree.Root], "ROOT ", "rootNode");
        for (var vertex = Tree[SearchTree.Root].BestChild; vertex != InvalidID; vertex = Tree[vertex].BestChild)
            text += GetInfo(Tree[vertex], $"{Tree[vertex].MoveType}", IsOwn(Tree[vertex].playerID) ? "maxNode" : "minNode");
        return text;

        static string GetInfo(in AIVertex vertex, string move, string kind) =>
            $"|{move} {kind} mtci {vertex.howManyTimesVisited} {vertex.wasPossibleCount} {vertex.scoreValue}|";
    }

    internal bool IsOwn(int player) => TeamOf(player) == TeamOf(MainAIID);

    internal void Performe(AIMoveTypeSkirmora move)
    {
        MovesPlayed++;
        State.Performe(move);
    }

    /// <summary>Among the children that are possible now: the most visits, then the higher score, then the earlier one.</summary>
    /// <param name="moves">Loses those that have a child.</param>
    internal int FindMostVisited(int vertex, MoveList moves)
    {
        var best = InvalidID;
        foreach (var child in Tree.Childs(vertex))
        {
            if (moves.Remove(Tree[child].MoveType) && (best == InvalidID || Rank(child).CompareTo(Rank(best)) > 0))
                best = child;
        }

        return best;

        (int, long) Rank(int child) => (Tree[child].howManyTimesVisited, Tree[child].scoreValue);
    }

    private List<PlannedMove> ReadLine()
    {
        var line = new List<PlannedMove>();
        Determinizator.PerfectDeterminise();
        for (var vertex = Tree[SearchTree.Root].BestChild; vertex != InvalidID && !State.GameEnded; vertex = Tree[vertex].BestChild)
        {
            var move = Tree[vertex].MoveType;
            var moves = Generator.GeneratePosibleMove();
            if (move == END_ACTION || move == END_TURN || !moves.Contains(move) || moves.Count > 1 && Decider != MainAIID)
                break;
            line.Add(new PlannedMove(move, Decider, IsForced: moves.Count == 1));
            State.Performe(move);
            Tree.Follow(move);
        }

        return line;
    }
}

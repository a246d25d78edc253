namespace Orvane.AI;

/// <summary>
/// The opponent's search, a Monte Carlo tree search over information sets. Each iteration deals the hidden cards anew. Each try then
/// walks the one tree through the moves that this deal allows, adds a move, and values it by playing on at random.
/// </summary>
internal sealed class SingleObservarionISMCTS : ISearchTreeAlghoritm
{
    /// <summary>A boost nearer to the root than this is one that the player would really play now.</summary>
    private const int DepthOfRealBoosts = 4;

    /// <summary>A question gets at least this share of the tries, however much the tree knows about it already.</summary>
    private const float LeastShareOfTries = 0.25f;

    private readonly AIAlghoritmerSkirmora _search;
    private readonly AIStaticValues _values;
    private readonly AIGameState _state;
    private readonly AIGameState _saved;
    private readonly AIGameState _dealt;
    private readonly SearchTree _tree;
    private readonly SkirmoraVertexGenerator _vertexGenerator;
    private readonly FirstChoice _firstChoice;
    private readonly bool _startsInManeuver;
    private readonly float[] _logarithms;
    private readonly int[] _path;
    private int _depth;

    public SingleObservarionISMCTS(AIAlghoritmerSkirmora search)
    {
        _search = search;
        _values = search.Values;
        _state = search.State;
        _saved = _state.GetCopy();
        _dealt = _state.GetCopy();
        _tree = search.Tree;
        _firstChoice = new FirstChoice(_tree);
        _vertexGenerator = new SkirmoraVertexGenerator(_tree, _values.Tries, _values.NEW_CALCUL);
        _startsInManeuver = _state.Phases.CurrentGameState.GameState == GameState.Maneuver;
        _path = new int[_values.Tries + 2];
        _logarithms = new float[_values.Tries + 1];
        for (var count = 1; count <= _values.Tries; count++)
            _logarithms[count] = (float)Math.Log(count);
    }

    public void Calculate(CancellationToken cancel)
    {
        if (_search.FindCertainWin() is { } win)
        {
            _tree[SearchTree.Root].BestChild = _tree.AddChild(SearchTree.Root, win, _search.MainAIID);
            return;
        }

        _search.Determinizator.DeterminizeNormal();
        var answers = _search.Generator.GeneratePosibleMove().Count;
        Action<int> tryAnswers = iterations => Iterate(iterations, int.MaxValue, cancel);
        var share = Math.Max(LeastShareOfTries, 1 - (float)_tree[SearchTree.Root].howManyTimesVisited / _values.Tries);
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        _firstChoice.Try(answers, (int)(share * _values.MonteCarloWarmUpIterationCount), tryAnswers);
        Iterate((int)(share * _values.MonteCarloInterationCount), _values.ExpansionDeep, cancel);
        _search.BytesAllocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        SetBestMove();
    }

    private void Iterate(int iterations, int expansionDeep, CancellationToken cancel)
    {
        for (var i = 0; i < iterations; i++)
        {
            cancel.ThrowIfCancellationRequested();
            _search.Determinizator.DeterminizeNormal();
            _dealt.FullCopy(_state);
            for (var tries = 0; tries < _values.TriesPerDeal; tries++)
            {
                _state.FullCopy(_dealt);
                SelectAndExpand(expansionDeep);
                BackPropagate(FindValue());
            }
        }
    }

    private int FindValue()
    {
        // A finished game is valued like the end of a rollout; else a win in the tree would count less than one beyond it.
        if (_state.GameEnded)
            return _search.Heuristics.CalculateHeuristic(rollout: true);
        if (!_values.newHeuristicsCalculation && !_values.useRollout)
            return _search.Heuristics.CalculateHeuristic(rollout: false);
        Rollout();
        return _search.Heuristics.CalculateHeuristic(rollout: true);
    }

    private void SelectAndExpand(int expansionDeep)
    {
        _depth = 0;
        while (!_state.GameEnded)
        {
            var untried = _search.Generator.GeneratePosibleMove();
            var best = Select(_path[_depth], untried);

            // The player knows his top card, but plans with it only when he is about to draw it.
            if (_depth == 0 && best != InvalidID && _tree[best].MoveType != MANEUVER_START)
                _search.Determinizator.ShuffleFirstCardAtDraw(_search.MainAIID);
            if (untried.Count > 0 && _depth <= expansionDeep)
                Descend(Expand(untried));
            if (untried.Count > 0 || best == InvalidID)
                return;
            Descend(best);
        }
    }

    /// <param name="moves">Loses those that have a child.</param>
    private int Select(int vertex, MoveList moves)
    {
        var best = InvalidID;
        var bestValue = float.MinValue;
        foreach (var index in _tree.Childs(vertex))
        {
            ref var child = ref _tree[index];
            if (!moves.Remove(child.MoveType))
                continue;
            var value = vertex == SearchTree.Root && _firstChoice.IsOpen ? _firstChoice.UrgencyOf(index) : NodeVisitValue(child);
            if (value > bestValue)
                (best, bestValue) = (index, value);
            child.wasPossibleCount++;
        }

        return best;
    }

    private float NodeVisitValue(in AIVertex vertex)
    {
        var exploration = vertex.MoveType.Id == MoveId.Maneuver && vertex.MoveType != MANEUVER_START
            ? _values.MonteCarloManeuverExplorationParameter
            : _values.MonteCarloExplorationParameter;
        float visits = vertex.howManyTimesVisited;
        var logarithm = _logarithms[Math.Min(vertex.wasPossibleCount, _logarithms.Length - 1)];
        return vertex.MeanScore + exploration * MathF.Sqrt(logarithm / visits);
    }

    private int Expand(MoveList untried)
    {
        var move = untried[_state.Random.Next(untried.Count)];
        var child = _vertexGenerator.GenerateChild(_path.AsSpan(0, _depth + 1), move, _search.Decider, _startsInManeuver);
        _tree[child].wasPossibleCount++;
        return child;
    }

    private void Descend(int child)
    {
        _path[++_depth] = child;
        var move = _tree[child].MoveType;
        if (_depth < DepthOfRealBoosts && move.Id == MoveId.Maneuver && move[0] == BoostMark && move != MANEUVER_BOOST_CARD_NOBOOST)
            _state.Player(_search.Decider).boosted = true;
        _search.Performe(move);
    }

    private void Rollout()
    {
        for (var steps = 0; !_state.GameEnded; steps++)
        {
            var moves = _search.Generator.GeneratePosibleMove();
            if (moves.Count == 0 || steps > _values.RolloutBreakout && moves[0] == END_ACTION)
                return;
            var takesFirst = moves.Count == 1 || _values.useManeuverBoostInRollout && moves[0] == MANEUVER_BOOST_CARD_NOBOOST;
            _search.Performe(_values.newRollout ? FindGreedyMove(moves) : moves[takesFirst ? 0 : _state.Random.Next(moves.Count)]);
        }
    }

    private AIMoveTypeSkirmora FindGreedyMove(MoveList moves)
    {
        var sign = _search.IsOwn(_search.Decider) ? 1 : -1;
        var (best, bestValue) = (moves[0], int.MinValue);
        _saved.FullCopy(_state);
        for (var i = 0; i < moves.Count; i++)
        {
            _search.Performe(moves[i]);
            var value = sign * _search.Heuristics.CalculateHeuristic(rollout: false);
            if (value > bestValue)
                (best, bestValue) = (moves[i], value);
            _state.FullCopy(_saved);
        }

        return best;
    }

    /// <summary>
    /// Idling beside a target looks foolish, and so does walking away and back. So a player rather attacks with his last action, or goes
    /// somewhere, and a fighter who would walk back stays or goes elsewhere, when that is worth nearly as much.
    /// </summary>
    private int FindLessFoolish(int vertex, int best)
    {
        const float nearly = 60, nearlyInIdleTurn = 300;
        const int shareOfTries = 30;
        var chosen = _tree[best].MoveType;
        var isIdleTurn = _state.Turn is { movesLeft: 1, HadCard: false };
        var idles = chosen == MANEUVER_START && _state.Turn.movesLeft == 1;
        var leadsBack = IsStep(chosen) && _state.Fighter(chosen[1]).startFieldID == chosen[0];
        var leadsNowhere = isIdleTurn && (leadsBack || IsStay(chosen) && HasStoodStillBesideTarget());
        var (found, least) = (best, _tree[best].MeanScore - (leadsNowhere ? nearlyInIdleTurn : nearly));
        var possible = _search.Generator.GeneratePosibleMove();
        foreach (var child in _tree.Childs(vertex))
        {
            ref var other = ref _tree[child];
            if (IsWiser(other.MoveType) && other.MeanScore >= least
                && other.howManyTimesVisited >= _tree[best].howManyTimesVisited / shareOfTries && possible.Contains(other.MoveType))
                (found, least) = (child, other.MeanScore);
        }

        return found;

        bool IsWiser(AIMoveTypeSkirmora move) => idles
            ? move.Id == MoveId.Attack
            : move != chosen && (leadsBack && IsStay(move) || leadsNowhere && IsStep(move)) && move[1] == chosen[1];
    }

    private static bool IsStay(AIMoveTypeSkirmora move) => move.Id == MoveId.Maneuver && move[0] == StayMark;

    private static bool IsStep(AIMoveTypeSkirmora move) => move.Id == MoveId.Maneuver && move[0] >= 0;

    /// <summary>Nobody of the player's has moved in this turn, and an enemy could have been attacked.</summary>
    private bool HasStoodStillBesideTarget()
    {
        var hasTarget = false;
        foreach (var fighter in new Bits(_state.Standing(_state.Turn.turnOwner)))
        {
            if (_state.Fighter(fighter).currentFieldID != _state.Fighter(fighter).startFieldID)
                return false;
            hasTarget |= _state.GetAllEnemyInRange(fighter) != 0;
        }

        return hasTarget;
    }

    /// <summary>Along the path of this iteration, for a shared vertex has several parents.</summary>
    private void BackPropagate(int value)
    {
        if (!_values.MaxPointHeur)
            value = Math.Sign(value);
        for (var depth = 0; depth <= _depth; depth++)
        {
            ref var vertex = ref _tree[_path[depth]];
            vertex.howManyTimesVisited++;
            vertex.scoreValue += _search.IsOwn(vertex.playerID) ? value : -value;
        }
    }

    /// <summary>
    /// Walks the true deal. The line ends before a choice whose moves were not all tried, or before any: that one gets a search of its
    /// own. Only how a fighter leaves the doors belongs to his move.
    /// </summary>
    private void SetBestMove()
    {
        _search.Determinizator.PerfectDeterminise();
        for (var vertex = SearchTree.Root; !_state.GameEnded;)
        {
            var untried = _search.Generator.GeneratePosibleMove();
            var best = _search.FindMostVisited(vertex, untried);
            var isOpen = untried.Count > 0 || _values.SearchesEachChoice && _state.Phases.CurrentGameState.GameState != GameState.Doors;
            if (best == InvalidID || vertex != SearchTree.Root && isOpen)
                return;
            best = FindLessFoolish(vertex, best);
            _tree[vertex].BestChild = best;
            _state.Performe(_tree[best].MoveType);
            vertex = best;
        }
    }
}

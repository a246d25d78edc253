namespace Orvane.AI;

/// <summary>Answers by the line of a search, and searches again whenever the line runs out or no longer fits the game.</summary>
/// <param name="searched">Is shown each search when it is over.</param>
public sealed class AILogicAnswerer(
    GameModel game, int playerID, AIStaticValues values, Action<AIAlghoritmerSkirmora>? searched, CancellationToken cancel) : IAnswerer
{
    private Queue<PlannedMove> _line = [];
    private IEnumerator<PerformedActionData_core>? _answersOfMove;

    /// <summary>Within a movement nothing new comes to light, so the next search goes on with the tree of the last one.</summary>
    private SearchTree? _learnt;

    public GameModel GameModel => game;

    // Many moves need no search at all.
    private MoveAnswers Answers => field ??= new MoveAnswers(game, new AIGameStateFactory(game), values.BOOST);

    public PerformedActionData_core? GetAnswer()
    {
        if (PlainAnswers.For(game) is { } plain)
        {
            DropLine();
            return plain;
        }

        // A line may consist of moves that the game isn't told, as of fighters who stay. Then the next one starts behind them.
        var answer = FollowLine();
        for (var unspoken = -1; answer is null && Answers.Unspoken.Count > unspoken; answer = FollowLine())
        {
            unspoken = Answers.Unspoken.Count;
            _line = new Queue<PlannedMove>(Search());
        }

        return answer;
    }

    private PerformedActionData_core? FollowLine()
    {
        while (_answersOfMove?.MoveNext() != true)
        {
            _answersOfMove = null;
            if (!_line.TryDequeue(out var planned))
                return null;
            if (planned.Player != playerID)
                continue;
            _answersOfMove = Answers.For(planned.Move, _line.FirstOrDefault().Move)?.GetEnumerator();
            if (_answersOfMove is null && !planned.IsForced)
                DropLine();
        }

        var answer = _answersOfMove.Current;
        if (game.IsActionLegal(answer) == ActionStatus_core.Ok)
            return answer;
        DropLine();
        return null;
    }

    private List<PlannedMove> Search()
    {
        var state = Answers.BuildRoot();
        if (new SkirmoraPossibleMoveGenerator(state).GeneratePosibleMove() is { Count: 1 } moves)
        {
            _learnt?.Follow(moves[0]);
            return [new PlannedMove(moves[0], playerID, IsForced: true)];
        }

        var search = new AIAlghoritmerSkirmora(game, state, playerID, values, game.CurrentMovementData is null ? null : _learnt);
        var line = search.Calculate(cancel);
        _learnt = search.Tree;
        searched?.Invoke(search);
        return line;
    }

    private void DropLine()
    {
        _line.Clear();
        _learnt = null;
        _answersOfMove = null;
    }
}

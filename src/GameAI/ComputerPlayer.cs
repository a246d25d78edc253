namespace Orvane.AI;

/// <summary>The computer opponent in a game without a window. It plays at the strength of its seat.</summary>
public sealed class ComputerPlayer : IDecider
{
    private readonly List<ComputedMove> _fallbacks = [];
    private ComputedMove? _move;

    /// <inheritdoc cref="AIAlghoritmerFasada.Values"/>
    public AIStaticValues? Values { get; init; }

    /// <inheritdoc cref="AIAlghoritmerFasada.Searched"/>
    public Action<AIAlghoritmerSkirmora>? Searched { get; init; }

    public int Searches { get; private set; }

    /// <summary>The moves that the search failed to find. There should be none.</summary>
    public IReadOnlyList<ComputedMove> Fallbacks => _fallbacks;

    /// <summary>The game as it stood when the first of those moves was asked for.</summary>
    public GameModel? FirstFailedPosition { get; private set; }

    public PerformedActionData_core? Decide(GameModel game, IReadOnlyList<ExpectedActionData_core> expected)
    {
        if (AnswerAt(game.Timeline.DoneActions.Count) is { } planned)
            return planned;
        _move = new AIAlghoritmerFasada(game) { Values = Values, Searched = Count }.ComputeMove(expected[0].OwnerPlayerId);
        if (_move.Fallback != Fallback.None)
        {
            _fallbacks.Add(_move);
            FirstFailedPosition ??= game.GetCopy();
        }

        return AnswerAt(game.Timeline.DoneActions.Count);
    }

    /// <summary>The move holds the automatic answers too, which the game has given itself in between.</summary>
    private PerformedActionData_core? AnswerAt(int step) => _move?.Move.Actions.Where((_, i) => _move.Steps[i] == step).FirstOrDefault();

    private void Count(AIAlghoritmerSkirmora search)
    {
        Searches++;
        Searched?.Invoke(search);
    }
}

namespace Orvane.AI;

/// <summary>Lists what the current phase of a state offers. The rules refuse none of these moves, though they may allow more.</summary>
public sealed class SkirmoraPossibleMoveGenerator(AIGameState state)
{
    private readonly MoveList _moves = new();

    /// <returns>The generator's own list, which the next call fills anew.</returns>
    public MoveList GeneratePosibleMove()
    {
        var phase = state.Phases.CurrentGameState;
        _moves.Clear();
        Decisions.Of(phase.GameState).AddPossiblility(state, phase, _moves);
        return _moves;
    }
}

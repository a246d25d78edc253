namespace Orvane.AI;

/// <summary>The simulation and the game have gone different ways.</summary>
internal sealed class DifferenceException(string message) : Exception(message);

/// <summary>What the game left to chance or worked out in its fights, in order. The game runs ahead of the simulation.</summary>
internal sealed class GameRecord
{
    public List<int> RandomDiscards { get; } = [];
    public List<(int Attack, int Defence, int Winner)> Fights { get; } = [];
}

/// <summary>
/// A simulated state that plays along with a game: it discards what the game discarded, and has to fight the same fights.
/// </summary>
internal sealed class FollowingState : Chance
{
    private readonly GameRecord _record;
    private readonly SkirmoraPossibleMoveGenerator _generator;
    private int _discards;
    private int _fights;

    public FollowingState(AIGameState state, GameRecord record) : base(seed: 0)
    {
        State = state;
        state.Random = this;
        Origin = state.Phases.CurrentGameState.GameState;
        _record = record;
        _generator = new SkirmoraPossibleMoveGenerator(state);
        _discards = record.RandomDiscards.Count;
        _fights = record.Fights.Count;
    }

    public AIGameState State { get; }

    /// <summary>The phase at which it was built.</summary>
    public GameState Origin { get; }
    public GameStateStruct Phase => State.Phases.CurrentGameState;
    public AIMoveTypeSkirmora[] Moves => State.GameEnded ? [] : _generator.GeneratePosibleMove().ToArray();

    public override int PickDiscard(int player, uint hand)
    {
        var card = _record.RandomDiscards.ElementAtOrDefault(_discards++);
        if (_discards > _record.RandomDiscards.Count || FindCardOwner(card) != player || (State.Cards[card].Copies & hand) == 0)
            throw new DifferenceException($"player {player} discards at random what he didn't in the game");
        return State.Cards.TakeCopy(card, ref hand);
    }

    public void Play(AIMoveTypeSkirmora move)
    {
        var isResolution = Phase.GameState == GameState.Battle;
        var (attack, defence) = isResolution ? (State.AttackValue, State.DefenceValue) : default;
        State.Performe(move);
        if (StateComparison.FindContradiction(State) is { } contradiction)
            throw new GameFaultException($"After {move} {contradiction}.");
        if (!isResolution)
            return;
        var (simulated, real) = ((attack, defence, (int)State.Battle.winnerID), _record.Fights.ElementAtOrDefault(_fights++));
        if (simulated != real)
            throw new DifferenceException($"values and winner are {simulated} in the simulation and {real} in the game");
    }

    /// <summary>Plays the moves without an alternative, until the given move is offered or there is a choice.</summary>
    public void CatchUp(AIMoveTypeSkirmora wanted = default)
    {
        while (Moves is [var only] && only != wanted)
            Play(only);
    }
}

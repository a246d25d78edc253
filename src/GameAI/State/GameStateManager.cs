namespace Orvane.AI;

/// <summary>What can come up in a simulated game: a decision, or from <see cref="Effect"/> on a step that follows by itself.</summary>
public enum GameState : byte
{
    DispatchFighters, AliceSpecial, Personality, DealFighterDamage, DraculaSpecial, Action, EndAction, BigfootSpecial, EndTurn,
    Maneuver, Doors, MoveFog, WingedFrenzy, HotForTheBattle, RaveningSeduction,
    BoostAttack, Defensive, BattleImmidietly, BattleBefore, Battle, BattleAfter, Beastform, DoMyBidding,
    Discard, Prophecy, Options, SelectOpponent, StealFromTheRich, NameValue, ConfirmSuspicion, RestlessSpirits,
    Effect, StartTurn, RobinSpecial, SeductionDamage, FinishFight, FinishScheme,
}

/// <summary>A phase and the player who acts in it.</summary>
/// <param name="Argument">What the phase is about: an effect, a card, a fighter; each phase tells.</param>
public readonly record struct GameStateStruct(GameState GameState, sbyte VertexOwner, short Argument)
{
    public GameStateStruct(GameState state, int owner, int argument = InvalidID) : this(state, (sbyte)owner, (short)argument)
    {
    }
}

/// <summary>The phases still to be played. What is added last is played first.</summary>
public struct GameStateManager
{
    private Slots _phases;
    private byte _count;

    public readonly GameStateStruct CurrentGameState => _phases[_count - 1];

    public void AddAsCurrent(GameStateStruct phase) => _phases[_count++] = phase;

    public void AddAsCurrent(GameState state, int owner, int argument = InvalidID) =>
        _phases[_count++] = new GameStateStruct(state, owner, argument);

    /// <summary>Lets the effects come up in their order.</summary>
    public void AddEffects(AICardEffect[] effects, int owner)
    {
        for (var i = effects.Length - 1; i >= 0; i--)
            AddAsCurrent(GameState.Effect, owner, effects[i].Id);
    }

    /// <summary>The next phase of a kind, when one is to come.</summary>
    public readonly GameStateStruct? Find(GameState state)
    {
        for (var i = _count - 1; i >= 0; i--)
        {
            if (_phases[i].GameState == state)
                return _phases[i];
        }

        return null;
    }

    public GameStateStruct EndCurrentGameState() => _phases[--_count];

    /// <summary>The set-up of four players is the longest list.</summary>
    [InlineArray(48)]
    private struct Slots
    {
        private GameStateStruct _first;
    }
}

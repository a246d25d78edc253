/*
 * Links a phase of the game to the object that lists its moves and performs the chosen one.
 * Decisions.Of finds that object, AddPossiblility fills a list, and Performe applies one move from
 * it to the state. What has to last from one call to the next lives in the state or in the phase's
 * argument, not in the decision.
 */
namespace Orvane.AI;

/// <summary>
/// One kind of decision: the moves that its phase offers, and what each of them does. It keeps nothing, so searches share it.
/// </summary>
internal abstract class Decision
{
    /// <summary>
    /// Moves are appended and the list is not cleared here. It has to arrive empty, because some
    /// decisions read its Count to see whether they have offered anything.
    /// </summary>
    public abstract void AddPossiblility(AIGameState state, GameStateStruct phase, MoveList moves);

    /// <param name="phase">Already ended; a decision that goes on adds it again.</param>
    public abstract void Performe(AIGameState state, GameStateStruct phase, AIMoveTypeSkirmora move);
}

/// <summary>The decision of each phase.</summary>
internal static class Decisions
{
    /// <summary>
    /// The phase's number is the index, so the values below GameState.Effect must run from 0
    /// without gaps or duplicates. A new phase in that range needs a case in Create, or the
    /// exception there makes the initialisation of this type fail.
    /// </summary>
    private static readonly Decision[] ByPhase = [.. Enum.GetValues<GameState>().Where(phase => phase < GameState.Effect).Select(Create)];

    /// <summary>
    /// Phases from GameState.Effect upwards have no entry, and asking for one runs past the end of
    /// the array.
    /// </summary>
    public static Decision Of(GameState phase) => ByPhase[(int)phase];

    private static Decision Create(GameState phase) => phase switch
    {
        GameState.DispatchFighters => new DispatchDecision(),
        GameState.AliceSpecial => new FormDecision(MoveId.AliceSize),
        GameState.Personality => new FormDecision(MoveId.Personality),
        GameState.DealFighterDamage => new DamageDecision(drawsCard: false),
        GameState.DraculaSpecial => new DamageDecision(drawsCard: true),
        GameState.Action => new ActionDecision(),
        GameState.EndAction => new EndActionDecision(),
        GameState.BigfootSpecial => new BigfootDecision(),
        GameState.EndTurn => new EndTurnDecision(),
        GameState.Maneuver => new ManeuverDecision(),
        GameState.Doors => new DoorsDecision(),
        GameState.MoveFog => new MoveFogDecision(),
        GameState.WingedFrenzy => new RespawnDecision(),
        GameState.HotForTheBattle => new HotForTheBattleDecision(),
        GameState.RaveningSeduction => new RaveningSeductionDecision(),
        GameState.BoostAttack => new BoostAttackDecision(),
        GameState.Defensive => new DefenceDecision(),
        GameState.BattleImmidietly => new BattleMoment(1, card => card.immediately),
        GameState.BattleBefore => new BattleMoment(2, card => card.beforeCombat),
        GameState.BattleAfter => new BattleMoment(3, card => card.afterCombat),
        GameState.Battle => new EndBattleDecision(),
        GameState.Beastform => new BeastformDecision(),
        GameState.DoMyBidding => new DoMyBiddingDecision(),
        GameState.Discard => new DiscardDecision(),
        GameState.Prophecy => new ProphecyDecision(),
        GameState.Options => new OptionsDecision(),
        GameState.SelectOpponent => new SelectOpponentDecision(),
        GameState.StealFromTheRich => new StealFromTheRichDecision(),
        GameState.NameValue => new NameValueDecision(),
        GameState.ConfirmSuspicion => new ConfirmSuspicionDecision(),
        GameState.RestlessSpirits => new RestlessSpiritsDecision(),
        _ => throw new ArgumentOutOfRangeException(nameof(phase), phase, "Nobody decides in this phase."),
    };
}

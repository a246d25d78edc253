/*
 * Turns a role in the present fight into a concrete fighter and queues that fighter's defeat. The
 * expectation carries the role and the performing method resolves it through GetFighterID, so the
 * fighter is looked up when the action runs and not when the expectation is made. The defeat
 * itself is left to the DefeatFighterEAD added to the timeline.
 */
namespace Orvane.Logic;

/// <summary>Defeats a fighter of the present fight outright.</summary>
public sealed class DefeatFighterTriggerEAD(DefeatFighterTriggerEAD.FighterType fighterToKill, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public enum FighterType
    {
        Attacker = 0,
        Deffender = 1,
        /// <summary>
        /// Relative to the owner of the expectation: GetFighterID takes the side against
        /// OwnerPlayerId, which may be attacker or defender.
        /// </summary>
        BattleOpponent = 2,
    }

    public FighterType FighterToKill { get; private set; } = fighterToKill;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterToKill = f.Value(nameof(FighterToKill), FighterToKill);
    }
}

public sealed class DefeatFighterTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DefeatFighterTriggerPAD(DefeatFighterTriggerPAD pad)
    {
        var fighterID = GetFighterID(Answered<DefeatFighterTriggerEAD>());
        // Covers a fighter that can't be found as well as one already down; either way nothing is
        // queued and the action still succeeds.
        if (GetFighterOfId(fighterID) is not { IsAlive: true })
            return ActionStatus_core.Ok;
        // The other side of the fight is named as the source: if the defender falls it is the
        // attacker, otherwise the defender.
        var source = CurrentFightInfo!.Defender?.FighterID == fighterID ? CurrentFightInfo.Attacker : CurrentFightInfo.Defender;
        Timeline.AddEAD(new DefeatFighterEAD(fighterID,
            new(DamageSource.DamageSourceType.ConcreteFighter, source?.FighterID ?? FighterID.Invalid), fighterID.PlayerID));
        return ActionStatus_core.Ok;
    }

    /// <summary>The fighter of the present fight that a card will defeat.</summary>
    public FighterID GetFighterID(DefeatFighterTriggerEAD? defeatFighterTriggerEAD) => defeatFighterTriggerEAD?.FighterToKill switch
    {
        DefeatFighterTriggerEAD.FighterType.Attacker => CurrentFightInfo?.Attacker?.FighterID,
        DefeatFighterTriggerEAD.FighterType.Deffender => CurrentFightInfo?.Defender?.FighterID,
        DefeatFighterTriggerEAD.FighterType.BattleOpponent => GetFightSideAgainst(defeatFighterTriggerEAD.OwnerPlayerId)?.FighterID,
        _ => null,
    } ?? FighterID.Invalid;
}

/*
 * Carries out a recovery whose amount and fighter were settled beforehand by one of the recovery
 * triggers. The legality check makes sure the fighter exists, then the performing method raises
 * its health through SetHealthWithRAD.
 */
namespace Orvane.Logic;

/// <summary>Gives health back to a fighter.</summary>
public sealed class RecoverHealthEAD(int effectTargetPlayerID, int howMuch, FighterID fighterID) : EffectEAD(effectTargetPlayerID)
{
    public int HowMuch { get; private set; } = howMuch;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class RecoverHealthPAD : EffectPAD
{
    public RecoverHealthPAD(int effectTargetPlayerID) => AddComponent(new EffectTargetPlayerIDComponent(effectTargetPlayerID));
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_RecoverHealthPAD(RecoverHealthPAD pad) =>
        GetFighterOfId(Expected<RecoverHealthEAD>(pad).FighterID) is null ? ActionStatus.WrongFighter : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_RecoverHealthPAD(RecoverHealthPAD pad)
    {
        var recovery = Answered<RecoverHealthEAD>();
        // The null check was done in isActionLegal_RecoverHealthPAD, which has to pass first.
        var fighter = GetFighterOfId(recovery.FighterID)!;
        // Capped again here, as the triggers don't all cap the amount: with 4 of 15 health and an
        // amount of 16, the sum is 20 and the fighter ends at 15.
        SetHealthWithRAD(fighter, Math.Min(fighter.MaxHitPoints, fighter.HitPointsLeft + recovery.HowMuch));
        return ActionStatus_core.Ok;
    }
}

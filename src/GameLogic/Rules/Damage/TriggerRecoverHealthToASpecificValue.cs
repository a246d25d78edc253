/*
 * Works out how much a fighter lacks to reach a given health and queues that as a normal recovery.
 * The player comes from the effect's target component, since the expectation itself belongs to the
 * controller.
 */
namespace Orvane.Logic;

/// <summary>Brings a fighter's health up to a fixed value.</summary>
public sealed class TriggerRecoverHealthToASpecificValueEAD(int effectTargetPlayerID, HealthRecoveryTarget target, int value)
    : EffectEAD(effectTargetPlayerID)
{
    public HealthRecoveryTarget Target { get; private set; } = target;
    public int Value { get; private set; } = value;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
        Value = f.Value(nameof(Value), Value);
    }
}

public sealed class TriggerRecoverHealthToASpecificValuePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_TriggerRecoverHealthToASpecificValuePAD(TriggerRecoverHealthToASpecificValuePAD pad) =>
        Expected<TriggerRecoverHealthToASpecificValueEAD>(pad).Target == HealthRecoveryTarget.Invalid
            ? ActionStatus_core.InvalidEnumValue
            : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_TriggerRecoverHealthToASpecificValuePAD(TriggerRecoverHealthToASpecificValuePAD pad)
    {
        var trigger = Answered<TriggerRecoverHealthToASpecificValueEAD>();
        var playerID = GetEffectTargetPlayerID(trigger);
        // Unlike RecoverHealthTriggerPAD, which passes quietly, this reports WrongFighter when
        // nobody fits.
        if (FindFighterToRecover(trigger.Target, playerID) is not { } fighter)
            return ActionStatus.WrongFighter;
        // With 4 health and a value of 7, a recovery of 3 is queued; at 7 or more nothing happens,
        // so health is never lowered here. A value above the maximum is cut down when the recovery
        // is performed.
        if (fighter.HitPointsLeft < trigger.Value)
            Timeline.AddEAD(new RecoverHealthEAD(playerID, trigger.Value - fighter.HitPointsLeft, fighter.fighterID));
        return ActionStatus_core.Ok;
    }
}

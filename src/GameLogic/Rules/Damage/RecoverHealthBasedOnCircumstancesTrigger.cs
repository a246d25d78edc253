/*
 * Heals a fighter by the number of opponents standing next to it. The target is found with
 * FindFighterToRecover, its neighbouring spaces are searched with GetOpponenFightersInFields, and
 * the count goes to AddRecovery, which caps it and queues a RecoverHealthEAD. Health doesn't
 * change until that expectation is answered.
 */
namespace Orvane.Logic;

/// <summary>Recovers as much health as the circumstances give.</summary>
public sealed class RecoverHealthBasedOnCircumstancesTriggerEAD(
    int ownerId, HealthRecoveryTarget healthRecoveryTarget, RecoverHealthCircumstancesType recoverHealthCircumstancesType,
    int healingModifier)
    : ExpectedActionData_core(ownerId)
{
    public HealthRecoveryTarget HealthRecoveryTarget { get; private set; } = healthRecoveryTarget;
    public RecoverHealthCircumstancesType RecoverHealthCircumstancesType { get; private set; } = recoverHealthCircumstancesType;
    public int HealingModifier { get; private set; } = healingModifier;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HealthRecoveryTarget = f.Value(nameof(HealthRecoveryTarget), HealthRecoveryTarget);
        RecoverHealthCircumstancesType = f.Value(nameof(RecoverHealthCircumstancesType), RecoverHealthCircumstancesType);
        HealingModifier = f.Value(nameof(HealingModifier), HealingModifier);
    }
}

public sealed class RecoverHealthBasedOnCircumstancesTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// An Invalid target or circumstance is refused with Unknown before anything is performed.
    /// </summary>
    internal ActionStatus_core isActionLegal_RecoverHealthBasedOnCircumstancesTriggerPAD(RecoverHealthBasedOnCircumstancesTriggerPAD pad)
    {
        var trigger = Expected<RecoverHealthBasedOnCircumstancesTriggerEAD>(pad);
        return trigger.HealthRecoveryTarget == HealthRecoveryTarget.Invalid
            || trigger.RecoverHealthCircumstancesType == RecoverHealthCircumstancesType.Invalid
                ? ActionStatus_core.Unknown
                : ActionStatus_core.Ok;
    }

    internal ActionStatus_core performAction_RecoverHealthBasedOnCircumstancesTriggerPAD(RecoverHealthBasedOnCircumstancesTriggerPAD pad)
    {
        var target = Answered<RecoverHealthBasedOnCircumstancesTriggerEAD>().HealthRecoveryTarget;
        // The pattern needs a fighter with at least one space, since neighbours are taken from its
        // first space; a fighter off the board recovers nothing.
        if (FindFighterToRecover(target, pad.OwnerPlayerId) is { PlacesOnBoard: [var place, ..] } fighter)
            AddRecovery(fighter, GetOpponenFightersInFields(pad.OwnerPlayerId, GetNeighboursOf(place)).Count);
        return ActionStatus_core.Ok;
    }
}

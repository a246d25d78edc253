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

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

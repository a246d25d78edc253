namespace Orvane.Logic;

/// <summary>Works out who recovers health.</summary>
public sealed class RecoverHealthTriggerEAD(int ownerId, int howMuch, HealthRecoveryTarget target) : ExpectedActionData_core(ownerId)
{
    public int HowMuch { get; private set; } = howMuch;
    public HealthRecoveryTarget Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMuch = f.Value(nameof(HowMuch), HowMuch);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class RecoverHealthTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

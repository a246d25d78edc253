namespace Orvane.Logic;

/// <summary>Lets a player draw some cards.</summary>
public sealed class DrawCardTriggerEAD(Target target, int howMany, int ownerId) : ExpectedActionData_core(ownerId)
{
    public Target Target { get; private set; } = target;
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class DrawCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

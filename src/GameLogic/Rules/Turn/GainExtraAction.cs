namespace Orvane.Logic;

/// <summary>Gives the player further actions in this turn.</summary>
public sealed class GainExtraActionEAD(int howMany, int ownerId) : ExpectedActionData_core(ownerId)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class GainExtraActionPAD(int ownerId) : PerformedActionData_core(ownerId);

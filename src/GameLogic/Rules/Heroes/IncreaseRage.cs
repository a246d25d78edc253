namespace Orvane.Logic;

/// <summary>Gives a player's fighter rage.</summary>
public sealed class IncreaseRageEAD(int howMany, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class IncreaseRagePAD : EffectPAD;

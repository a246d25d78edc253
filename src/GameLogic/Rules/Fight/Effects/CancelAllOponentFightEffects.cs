namespace Orvane.Logic;

/// <summary>Cancels everything the opponent's card would still do.</summary>
public sealed class CancelAllOponentFightEffectsEAD(Target target, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class CancelAllOponentFightEffectsPAD : EffectPAD;

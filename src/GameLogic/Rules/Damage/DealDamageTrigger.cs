namespace Orvane.Logic;

/// <summary>Works out whom the damage of an effect hits.</summary>
public sealed class DealDamageTriggerEAD(Damage dmg, Target target, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public Damage Dmg { get; private set; } = dmg;
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Dmg = f.Value(nameof(Dmg), Dmg);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class DealDamageTriggerPAD : EffectPAD;

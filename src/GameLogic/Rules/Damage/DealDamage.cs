namespace Orvane.Logic;

/// <summary>Takes health from a fighter.</summary>
public sealed class DealDamageEAD(int damage, FighterID fighterID, DamageSource damageSource, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID)
{
    public int Damage { get; private set; } = damage;

    /// <summary>Who is hurt.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public DamageSource DamageSource { get; private set; } = damageSource;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Damage = f.Value(nameof(Damage), Damage);
        FighterID = f.Value(nameof(FighterID), FighterID);
        DamageSource = f.Value(nameof(DamageSource), DamageSource);
    }
}

public sealed class DealDamagePAD : EffectPAD;

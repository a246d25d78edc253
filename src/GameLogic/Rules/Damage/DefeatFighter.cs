namespace Orvane.Logic;

/// <summary>Takes a defeated fighter off the board.</summary>
public sealed class DefeatFighterEAD(FighterID fighterToRemove, DamageSource damageSource, int ownerId) : ExpectedActionData_core(ownerId)
{
    public FighterID FighterToRemove { get; private set; } = fighterToRemove;

    /// <summary>Read by the statistics.</summary>
    public DamageSource DamageSource { get; private set; } = damageSource;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterToRemove = f.Value(nameof(FighterToRemove), FighterToRemove);
        DamageSource = f.Value(nameof(DamageSource), DamageSource);
    }
}

public sealed class DefeatFighterPAD(int ownerId) : PerformedActionData_core(ownerId);

namespace Orvane.Logic;

/// <summary>The fighter that takes the damage.</summary>
public sealed class SelectFighterToDealDamageEAD(IReadOnlyList<FighterID> fighters, int dealDamage, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public IReadOnlyList<FighterID> Fighters { get; private set; } = fighters;
    public int DealDamage { get; private set; } = dealDamage;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighters = f.List(nameof(Fighters), Fighters);
        DealDamage = f.Value(nameof(DealDamage), DealDamage);
    }
}

public sealed class SelectFighterToDealDamagePAD(FighterID fighterID, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

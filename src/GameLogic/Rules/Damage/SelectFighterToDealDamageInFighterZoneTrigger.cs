namespace Orvane.Logic;

/// <summary>Works out whom a fighter can hurt in its zone.</summary>
public sealed class SelectFighterToDealDamageInFighterZoneTriggerEAD(
    FighterID fighterID, int dealDamage, int ownerId, FighterAffiliation targetFighterAffiliation)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>Whose zone counts; may stand for the fighter who plays the scheme.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public int DealDamage { get; private set; } = dealDamage;
    public FighterAffiliation TargetFighterAffiliation { get; private set; } = targetFighterAffiliation;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        DealDamage = f.Value(nameof(DealDamage), DealDamage);
        TargetFighterAffiliation = f.Value(nameof(TargetFighterAffiliation), TargetFighterAffiliation);
    }
}

public sealed class SelectFighterToDealDamageInFighterZoneTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

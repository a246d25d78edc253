namespace Orvane.Logic;

/// <summary>Works out where a fighter that had vanished comes back.</summary>
public sealed class SelectNewPositionTriggerEAD(FighterID fighterID, FighterType fighterType, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public FighterType FighterType { get; private set; } = fighterType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        FighterType = f.Value(nameof(FighterType), FighterType);
    }
}

public sealed class SelectNewPositionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

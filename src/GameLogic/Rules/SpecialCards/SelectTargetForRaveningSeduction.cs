namespace Orvane.Logic;

/// <summary>Ravening Seduction: the fighter that is lured.</summary>
public sealed class SelectTargetForRaveningSeductionEAD(int ownerId, IReadOnlyList<FighterID> availableTargetsIDs)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> AvailableTargetsIDs { get; private set; } = availableTargetsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableTargetsIDs = f.List(nameof(AvailableTargetsIDs), AvailableTargetsIDs);
    }
}

public sealed class SelectTargetForRaveningSeductionPAD(int ownerId, FighterID selectedTargetID) : PerformedActionData_core(ownerId)
{
    public FighterID SelectedTargetID { get; private set; } = selectedTargetID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedTargetID = f.Value(nameof(SelectedTargetID), SelectedTargetID);
    }
}

namespace Orvane.Logic;

/// <summary>Opens or closes a door beside the moving fighter.</summary>
public sealed class ChangeDoorStateEAD(int ownerId, IReadOnlyList<int> lineIdsWithDoors) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> LineIdsWithDoors { get; private set; } = lineIdsWithDoors;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        LineIdsWithDoors = f.List(nameof(LineIdsWithDoors), LineIdsWithDoors);
    }
}

public sealed class ChangeDoorStatePAD(int ownerId, int selectedLineId) : PerformedActionData_core(ownerId)
{
    public int SelectedLineId { get; private set; } = selectedLineId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedLineId = f.Value(nameof(SelectedLineId), SelectedLineId);
    }
}

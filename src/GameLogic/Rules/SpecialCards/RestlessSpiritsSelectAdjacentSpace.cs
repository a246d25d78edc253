namespace Orvane.Logic;

/// <summary>Restless Spirits: the space beside the first that is struck too.</summary>
public sealed class RestlessSpiritsSelectAdjacentSpaceEAD(int ownerId, int selectedSpaceId, IReadOnlyList<int> availableSpaces)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>The first space.</summary>
    public int SelectedSpaceId { get; private set; } = selectedSpaceId;

    public IReadOnlyList<int> AvailableSpaces { get; private set; } = availableSpaces;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedSpaceId = f.Value(nameof(SelectedSpaceId), SelectedSpaceId);
        AvailableSpaces = f.List(nameof(AvailableSpaces), AvailableSpaces);
    }
}

public sealed class RestlessSpiritsSelectAdjacentSpacePAD(int ownerId, int selectedSpaceId) : PerformedActionData_core(ownerId)
{
    public int SelectedSpaceId { get; private set; } = selectedSpaceId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedSpaceId = f.Value(nameof(SelectedSpaceId), SelectedSpaceId);
    }
}

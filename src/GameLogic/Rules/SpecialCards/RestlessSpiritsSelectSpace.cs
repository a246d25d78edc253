namespace Orvane.Logic;

/// <summary>Restless Spirits: the first space that is struck.</summary>
public sealed class RestlessSpiritsSelectSpaceEAD(int ownerId, IReadOnlyList<int> availableSpaces) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> AvailableSpaces { get; private set; } = availableSpaces;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AvailableSpaces = f.List(nameof(AvailableSpaces), AvailableSpaces);
    }
}

public sealed class RestlessSpiritsSelectSpacePAD(int ownerId, int selectedSpaceId) : PerformedActionData_core(ownerId)
{
    public int SelectedSpaceId { get; private set; } = selectedSpaceId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedSpaceId = f.Value(nameof(SelectedSpaceId), SelectedSpaceId);
    }
}

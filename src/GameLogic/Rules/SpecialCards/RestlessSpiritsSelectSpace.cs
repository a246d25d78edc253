/*
 * Asks for the first space of Restless Spirits and leads on to the question for the second.
 * Nothing is struck at this point: the chosen space travels inside the next expectation, and the
 * damage for both is added once that one is answered.
 */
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

public sealed partial class GameModel
{
    /// <summary>
    /// Only the listed spaces pass; -1 gets no special treatment here.
    /// </summary>
    internal ActionStatus_core isActionLegal_RestlessSpiritsSelectSpacePAD(RestlessSpiritsSelectSpacePAD pad) =>
        Expected<RestlessSpiritsSelectSpaceEAD>(pad).AvailableSpaces.Contains(pad.SelectedSpaceId)
            ? ActionStatus_core.Ok
            : ActionStatus_core.UnknownError;

    internal ActionStatus_core performAction_RestlessSpiritsSelectSpacePAD(RestlessSpiritsSelectSpacePAD pad)
    {
        // The trigger offers only spaces that have a neighbour, so a legal answer leaves something
        // to choose from unless the board changed in between.
        var beside = GetNeighboursOf(pad.SelectedSpaceId).ConvertAll(field => field.Id);
        Timeline.AddEAD(new RestlessSpiritsSelectAdjacentSpaceEAD(pad.OwnerPlayerId, pad.SelectedSpaceId, beside));
        return ActionStatus_core.Ok;
    }
}

/*
 * Holds the ids of timeline elements whose effects were cancelled, so that undo can make them
 * count again. Cancelled elements stay in the list with a tag, and undo only takes that tag off.
 */
namespace Orvane.Logic;

/// <summary>Waiting effects were cancelled.</summary>
public sealed class ExpectedActionsCancelledRAD(IReadOnlyList<int> elementIds) : ResultActionData_core
{
    public IReadOnlyList<int> ElementIds { get; private set; } = elementIds;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ElementIds = f.List(nameof(ElementIds), ElementIds);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ExpectedActionsCancelledRAD(ExpectedActionsCancelledRAD rad)
    {
        foreach (var element in Timeline.ExpectedActions)
        {
            // Elements that aren't listed keep their tag, as something else cancelled them. An id
            // that is no longer expected is passed over.
            if (rad.ElementIds.Contains(element.Id) && element.EAD.GetFirstComponentOfType<CancelledTag_Core>() is { } mark)
                element.EAD.RemoveComponent(mark);
        }

        return ActionStatus_core.Ok;
    }
}

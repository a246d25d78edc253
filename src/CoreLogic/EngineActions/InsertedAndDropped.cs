namespace Orvane.Logic.ObjectCore;

/// <summary>An expected element was inserted while another one was being performed.</summary>
public sealed class ActionInsertedToTimelineRAD_core(int elementId, Type expectedType) : ResultActionData_core
{
    public int ElementId { get; private set; } = elementId;

    /// <summary>Class of the inserted expected action, for the record.</summary>
    public Type ExpectedType { get; private set; } = expectedType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ElementId = f.Value(nameof(ElementId), ElementId);
        ExpectedType = f.Value(nameof(ExpectedType), ExpectedType);
    }
}

/// <summary>Expected elements were moved to the done ones without an answer; they stood at these places.</summary>
public sealed class ExpectedActionsDroppedRAD_core(IReadOnlyList<int> elementIds, IReadOnlyList<int> places) : ResultActionData_core
{
    public IReadOnlyList<int> ElementIds { get; private set; } = elementIds;
    public IReadOnlyList<int> Places { get; private set; } = places;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ElementIds = f.List(nameof(ElementIds), ElementIds);
        Places = f.List(nameof(Places), Places);
    }
}

public abstract partial class GameModel_core
{
    private ActionStatus_core undoResult_ActionInsertedToTimeline(ActionInsertedToTimelineRAD_core rad) =>
        Timeline.UndoAddEAD(rad.ElementId);

    private ActionStatus_core undoResult_ExpectedActionsDropped(ExpectedActionsDroppedRAD_core rad) =>
        Timeline.UndoMoveExpectedActionsToDone(rad.ElementIds, rad.Places);
}

namespace Orvane.Logic.ObjectCore;

/// <summary>
/// The agenda and the history of a game: the elements that are expected, first the next one; the one being performed;
/// the ones that are done, last the newest. Done elements are never edited, so that all copies of a game share them.
/// </summary>
public sealed partial class Timeline_core(bool alwaysAddCopyOfEad = true) : Entity_core
{
    private List<TimelineElement_core> _expected = [];
    private int _lastUsedId;

    /// <summary>Ids of insertions that were undone, to be given again, the last one first.</summary>
    private int[] _idsToReuse = [];
    private bool _alwaysAddCopyOfEad = alwaysAddCopyOfEad;

    public IReadOnlyList<TimelineElement_core> ExpectedActions => _expected;
    public OrvaneList_core<TimelineElement_core> DoneActions { get; private set; } = OrvaneList_core<TimelineElement_core>.Empty;
    public TimelineElement_core? CurrentAction { get; private set; }

    /// <summary>How automatic actions are searched after a manual one.</summary>
    public TurnType_core CurrentTurnType { get; internal set; } = TurnType_core.InSeries;

    public override Timeline_core GetCopy()
    {
        var copy = (Timeline_core)base.GetCopy();
        copy._expected = new List<TimelineElement_core>(_expected.Count + 4);
        foreach (var element in _expected)
            copy._expected.Add(element.GetCopy());
        copy.CurrentAction = CurrentAction?.GetCopy();
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        _lastUsedId = f.Value("lastUsedId", _lastUsedId);
        _idsToReuse = f.Array("idsToReuse", _idsToReuse);
        _alwaysAddCopyOfEad = f.Value("alwaysAddCopyOfEad", _alwaysAddCopyOfEad);
        _expected = f.Editable(nameof(ExpectedActions), _expected);
        var done = f.List<TimelineElement_core>(nameof(DoneActions), DoneActions);
        DoneActions = done as OrvaneList_core<TimelineElement_core> ?? new(done);
        CurrentAction = f.Object(nameof(CurrentAction), CurrentAction);
        CurrentTurnType = f.Value(nameof(CurrentTurnType), CurrentTurnType);
    }

    /// <summary>Puts an expectation in front of all others. A rule that wants several steps therefore adds the last one first.</summary>
    public void AddEAD(ExpectedActionData_core ead) => InsertEAD(ead, 0);

    public void InsertEAD(ExpectedActionData_core ead, int index)
    {
        var id = TakeId();
        _expected.Insert(index, new TimelineElement_core(id, _alwaysAddCopyOfEad ? ead.GetCopy() : ead));
        if (CurrentAction is not null)
            AddRADToCurrentAction(new ActionInsertedToTimelineRAD_core(id, ead.GetType()));
    }

    /// <summary>Puts expectations in front of all others; the first of the list is the next one.</summary>
    public void AddListOfEAD(IReadOnlyList<ExpectedActionData_core> eads)
    {
        // The last one is added first: the ids, and so the random draws, depend on it.
        for (var i = eads.Count - 1; i >= 0; i--)
            AddEAD(eads[i]);
    }

    /// <summary>Inserts right behind an expected element, or behind the first one when there is none with that id.</summary>
    public void InsertEADAfterTimelineElementOfId(ExpectedActionData_core ead, int afterTimelineElementId) =>
        InsertEAD(ead, PlaceBehind(afterTimelineElementId));

    public void InsertListOfEADAfterTimelineElementOfId(IReadOnlyList<ExpectedActionData_core> eads, int afterTimelineElementId)
    {
        var place = PlaceBehind(afterTimelineElementId);
        for (var i = 0; i < eads.Count; i++)
            InsertEAD(eads[i], place + i);
    }

    /// <summary>False, and nothing inserted, when no T is expected.</summary>
    public bool AddEADAfterFirstOccurenceOfExpectedAction<T>(ExpectedActionData_core ead) => InsertAtFirst<T>(ead, 1);

    /// <inheritdoc cref="AddEADAfterFirstOccurenceOfExpectedAction{T}"/>
    public bool AddEADBeforeFirstOccurenceOfExpectedAction<T>(ExpectedActionData_core ead) => InsertAtFirst<T>(ead, 0);

    /// <summary>
    /// The first expected element of the action's owner, or for an action that is always legal the first one at all, is now
    /// being answered. False, and nothing moved, when there is no such element.
    /// </summary>
    public bool MoveExpectedActionToCurrent(PerformedActionData_core pad)
    {
        var taken = getExpectedTimelineElementFromExpectedAction(pad.OwnerPlayerId)
            ?? (pad.HasComponentOfType<AlwaysLegalTag_core>() ? GetFirstExpectedTimelineElement() : null);
        if (taken is null)
            return false;
        _expected.RemoveAt(0);
        taken.PAD = pad;
        CurrentAction = taken;
        return true;
    }

    public void MoveCurrentActionToDone()
    {
        if (CurrentAction is null)
            return;
        DoneActions = DoneActions.Add(CurrentAction);
        CurrentAction = null;
    }

    public ActionStatus_core MoveActionFromDoneToCurrent(TimelineElement_core? lastDoneAction)
    {
        if (lastDoneAction is null)
            return ActionStatus_core.UnknownError;
        var status = removeFromDone(lastDoneAction.Id);
        // Undoing edits the element, and other copies of the game still share it.
        if (status == ActionStatus_core.Ok)
            CurrentAction = lastDoneAction.GetCopy();
        return status;
    }

    public void MoveCurrentActionToExpected()
    {
        if (CurrentAction is null)
            return;
        CurrentAction.PAD = null;
        _expected.Insert(0, CurrentAction);
        CurrentAction = null;
    }

    /// <summary>Drops expectations that will never be answered; they stand among the done ones without an answer.</summary>
    public void MoveExpectedActionsToDone<T>(int playerId)
    {
        List<int> ids = [];
        List<int> places = [];
        for (var i = 0; i < _expected.Count; i++)
        {
            if (!IsOf<T>(_expected[i], playerId))
                continue;
            ids.Add(_expected[i].Id);
            places.Add(i);
            DoneActions = DoneActions.Add(_expected[i]);
        }

        if (ids.Count == 0)
            return;
        _expected.RemoveAll(element => ids.Contains(element.Id));
        AddRADToCurrentAction(new ExpectedActionsDroppedRAD_core(ids, places));
    }

    /// <summary>Puts dropped expectations back to the places where they stood.</summary>
    public ActionStatus_core UndoMoveExpectedActionsToDone(IReadOnlyList<int> elementIds, IReadOnlyList<int> places)
    {
        for (var i = 0; i < elementIds.Count; i++)
        {
            if (GetDoneTimelineListElementWithId(elementIds[i]) is not { } element || places[i] > _expected.Count)
                return ActionStatus_core.Unknown;
            removeFromDone(element.Id);
            _expected.Insert(places[i], element.GetCopy());
        }

        return ActionStatus_core.Ok;
    }

    public ActionStatus_core removeFromExpected(int elemId)
    {
        var index = IndexOfExpected(elemId);
        if (index < 0)
            return ActionStatus_core.Unknown;
        _expected.RemoveAt(index);
        return ActionStatus_core.Ok;
    }

    public ActionStatus_core removeFromDone(int elemId)
    {
        for (var i = DoneActions.Count - 1; i >= 0; i--)
        {
            if (DoneActions[i].Id != elemId)
                continue;
            DoneActions = DoneActions.RemoveAt(i);
            return ActionStatus_core.Ok;
        }

        return ActionStatus_core.Unknown;
    }

    /// <summary>Writes down a change that the current action made, so that it can be undone.</summary>
    public ActionStatus_core AddRADToCurrentAction(ResultActionData_core rad)
    {
        if (CurrentAction is null)
            return ActionStatus_core.NoCurrentActionOnTimeline;
        CurrentAction.Results = CurrentAction.Results.Add(rad);
        return ActionStatus_core.Ok;
    }

    /// <summary>Takes an inserted expectation out again and frees its id.</summary>
    public ActionStatus_core UndoAddEAD(int elementId)
    {
        var status = removeFromExpected(elementId);
        if (status == ActionStatus_core.Ok)
            FreeId(elementId);
        return status;
    }

    private int TakeId()
    {
        if (_idsToReuse.Length == 0)
            return ++_lastUsedId;
        var id = _idsToReuse[^1];
        _idsToReuse = _idsToReuse[..^1];
        return id;
    }

    private void FreeId(int id)
    {
        // Where the counter alone would give the id again, it goes back: an undone step then leaves no trace at all.
        if (_idsToReuse.Length == 0 && id == _lastUsedId)
            _lastUsedId--;
        else
            _idsToReuse = [.. _idsToReuse, id];
    }

    private int PlaceBehind(int elementId) => Math.Min(Math.Max(IndexOfExpected(elementId), 0) + 1, _expected.Count);

    private int IndexOfExpected(int elementId)
    {
        for (var i = 0; i < _expected.Count; i++)
        {
            if (_expected[i].Id == elementId)
                return i;
        }

        return -1;
    }

    private bool InsertAtFirst<T>(ExpectedActionData_core ead, int offset)
    {
        var index = GetIndexOfFistEADOfType<T>(-1);
        if (index >= 0)
            InsertEAD(ead, index + offset);
        return index >= 0;
    }

    private static bool IsOf<T>(TimelineElement_core element, int playerId) =>
        element.EAD is T && (playerId == -1 || element.EAD.OwnerPlayerId == playerId);
}

/*
 * Checks the order of expected actions and the searches through done ones. The tests use owner ids
 * as labels: Owners turns the expected list into a row of numbers that shows where an insertion
 * landed. A step passes from expected to current to done, and Done walks one through all three, so
 * the history test depends on the order of those calls.
 */
namespace CoreLogic.Tests;

public sealed class TimelineTests
{
    private readonly Timeline_core _timeline = new();

    [Fact]
    public void Insertions_keep_their_order()
    {
        _timeline.AddEAD(new TurnEAD(0));
        // A list goes in front of what already waits but keeps its own order, so 0 ends up last.
        _timeline.AddListOfEAD([new TurnEAD(1), new TurnEAD(2), new TurnEAD(3)]);
        Assert.Equal([1, 2, 3, 0], Owners());
        var third = _timeline.ExpectedActions[2].Id;
        _timeline.InsertListOfEADAfterTimelineElementOfId([new AddStonesEAD(4), new AddStonesEAD(5)], third);
        // No element has the id 99, and the new one then lands behind the first element.
        _timeline.InsertEADAfterTimelineElementOfId(new TurnEAD(6), afterTimelineElementId: 99);
        Assert.Equal([1, 6, 2, 3, 4, 5, 0], Owners());
        Assert.True(_timeline.AddEADBeforeFirstOccurenceOfExpectedAction<AddStonesEAD>(new TurnEAD(7)));
        Assert.True(_timeline.AddEADAfterFirstOccurenceOfExpectedAction<AddStonesEAD>(new TurnEAD(8)));
        Assert.False(_timeline.AddEADAfterFirstOccurenceOfExpectedAction<CleanUpEAD>(new TurnEAD(9)));
        Assert.Equal([1, 6, 2, 3, 7, 4, 8, 5, 0], Owners());
    }

    [Fact]
    public void Dropped_expectations_come_back_to_their_places()
    {
        _timeline.AddListOfEAD([new CleanUpEAD(0), new AddStonesEAD(1), new TurnEAD(0), new AddStonesEAD(0), new AddStonesEAD(1)]);
        // The dropping below leaves its record among the results of the current action, so there
        // has to be one.
        _timeline.MoveExpectedActionToCurrent(new CleanUpPAD(0));
        var before = _timeline.ExpectedActions.Select(element => element.Id).ToList();
        _timeline.MoveExpectedActionsToDone<AddStonesEAD>(1);
        Assert.Equal([0, 0], Owners());
        var dropped = (ExpectedActionsDroppedRAD_core)_timeline.CurrentAction!.Results[0];
        Assert.Equal(ActionStatus_core.Ok, _timeline.UndoMoveExpectedActionsToDone(dropped.ElementIds, dropped.Places));
        Assert.Equal([1, 0, 0, 1], Owners());
        Assert.Empty(_timeline.DoneActions);
        Assert.Equal(before, _timeline.ExpectedActions.Select(element => element.Id));
    }

    [Fact]
    public void History_is_searched_from_its_newest_step()
    {
        Done(new AddStonesEAD(0), new AddStonesPAD(0, 1));
        Done(new TurnEAD(1), new AddManyPAD(1));
        Done(new AddStonesEAD(0), new AddStonesPAD(0, 2));
        Done(new AddStonesEAD(1), new AddStonesPAD(1, 3));
        Done(new AddStonesEAD(1), new CleanUpPAD(1));
        _timeline.AddListOfEAD([new AddStonesEAD(1), new AddStonesEAD(0), new TurnEAD(0)]);

        // The second number counts back from the newest match of player 0: 0 gives 2 stones, 1
        // gives 1 stone, and 2 finds nothing.
        Assert.Equal(2, StonesOf(_timeline.GetLastDoneTimelineElement(0, 0)));
        Assert.Equal(1, StonesOf(_timeline.GetLastDoneTimelineElement(0, 1)));
        Assert.Null(_timeline.GetLastDoneTimelineElement(0, 2));
        // No done step has the values 5 and 5; the kind of the action decides, so the newest
        // stones action is found.
        Assert.Equal(3, StonesOf(_timeline.GetLastDoneActionWithCertainPAD(new AddStonesPAD(5, 5))));
        Assert.Equal([1, 1],
            _timeline.GetDoneTimelineElementOfExpectedTypeUntilOtherAction<AddStonesEAD>(1).Select(step => step.EAD.OwnerPlayerId));
        // Counted from the newest: the clean-up, the 3 stones and then the 2 stones of player 0,
        // which are included.
        Assert.Equal(3, _timeline.GetAllDoneActionsUntilTIncludingT<AddStonesPAD>(0).Count);
        Assert.Single(_timeline.GetGetDoneActionOfTypeExpectedTypeTUntilU<AddStonesPAD, AddManyPAD>(1));
        Assert.Equal(3, _timeline.GetGetDoneTimelineElementOfTypeExpectedTypeTUntilU<AddStonesEAD, TurnEAD>(-1).Count);
        Assert.Null(_timeline.GetLastDoneTimelineElementWithEADOfTypeTBeforeTypeG<TurnEAD, AddStonesEAD>());
        // Counts both ways from the present up to another kind: 3 done and 2 expected steps for
        // -1, which takes in both players, but 2 and 1 for player 1.
        Assert.Equal(5, _timeline.GetSoroundingActionsOfTypeCount<AddStonesEAD>(-1));
        Assert.Equal(3, _timeline.GetSoroundingActionsOfTypeCount<AddStonesEAD>(1));
    }

    private void Done(ExpectedActionData_core ead, PerformedActionData_core pad)
    {
        _timeline.AddEAD(ead);
        _timeline.MoveExpectedActionToCurrent(pad);
        _timeline.MoveCurrentActionToDone();
    }

    private IEnumerable<int> Owners() => _timeline.ExpectedActions.Select(element => element.EAD.OwnerPlayerId);

    private static int StonesOf(TimelineElement_core? step) => Assert.IsType<AddStonesPAD>(step?.PAD).Stones;
}

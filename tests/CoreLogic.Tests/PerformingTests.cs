/*
 * Tests how a small game offers, performs, skips and undoes actions on its timeline. The
 * constructor puts a turn of player 0 at the front; tests then send answers with PerformAction and
 * look at the status, the steps done and what is expected next. StateText turns a whole game into
 * text, so equal texts before and after show that a refusal or an undo left nothing behind. New
 * expectations go in front of older ones, so the one added last is answered first.
 */
using static Orvane.Logic.ObjectCore.ActionStatus_core;

namespace CoreLogic.Tests;

public sealed class PerformingTests
{
    private readonly ToyGame _game = new();

    public PerformingTests() => _game.Timeline.AddEAD(new TurnEAD(0));

    [Fact]
    public void Menu_offers_choices_instead_of_itself()
    {
        // The turn itself is a menu: the player sees its two choices and not the TurnEAD.
        Assert.Equal([typeof(AddStonesEAD), typeof(AddManyEAD)], Offered(0));
        // Who isn't first may do only what never holds up the game.
        Assert.Equal([typeof(ChangePlayerTypeEAD_core)], Offered(1));
    }

    [Fact]
    public void Only_expected_and_legal_answers_are_performed()
    {
        var before = StateText.Of(_game);
        // Player 1 isn't first, so even a legal move isn't expected. Four stones are refused
        // although the right player answers, a clean-up is not among the choices, and the turn
        // can't be skipped. Player 1 has nothing to skip, which gives a status of its own.
        Assert.Equal(ActionNotExpected, _game.PerformAction(new AddStonesPAD(1, 1)));
        Assert.Equal(NullValue, _game.PerformAction(new AddStonesPAD(0, 4)));
        Assert.Equal(ActionNotExpected, _game.PerformAction(new CleanUpPAD(0)));
        Assert.Equal(ActionCannotBeSkipped, _game.PerformAction(new SkipPAD_Core(0)));
        Assert.Equal(NoCurrentActionOnTimeline, _game.PerformAction(new SkipPAD_Core(1)));
        Assert.Equal(before, StateText.Of(_game));
    }

    [Fact]
    public void Answer_is_followed_by_automatic_actions()
    {
        Assert.Equal(Ok, _game.PerformAction(new AddStonesPAD(0, 3)));
        Assert.Equal(3, _game.Pile);
        // One call does two steps: the answer and the clean-up that needs no player. Only then is
        // player 1 expected.
        Assert.Equal([typeof(AddStonesPAD), typeof(CleanUpPAD)], _game.AllLastDoneTimelineElements.Select(step => step.PAD!.GetType()));
        Assert.Equal(1, _game.GetFirstExpectedOwnerId());
        // The done step keeps the menu as its expectation and remembers in a component which of
        // the choices was taken.
        var menu = _game.Timeline.DoneActions[0].EAD;
        Assert.IsType<AddStonesEAD>(menu.GetFirstComponentOfType<ConcreteExpected_core>()!.Expected);
    }

    [Fact]
    public void Conditions_decide_anew_each_time()
    {
        _game.PerformAction(new AddStonesPAD(0, 3));
        _game.PerformAction(new AddStonesPAD(1, 3));
        // The same choice was open at the start. After two moves of three stones its condition
        // fails; it is still listed as the second choice, but carries a component that marks it.
        Assert.Equal(NotAllConditionWereFullfilled, _game.PerformAction(new AddManyPAD(0)));
        Assert.True(_game.GenerateExpectedActionsList(0)[1].HasComponentOfType<ConditionNotFullfilled_Core>());

        // Cancelled and unfulfilled expectations are passed by themselves, as far as the next real one.
        _game.Timeline.AddListOfEAD([new AddManyEAD(1), Cancelled(new CleanUpEAD(0)), Cancelled(new CleanUpEAD(1))]);
        Assert.Equal(ActionCannotBeSkipped, _game.IsCurrentActionConditionNotFullfilled(1));
        // Goes to the front. The timeline now reads: clean-up of player 0, AddMany of player 1
        // with its condition unfulfilled, two cancelled clean-ups, and then the turn.
        _game.Timeline.AddEAD(new CleanUpEAD(0));
        Assert.Equal(Ok, _game.IsCurrentActionConditionNotFullfilled(0));
        _game.invalidateCachedExpectedActionList();
        _game.PerformAction(new CleanUpPAD(0), PerformType_Core.Manually);
        // One manual answer sets off three more steps, a pass for the unfulfilled condition and
        // one for each cancelled expectation, and stops at the turn, which needs a player.
        Assert.Equal(
            [typeof(CleanUpPAD), typeof(ConditionNotFullfilledPAD_Core), typeof(CancelPAD_Core), typeof(CancelPAD_Core)],
            _game.AllLastDoneTimelineElements.Select(step => step.PAD!.GetType()));
        Assert.IsType<TurnEAD>(_game.GetFirstExpected());
    }

    [Fact]
    public void Undone_steps_leave_no_trace()
    {
        var states = new List<string>();
        for (var turn = 0; turn < 6; turn++)
        {
            // Noted before the move, so states[turn] is what undoing that turn must bring back.
            // The players alternate, turn % 2 being the one who moves.
            states.Add(StateText.Of(_game));
            _game.PerformAction(new AddStonesPAD(turn % 2, 1));
        }

        for (var turn = 5; turn >= 0; turn--)
        {
            // What was asked in between must not matter either.
            _game.GenerateExpectedActionsList(turn % 2);
            _game.IsActionLegal(new AddManyPAD(turn % 2));
            // Takes back the stones together with the automatic steps that followed them, hence
            // one call for each turn.
            Assert.Equal(Ok, _game.UndoAllLastDoneActions(turn % 2));
            Assert.Equal(states[turn], StateText.Of(_game));
        }

        // All six turns are undone, so there is no step left to take back.
        Assert.Equal(UnknownError, _game.UndoAction(0));
    }

    [Fact]
    public void Skipping_can_be_undone()
    {
        // Unlike the turn, this expectation may be skipped, so it is put in front of it.
        _game.Timeline.AddEAD(new AddManyEAD(0));
        var before = StateText.Of(_game);
        Assert.Equal(Ok, _game.PerformAction(new SkipPAD_Core(0), PerformType_Core.Manually));
        Assert.Equal(Ok, _game.UndoAction(0));
        Assert.Equal(before, StateText.Of(_game));
    }

    [Fact]
    public void Copies_play_on_alone_and_share_their_past()
    {
        _game.PerformAction(new AddStonesPAD(0, 3));
        var copy = _game.GetCopy();
        Assert.Equal(StateText.HashOf(_game), StateText.HashOf(copy));
        // The very same list object, not an equal one: copying a game doesn't copy its history.
        Assert.Same(_game.Timeline.DoneActions, copy.Timeline.DoneActions);

        var before = StateText.Of(_game);
        // The copy goes back past the point where it was made, undoing the shared move of three
        // stones as well. The source must not notice.
        copy.PerformAction(new AddStonesPAD(1, 1));
        copy.UndoAllLastDoneActions(1);
        copy.UndoAllLastDoneActions(0);
        Assert.Equal(0, copy.Pile);
        Assert.Equal(before, StateText.Of(_game));

        // Replays on the copy what the source has done, so both end with the same moves and must
        // have the same text.
        copy.PerformAction(new AddStonesPAD(0, 3));
        copy.PerformAction(new AddStonesPAD(1, 2));
        _game.PerformAction(new AddStonesPAD(1, 2));
        Assert.Equal(StateText.Of(_game), StateText.Of(copy));
    }

    [Fact]
    public void Player_type_changes_at_any_time_and_leaves_the_expectation_open()
    {
        var before = StateText.Of(_game);
        // Player 1 is human already, and with players 0 and 1 the id 2 is out of range. The valid
        // change is accepted although player 0 is the one expected, whose choices stay the same.
        Assert.Equal(PlayerIsAlreadyOfType, _game.PerformAction(new ChangePlayerTypePAD_core(1, PlayerType.Human)));
        Assert.Equal(InvalidPlayerID, _game.PerformAction(new ChangePlayerTypePAD_core(2, PlayerType.Human)));
        Assert.Equal(Ok, _game.PerformAction(new ChangePlayerTypePAD_core(1, PlayerType.AIHard)));
        Assert.Equal(PlayerType.AIHard, _game.GetPlayerType(1));
        Assert.Equal([typeof(AddStonesEAD), typeof(AddManyEAD)], Offered(0));

        Assert.Equal(Ok, _game.UndoAction(0));
        Assert.Equal(before, StateText.Of(_game));

        // With nothing expected there is nothing to interrupt.
        Assert.Equal(NoCurrentActionOnTimeline, new ToyGame().PerformAction(new ChangePlayerTypePAD_core(1, PlayerType.AIHard)));
    }

    [Fact]
    public void Turn_type_changes_by_itself()
    {
        // Added first, so it lies behind the clean-up. Answering the clean-up lets the change of
        // turn type run by itself, and one undo takes back both.
        _game.Timeline.AddEAD(new ChangeCurrentTurnTypeEAD_core(0, TurnType_core.Parallel));
        _game.Timeline.AddEAD(new CleanUpEAD(0));
        _game.PerformAction(new CleanUpPAD(0));
        Assert.Equal(TurnType_core.Parallel, _game.Timeline.CurrentTurnType);
        _game.UndoAllLastDoneActions(0);
        Assert.Equal(TurnType_core.InSeries, _game.Timeline.CurrentTurnType);
    }

    [Fact]
    public void Dependent_action_is_skipped_with_the_one_it_refers_to()
    {
        _game.Timeline.AddEAD(new AddManyEAD(0));
        var skipped = _game.GetFirstExpectedTimelineElement()!.Id;
        var dependent = new DependentEAD(0);
        dependent.AddComponent(new ReferencedTimelineElementID_core(skipped));
        // Index 1 is right behind the action that is skipped next and whose id the dependent one
        // refers to.
        _game.Timeline.InsertEAD(dependent, 1);
        _game.PerformAction(new SkipPAD_Core(0), PerformType_Core.Manually);

        // The system is asked directly: once the action referred to was skipped, the dependent one
        // answers itself with a skip.
        var system = new ActionSystem<ToyGame, DependentEAD, CleanUpPAD>();
        Assert.Equal(Boolean_core.True, system.IsActionAutomaticNow(_game, dependent));
        Assert.IsType<SkipPAD_Core>(system.GetAutomaticAction(_game, dependent));
    }

    /// <summary>A list gets its ids from the back, so ids don't tell which step came first.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(0, false)]
    public void A_chain_of_references_is_followed_to_its_end_but_not_round_a_circle(int idsFromMiddle, bool isSkipped)
    {
        // If the turn has id 1, the three new ones get 4, 3 and 2 from front to back, so the
        // middle one is the turn's id + 2 = 3. With idsFromMiddle 1 it refers to 4, the first,
        // which was skipped; with 0 it refers to itself, a circle that must end without a skip.
        var middle = _game.GetFirstExpectedTimelineElement()!.Id + 2;
        var last = Referring(new DependentEAD(0), middle);
        _game.Timeline.AddListOfEAD([new AddManyEAD(0), Referring(new AddManyEAD(0), middle + idsFromMiddle), last]);
        _game.PerformAction(new SkipPAD_Core(0), PerformType_Core.Manually);
        _game.PerformAction(new SkipPAD_Core(0), PerformType_Core.Manually);

        Assert.Equal(isSkipped, new ActionSystem<ToyGame, DependentEAD, CleanUpPAD>().GetAutomaticAction(_game, last) is SkipPAD_Core);

        static ExpectedActionData_core Referring(ExpectedActionData_core ead, int id)
        {
            ead.AddComponent(new ReferencedTimelineElementID_core(id));
            return ead;
        }
    }

    /// <summary>
    /// A status in a text shows its number and not its name: Ok is 2, PlayerIsAlreadyOfType 13.
    /// </summary>
    [Fact]
    public void A_status_is_told_by_its_code() => Assert.Equal("2 13", $"{Ok} {PlayerIsAlreadyOfType}");

    private IEnumerable<Type> Offered(int player) => _game.GenerateExpectedActionsList(player).Select(choice => choice.GetType());

    /// <summary>
    /// Returns the object it was given, now tagged, so that it can be used inside a list
    /// expression.
    /// </summary>
    private static ExpectedActionData_core Cancelled(ExpectedActionData_core ead)
    {
        ead.AddComponent(new CancelledTag_Core());
        return ead;
    }

    /// <summary>
    /// An expectation that may be skipped and undone and whose system decides, with the game at
    /// hand, whether it is automatic now.
    /// </summary>
    private sealed class DependentEAD(int ownerId) : ExpectedActionData_core(ownerId, SkipStateType_core.CanBeSkipped,
        UndoStateType_core.CanBeUndo, IsExpectedVirtual_core.False, AutomationType_core.DynamicAutomatic);
}

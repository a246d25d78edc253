/*
 * Checks when AnimationsController reports that an answer's animation is over: at once if there is
 * nothing to show, after the figure's travel and a pause for a move, and after a time limit if a
 * figure never rests. The tests count calls of the completion callback while stepping the engine.
 */
using Engine;
using Orvane.Logic;

namespace Client.Tests.Board;

public sealed class AnimationTests : BoardTest
{
    private readonly AnimationsController _animations;

    public AnimationTests() => _animations = Objects.First<AnimationsController>()!;

    [Fact]
    public void An_answer_with_nothing_to_show_is_over_at_once()
    {
        var calls = 0;
        _animations.AnimateLastPAD(new SkipPAD_Core(0), Game, () => calls++);
        _animations.AnimateLastPAD(null, Game, () => calls++);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_move_is_over_when_the_figure_stands_and_the_usual_pause_has_passed()
    {
        GlobalPrefsExtensions.CombatSpeed = 0.5f;
        MoveInModel(Porter, FreeSpace());
        var calls = 0;
        _animations.AnimateLastPAD(new FinishCurrentFighterMovePAD(0), Game, () => calls++);
        var travel = Until(() => !Board.IsBoardAnimating());
        // The figure already rests here, yet the callback must still wait. The pause is measured
        // from this point, so 0.45 to 0.55 matches the CombatSpeed of 0.5 without the travel time.
        Assert.Equal(0, calls);
        Assert.InRange(Until(() => calls == 1), 0.45f, 0.55f);
        Assert.InRange(travel, 0.55f, 4);
    }

    /// <summary>A figure that never comes to rest must not stop the game, nor a late end the next animation's watchdog.</summary>
    [Fact]
    public void A_stuck_animation_is_given_up_and_the_next_one_has_a_watchdog_of_its_own()
    {
        ExpectFault("s: the figures");
        var stuck = 0;
        int first = 0, second = 0;
        _animations.OnAnimationStuck += () => stuck++;
        Hold(Porter);
        _animations.AnimateLastPAD(new FinishCurrentFighterMovePAD(0), Game, () => first++);
        Assert.InRange(Until(() => first == 1), 7.4f, 7.6f);

        Hold(Porter);
        _animations.AnimateLastPAD(new FinishCurrentFighterMovePAD(0), Game, () => second++);
        EngineHost.Step(60);
        Until(() => second == 1);
        // These extra steps give a late end the chance to call back again. Two give-ups and one
        // call for each animation show that none did.
        EngineHost.Step(600);
        Assert.Equal((2, 1, 1), (stuck, first, second));
    }

    // It turns without an end.
    private static void Hold(FighterController figure)
    {
        Scheduler.Run(Turn(), figure.Object);

        IEnumerator<Wait> Turn()
        {
            // Nine seconds outlast the roughly 7.5 after which the animation is given up, so the
            // first turn still runs when the second animation starts.
            for (var end = Time.Now + 9; Time.Now < end;)
            {
                figure.LookAt(figure.Place.Position + new System.Numerics.Vector3(1, 0, 0), true);
                yield return Wait.NextFrame;
            }
        }
    }
}

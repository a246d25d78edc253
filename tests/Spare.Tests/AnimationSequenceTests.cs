/*
 * Checks when the elements of an animation sequence start and end, counted in engine frames. Rise
 * builds an element that logs its own start and end, Play notes the current frame and starts the
 * shared sequence, and Expect compares the whole log in order and then empties it. The expected
 * numbers follow from 60 frames to a second, so 0.5 seconds are 30 frames. A test that starts its
 * sequence without Play has to set _start itself, or its frames would be counted from 0.
 */
using Orvane.ControllersAndViews.AnimationSequence;
using Orvane.Logic;
using Routine = System.Collections.Generic.IEnumerator<Engine.Wait>;

namespace Spare.Tests;

public sealed class AnimationSequenceTests : CoreTest
{
    private readonly List<string> _log = [];
    private readonly AnimationSequence_core _sequence = new();
    private int _start;

    [Fact]
    public void Each_element_starts_with_an_event_of_an_earlier_one()
    {
        // The add methods return the number of the new element, counted from 1; later calls use it
        // to name the element they follow.
        Assert.Equal(1, _sequence.AddAfterPreviousASEOnAnimationStart(Rise("a", 0.5f, overlap: 0.2f), 0));
        Assert.Equal(2, _sequence.AddAfterPreviousASEOnFinished(Rise("b", 0.5f), 0.25f));
        // The last argument hangs c on element 1 instead of on b. Element a allows overlap 0.2
        // seconds after its start, so c runs from frame 12 to 18.
        Assert.Equal(3, _sequence.AddAfterPreviousASEOnOverlapAllowed(Rise("c", 0.1f), 0, 1));
        // There is no element 7, so nothing is added and the result is -1.
        Assert.Equal(-1, _sequence.AddAfterPreviousASEOnFinished(Rise("none", 1), 0, 7));
        _sequence.AddOnOverlapAllowedDefinition(new(EventType.OnFinished, 2, OnOverlapAllowed: _ => Log("overlap")));
        _sequence.OnAnimationSequenceFinished += _ => Log("end");
        Play(0);
        Assert.True(_sequence.IsAnimating);
        EngineHost.Step(90);
        // b waits 0.25 seconds after the end of a: 30 + 15 = 45, and 30 frames more make 75.
        Expect("a starts 0", "c starts 12", "c ends 18", "a ends 30", "b starts 45", "b ends 75", "overlap 75", "end 75");
        Assert.False(_sequence.IsAnimating);
    }

    [Fact]
    public void A_killed_sequence_is_silent_and_plays_again_from_its_start()
    {
        _sequence.AddAfterPreviousASEOnAnimationStart(Rise("a", 0.5f), 0.1f);
        _sequence.OnAnimationSequenceFinished += _ => Log("end");
        Play(0);
        EngineHost.Step(20);
        _sequence.Kill();
        // Long enough for a to have ended at 36; neither that end nor the end of the sequence may
        // be logged.
        EngineHost.Step(60);
        Expect("a starts 6");
        Play(0);
        EngineHost.Step(60);
        Expect("a starts 6", "a ends 36", "end 36");
    }

    [Fact]
    public void A_loop_goes_on_until_it_is_killed_and_follows_the_chosen_speed()
    {
        GlobalPrefs_core.Instance.AnimationTimeScale = 2;
        _sequence.AddAfterPreviousASEOnAnimationStart(Rise("a", 0.5f), 0);
        _start = Time.Frame;
        _sequence.PlayInLoop(0, 0.5f);
        EngineHost.Step(50);
        _sequence.Kill();
        EngineHost.Step(50);
        // At double speed the 0.5 seconds of a take 15 frames, and so does the pause between
        // rounds. The third round would start at 60, after the kill at 50.
        Expect("a starts 0", "a ends 15", "a starts 30", "a ends 45");
    }

    [Fact]
    public void An_overlap_needs_an_element_that_tells_it()
    {
        var errors = new List<string>();
        var print = DebugLogger_core.Print;
        // Print is static and shared with other tests, so the finally block has to put the old one
        // back.
        DebugLogger_core.Print = (_, text) => errors.Add(text);
        try
        {
            _sequence.AddAfterPreviousASEOnAnimationStart(Rise("a", 0.5f), 0);
            // Rise passes an overlap of 0 here, which leaves a without the event that b would
            // start on.
            Assert.Equal(-1, _sequence.AddAfterPreviousASEOnOverlapAllowed(Rise("b", 0.5f), 0));
            Assert.Contains("Poprzednia animacja nie posiada zdefiniowanego eventu OnOverlapAllowed", Assert.Single(errors));
        }
        finally
        {
            DebugLogger_core.Print = print;
        }
    }

    [Fact]
    public void Routines_layouts_and_other_sequences_are_elements_too()
    {
        AnimatedLayout layout = null!;
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            SceneObject.New("Panel", canvas, o => layout = o.Add<AnimatedLayout>());
        });
        var inner = new AnimationSequence_core();
        inner.AddAfterPreviousASEOnAnimationStart(ASECreator_core.Create(layout, () => layout.X = 100, 0.2f), 0);
        _sequence.AddAfterPreviousASEOnFinished(inner, 0);
        _sequence.AddAfterPreviousASEOnFinished(ASECreator_core.Create(Walk), 0.1f);
        Play(0);
        EngineHost.Step(40);
        Assert.Equal(100, layout.X);
        Assert.False(_sequence.IsAnimating);
        // The inner sequence takes 0.2 seconds, or 12 frames, and the delay 6 more, so Walk begins
        // at 18; its own wait of 0.1 seconds ends at 24.
        Expect("walk 18", "walked 24");

        Routine Walk()
        {
            Log("walk");
            yield return Wait.Seconds(0.1f);
            Log("walked");
        }
    }

    [Fact]
    public void The_chosen_speed_hurries_every_kind_but_not_the_wait_of_a_figure()
    {
        GlobalPrefs_core.Instance.AnimationTimeScale = 2;
        var figure = SceneObject.New<WorldSkeleton>("Figure").State;
        figure.Add("wave", new Timeline(1));
        var layout = SceneObject.New<AnimatedLayout>("Layout");
        var progress = 0f;
        var sequence = AnimationSequenceCreator_core.Create(new EmptyASE_core(_ => Log("head")))!;
        sequence.AddAfterPreviousASEOnFinished(ASECreator_core.Create(new Sequence().Call(0.2f, () => Log("tweens"))), 0);
        sequence.AddAfterPreviousASEOnFinished(ASECreator_core.Create(layout, share => progress = share, 0.2f), 0);
        var waving = ASECreator_core.Create(figure, "wave");
        waving.OnASEStart += _ => Log($"waves at {progress}");
        sequence.AddAfterPreviousASEOnFinished(waving, 0.2f);
        _start = Time.Frame;
        sequence.Play(0);
        Assert.InRange(Until(() => !sequence.IsAnimating), 0.85f, 0.95f);
        // Double speed halves the tweens to 6 frames and the layout to 6, but the figure's delay
        // of 0.2 seconds keeps its 12: 6 + 6 + 12 = 24. The timeline then takes 30 frames, which
        // makes 54, or 0.9 seconds in all.
        Expect("head 0", "tweens 6", "waves at 1 24");
    }

    private IAnimationSequenceElement_core Rise(string name, float seconds, float overlap = 0)
    {
        var value = 0f;
        // The tween is made by a function, so a sequence can be played again. The value lies
        // outside it and is not put back: a second play starts where the first stopped, yet lasts
        // as long.
        var element = ASECreator_core.Create(() => Tweens.To(() => value, v => value = v, 1, seconds), overlap);
        element.OnASEStart += _ => Log($"{name} starts");
        element.OnASEFinished += _ => Log($"{name} ends");
        return element;
    }

    private void Play(float delay)
    {
        // Set before the sequence plays, so that an element starting within the call is logged at
        // 0.
        _start = Time.Frame;
        _sequence.Play(delay);
    }

    private void Log(string what) => _log.Add($"{what} {Time.Frame - _start}");

    private void Expect(params string[] expected)
    {
        Assert.Equal(expected, _log);
        _log.Clear();
    }
}

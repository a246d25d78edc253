/*
 * Pins down when routines run, wait, stop and fail, measured in frames. Two Traced components, _a
 * and _b, start routines that mostly come from Words, which writes into the shared log.
 * EngineHost.Step moves the frames on, and Taken returns the log and empties it, so each assertion
 * sees just what was written since the last call. The order of words in an expected text is
 * therefore the order of execution.
 */
namespace Engine.Tests;

public sealed class RoutineTests : EngineTest
{
    private readonly Traced _a;
    private readonly Traced _b;

    public RoutineTests()
    {
        _a = Build.Traced("a");
        _b = Build.Traced("b");
        // Drops what building the two components logged, so that the tests begin with an empty
        // log.
        Taken();
    }

    /// <summary>Logs each word, with the waits between them, and "end" from its clean-up.</summary>
    private static Routine Words(params object[] parts)
    {
        // The clean-up also runs when a routine is stopped at a wait or throws, so "end" shows
        // that it was disposed of, not that it got through all its parts.
        try
        {
            foreach (var part in parts)
                if (part is Wait wait)
                    yield return wait;
                else if (part is Action action)
                    action();
                else
                    Log.Add($"{part}");
        }
        finally
        {
            Log.Add("end");
        }
    }

    [Fact]
    public void The_first_slice_runs_inside_the_start_and_the_next_one_a_frame_later()
    {
        EngineHost.Step();
        Taken();
        Build.InPhase(Phase.Events, () =>
        {
            _a.Start(Words("one", Wait.NextFrame, "two"));
            // This takes "one" inside the callback, which shows that Start itself ran the first
            // slice. The first step then leaves nothing, and the second brings the rest.
            Assert.Equal("one", Taken());
        });
        EngineHost.Step();
        Assert.Equal("", Taken());
        EngineHost.Step();
        Assert.Equal("two end", Taken());
    }

    /// <summary>
    /// Frames last 1/60 s here, so 0.5 s are 30 frames and 2 real seconds are 120. A wait that is
    /// already fulfilled, such as zero seconds or a true condition, still costs one frame.
    /// </summary>
    public static TheoryData<Wait, int> Lengths => new()
    {
        { Wait.Seconds(0.5f), 30 },
        { Wait.RealSeconds(2f), 120 },
        { Wait.Seconds(0), 1 },
        { Wait.Until(() => true), 1 },
        { Wait.While(() => false), 1 },
        { Wait.NextFrame, 1 },
    };

    [Theory]
    [MemberData(nameof(Lengths))]
    public void Waits_take_a_known_number_of_frames(Wait wait, int frames)
    {
        EngineHost.Step();
        var handle = _a.Start(Words(wait));
        // Stops one frame short of the expected end, so that a wait that is too short fails as
        // well as one that is too long.
        EngineHost.Step(frames - 1);
        Assert.True(handle.IsRunning);
        EngineHost.Step();
        Assert.True(handle.IsDone);
    }

    [Theory]
    [InlineData(false, 0, 1)]
    [InlineData(true, 1, 2)]
    public void A_wait_for_the_end_of_the_frame_ends_there_and_a_second_one_a_frame_later(bool switched, int first, int second)
    {
        var ends = new List<int>();
        // With the switch off, the first wait ends in the frame in which the routine started. With
        // it on, both waits end one frame later, hence 1 and 2 instead of 0 and 1.
        Scheduler.EndOfFrameIsNextFrame = switched;
        Build.Traced("c", null, t => t.WhenFirst = () =>
        {
            Action note = () => ends.Add(Time.Frame - 1);
            t.Start(Words(Wait.EndOfFrame, note, Wait.EndOfFrame, note));
        });
        EngineHost.Step(3);
        Assert.Equal([first, second], ends);
    }

    [Fact]
    public void Those_that_wait_for_the_end_of_the_frame_go_on_in_the_order_in_which_they_began_to()
    {
        _a.Start(Words(Wait.Until(() => Time.Frame == 2), Wait.EndOfFrame, "a"));
        // In the second frame a and b both begin to wait for its end, a first, and they go on in
        // that order. The routine with "c" has no such wait and so comes before both.
        _b.Start(Words(Wait.Until(() => Time.Frame == 1), Wait.NextFrame, Wait.EndOfFrame, "b"));
        _b.WhenFrame = () =>
        {
            _b.WhenFrame = null;
            _b.Start(Words(Wait.NextFrame, "c"));
        };
        EngineHost.Step();
        Taken();
        EngineHost.Step();
        Assert.Equal("c end a end b end", Taken());
    }

    [Fact]
    public void Switching_the_object_off_ends_its_routines_for_good_but_not_disabling_the_component()
    {
        var disabled = _a.Start(Words(Wait.NextFrame, "went on"));
        _a.Enabled = false;
        EngineHost.Step();
        // Disabling the component leaves its routine running, so it finishes in this step.
        Assert.True(disabled.IsDone);
        Assert.Contains("went on", Taken());

        _b.Start(Words(Wait.NextFrame, "never"));
        // This routine belongs to the object and not to the component. It outlives switching the
        // object off and on, and ends only when the object is destroyed.
        var owned = Scheduler.Run(Words(Wait.NextFrame, "owned"), _b.Object);
        _b.Object.SetActive(false);
        Assert.Equal("b.inactive end", Taken());
        _b.Object.SetActive(true);
        EngineHost.Step(2);
        Assert.Equal("b.active owned end", Taken());
        Assert.True(owned.IsDone);

        Scheduler.Run(Words(Wait.NextFrame, "never"), _b.Object);
        Objects.Destroy(_b.Object);
        EngineHost.Step();
        // The last routine was due in this step, but destruction came first: its clean-up runs and
        // "never" is not logged.
        Assert.Equal("b.inactive b.destroyed end", Taken());
    }

    [Fact]
    public void Who_waits_for_a_stopped_routine_goes_on_in_the_next_frame()
    {
        EngineHost.Step();
        var b = _b.Start(Words(Wait.Seconds(9)));
        _a.Start(Words(Wait.For(b), "on"));
        Taken();
        Build.InPhase(Phase.Events, () =>
        {
            // Stopping b runs its clean-up at once, but the routine that waits for it is not
            // resumed within the same frame. After a normal end it would go on directly.
            _b.Object.SetActive(false);
            Assert.Equal("b.inactive end", Taken());
        });
        EngineHost.Step();
        Assert.Equal("", Taken());
        EngineHost.Step();
        Assert.Equal("on end", Taken());
    }

    [Fact]
    public void A_routine_that_stops_itself_runs_on_to_its_next_wait()
    {
        RoutineHandle self = default;
        // A routine can't be disposed of while it is running. The stop therefore takes effect at
        // the next wait: "x" is still logged, "never" is not.
        self = _a.Start(Words(Wait.NextFrame, () => _a.Stop(self), "x", Wait.NextFrame, "never"));
        EngineHost.Step(3);
        Assert.Equal("a.first b.first x end", Taken());
    }

    [Fact]
    public void An_inner_routine_ends_with_the_outer_one_and_an_independent_one_does_not()
    {
        Routine Outer(Wait wait)
        {
            try { yield return wait; }
            finally { Log.Add("outer"); }
        }

        var outer = _a.Start(Outer(Wait.Inner(Words(Wait.Seconds(1)))));
        _a.Stop(outer);
        // The inner routine is cleaned up before the outer one.
        Assert.Equal("end outer", Taken());

        var free = _b.Start(Words(Wait.Seconds(1)));
        // Wait.For only watches a routine, whereas Wait.Inner owns it. Stopping the watcher leaves
        // the watched one running.
        outer = _a.Start(Outer(Wait.For(free)));
        _a.Stop(outer);
        Assert.Equal("outer", Taken());
        Assert.True(free.IsRunning);
    }

    [Fact]
    public void A_start_on_an_inactive_object_is_refused_and_its_waiter_loses_a_frame()
    {
        ExpectFault("A routine can't start on b");
        _b.Object.SetActive(false);
        Taken();
        var refused = _b.Start(Words("never"));
        Assert.True(refused.IsDone);
        _a.Start(Words(Wait.For(refused), "on"));
        // The refused handle is done already, yet its waiter needs a step to go on, unlike one
        // that waits for a routine with a normal end.
        Assert.Equal("", Taken());
        EngineHost.Step();
        Assert.Equal("a.first on end", Taken());
    }

    [Fact]
    public void Waiting_for_what_is_done_costs_no_time()
    {
        var done = _a.Start(Words());
        _a.Start(Words(Wait.For(done), Wait.For(Task.CompletedTask), Wait.For(new Operation { IsDone = true }),
            Wait.Inner(Words("inner")), "on"));
        // All of this happens without a step. The first "end" is from the empty routine, "inner
        // end" from the inner one and "on end" from the waiter.
        Assert.Equal("end inner end on end", Taken());
    }

    [Fact]
    public void Waiters_go_on_directly_after_a_normal_end_in_their_order()
    {
        EngineHost.Step();
        var b = _b.Start(Words(Wait.NextFrame, "b"));
        _a.Start(Words(Wait.For(b), "1"));
        _a.Start(Words(Wait.For(b), "2"));
        Taken();
        EngineHost.Step();
        Assert.Equal("b end 1 end 2 end", Taken());
    }

    [Fact]
    public void A_routine_that_throws_ends_alone()
    {
        ExpectFault("Traced on a: InvalidOperationException");
        Action fail = () => throw new InvalidOperationException();
        var bad = _a.Start(Words(Wait.NextFrame, fail));
        _a.Start(Words(Wait.For(bad), "on"));
        _a.Start(Words(Wait.Inner(Words(Wait.NextFrame, fail)), "outer"));
        EngineHost.Step(2);
        // Both failing routines are cleaned up before either waiter goes on. An exception in an
        // inner routine doesn't tear down the outer one, which still logs its word.
        Assert.Equal("a.first b.first end end on end outer end", Taken());
    }

    [Fact]
    public void Stopping_all_ends_what_others_started_on_the_component_and_only_that()
    {
        // Both components sit on the same object, so this shows that StopAll goes by component and
        // not by object.
        var second = _a.Object.Add<Traced>();
        var mine = _a.Start(Words(Wait.Seconds(1)));
        var other = second.Start(Words(Wait.Seconds(1)));
        _a.StopAll();
        Assert.True(mine.IsDone);
        Assert.True(other.IsRunning);
    }

    [Fact]
    public void Two_overlapping_transitions_that_stop_each_others_fade_both_end()
    {
        var log = new List<string>();
        RoutineHandle fade = default;

        Routine Fade()
        {
            for (var i = 0; i < 15; i++)
                yield return Wait.NextFrame;
        }

        Routine Hide()
        {
            // Both transitions share the variable fade, so the second Hide stops the fade for
            // which the first one is still waiting. That wait has to end, or the first transition
            // would hang.
            _b.Stop(fade);
            fade = _b.Start(Fade());
            yield return Wait.For(fade);
        }

        Routine Transition(string name)
        {
            yield return Wait.Inner(Hide());
            yield return Wait.Seconds(0.25f);
            log.Add(name);
        }

        _a.Start(Transition("first"));
        EngineHost.Step(3);
        _a.Start(Transition("second"));
        // The second transition needs 15 frames of fading and 0.25 s of waiting, about 30 frames
        // in all. The limit of 0.6 s is 36 frames.
        Assert.True(EngineHost.StepUntil(() => log.Count == 2, 0.6f));
    }

    [Fact]
    public void Continuations_of_tasks_run_in_the_frame()
    {
        var source = new TaskCompletionSource();
        async void Ask()
        {
            await source.Task;
            Log.Add($"{EngineHost.Phase} {MainThread.IsCurrent}");
        }

        Build.InPhase(Phase.Events, Ask);
        EngineHost.Step();
        Taken();
        var other = new Thread(source.SetResult);
        other.Start();
        // The result is certainly set after the join, so the empty log shows that the continuation
        // did not run on the other thread but waits for the next frame.
        other.Join();
        Assert.Equal("", Taken());
        EngineHost.Step();
        Assert.Equal("TimeAndInput True", Taken());
    }
}

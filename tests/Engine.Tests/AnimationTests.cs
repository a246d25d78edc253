/*
 * Checks the animation tools against a clock that the tests move step by step. With the default
 * step 60 frames make a second, so times turn into frame counts: 0.5 s ends in step 30. Callbacks
 * write words to Log, and Taken returns those written since it was last asked, so an empty text
 * proves that nothing was reported. The constructor gives each test its own object with a layout.
 */
namespace Engine.Tests;

public sealed class AnimationTests : EngineTest
{
    private readonly SceneObject _object;
    private readonly AnimatedLayout _layout;

    public AnimationTests()
    {
        _object = SceneObject.NewRectangle("animated");
        _layout = _object.Add<AnimatedLayout>();
    }

    private static AnimatedLayout Another(string name) => SceneObject.NewRectangle(name).Add<AnimatedLayout>();

    /// <summary>
    /// After 29 frames neither has ended; in the thirtieth the wait goes first, so waiting code
    /// runs before the report of the animation.
    /// </summary>
    [Fact]
    public void A_layout_animation_ends_in_the_frame_of_an_equal_wait_and_after_it()
    {
        _layout.Animate(0.5f, () => _layout.GroupAlpha = 0, () => Log.Add($"done at {_layout.GroupAlpha}"));
        Scheduler.Run(Waiting());
        EngineHost.Step(29);
        Assert.Equal("", Taken());
        EngineHost.Step();
        Assert.Equal("waited done at 0", Taken());

        static Routine Waiting()
        {
            yield return Wait.Seconds(0.5f);
            Log.Add("waited");
        }
    }

    [Fact]
    public void A_fade_in_takes_over_from_a_fade_out_that_would_switch_the_object_off()
    {
        _layout.Animate(0.4f, () => _layout.GroupAlpha = 0, () => _object.SetActive(false));
        EngineHost.Step(7);
        var alpha = _layout.GroupAlpha;
        Assert.InRange(alpha, 0.01f, 0.99f);

        // Animating the same property removes the fade-out together with its callback, which would
        // have switched the object off in frame 24. The new fade starts from the alpha reached so
        // far, so nothing jumps.
        _layout.Animate(0.4f, () => _layout.GroupAlpha = 1);
        EngineHost.Step();
        Assert.Equal(alpha, _layout.GroupAlpha, 0.01f);
        EngineHost.Step(60);
        Assert.Equal((true, 1f), (_object.ActiveSelf, _layout.GroupAlpha));
    }

    [Fact]
    public void Taking_over_in_the_last_frame_of_a_fade_out_is_early_enough()
    {
        _layout.Animate(0.1f, () => _layout.GroupAlpha = 0, () => _object.SetActive(false));
        EngineHost.Step(5);
        // 0.1 s are 6 frames. After 5 of them the takeover comes in the event phase of the sixth,
        // ahead of the end that would switch the object off.
        Build.InPhase(Phase.Events, () => _layout.Animate(0.1f, () => _layout.GroupAlpha = 1));
        EngineHost.Step(20);
        Assert.True(_object.ActiveSelf);
    }

    [Fact]
    public void An_animation_belongs_to_every_object_that_it_moves()
    {
        var overlay = Another("overlay");
        // The writes inside the definition decide who takes part, so cancelling through _layout
        // also stops overlay where it is and drops the report.
        overlay.Animate(0.5f, () =>
        {
            overlay.X = 100;
            _layout.X = 100;
        }, () => Log.Add("done"));
        EngineHost.Step(10);
        Assert.True(_layout.IsAnimating && overlay.IsAnimating);

        var x = overlay.X;
        _layout.Cancel();
        Assert.False(_layout.IsAnimating || overlay.IsAnimating);
        EngineHost.Step(60);
        Assert.Equal((x, ""), (overlay.X, Taken()));
    }

    [Fact]
    public void Only_shared_properties_are_taken_over()
    {
        _layout.Animate(0.5f, () => _layout.Position = new(100, 100), () => Log.Add("moved"));
        // Takes over X but leaves Y to the first animation, which goes on to 100 and still
        // reports.
        _layout.Animate(0.5f, () => _layout.X = -50);
        _layout.Animate(0.5f, () => _layout.Rotation = 90);
        EngineHost.Step(31);
        Assert.Equal(new Vector2(-50, 100), _layout.Position);
        Assert.Equal("moved", Taken());

        // Setting a value by hand takes it out as well; nothing is left to report then.
        _layout.Animate(0.5f, () => _layout.Y = 0, () => Log.Add("never"));
        _layout.Y = 7;
        EngineHost.Step(31);
        Assert.Equal((7f, ""), (_layout.Y, Taken()));
    }

    [Fact]
    public void A_definition_inside_a_definition_waits_for_its_delay()
    {
        _layout.GroupAlpha = 0;
        // The outer definition runs at once, before a step is made; the inner one runs when its
        // delay of 1 s is over, in frame 60.
        _layout.Animate(0.25f, () =>
        {
            _layout.GroupAlpha = 1;
            Log.Add("outer");
            _layout.Animate(0.25f, () => Log.Add($"inner at {Time.Frame}"), delay: 1);
        });
        Assert.Equal("outer", Taken());
        EngineHost.Step(62);
        Assert.Equal("inner at 60", Taken());
        Assert.Equal(1, _layout.GroupAlpha);
    }

    [Fact]
    public void Animations_run_on_inactive_objects_and_end_silently_with_destroyed_ones()
    {
        _object.SetActive(false);
        _layout.Animate(0.1f, () => _layout.X = 10, () => Log.Add("done"));
        EngineHost.Step(8);
        Assert.Equal((10f, "done"), (_layout.X, Taken()));

        _layout.Animate(0.1f, () => _layout.X = 20, () => Log.Add("never"));
        ValueTween.Value(_object, 0f, 1f, 0.1f, _ => Log.Add("never"));
        Tweens.Scale(_object.Place, Vector3.Zero, 0.1f).OnComplete(() => Log.Add("never")).OnKill(() => Log.Add("never"));
        // Destroying the object counts neither as completion nor as a kill to report, so none of
        // the callbacks above may run.
        Objects.Destroy(_object);
        EngineHost.Step(10);
        Assert.Equal("", Taken());
    }

    [Fact]
    public void Completing_now_shows_the_targets_and_reports()
    {
        _layout.Animate(2, () => _layout.Scale1(3), () => Log.Add("done"), delay: 1);
        _layout.CompleteNow();
        Assert.Equal((new Vector3(3), "done", false), (_layout.Scale, Taken(), _layout.IsAnimating));
    }

    [Fact]
    public void A_custom_animation_gives_its_share_of_time()
    {
        var shares = new List<float>();
        // 1/15 s are 4 frames, hence steps of 0.25. Started in the event phase, it gives its first
        // share, 0, in the same frame, and nothing more follows after 1.
        Build.InPhase(Phase.Events, () => _layout.AnimateCustom(1 / 15f, shares.Add, () => Log.Add("done")));
        EngineHost.Step(8);
        Assert.Equal([0, 0.25f, 0.5f, 0.75f, 1], shares, (a, b) => MathF.Abs(a - b) < 0.001f);
        Assert.Equal("done", Taken());
    }

    [Fact]
    public void Value_tweens_stop_by_object_type_and_name_without_a_call()
    {
        void Start(string name) => ValueTween.Value(_object, Vector2.Zero, Vector2.One, 0.1f, _ => { }, () => Log.Add(name), name: name);
        Start("a");
        Start("b");
        ValueTween.Move(_object, new(5, 0, 0), true, 0.1f, () => Log.Add("old"));
        // A second move of the same object replaces the first, so old is never logged and X ends
        // at 9.
        ValueTween.Move(_object, new(9, 0, 0), true, 0.1f, () => Log.Add("new"));
        ValueTween.Scale(_object, new(2), 0.1f, () => Log.Add("scaled"));
        ValueTween.StopName(_object, "a");
        ValueTween.StopType(_object, "scale");
        ValueTween.StopType(_object, "resize");
        EngineHost.Step(10);
        Assert.Equal("b new", Taken());
        Assert.Equal((9f, 1f, false), (_object.Place.LocalPosition.X, _object.Place.LocalScale.X, ValueTween.Any(_object)));
    }

    [Fact]
    public void Turns_go_by_the_numbers_or_the_shortest_way()
    {
        // Goes by the numbers: half of 350 is 175. The second part takes the short way of -10
        // degrees, and half of that is -5, read back as 355.
        ValueTween.Rotate(_object, new(0, 0, 350), 1, ease: Ease.Linear);
        EngineHost.Step(30);
        Assert.Equal(175, _object.Place.LocalAngles.Z, 0.1f);
        ValueTween.Stop(_object);

        _object.Place.LocalAngles = default;
        Tweens.LocalRotation(_object.Place, new(0, 0, 350), 1).Ease(Ease.Linear);
        EngineHost.Step(30);
        Assert.Equal(355, _object.Place.LocalAngles.Z, 0.1f);
    }

    [Fact]
    public void A_kept_tween_plays_again_and_is_killed_once()
    {
        var value = 0f;
        // Without automatic release the tween outlives its end and can be rewound; Elapsed is a
        // share, so it reads 1 after 0.1 s.
        var tween = Tweens.To(() => value, v => value = v, 10, 0.1f).AutoRelease(false)
            .OnComplete(() => Log.Add($"complete {value}")).OnKill(() => Log.Add("killed"));
        EngineHost.Step(8);
        Assert.Equal((true, false, 1f), (tween.IsActive, tween.IsPlaying, tween.Elapsed));
        tween.Rewind();
        Assert.Equal(0, value);
        tween.Play();
        EngineHost.Step(8);
        Assert.Equal("complete 10 complete 10", Taken());
        tween.Kill();
        tween.Kill();
        Assert.Equal(("killed", false), (Taken(), tween.IsActive));
    }

    [Fact]
    public void A_new_end_starts_from_the_present_value_with_the_full_time()
    {
        var value = 0f;
        var ends = 0;
        Tween tween = null!;
        tween = Tweens.To(() => value, v => value = v, 10, 1).Ease(Ease.Linear).OnComplete(() => ends = Time.Frame).OnUpdate(() =>
        {
            if (Time.Frame != 30)
                return;
            Assert.Equal(5, value, 0.001f);
            // From 5 in frame 30 the way to 0 takes the whole second again, so the end comes in
            // frame 90, not 60.
            tween.ChangeEnd(0f, true);
        });
        EngineHost.Step(120);
        Assert.Equal((90, 0f), (ends, value));

        // Also in the only step of one that takes no time.
        var (at, last) = (0f, 1f);
        Tween quick = null!;
        quick = Tweens.To(() => at, v => at = v, last, 0).OnUpdate(() =>
        {
            // Acts at the ends 1 and 2 and sends the tween on to 2 and 3; completion is reported
            // once, with 3.
            if (last < 3)
                quick.ChangeEnd(++last, fromPresent: true);
        }).OnComplete(() => Log.Add($"{at}"));
        EngineHost.Step(5);
        Assert.Equal("3", Taken());
    }

    [Fact]
    public void Delay_and_speed_count_in_the_tweens_own_time()
    {
        var value = 0f;
        var tween = Tweens.To(() => value, v => value = v, 1, 1).Delay(1).OnComplete(() => Log.Add($"{Time.Frame}"));
        // Doubles the pace of the delay too: half a second of waiting and half a second of moving
        // end in frame 60.
        tween.Speed = 2;
        EngineHost.Step(29);
        Assert.Equal((0f, true), (value, tween.IsPlaying));
        EngineHost.Step(60);
        Assert.Equal("60", Taken());
    }

    [Fact]
    public void A_sequence_runs_its_parts_in_order_and_can_run_again()
    {
        float a = 0, b = 0;
        var sequence = new Sequence()
            .Append(Tweens.To(() => a, v => a = v, 1, 0.5f).OnComplete(() => Log.Add("a")))
            .Append(Tweens.To(() => b, v => b = v, 1, 0.5f).OnComplete(() => Log.Add("b")))
            .Call(0.25f, () => Log.Add("quarter"));
        sequence.AutoRelease(false).OnComplete(() => Log.Add("end"));
        EngineHost.Step(30);
        Assert.Equal((1f, 0f, 0.5f), (a, b, MathF.Round(sequence.Elapsed, 3)));
        EngineHost.Step(40);
        Assert.Equal("quarter a b end", Taken());

        sequence.Rewind();
        Assert.Equal((0f, 0f), (a, b));
        sequence.Play();
        EngineHost.Step(70);
        Assert.Equal(("quarter a b end", 1f), (Taken(), b));
    }

    [Fact]
    public void A_clip_makes_each_of_its_calls_once_a_pass_even_when_a_frame_jumps_over_them()
    {
        ExpectFault("has no clip");
        Restart(step: 0.3f);
        var o = SceneObject.New("clip");
        var scale = 0f;
        var clip = o.Add<ClipPlayer>();
        // The calls are added out of order but made by time. The second frame goes from 0.3 to
        // 0.6, past 0.4 and 0.5, so a and b come together while the curve stands at 4 * 0.6 = 2.4.
        clip.Add("open", new Timeline(1).Track(v => scale = v, new Curve((0, 0), (1, 4)))
            .At(1, () => Log.Add($"end {clip.IsPlaying}")).At(0.4f, () => Log.Add("a")).At(0.5f, () => Log.Add("b")));
        clip.Play();
        o.SetActive(false);
        EngineHost.Step(2);
        Assert.Equal(("a b", 2.4f), (Taken(), scale));
        EngineHost.Step(3);
        Assert.Equal(("end True", 4f, false), (Taken(), scale, clip.IsPlaying));

        clip.Play("unknown");
        clip.Play();
        // Moving the time past 0.4 skips a, which must not be made up for.
        clip.Time = 0.45f;
        EngineHost.Step(5);
        Assert.Equal("b end True", Taken());
    }

    [Fact]
    public void Steady_animations_allocate_nothing()
    {
        _layout.Animate(100, () =>
        {
            _layout.Position = new(100, 100);
            _layout.GroupAlpha = 0;
        });
        ValueTween.Value(_object, Color.White, Color.Black, 100, _ => { });
        Tweens.Scale(_object.Place, new(2), 100);
        ValueTween.RotateBy(SceneObject.New("wheel"), new(0, 0, 1), 2, Ease.Linear, true);
        // Lets one-time allocations happen before the measurement. Both runs together take under 7
        // s, so the animations of 100 s don't end in between.
        EngineHost.Step(200);
        AssertNoGarbage(() => EngineHost.Step(200));
    }

    /// <summary>
    /// Found by reflection, so a public field added to Ease is tested without a change here.
    /// </summary>
    public static TheoryData<string> Eases => [.. typeof(Ease).GetFields().Select(f => f.Name)];

    [Theory, MemberData(nameof(Eases))]
    public void An_easing_begins_and_ends_exactly_and_has_no_jumps(string name)
    {
        var ease = (Ease)typeof(Ease).GetField(name)!.GetValue(null)!;
        Assert.Equal((0f, 1f), (ease.At(0), ease.At(1)));
        // A thousandth of the time may change the value by 0.05 at most, so a larger jump in the
        // curve fails.
        for (var i = 0; i < 1000; i++)
            Assert.InRange(ease.At((i + 1) / 1000f) - ease.At(i / 1000f), -0.05f, 0.05f);
    }
}

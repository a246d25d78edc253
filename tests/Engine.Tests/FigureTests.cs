/*
 * Checks when animations on the tracks of a skeleton end. Each end is logged with its frame
 * number, and as wave lasts 0.5 seconds, or 30 frames, the expected frames can be worked out by
 * hand.
 */
namespace Engine.Tests;

public sealed class FigureTests : FlatTest
{
    private readonly SkeletonPlayer _figure;
    private readonly SceneObject _object;

    public FigureTests()
    {
        _object = SceneObject.New("figure", Root);
        _figure = _object.Add<Skeleton>().State;
        _figure.Add("wave", new Timeline(0.5f));
        _figure.Completed += e => Log.Add($"{e.Name} {Time.Frame}");
    }

    [Fact]
    public void A_loop_reports_each_time_and_a_single_playing_once()
    {
        _figure.Set(0, "wave", true);
        _figure.Set(1, "wave", false);
        EngineHost.Step(100);
        Assert.Equal("wave 30 wave 30 wave 60 wave 90", Taken());
        Assert.Equal((0.5f, 0.5f), (_figure.Current(1)!.Time, _figure.Current(1)!.End));
        _figure.Clear(0);
        Assert.Null(_figure.Current(0));
    }

    [Fact]
    public void What_is_queued_follows_and_waits_for_its_delay()
    {
        _figure.Set(0, "wave", false);
        _figure.Queue(0, "wave", false, 0.5f);
        // The delay runs at normal speed and only the playing is doubled: 60 frames and then 15
        // make 75. On track 0 it counts from the end of the first: 30 + 30 + 30 = 90.
        var late = _figure.Queue(1, "wave", false, 1)!;
        late.TimeScale = 2;
        EngineHost.Step(100);
        Assert.Equal("wave 30 wave 75 wave 90", Taken());
    }

    [Fact]
    public void Backwards_it_ends_at_the_start_and_time_stands_still_while_off()
    {
        ExpectFault("has no animation");
        var entry = _figure.Set(0, "wave", false)!;
        entry.Time = 0.5f;
        entry.TimeScale = -1;
        // Half of the way back. The 100 frames while off do not count, so the end comes at 15 +
        // 100 + 15 = 130.
        EngineHost.Step(15);
        _object.SetActive(false);
        EngineHost.Step(100);
        Assert.Equal(0.25f, entry.Time, 0.001f);
        _object.SetActive(true);
        EngineHost.Step(20);
        Assert.Equal((0f, "wave 130"), (entry.Time, Taken()));
        Assert.Null(_figure.Set(0, "unknown", true));
    }
}

/*
 * Checks the TweenUI routines for fades, moves, scales, colors and sound: where the value ends,
 * when the callback comes, and what happens when changes overlap or their target is gone. The
 * constructor builds a canvas with one window, runs a frame and remembers its number. Each test
 * starts routines on a component, steps the engine by a counted number of frames and reads the
 * values. Done makes callbacks that log their name with the frames passed since the start, so the
 * expected logs depend on 60 frames to the second.
 */
using Routine = System.Collections.Generic.IEnumerator<Engine.Wait>;

namespace Spare.Tests;

public sealed class TweenUITests : CoreTest
{
    private readonly OpacityGroup _window;
    private readonly List<string> _log = [];
    private readonly int _start;

    public TweenUITests()
    {
        OpacityGroup window = null!;
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            SceneObject.New("Window", canvas, o => window = o.Add<OpacityGroup>());
        });
        _window = window;
        // This frame has to pass before _start is taken, otherwise the offsets in the log would be
        // one too high.
        EngineHost.Step();
        _start = Time.Frame;
    }

    private Rectangle Place => _window.Rect!;

    [Fact]
    public void A_fade_calls_back_when_its_end_has_been_seen()
    {
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 0, 0.5f, _window, delay: 0.1f, onFinished: Done("faded")));
        // Six frames of delay and 15 of the 30 frames of fading, so the alpha is about half way.
        EngineHost.Step(21);
        Assert.InRange(_window.Alpha, 0.45f, 0.55f);
        EngineHost.Step(30);
        Assert.Equal(0, _window.Alpha);
        Assert.Equal(["faded +37"], _log); // 36 frames, and the end of the one after

        // The alpha is already 0, so the callback comes within Start itself, at 21 + 30 = 51, with
        // no frame stepped and no duration waited for.
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 0, 0.5f, _window, onFinished: Done("nothing to do")));
        Assert.Equal("nothing to do +51", _log[^1]);
    }

    [Fact]
    public void The_newer_fade_takes_over_and_the_older_still_calls_back()
    {
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 0, 0.5f, _window, onFinished: Done("out")));
        EngineHost.Step(15);
        var reached = _window.Alpha;
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 1, 0.5f, _window, onFinished: Done("in")));
        EngineHost.Step(3);
        // The newer fade sets out from the alpha reached so far; a jump to either end would fall
        // outside this range.
        Assert.InRange(_window.Alpha, reached, reached + 0.1f);
        EngineHost.Step(60);
        Assert.Equal(1, _window.Alpha);
        // The older one reports at its own time, 30 frames and one more, although it no longer
        // moves the alpha. The newer one began at 15 and reports 32 frames later.
        Assert.Equal(["out +31", "in +47"], _log);
    }

    [Fact]
    public void A_move_to_an_anchored_position_calls_back_one_duration_later()
    {
        Place.AnchorMin = Vector2.Zero;
        Place.AnchorMax = Vector2.Zero;
        _window.Start(TweenUI.MoveRectTransformToAnchoredPosition(Place, new(300, 200), 0.25f, _window, onFinished: Done("there")));
        // A quarter of a second is 15 frames, so the place is reached by now while the callback is
        // still to come.
        EngineHost.Step(18);
        Assert.Equal(new(300, 200), Place.AnchoredPosition);
        Assert.Empty(_log);
        EngineHost.Step(40);
        Assert.Single(_log);
    }

    [Fact]
    public void Movers_stop_those_of_their_kind_only()
    {
        _window.Start(TweenUI.MoveRectTransformToLocalPosition(Place, new(100, 0, 0), 1));
        _window.Start(TweenUI.ScaleTo(Place, new(2), 0.2f));
        _window.Start(TweenUI.RotateTransform(Place, new(0, 0, 350), 0.2f));
        EngineHost.Step(10);
        // Replaces the first move after 10 of its 60 frames, while the scaling and turning still
        // have 2 of their 12 to go. The 80 frames that follow go past the end of the first move,
        // so if it were still running it would show.
        _window.Start(TweenUI.MoveRectTransformToLocalPosition(Place, new(0, 50, 0), 0.2f));
        EngineHost.Step(80);
        Assert.True(Approx.Equal(new Vector3(0, 50, 0), Place.LocalPosition));
        Assert.Equal((new Vector3(2), 350), (Place.LocalScale, MathF.Round(Place.LocalAngles.Z)));
    }

    [Fact]
    public void The_last_color_asked_for_wins()
    {
        SpriteView sprite = null!;
        SceneObject.New("Board", null, board => SceneObject.New("Space", board, o => sprite = o.Add<SpriteView>()));
        sprite.Start(TweenUI.ChangeSpriteColorToColor(sprite, Color.Black, 1, sprite));
        EngineHost.Step(5);
        sprite.Start(TweenUI.ChangeSpriteColorToColor(sprite, Color.Hex("FF0000"), 0.1f, sprite));
        // Reaches the same sprite by way of its parent, in the same frame as the red one. The 70
        // frames also outlast the second that black had asked for.
        sprite.Start(TweenUI.ChangeSpriteGroupColorToColor(sprite.Object.Parent, Color.Hex("00FF00"), 0.1f, sprite));
        EngineHost.Step(70);
        Assert.Equal(Color.Hex("00FF00"), sprite.Color);
    }

    [Fact]
    public void What_is_gone_is_left_alone()
    {
        _window.Start(TweenUI.FadeOutCanvasGroup(null, 0.1f, _window));
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 0, 0.1f, null, onFinished: Done("never")));
        _window.Start(TweenUI.ScaleTo(null, new(2), 0.1f, onFinished: Done("never")));
        _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, 0.5f, 0.2f, _window, onFinished: Done("never")));
        EngineHost.Step(3);
        // Comes after 3 of the 12 frames. It stops the routine that would have called back, but
        // not the change of alpha.
        _window.Object.SetActive(false);
        EngineHost.Step(60);
        Assert.Empty(_log);
        Assert.Equal(0.5f, _window.Alpha); // the animation itself runs to its end
    }

    /// <summary>
    /// The fades that lose still call back, so the log holds three entries although the alpha goes
    /// to 0.3 alone.
    /// </summary>
    [Fact]
    public void Of_several_fades_in_one_frame_the_last_one_decides()
    {
        foreach (var alpha in new[] { 0.1f, 0.2f, 0.3f })
            _window.Start(TweenUI.FadeCanvasGroupToAlpha(_window, alpha, 0.1f, _window, onFinished: Done("faded")));
        EngineHost.Step(20);
        Assert.Equal((0.3f, 3), (_window.Alpha, _log.Count));
    }

    [Fact]
    public void Properties_of_one_object_move_side_by_side_and_leave_no_animator_behind()
    {
        var o = _window.Object;
        var (image, element, sound) = (o.Add<Image>(), o.Add<LayoutElement>(), o.Add<AudioSource>());
        var label = SceneObject.New<Label>("Label", o);
        // Counted after the test's own parts are added, so a higher number at the end means that
        // an animation left a component behind.
        var components = o.Components.Count;
        Routine[] changes =
        [
            TweenUI.ChangeRectTransformSize(Place, new(30, 40), 0.1f, _window),
            TweenUI.ChangeImageScale(image, new(2), 0.1f),
            TweenUI.FadeOutImage(image, 0.1f),
            TweenUI.FadeTextToAlpha(label, 0.5f, 0.1f, _window),
            TweenUI.ChangeLayoutElementMinSizeToSize(element, new(1, 2), 0.1f),
            TweenUI.ChangeLayoutElementPreferredSizeToSize(element, new(3, 4), 0.1f),
            TweenUI.FadeSoundVolume(sound, 0.25f, 0.25f, 0.1f, _window),
        ];
        foreach (var change in changes)
            _window.Start(change);
        EngineHost.Step(30);
        Assert.Equal((new Vector2(30, 40), 2f, 0f, 0.5f), (Place.SizeDelta, Place.LocalScale.X, image.Color.A, label.Color.A));
        Assert.Equal([1, 2, 3, 4], new[] { element.MinWidth, element.MinHeight, element.PreferredWidth, element.PreferredHeight });
        Assert.Equal((0.25f, components), (sound.Volume, o.Components.Count));
    }

    /// <summary>
    /// The text starts at an alpha of 0 and is done at once, while the group's own sprite needs the
    /// full 0.2 seconds. The routine may not end with the text, or the sprite would still be
    /// visible when IsDone is seen.
    /// </summary>
    [Fact]
    public void A_group_is_waited_for_although_its_last_picture_has_nothing_to_do()
    {
        var group = SceneObject.New<SpriteView>("Group");
        SceneObject.New<WorldText>("Faded", group.Object, text => text.Color = text.Color.WithAlpha(0));
        var fade = group.Start(TweenUI.ChangeSpriteGroupAlpha(group.Object, 0, 0.2f, group));
        Until(() => fade.IsDone);
        Assert.Equal(0, group.Color.A);
    }

    /// <summary>
    /// The frame is read when the callback runs, not when it is made.
    /// </summary>
    private Action Done(string what) => () => _log.Add($"{what} +{Time.Frame - _start}");
}

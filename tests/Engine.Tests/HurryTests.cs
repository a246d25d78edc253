/*
 * Checks that a second click, made before the eye can have followed, does not reach a button, card
 * or collider that has only just come under the pointer. Replace and the closing window bring
 * about such a change, ClickAt clicks, and Pass lets time go by at the frame rate in _rate. A
 * click 0.1 seconds after the change must be lost and one some 0.4 seconds later must count. The
 * tremble shows that a slightly moving pointer makes no difference.
 */
namespace Engine.Tests;

/// <summary>A hurried hand clicks twice where it means one click. Others are quick, and mean each.</summary>
public sealed class HurryTests : ScriptedInputTest
{
    private int _rate = 60;

    [Theory]
    [InlineData(20, 0), InlineData(20, 1), InlineData(30, 0), InlineData(30, 1), InlineData(60, 0), InlineData(60, 1), InlineData(60, 12)]
    public void The_second_click_does_not_reach_what_has_just_appeared(int rate, int tremble)
    {
        _rate = rate;
        var maneuver = Logging(Add<Button>(Root, "maneuver", 0, 0, 100, 80));
        Replace(Logging(Add<Button>(Root, "skip", 0, 0, 100, 60)), maneuver);
        ClickAt(0, 0);
        Pass(0.1f, tremble);
        ClickAt(tremble, 0);
        Assert.Equal("skip", Taken());

        Pass(0.4f);
        ClickAt(tremble, 0);
        Assert.Equal("maneuver", Taken());
    }

    [Theory, InlineData(0), InlineData(1)]
    public void A_long_frame_shows_no_more_than_a_short_one(int tremble)
    {
        Replace(Logging(Add<Button>(Root, "skip", 0, 0, 100, 60)), Logging(Add<Button>(Root, "maneuver", 0, 0, 100, 80)));
        ClickAt(0, 0);
        // Pass gives both numbers the same value, here they differ. Although 0.6 is more than the
        // wait that suffices below, the click after this single frame must still be lost.
        EngineHost.RunFrame(0.1f, 0.6f); // much has to be built
        ClickAt(tremble, 0);
        Assert.Equal("skip", Taken());
        Pass(0.4f, tremble);
        ClickAt(tremble, 0);
        Assert.Equal("maneuver", Taken());
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Nor_does_it_reach_what_a_window_has_covered(int tremble)
    {
        Add<Toggle>(Root, "toggle", 0, 0, 60, 60).Changed += _ => Log.Add("toggle");
        Add<Touched>(Root, "card", 100, 0, 60, 60);
        SceneObject.New<Camera>("camera", null, camera =>
        {
            camera.Orthographic = true;
            camera.OrthographicSize = 5.4f;
        });
        SceneObject.New("space", null, o =>
        {
            o.Place.LocalPosition = new Vector3(2, 0, 10);
            o.Add<BoxCollider>();
            o.Add<Touched>();
        });
        var window = Add<Button>(Root, "window", 0, 0, 500, 300);
        window.Clicked += () => window.Object.SetActive(false);

        foreach (var x in (ReadOnlySpan<int>)[0, 100, 200])
        {
            window.Object.SetActive(true);
            Pass(0.5f);
            ClickAt(x, 0);
            // Drops what the first click has logged. At x 200 the collider can hear that click
            // through the window, which does not silence colliders; only the second click is of
            // interest.
            Log.Clear();
            Pass(0.1f, tremble);
            ClickAt(x + tremble, 0);
            Assert.Equal("", Taken());
            Pass(0.4f);
            ClickAt(x + tremble, 0);
            Assert.Equal(x == 0 ? "toggle" : x == 100 ? "card" : "space", Taken());
        }
    }

    [Fact]
    public void A_button_may_get_another_meaning_while_it_is_held()
    {
        var confirm = Logging(Add<Button>(Root, "confirm", 0, 0, 100, 60));
        Pass(0.5f);
        Press();
        // Comes between press and release, so the press was meant for the old meaning and its
        // release must not click.
        confirm.Renew();
        Release();
        Assert.Equal("", Taken());
        Pass(0.4f);
        ClickAt(0, 0);
        Assert.Equal("confirm", Taken());
    }

    [Fact]
    public void Quick_clicks_that_are_aimed_all_count()
    {
        var plus = Logging(Add<Button>(Root, "plus", 0, 0, 40, 40));
        for (var row = 1; row <= 3; row++)
            Logging(Add<Button>(Root, $"{row}", 0, -25 * row, 100, 25));
        Pass(0.5f);
        for (var click = 0; click < 3; click++)
            ClickAt(0, 0);
        for (var row = 1; row <= 3; row++)
            ClickAt(0, -25 * row);
        Assert.Equal("plus plus plus 1 2 3", Taken());

        // Who comes from elsewhere has seen it.
        Replace(plus, Logging(Add<Button>(Root, "new", 200, 0, 40, 40)));
        ClickAt(0, 0);
        // Follows at once, without the wait that the other tests need, because the pointer was not
        // here when the button appeared.
        ClickAt(200, 0);
        Assert.Equal("plus new", Taken());

        // So has who turns the wheel.
        var list = Box(Root, "list", 200, 400).Object;
        for (var row = 0; row < 2; row++)
            Logging(Add<Button>(list, $"{row}", 0, -100 * row, 100, 25));
        Pass(0.5f);
        ClickAt(0, 0);
        ScriptedInput.Wheel(-1);
        // Brings row 1, which lies 100 lower, under the resting pointer. Without the turn of the
        // wheel before it, this would look like a button that has just appeared.
        list.Rect!.AnchoredPosition += new Vector2(0, 100);
        Pass(0.1f);
        ClickAt(0, 0);
        Assert.Equal("0 1", Taken());
    }

    private sealed class Touched : Component, IPointerClick, IColliderPointer
    {
        public void OnPointerClick(PointerArgs e) => Log.Add(Object.Name);
        public void OnColliderEnter() { }
        public void OnColliderExit() { }
        public void OnColliderDown() => Log.Add(Object.Name);
        public void OnColliderUp() { }
    }

    private static Button Logging(Button button)
    {
        button.Clicked += () => Log.Add(button.Object.Name);
        return button;
    }

    private static void Replace(Button old, Button next)
    {
        next.Object.SetActive(false);
        old.Clicked += () =>
        {
            old.Object.SetActive(false);
            next.Object.SetActive(true);
        };
    }

    /// <summary>What the click does, it has done in the last frame.</summary>
    private void ClickAt(float x, float y)
    {
        ScriptedInput.MoveTo(Middle + new Vector2(x, y));
        ScriptedInput.Press();
        // Keeps the button down for one frame at 20 or 30 frames a second and for two at 60.
        Pass(0.04f);
        ScriptedInput.Release();
        // Zero seconds still make one frame, the one that handles the release.
        Pass(0);
    }

    /// <param name="seconds">At least one frame.</param>
    /// <param name="tremble">The pointer moves by so many pixels in the first frame.</param>
    private void Pass(float seconds, int tremble = 0)
    {
        if (tremble != 0)
            ScriptedInput.MoveTo(Input.Mouse + new Vector2(tremble, 0));
        // Rounds to whole frames: 0.1 seconds are 2 frames at 20 a second, 3 at 30 and 6 at 60.
        for (var frame = 0; frame < Math.Max(1, MathF.Round(seconds * _rate)); frame++)
            EngineHost.RunFrame(1f / _rate, 1f / _rate);
        // No frame follows here, so the way back is seen only in the next one, unless the caller
        // moves the pointer elsewhere first, as ClickAt does.
        if (tremble != 0)
            ScriptedInput.MoveTo(Input.Mouse - new Vector2(tremble, 0));
    }
}

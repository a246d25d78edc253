/*
 * Drives the perspective board camera with scripted mouse, wheel, touch and keys, and checks what
 * it shows after stepping the engine. The test class itself serves as the camera's surroundings,
 * giving it the size of the map and the lock on movement. Under turns a point of the window into a
 * point of the board through the engine's camera, so most checks compare real views and not just
 * the controller's own figures. Tests that start from a chosen view call LookAt and step 60 frames
 * first, so that the camera rests before input begins.
 */
namespace Core.Tests;

public sealed class BoardCameraTests : CoreTest, IBoardCameraSurroundings
{
    private readonly PerspectiveCameraController _camera;
    /// <summary>
    /// The camera reads this through ShouldBeCameraMoveLocked, so a test can lock and free it in
    /// the middle of a movement.
    /// </summary>
    private bool _isLocked;

    public BoardCameraTests()
    {
        PerspectiveCameraController camera = null!;
        SceneObject.New("Camera", null, o => camera = o.Add<PerspectiveCameraController>(c => c.Surroundings = this));
        _camera = camera;
        EngineHost.Step();
    }

    public bool ShouldBeCameraMoveLocked => _isLocked;

    /// <summary>
    /// The point looked at may go half of this from the centre, to 18 and 12, which the border test
    /// relies on.
    /// </summary>
    public Vector2 GetMapColiderSize() => new(36, 24);

    /// <summary>
    /// The window is 1600 by 1200, a diagonal of 2000 pixels. At 200 dpi that is ten inches and the
    /// camera may come down to 9; at 199 it is just over ten and the limit stays 12. A dpi of 0
    /// gives no size and is treated like a large screen.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(199, 12)]
    [InlineData(200, 9)] // ten inches
    public void A_small_screen_lets_the_player_come_nearer(float dpi, float height)
    {
        Screen.Set(1600, 1200, ScreenMode.Windowed);
        EngineHost.Step();
        Screen.Dpi = dpi;
        var camera = SceneObject.New<PerspectiveCameraController>("Other Camera");
        camera.SetCameraZoom(1, CameraControllerBase_core.ZoomAnimation.None);
        camera.MoveCameraToPosition(new Vector3(3, 0, 0), animating: true);
        EngineHost.Step(45);
        Assert.Equal((3f, 0f), (camera.Place.Position.X, MathF.Round(camera.Place.Position.Z, 3)));
        Assert.Equal(height, camera.GetCameraZoom());
    }

    [Theory]
    [InlineData(12)]
    [InlineData(20)]
    [InlineData(28)]
    public void The_held_point_stays_under_the_pointer(float height)
    {
        _camera.LookAt(new(2, 0, -1), height, false);
        EngineHost.Step(60);
        var held = Under(Middle);
        ScriptedInput.Press();
        EngineHost.Step();
        for (var i = 0; i < 40; i++)
        {
            // The pointer swings up to 120 pixels sideways while it moves 4 pixels a frame along
            // the other axis. The check comes after each step, so a camera that lags even one
            // frame behind fails.
            ScriptedInput.MoveTo(Middle + new Vector2(MathF.Sin(i * 0.3f) * 120, i * 4));
            if (i == 20)
                ScriptedInput.Wheel(-2); // also while the height changes
            EngineHost.Step();
            Near(held, Under(Input.Mouse));
        }
    }

    [Fact]
    public void The_wheel_keeps_the_point_in_the_middle()
    {
        _camera.LookAt(new(5, 0, 3), 28, false);
        EngineHost.Step(60);
        var heights = new List<float>();
        // A notch is worth 1.5 of height. From 28 the heights go to 26.5, 23.5 and 25; then 20
        // notches would give -5 and stop at 12, and 20 back would give 42 and stop at 28.
        foreach (var notches in (int[])[1, 2, -1, 20, -20])
        {
            ScriptedInput.Wheel(notches);
            // The step stands in the loop header and runs after the check, so the middle is tested
            // before the zoom starts and during it, not just at its end.
            for (var i = 0; i < 20; i++, EngineHost.Step())
                Near(new(5, 0, 3), Under(Middle));
            heights.Add(MathF.Round(_camera.GetCameraZoom(), 2));
        }

        Assert.Equal([26.5f, 23.5f, 25, 12, 28], heights);
    }

    [Theory]
    [InlineData(40, true)]
    [InlineData(6, false)]
    public void A_released_board_comes_to_rest_without_a_jerk(float pixelsAFrame, bool glides)
    {
        _camera.LookAt(default, 20, false);
        EngineHost.Step(60);
        ScriptedInput.Press();
        var speeds = new List<float>();
        var last = _camera.LookedAt.X;
        for (var i = 0; i < 70; i++)
        {
            // Frames 0 to 10 drag to the left, which makes X grow, and frame 11 lets go. speeds[i]
            // is the way the view went in frame i.
            if (i <= 10)
                ScriptedInput.MoveTo(Middle - new Vector2(i * pixelsAFrame, 0));
            if (i == 11)
                ScriptedInput.Release();
            EngineHost.Step();
            speeds.Add(_camera.LookedAt.X - last);
            last = _camera.LookedAt.X;
            // A fast drag of 40 pixels a frame goes over into InertiaDrag, a slow one of 6 does
            // not. The limits on speed below hold for both.
            if (i == 11)
                Assert.Equal(glides, CameraControllerBase_core.CurrentCameraState == CameraControllerBase_core.CameraState.InertiaDrag);
        }

        var hand = speeds[10];
        // The first free frame keeps at least 60 percent of the hand's last speed and does not
        // exceed it, so there is neither a stop nor a push at the release.
        Assert.InRange(speeds[11], hand * 0.6f, hand);
        // From here on a frame may not be faster than the one before, nor go backwards.
        for (var i = 12; i < speeds.Count; i++)
            Assert.InRange(speeds[i], 0, speeds[i - 1]);
        Assert.Equal(0, speeds[^1]);
        // The whole way after the release is limited to 5, with 0.01 left for rounding.
        Assert.InRange(speeds[11..].Sum(), 0, 5.01f);
        Assert.Equal(CameraControllerBase_core.CameraState.None, CameraControllerBase_core.CurrentCameraState);
    }

    [Theory]
    [InlineData(-3, 0, 3, 0)]
    [InlineData(0, -4, 0, 4)]
    [InlineData(-12, 8, 4, -3)]
    [InlineData(8, -5, 8, 6)]
    [InlineData(-9, -2, 9, 3)]
    public void Framing_shows_two_fighters_whole(float x, float z, float otherX, float otherZ)
    {
        Vector3 one = new(x, 0, z), other = new(otherX, 0, otherZ);
        // The first view is the whole window, the second lies off its centre, so framing has to
        // shift the fighters as well as fit them in.
        foreach (var clear in (Box[])[new(0, 0, 1920, 1080), new(100, 250, 1300, 760)])
        {
            var done = 0;
            _camera.ClearView = AddClearView(clear);
            _camera.MoveClearViewToTransformList([one, other], new(ZoomOffset: 4, AfterAnimation: () => done++), 1.25f);
            EngineHost.Step(60);
            Assert.Equal(1, done);
            // Fighters have a body: besides the two places on the board, points 3 above them and 1
            // to the outer side of each must be visible. In the rows above, the first fighter is
            // never to the right of the second, which makes these sides the outer ones.
            foreach (var point in (Vector3[])[one, other, one with { Y = 3 }, other with { Y = 3 }, one - Vector3.UnitX,
                other + Vector3.UnitX])
            {
                var seen = _camera.MainCamera.ToScreen(point);
                Assert.True(clear.Contains(new(seen.X, seen.Y)), $"{point} is at {seen}, outside {clear}");
            }
        }
    }

    [Fact]
    public void A_short_way_is_not_worth_a_move_and_nothing_to_show_ends_at_once()
    {
        var done = 0;
        _camera.MoveClearViewToTransformList([], new(AfterAnimation: () => done++));
        _camera.MoveClearViewToTransformList([_camera.LookedAt + new Vector3(0.5f, 0, 0)],
            new(MinimalDistance: 1, AfterAnimation: () => done++));
        // No frame was stepped in between, so both callbacks ran within the calls: one for the
        // empty list, one because 0.5 is below the MinimalDistance of 1.
        Assert.Equal(2, done);
        Assert.False(_camera.IsAnimating);
    }

    [Fact]
    public void A_click_lets_a_move_go_on_and_a_drag_takes_over()
    {
        var done = 0;
        _camera.MoveClearViewToTransformList([new(8, 0, 0)], new(AfterAnimation: () => done++));
        EngineHost.Step(10);
        // The click falls into the running move. The move must neither end nor report its end
        // because of it.
        ScriptedInput.Click();
        Assert.Equal(0, done);
        EngineHost.Step(10);
        Assert.True(_camera.IsAnimating);

        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.MoveTo(Middle + new Vector2(20, 0));
        EngineHost.Step();
        var x = _camera.LookedAt.X;
        EngineHost.Step(30);
        // The pointer is held still after the drag, so a move that still ran underneath would show
        // as a change of X.
        Assert.Equal(x, _camera.LookedAt.X);
        // A move that is broken off still calls AfterAnimation, once, so whoever waits for it can
        // go on.
        Assert.Equal(1, done);
    }

    [Fact]
    public void What_lies_over_the_board_keeps_the_mouse()
    {
        var clicks = 0;
        AddButton(0, 0, 300, 200).Clicked += () => clicks++;
        EngineHost.Step();
        var place = _camera.Place.Position;
        // The drag begins on the button and ends 400 pixels away, beyond its half width of 150.
        // The camera must stay, because the press belongs to the button, and the single click
        // counted below comes from Click.
        ScriptedInput.Drag(Middle, Middle + new Vector2(400, 100));
        ScriptedInput.MoveTo(Middle);
        EngineHost.Step();
        ScriptedInput.Wheel(3);
        ScriptedInput.Click();
        EngineHost.Step(30);
        Assert.Equal((place, 1), (_camera.Place.Position, clicks));

        AddButton(960, 0, 100, 100); // at the edge, where the board would move
        ScriptedInput.MoveTo(new Vector2(1919, 540));
        EngineHost.Step(30);
        Assert.Equal(place, _camera.Place.Position);

        // Away from both buttons the same wheel turn does move the camera, which shows that the
        // buttons were what held it before.
        ScriptedInput.MoveTo(Middle + new Vector2(400, 0));
        EngineHost.Step();
        ScriptedInput.Wheel(3);
        EngineHost.Step(30);
        Assert.NotEqual(place, _camera.Place.Position);
    }

    [Fact]
    public void Two_fingers_zoom_and_keep_the_point_between_them()
    {
        Touch(TouchPhase.Began, Middle, 100);
        EngineHost.Step();
        var held = Under(Middle);
        for (var i = 1; i <= 30; i++)
        {
            var middle = Middle + new Vector2(i * 3, -i * 2);
            // The fingers move apart while their middle wanders, so zoom and shift happen in the
            // same frame. The half distance grows from 100 to 340 pixels.
            Touch(TouchPhase.Moved, middle, 100 + i * 8);
            EngineHost.Step();
            Near(held, Under(middle));
        }

        Assert.InRange(_camera.GetCameraZoom(), 12, 24);
        Touch(TouchPhase.Ended, Middle, 0);
        EngineHost.Step(2);
        Assert.Equal(CameraControllerBase_core.CameraState.None, CameraControllerBase_core.CurrentCameraState);

        // The value apart is measured from the middle to each finger, so the fingers are twice
        // that far from each other.
        static void Touch(TouchPhase phase, Vector2 middle, float apart)
        {
            ScriptedInput.Touch(0, phase, middle - new Vector2(apart, 0));
            ScriptedInput.Touch(1, phase, middle + new Vector2(apart, 0));
        }
    }

    [Fact]
    public void A_finger_that_began_on_a_button_stays_with_it()
    {
        AddButton(0, 0, 300, 200);
        // The mouse is moved off the button, so that the answers below depend on the finger alone.
        ScriptedInput.MoveTo(new Vector2(100, 100));
        EngineHost.Step();
        ScriptedInput.Touch(0, TouchPhase.Began, Middle);
        EngineHost.Step();
        ScriptedInput.Touch(0, TouchPhase.Moved, Middle + new Vector2(400, 0));
        EngineHost.Step();
        // The finger is now 400 pixels from the middle, well outside the button, and still counts
        // as being on it because it began there.
        Assert.True(CameraControllerBase_core.IsPointerOverGUI());
        ScriptedInput.Touch(0, TouchPhase.Ended, Middle + new Vector2(400, 0));
        EngineHost.Step(2);
        // A new touch at the very same place began over the board, so it is judged anew.
        ScriptedInput.Touch(0, TouchPhase.Began, Middle + new Vector2(400, 0));
        EngineHost.Step();
        Assert.False(CameraControllerBase_core.IsPointerOverGUI());
    }

    [Fact]
    public void Keys_and_edges_move_up_to_the_border()
    {
        ScriptedInput.Press(Key.D);
        EngineHost.Step(60);
        Assert.InRange(_camera.LookedAt.X, 5, 7.5f);
        // Moving the mouse must not interrupt the movement by a key that is still held.
        ScriptedInput.MoveTo(Middle + new Vector2(50, 0)); // the other hand points at something
        EngineHost.Step(30);
        Assert.InRange(_camera.LookedAt.X, 9, 11.3f);
        _isLocked = true;
        // The key stays pressed under the lock. These frames let the movement run out before X is
        // compared over 30 more.
        EngineHost.Step(30);
        var x = _camera.LookedAt.X;
        EngineHost.Step(30);
        Assert.Equal(x, _camera.LookedAt.X);
        _isLocked = false;
        ScriptedInput.Release(Key.D);

        ScriptedInput.MoveTo(new Vector2(1920, 1080));
        EngineHost.Step(200);
        // Half of the map of 36 by 24 is 18 and 12, so the corner of the window leads to the
        // corner of the map and no further.
        Near(new(18, 0, 12), _camera.LookedAt);
        Near(new(18, 0, 12), Under(Middle));
    }

    private static Rectangle AddClearView(Box box)
    {
        Rectangle view = null!;
        SceneObject.New("Canvas", null, canvas =>
        {
            canvas.Add<Canvas>();
            view = SceneObject.New("Clear View", canvas).Rect!;
            // AnchoredPosition counts from the middle of the window, while the box is given in
            // window pixels, hence the subtraction.
            view.AnchoredPosition = box.Centre - Middle;
            view.SizeDelta = box.Size;
        });
        EngineHost.Step();
        return view;
    }

    /// <summary>The point of the board that the engine's camera shows at a point of the window.</summary>
    private Vector3 Under(Vector2 screen)
    {
        var ray = _camera.MainCamera.ToRay(screen);
        // The board lies at Y = 0. From a height of 20 with a direction whose Y is -0.8, the
        // distance is 20 / 0.8 = 25, and 20 - 25 * 0.8 is 0. The ray must not run level with the
        // board, or the division is by zero.
        return ray.At(-ray.Origin.Y / ray.Direction.Y);
    }

    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.002f, $"expected {expected}, found {actual}");
}

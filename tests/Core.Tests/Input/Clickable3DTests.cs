/*
 * Tests how a Clickable3D turns the pointer into events, using one cube in front of an
 * orthographic camera. The constructor writes the events to a log as short words, and the tests
 * compare that log after scripted presses, moves and releases. Between these inputs the engine is
 * stepped, so that each one is seen in a frame of its own.
 */
namespace Core.Tests;

public sealed class Clickable3DTests : CoreTest
{
    private readonly List<string> _log = [];
    private readonly Clickable3D _space;

    /// <summary>A space in the middle of the window, 200 pixels wide.</summary>
    public Clickable3DTests()
    {
        SceneObject.New("Camera", null, o => o.Add<Camera>(c =>
        {
            c.Orthographic = true;
            // The size is half the visible height, so 10.8 units fill 1080 pixels. One unit is
            // then 100 pixels, and the cube of 2 units is 200 wide.
            c.OrthographicSize = 5.4f;
        }));
        Clickable3D space = null!;
        SceneObject.New("Space", null, o =>
        {
            o.Place.LocalPosition = new(0, 0, 10);
            o.Add<BoxCollider>(c => c.Size = new(2));
            space = o.Add<Clickable3D>();
        });
        _space = space;
        _space.OnClicked += _ => _log.Add("click");
        _space.OnPointerEntered += _ => _log.Add("enter");
        _space.OnPointerExited += _ => _log.Add("exit");
        _space.OnSelectedValueChanged += (_, value) => _log.Add($"selected {value}");
        EngineHost.Step();
        // The pointer already rests in the middle, over the cube, so events of this first frame
        // are dropped and each test starts with an empty log.
        _log.Clear();
    }

    /// <summary>
    /// Up to 5 pixels of movement still make a click. With 6 the pointer is still on the cube, so
    /// there is neither click nor exit, and 300 lies beyond the half width of 100.
    /// </summary>
    [Theory]
    [InlineData(0, "click,selected True")]
    [InlineData(5, "click,selected True")]
    [InlineData(6, "")]
    [InlineData(300, "exit")]
    public void A_press_is_a_click_while_the_pointer_rests(float pixels, string expected)
    {
        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.MoveTo(Middle + new Vector2(0, pixels));
        EngineHost.Step();
        ScriptedInput.Release();
        EngineHost.Step();
        Assert.Equal(expected, string.Join(",", _log));
    }

    [Fact]
    public void Leaving_and_coming_back_is_no_click()
    {
        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.MoveTo(new Vector2(10, 10));
        EngineHost.Step();
        ScriptedInput.MoveTo(Middle);
        EngineHost.Step();
        ScriptedInput.Release();
        EngineHost.Step();
        // The release happens over the cube again, but having left it in between spoils the click.
        Assert.Equal(["exit", "enter"], _log);
    }

    [Fact]
    public void What_is_not_interactable_is_clicked_but_never_chosen()
    {
        _space.SetInteractable(false);
        ScriptedInput.Click();
        // Selection is refused both after the click and when asked for directly, so no "selected"
        // entry appears in the log.
        _space.SetIsSelected(true, true);
        Assert.Equal(["click"], _log);
        Assert.False(_space.IsSelected);
    }

    [Fact]
    public void A_button_over_the_board_is_told_by_the_camera()
    {
        var button = AddButton(0, 0, 400, 400);
        EngineHost.Step();
        Assert.True(CameraControllerBase_core.IsPointerOverGUI());
        button.Object.SetActive(false);
        Assert.True(CameraControllerBase_core.IsPointerOverGUI()); // a click that closes a window is not one on the board
        // The answer is renewed by the step, not by hiding the button.
        EngineHost.Step();
        Assert.False(CameraControllerBase_core.IsPointerOverGUI());
    }
}

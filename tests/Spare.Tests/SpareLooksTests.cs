/*
 * Checks looks and layout reactors in one scene, which the constructor opens anew for each test
 * case. Two tests run through tables: one pairs a layer with the action that shows or hides it,
 * the other pairs a reading with its values on a regular and a small screen. The rest take single
 * components through a sequence of calls: a saved place, a top camera with two fingers on it, and
 * a store button. Beside finds a part through the reactor that shares its object, so those objects
 * need no known name.
 */
namespace Spare.Tests;

public sealed class SpareLooksTests : ToolkitTest
{
    public SpareLooksTests() => Open(SpareLooksScene.Name, gamepad: false);

    /// <summary>
    /// Hover and Veiled are told which state to take, but a press ignores the flag and just goes on
    /// to the next state. The pressed layers therefore have to start hidden, and the order of true
    /// before false matters.
    /// </summary>
    [Fact]
    public void Looks_come_and_go_with_the_pointer_the_value_and_the_use()
    {
        (string Layer, Action<string, bool> Set)[] looks =
        [
            ("Language/Glow", Hover), ("Hero/Glow", Hover), ("Handle/Mark", Hover), ("Tick/Mark", Hover),
            ("Layered/Mark", (tile, _) => Press(tile)), ("Frozen/Mark", (tile, _) => Press(tile)),
            ("Sliding/Mark", (tile, _) => Press(tile)),
            ("Veiled/Mark", (tile, shown) => The<CustomInteractabilityToggle_core>(tile).CustomInteractable = !shown),
        ];
        foreach (var (layer, set) in looks)
        {
            var path = layer.Split('/');
            foreach (var shown in new[] { true, false })
            {
                set(path[0], shown);
                Settle();
                // The layer's name stands on both sides so that a failure tells which one it was.
                Assert.Equal((layer, shown), (layer, SceneQuery.IsVisible(SceneQuery.Find(path[0])!.Child(path[1])!)));
            }
        }
    }

    /// <summary>
    /// The readings are functions, so they are taken anew after each resize. The casts to float let
    /// the boxed font sizes equal 28f and 36f.
    /// </summary>
    [Fact]
    public void Reactors_follow_the_class_of_the_screen_there_and_back()
    {
        (Func<object?> Read, object? Regular, object? Small)[] reactors =
        [
            (() => Beside<SwitchSpriteOnBreakpoint_core, Image>().Sprite, Theme.Sprite("icon-round-star"), Theme.Sprite("ic_chat")),
            (() => (float)Beside<SwitchFontSizeOnBreakpoint_core, Label>().Size, 28f, 36f),
            (() => (float)Beside<SwitchTextParametersOnBreakpoint_core, Label>().Size, 28f, 36f),
            (() => SceneQuery.Find("Wider")!.Rect!.Size.X, 200f, 260f),
            (() => The<LinearGroup>("Spaced").Spacing, 8f, 32f),
            (() => SceneQuery.Find("Grid")!.Child("Icon")!.Rect!.Size.X, 32f, 48f),
            (() => SceneQuery.Find("Moved")!.Place.LocalPosition.X, 0f, -20f),
            (() => SceneQuery.Find("Marked")!.Child("Mark")!.ActiveSelf, false, true),
            (() => SceneQuery.Find("Saved")!.Child("Icon")!.Rect!.Size.X, 24f, 40f),
            (() => SceneQuery.Find("Released")!.Child("Icon")!.Rect!.Size.X, 40f, 56f),
            (() => Objects.First<FoldableMenu>()!.defaultSpacing, 4f, 12f),
        ];
        Objects.First<MainCanvasManager>()!.minimalCustomHeightOnPC = 700; // so that a small window counts as a small screen
        // The second regular pass proves that the reactors also go back, not just that they react
        // once.
        foreach (var isSmall in new[] { false, true, false })
        {
            Resize(isSmall ? 800 : 1920, isSmall ? 600 : 1080);
            Assert.Equal(reactors.Select(one => isSmall ? one.Small : one.Regular), reactors.Select(one => one.Read()));
        }
    }

    [Fact]
    public void A_saved_place_is_taken_when_the_layout_lets_go()
    {
        var reactor = Objects.First<BreakpointLayoutElementDynamicPercentageAdjuster_core>()!;
        // The tuple keeps the values as they are now, so the later stretch does not alter what is
        // compared.
        var saved = (reactor.Rect!.AnchoredPosition, reactor.Rect.AnchorMin, reactor.Rect.Pivot, reactor.Rect.Size);
        // Must come before Stretch, because the place on record at this moment is the one that has
        // to return when the percentage layout is disabled.
        reactor.SaveBreakPoint();
        reactor.Rect.Stretch();
        reactor.DisablePercentageLayoutElement();
        Assert.Equal(saved, (reactor.Rect.AnchoredPosition, reactor.Rect.AnchorMin, reactor.Rect.Pivot, reactor.Rect.Size));
    }

    [Fact]
    public void The_top_camera_frames_places_and_follows_a_pinch()
    {
        var screen = SceneQuery.Find("Spare Looks")!.Rect;
        var camera = SceneObject.New<OrthographicCameraController_core>("Top Camera", null, c => c.boardSize = new Vector2(60));
        camera.clearView = camera.safeAreaRect = screen;
        Place[] places = [SceneObject.New("Near").Place, SceneObject.New("Far").Place];
        places[0].Position = new Vector3(14, -9, 1);
        places[1].Position = new Vector3(26, 9, 1);
        // The places lie 18 apart in height, so half of that times the factor gives the expected
        // size: 9 * 1.3 = 11.7. Their 12 units of width fit within that on a wide screen.
        camera.MoveClearViewToTransformList(places, sizeFactor: 1.3f);
        EngineHost.Step(80);
        Assert.Equal(11.7f, camera.MainCamera.OrthographicSize, 0.01f);
        foreach (var point in places.Select(place => camera.MainCamera.ToScreen(place.Position)))
            Assert.True(point.X > 0 && point.X < Screen.Width && point.Y > 0 && point.Y < Screen.Height, $"{point} is off the screen.");

        screen!.Object.SetActive(false);
        var middle = new Vector2(1300, 700);
        var held = Under(middle);
        // Each finger goes from 100 to 150 pixels off the middle, so the gap grows from 200 to
        // 300. The size drops by 1.2, from 11.7 to 10.5; it does not follow the ratio of the gaps,
        // which would give 7.8.
        for (var step = 0; step <= 5; step++)
        {
            var reach = new Vector2(100 + 10 * step, 0);
            ScriptedInput.Touch(0, step == 0 ? TouchPhase.Began : TouchPhase.Moved, middle - reach);
            ScriptedInput.Touch(1, step == 0 ? TouchPhase.Began : TouchPhase.Moved, middle + reach);
            EngineHost.Step();
        }

        Assert.Equal(10.5f, camera.GetCameraZoom(), 0.01f);
        // The world point that lay between the fingers at the start must still be there after the
        // zoom.
        Assert.Equal(0, Vector2.Distance(held, Under(middle)), 0.01f);

        Vector2 Under(Vector2 point) => camera.MainCamera.ToWorld(new Vector3(point, 1)).AsVector2();
    }

    [Theory]
    [InlineData(LocalizationHelper_core.ConfirmButtonTextType.Buy, "See in store", "ic_buy")]
    [InlineData(LocalizationHelper_core.ConfirmButtonTextType.BuyMoreInfo, "See more", "ic_buy_2")]
    public void A_button_to_the_store_has_its_caption_and_icon(LocalizationHelper_core.ConfirmButtonTextType type, string text, string icon)
    {
        // The setup component is added by hand to a label of the scene, so its text and image have
        // to be assigned before Setup writes to them.
        var setup = Beside<SwitchFontSizeOnBreakpoint_core, Label>().Object.Add<ConfirmButtonSetup>();
        setup.confirmButtonText = setup.Object.Get<Label>();
        setup.confirmButtonImage = Beside<SwitchSpriteOnBreakpoint_core, Image>();
        setup.Setup(type);
        Assert.Equal((text, Theme.Sprite(icon)), (setup.confirmButtonText!.Text, setup.confirmButtonImage.Sprite));
    }

    private static TPart Beside<TReactor, TPart>() where TReactor : Component where TPart : Component =>
        Objects.First<TReactor>()!.Object.Get<TPart>()!;

    /// <summary>
    /// Leaving a tile means moving to the pixel at (1, 1), a corner where none of the hovered tiles
    /// may lie.
    /// </summary>
    private static void Hover(string tile, bool isOver) =>
        ScriptedInput.MoveTo(isOver ? SceneQuery.PointOf(SceneQuery.Find(tile)!) : Vector2.One);
}

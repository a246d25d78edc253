/*
 * Checks scene helpers by opening a scene that holds them by name, acting on it through scripted
 * input, resizes or direct calls, and reading the outcome back from the objects. xUnit builds a
 * new instance for each test case, so the constructor opens the helpers' scene afresh; the test
 * about the world then opens a second one itself. Effects that take frames are read after Settle
 * or a few engine steps. The private lookups at the end turn a name into a rectangle, size, scale
 * or icon state.
 */
namespace Spare.Tests;

public sealed class SpareHelpersTests : ToolkitTest
{
    public SpareHelpersTests() => Open(SpareHelpersScene.Name, gamepad: false);

    [Fact]
    public void Helpers_take_effect_as_soon_as_they_are_built()
    {
        // Sizes that depend on the canvas are worked out from its reference resolution: at 1920 by
        // 1080 the left edge would be 96 and the inactive scaler 2.7.
        var canvas = Objects.First<MainCanvasManager>()!.ReferenceResolution;
        (string Helper, object? Expected, object? Seen)[] helpers =
        [
            ("width by platform", new Vector2(180, 40), SizeOf("Resized")),
            ("hidden by platform", false, ShowsIcon("Desktop")),
            ("hidden by quality", false, ShowsIcon("Plain")),
            ("text by platform", "Buy", The<Label>("Worded").Text),
            ("picture by language", "ic_chat", The<Image>("Flag").Sprite?.Name),
            ("name of a language", "English", The<Label>("Native").Text),
            ("left edge", MathF.Round(canvas.X * 0.05f), MathF.Round(RectOf("Shifted").OffsetMin.X)),
            ("card's share", MathF.Round(canvas.Y * 0.05f), MathF.Round(SizeOf("Card").Y * ScaleOf("Card"))),
            ("inactive scaler", canvas.Y / 400, SceneQuery.Find("Scaled")!.Child("Sleeping")!.Place.LocalScale.X),
            ("cell", canvas.X, The<GridGroup>("Cells").CellSize.X),
            ("wheel", ScrollMovement.Clamped, The<ScrollView>("Stars").Movement),
            ("color", Theme.Gold, The<Image>("Gilded").Color),
            ("color in brackets", (false, true), (The<Image>("Outside").Color == Theme.Gold, The<Image>("Inside").Color == Theme.Gold)),
            ("grey", true, The<Image>("Grey").Sprite!.Texture.CopyPixels()!.Chunk(4).All(pixel => pixel[0] == pixel[2])),
            ("pool", 2, SceneQuery.Find("Pool")!.Children.Count(pooled => pooled.ActiveSelf)),
        ];
        // Pairing each value with its name lets a failure say which helper is wrong. The values
        // are boxed, so an expected value needs the very type that is read: the pool's 2 is an
        // int, the rounded sizes are floats.
        Assert.Equal(helpers.Select(one => (one.Helper, one.Expected)), helpers.Select(one => (one.Helper, one.Seen)));
    }

    /// <summary>
    /// One unit of height separates the two cases: at 50 Switching has the leader's width of 150,
    /// at 51 it has 30. Follower is 20 wider than the leader in both, so 170.
    /// </summary>
    [Theory]
    [InlineData(150, 50, 150)]
    [InlineData(150, 51, 30)]
    public void Followers_keep_to_their_leader(float width, float height, float switchedWidth)
    {
        // By way of a high one, so that there is something to switch back from.
        foreach (var size in new Vector2[] { new(100, 80), new(width, height) })
        {
            RectOf("Leader").SetSize(size);
            EngineHost.Step(2);
        }

        Assert.Equal((width + 20, switchedWidth, 1.5f), (SizeOf("Follower").X, SizeOf("Switching").X, ScaleOf("Covering")));
    }

    [Fact]
    public void Looks_come_and_go_with_the_pointer()
    {
        (string Tile, Func<bool> Shows)[] tiles =
        [
            ("Growing", () => ScaleOf("Growing") > 1.09f), ("Listening", () => Glows("Listening")), ("Bare", () => Glows("Bare")),
            ("Tab", () => Glows("Tab")),
        ];
        foreach (var (pointed, _) in tiles)
        {
            ScriptedInput.MoveTo(SceneQuery.Find(pointed)!);
            Settle();
            // The pointed tile must be the single one showing, so the look of the tile visited
            // before has to be gone as well.
            Assert.Equal([pointed], tiles.Where(tile => tile.Shows()).Select(tile => tile.Tile));
        }

        // A glow that is still switched on but has faded to an alpha of zero counts as gone.
        static bool Glows(string tile) => SceneQuery.Find(tile)!.Child("Glow")!.Get<Image>() is { IsOn: true, Color.A: > 0 };
    }

    [Fact]
    public void A_field_reports_its_end_and_the_gamepad_reveals_it_and_turns_a_drop_down()
    {
        var field = The<InputField>("Secret");
        Press("Secret");
        ScriptedInput.Key(Key.Return);
        Assert.Equal("Submitted", The<Label>("Verdict").Text);

        ScriptedInput.Pad(PadButton.LeftStick, frames: 3);
        Settle();
        var kinds = new List<ContentType>();
        // Notes the content type at the moment a button goes down. The last note must be Standard
        // while the field reads Password again once the press is over, so the reveal does not
        // outlast the press.
        OrvaneInputManager.Instance.OnButtonDown += _ => kinds.Add(field.ContentType);
        Pad(PadButton.Y);
        Assert.Equal((ContentType.Standard, ContentType.Password), (kinds[^1], field.ContentType));

        The<SelectableComponent>("Numbers").Enter(NavigationDirection.RIGHT);
        Pad(PadButton.LeftShoulder);
        var dropdown = The<Dropdown>("Numbers");
        Assert.Equal((2, Align.MiddleCentre, false), (dropdown.Value, dropdown.Caption!.Align, dropdown.Object.Child("Arrow")!.ActiveSelf));
    }

    [Fact]
    public void Signs_follow_a_list_to_its_end()
    {
        var list = The<ScrollView>("Stars");
        Assert.Equal((false, true, false), (ShowsIcon("Stand-in"), ShowsIcon("Earlier"), ShowsIcon("Later")));
        AssertClipped();

        // Going from the opening position to zero must flip all three signs.
        list.Normalized = Vector2.Zero;
        Settle();
        Assert.Equal((true, false, true), (ShowsIcon("Stand-in"), ShowsIcon("Earlier"), ShowsIcon("Later")));
        Assert.Equal(new Vector4(-300, 0, 40, 0), The<RectMask>("Masked").Padding);
        AssertClipped();

        // The clip rectangle is held as left, bottom, right and top in world space, and it has to
        // equal the viewport both before and after the list moves.
        void AssertClipped()
        {
            var box = list.Viewport!.WorldBox();
            Assert.Equal(new Vector4(box.X, box.Y, box.Right, box.Top),
                Objects.First<ParticleMask_core>()!.material!.Get<Vector4>("_ClipRect"));
        }
    }

    [Fact]
    public void A_simulated_device_cuts_into_the_window()
    {
        SafeAreaHelper.Sim = SafeAreaHelper.SimDevice.iPhoneX;
        Resize(2000, 1000);
        // The cut is even: 108 on the left, and 2000 - 1892 = 108 on the right.
        var area = RectOf("Safe Area").WorldBox();
        Assert.Equal((108, 1892), (MathF.Round(area.X), MathF.Round(area.Right)));
    }

    [Fact]
    public void Helpers_of_the_world_follow_pointer_and_camera()
    {
        Open(SpareWorldScene.Name, gamepad: false);
        var controller = Objects.First<OrthographicCameraController_core>()!;
        var (camera, overlay) = (controller.MainCamera, The<Camera>("Overlay"));
        Assert.Equal(Theme.Rust, The<MeshView>("Tinted").Tint);
        // The sine is zero at 0, 180 and 360 degrees alike, so an angle that wraps around to just
        // under 360 still passes.
        Assert.Equal(0, MathF.Sin(SceneQuery.Find("Leaning")!.Place.Angles.X * MathF.PI / 180), 0.001f);
        var token = The<SpriteView>("Token");
        // The orthographic size is half the visible height, so one world unit covers Screen.Height
        // / 2 / size pixels: 54 for a height of 1080 and a size of 10.
        Assert.Equal(token.Bounds.Height * 3 * Screen.Height / 2 / camera.OrthographicSize, RectOf("Twin").WorldBox().Height, 0.5f);

        ScriptedInput.MoveTo(camera.ToScreen(SceneQuery.Find("Pair/Left")!.Place.Position).AsVector2());
        Settle();
        Assert.Equal(Theme.Chosen, The<MeshView>("Pair/Right").Tint);

        ScriptedInput.Press(1);
        // Gives the press a frame of its own, before the pointer moves 600 pixels with the button
        // held.
        EngineHost.Step();
        ScriptedInput.MoveTo(Input.Mouse + new Vector2(600, 0));
        Settle();
        ScriptedInput.Release(1);
        Assert.Equal(100, SceneQuery.Find("Turned")!.Place.Angles.Y, 0.5f);
        Assert.Equal(Color.White, The<MeshView>("Pair/Right").Tint);

        controller.SetCameraZoom(10, CameraControllerBase_core.ZoomAnimation.None);
        Settle();
        Assert.Equal(0.25f, The<MeshView>("Dissolving").Dissolve);

        Assert.Same(overlay.Target, MaterialValues.Global.Get<Texture>("_GlobalOverlayTex"));
        // The overlay's pixels stay at 960 by 540 in a window of 1024 by 768, yet its aspect and
        // size must equal those of the main camera.
        Resize(1024, 768);
        Assert.Equal((960, 540, camera.Aspect, camera.OrthographicSize),
            (overlay.PixelWidth, overlay.PixelHeight, overlay.Aspect, overlay.OrthographicSize));
    }

    /// <summary>
    /// A name that is not in the scene ends the test with a null reference, since the exclamation
    /// marks check nothing at run time.
    /// </summary>
    private static Rectangle RectOf(string path) => SceneQuery.Find(path)!.Rect!;

    private static Vector2 SizeOf(string path) => RectOf(path).Size;

    private static float ScaleOf(string path) => RectOf(path).LocalScale.X;

    private static bool ShowsIcon(string plate) => SceneQuery.Find(plate)!.Child("Icon")!.ActiveSelf;
}

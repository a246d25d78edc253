/*
 * Checks where anchors, offsets and pivot put a rectangle, how a canvas scales to the window, and
 * when size notices are sent. Each test builds a small tree under Root or on a canvas of its own,
 * changes a property and reads the derived ones back. Placement is read at once, while window
 * changes and size notices are checked after EngineHost.Step.
 */
namespace Engine.Tests;

public sealed class RectangleTests : FlatTest
{
    [Fact]
    public void Anchors_offsets_and_pivot_place_a_rectangle()
    {
        var parent = Box(Root, "Parent", 200, 100);
        var child = Box(parent.Object, "Child", 0, 0);
        child.AnchorMin = Vector2.Zero;
        child.AnchorMax = Vector2.One;
        child.OffsetMin = new Vector2(10, 20);
        child.OffsetMax = new Vector2(-30, -40);

        // The anchors span the parent, so the offsets eat into its 200 x 100: 200 - 10 - 30 = 160
        // and 100 - 20 - 40 = 40. The child's middle is then at (90, 40), which is (-10, -10) from
        // the parent's middle at (100, 50).
        Assert.Equal(new Vector2(160, 40), child.Size);
        Assert.Equal(new Vector2(-40, -60), child.SizeDelta);
        Assert.Equal(new Vector2(-10, -10), child.AnchoredPosition);
        Near(new Vector2(10, 20), Corner());

        // A new pivot keeps AnchoredPosition and therefore moves the rectangle: its lower left
        // corner now lies (-10, -10) from the parent's.
        child.Pivot = Vector2.Zero;
        Assert.Equal(new Vector2(-10, -10), child.AnchoredPosition);
        Near(new Vector2(-10, -10), Corner());

        child.LocalPosition += new Vector3(5, 6, 7);
        Near(new Vector2(-5, -4), child.AnchoredPosition);
        Assert.Equal(7, child.LocalPosition.Z);

        Vector2 Corner()
        {
            Span<Vector3> own = stackalloc Vector3[4], outer = stackalloc Vector3[4];
            child.Corners(own);
            parent.Corners(outer);
            var difference = own[0] - outer[0];
            return new Vector2(difference.X, difference.Y);
        }
    }

    [Fact]
    public void What_moves_onto_a_canvas_brings_its_parts_along()
    {
        var tree = SceneObject.New("Tree");
        var part = SceneObject.NewRectangle("Part", tree);
        Assert.Equal(Vector3.Zero, part.Place.Position);
        tree.SetParent(Root, false);
        tree.Rect!.AnchoredPosition = new Vector2(100, 0);
        // The part follows its parent without a step: 960 + 100 across, and 540 as the middle of
        // the window's height.
        Assert.Equal(new Vector3(1060, 540, 0), part.Place.Position);
    }

    [Fact]
    public void A_canvas_scales_to_the_window()
    {
        Restart(1280, 720);
        var canvas = SceneObject.New("Canvas", null, o => o.Add<Canvas>(c =>
        {
            c.ReferenceResolution = new Vector2(1920, 1080);
            c.Match = 1;
        }));
        var corner = Box(canvas, "Corner", 100, 100);
        corner.AnchorMin = corner.AnchorMax = Vector2.One;
        corner.AnchoredPosition = Vector2.Zero;

        // With Match at 1 the height decides: 720 / 1080 = 0.6667. At 2560 x 1080 the factor is
        // therefore 1, and the canvas gets wider instead of larger.
        Assert.Equal(0.6667f, canvas.Get<Canvas>()!.Factor, 0.0001f);
        Near(new Vector2(1280, 720), new Vector2(corner.Position.X, corner.Position.Y));
        Near(new Vector2(1920, 1080), canvas.Rect!.Size);

        Screen.Set(2560, 1080, ScreenMode.Windowed);
        EngineHost.Step(2);
        Near(new Vector2(2560, 1080), new Vector2(corner.Position.X, corner.Position.Y));
        Screen.Set(1280, 720, ScreenMode.Windowed);
        EngineHost.Step(2);

        canvas.Get<Canvas>()!.ReferenceResolution = new Vector2(1280, 720); // acts at once
        Near(new Vector2(1280, 720), canvas.Rect!.Size);
        Near(new Vector2(1280, 720), new Vector2(corner.Position.X, corner.Position.Y));
    }

    [Fact]
    public void Size_notices_come_once_and_only_for_sizes()
    {
        var parent = Box(Root, "Parent", 200, 100);
        var child = Box(parent.Object, "Child", 50, 50, o => o.Add<SizeCounter>());
        var counter = child.Object.Get<SizeCounter>()!;
        EngineHost.Step(2);
        Assert.Equal(1, counter.Count);

        child.AnchoredPosition = new Vector2(30, 0);
        EngineHost.Step();
        Assert.Equal(1, counter.Count);

        child.Stretch();
        EngineHost.Step();
        parent.SizeDelta = new Vector2(300, 100);
        EngineHost.Step();
        // Stretching the child gave the second notice, and the parent's growth, which a stretched
        // child shares, gave the third.
        Assert.Equal(3, counter.Count);

        child.Object.SetActive(false);
        parent.SizeDelta = new Vector2(400, 100);
        EngineHost.Step();
        Assert.Equal(3, counter.Count);
        child.Object.SetActive(true);
        EngineHost.Step();
        // The change made while the object was off is reported once it is active again.
        Assert.Equal(4, counter.Count);
    }
}

/*
 * Tests what canvases draw and what the pointer finds on them. Pictures are built under Root and
 * then looked at in one of two ways: HitsAt joins the names of the hits at a screen point, topmost
 * first, while Paint runs an engine step and walks the canvases in order with a FlatPainter, whose
 * quads and batches can be counted. One test uses CanvasLayer instead, to see what a texture
 * learns about the size it is shown at.
 */
namespace Engine.Tests;

public sealed class CanvasTests : FlatTest
{
    /// <summary>
    /// A box without an offset is centred here, so one of 100 by 100 covers 910 to 1010 across and
    /// 490 to 590 in height.
    /// </summary>
    private static readonly Vector2 Middle = new(960, 540);

    /// <summary>
    /// The image is added before build runs, so build may fetch it with Get and change it.
    /// </summary>
    private static Rectangle Picture(SceneObject parent, string name, float width, float height, Action<SceneObject>? build = null) =>
        Box(parent, name, width, height, o =>
        {
            o.Add<Image>();
            build?.Invoke(o);
        });

    private static string HitsAt(Vector2 point)
    {
        var hits = new List<UiHit>();
        Canvas.Hits(point, hits);
        return string.Join(" ", hits.Select(h => h.Object.Name));
    }

    [Fact]
    public void Hits_come_topmost_first_over_all_canvases()
    {
        var back = Picture(Root, "Back", 400, 400);
        Picture(back.Object, "Child", 100, 100);
        Picture(Root, "Front", 50, 50);
        SceneObject.New("Pop-up", null, o =>
        {
            o.Add<Canvas>(c => c.Order = 100);
            Picture(o, "Window", 20, 20);
        });
        // The canvas with order 100 comes first, then later siblings before earlier ones, and a
        // child before its parent.
        Assert.Equal("Window Front Child Back", HitsAt(Middle));

        // An open list is drawn above its window and outside its mask.
        Box(Root, "Mask", 10, 10, o =>
        {
            o.Rect!.AnchoredPosition = new Vector2(300, 0);
            o.Add<RectMask>();
            Box(o, "List", 10, 10, list =>
            {
                list.Add<Canvas>(c =>
                {
                    c.OwnOrder = true;
                    c.Order = 200;
                });
                // Reaches from 200 left to 800 right of Middle, while the mask is 10 wide and lies
                // 300 to the right. Entry can be hit at Middle only because the list's own order
                // takes it out of the mask.
                Picture(list, "Entry", 1000, 10);
            });
        });
        Assert.Equal("Entry Window Front Child Back", HitsAt(Middle));
        Root.Find("Mask/List")!.Get<Canvas>()!.Enabled = false;
        Assert.Equal("Window Front Child Back", HitsAt(Middle));
    }

    [Fact]
    public void Masks_and_groups_decide_what_the_pointer_reaches()
    {
        var window = Box(Root, "Window", 100, 100, o => o.Add<RectMask>());
        var content = Picture(window.Object, "Content", 400, 400);
        var free = Picture(window.Object, "Free", 400, 400, o => o.Get<Image>()!.Maskable = false);
        // 80 to the right is outside the window, which ends at 50, but inside both pictures, which
        // end at 200.
        var outside = Middle + new Vector2(80, 0);
        Assert.Equal("Free", HitsAt(outside));
        // Negative padding widens the mask: 50 + 300 puts its edge at 350, so Content is reached
        // at 80 as well.
        window.Object.Get<RectMask>()!.Padding = new Vector4(-300);
        Assert.Equal("Free Content", HitsAt(outside));
        free.Object.Get<Image>()!.CatchesPointer = false;

        var group = window.Object.Add<OpacityGroup>(g => g.Alpha = 0);
        Assert.Equal("Content", HitsAt(outside)); // opacity does not matter
        group.BlocksPointer = false;
        Assert.Equal("", HitsAt(outside));
        group.BlocksPointer = true;

        content.LocalAngles = new Vector3(0, 180, 0); // seen from behind it is still there
        Assert.Equal("Content", HitsAt(outside));
        content.LocalAngles = new Vector3(0, 0, 45);
        // Turned by 45 degrees, the square has its edges 200 from the centre along the diagonals
        // and its corners 283 away along the axes. The point (190, 190) is 269 out on a diagonal
        // and misses; (250, 0) lies towards a corner and hits. Upright, it would be the other way
        // round.
        Assert.Equal("", HitsAt(Middle + new Vector2(190, 190)));
        Assert.Equal("Content", HitsAt(Middle + new Vector2(250, 0)));
    }

    [Fact]
    public void Many_pictures_and_texts_become_few_batches()
    {
        for (var i = 0; i < 60; i++)
        {
            Picture(Root, "Button " + i, 100, 40, o =>
            {
                // Ten columns and six rows, 130 apart, keep the 100 by 40 buttons from touching,
                // so their drawing order is free and they can be gathered by texture.
                o.Rect!.AnchoredPosition = new Vector2(i % 10 * 130 - 600, i / 10 * 130 - 300);
                o.Get<Image>()!.Sprite = Sprites[i % 2];
                Box(o, "Text", 100, 40, t => t.Add<Label>(l => l.Text = "Button " + i));
            });
        }

        Assert.Equal(4, Paint().Count); // two textures, each with its texts

        // What lies over a text must be drawn after it.
        Picture(Root, "Cover", 1900, 1000).Object.Get<Image>()!.Sprite = Sprites[0];
        // The cover shares its texture with an earlier batch but overlaps the texts, so it needs a
        // batch of its own: 4 + 1.
        Assert.Equal(5, Paint().Count);
    }

    [Fact]
    public void A_disabled_canvas_shows_nothing_below_it_not_even_what_has_its_own_order()
    {
        var window = Box(Root, "Window", 400, 400, o =>
        {
            o.Add<Canvas>();
            Picture(o, "Ground", 400, 400);
            Picture(o, "Open List", 100, 100, list => list.Add<Canvas>(c =>
            {
                c.OwnOrder = true;
                c.Order = 200;
            }));
        });
        var canvas = window.Object.Get<Canvas>()!;
        Assert.Equal((2, "Open List"), (Count(), HitsAt(Middle)[..9]));
        canvas.Enabled = false;
        Assert.Equal((0, ""), (Count(), HitsAt(Middle)));
        canvas.Enabled = true;
        Assert.Equal(2, Count());

        static int Count()
        {
            // A new painter for each count, so that no quads of an earlier one are included.
            var painter = new FlatPainter();
            Paint(painter);
            return painter.Quads.Count;
        }
    }

    [Fact]
    public void Masked_pictures_are_cut_and_those_outside_are_left_out()
    {
        Box(Root, "Mask", 100, 100, o =>
        {
            o.Add<RectMask>();
            Picture(o, "Half", 100, 100).AnchoredPosition = new Vector2(50, 0);
            Picture(o, "Gone", 100, 100).AnchoredPosition = new Vector2(200, 0);
            Picture(o, "Turned", 100, 100).LocalAngles = new Vector3(0, 0, 45);
        });
        var painter = new FlatPainter();
        Paint(painter);
        // Half leaves one quad and Gone none. The turned picture keeps an eight-cornered rest,
        // which takes 3 or 4 quads, and its seams take 4 more.
        Assert.InRange(painter.Quads.Count, 1 + 3 + 4, 1 + 4 + 4); // the turned one has lost four corners, and has a seam along four edges
        painter.Quads.Choose(new Box(0, 0, Screen.Width, Screen.Height));
        Assert.Equal(4 * painter.Quads.Count, painter.Quads.ChosenCorners);
        Assert.All(painter.Quads.Chosen.Take(painter.Quads.ChosenCorners), c =>
        {
            Assert.InRange(c.Position.X, 909.9f, 1010.1f);
            Assert.InRange(c.Position.Y, 489.9f, 590.1f);
        });
    }

    /// <summary>
    /// The pixels are alike, but these are two textures, so pictures using different ones cannot
    /// share a batch.
    /// </summary>
    private static readonly Sprite[] Sprites =
        [Texture.FromPixels(4, 4, new byte[64]).ToSprite(), Texture.FromPixels(4, 4, new byte[64]).ToSprite()];

    private static List<Platform.FlatBatch> Paint(FlatPainter? painter = null)
    {
        painter ??= new FlatPainter();
        EngineHost.Step();
        painter.Begin(Screen.Width, Screen.Height);
        foreach (var canvas in Canvas.InOrder())
            FlatWalk.Paint(canvas, painter);
        painter.EndRun();
        return painter.Quads.Batches;
    }

    /// <summary>
    /// The largest size shown decides, not the last: after a showing at full size, a later one at
    /// 0.3 no longer helps.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.55f, true)]
    [InlineData(0.3f, 0.6f, false)]
    [InlineData(1, 0.3f, false)]
    public void Half_of_a_picture_is_enough_as_long_as_it_is_shown_small(float size, float laterSize, bool isEnough)
    {
        // This is global, so the finally block must set it back or later tests would run without a
        // graphics card.
        App.HasGraphicsCard = false;
        try
        {
            var texture = Texture.FromContent(Path.Combine(App.ContentFolder, "Pictures", "Title.jpg"))!;
            var picture = Picture(Root, "Picture", 0, 0, o => o.Get<Image>()!.Sprite = texture.ToSprite());
            picture.LocalAngles = new Vector3(0, 0, 10);
            foreach (var share in (float[])[size, laterSize])
            {
                picture.SizeDelta = new Vector2(texture.Width, texture.Height) * share;
                // Each size is collected by a new layer, so what was shown before has to be
                // remembered outside the layer.
                new CanvasLayer().Collect();
            }

            Assert.Equal(isEnough, texture.MayBeHalved);
        }
        finally
        {
            App.HasGraphicsCard = true;
        }
    }
}

/*
 * Checks how groups, grids, fitters and texts arrange rectangles, with sizes small enough to work
 * out by hand. Box, from the base class, makes the rectangles under Root, while Row and Element
 * add a width-controlling group and children with known minimum, preferred and flexible widths.
 * Layout runs late in a frame, so the tests step the engine, or call Layout.Now, before they read
 * a place. Positions are those of the pivot, which is the middle here, and Y runs downwards as
 * negative numbers.
 */
namespace Engine.Tests;

public sealed class LayoutTests : FlatTest
{
    /// <summary>
    /// The callback has run by the time Box returns, which is why the null placeholder never
    /// reaches the caller.
    /// </summary>
    private static LayoutElement Element(SceneObject parent, string name, float min, float preferred, float flexible)
    {
        LayoutElement element = null!;
        Box(parent, name, 10, 10, o => element = o.Add<LayoutElement>(e =>
        {
            e.MinWidth = min;
            e.PreferredWidth = preferred;
            e.FlexibleWidth = flexible;
        }));
        return element;
    }

    /// <summary>
    /// The configure callback comes last and can override the width control and the spacing of 10
    /// set before it.
    /// </summary>
    private Rectangle Row(float width, Action<LinearGroup>? configure = null) => Box(Root, "Row", width, 50, o => o.Add<LinearGroup>(g =>
    {
        g.ControlWidth = true;
        g.Spacing = 10;
        configure?.Invoke(g);
    }));

    private static float[] Widths(Rectangle row) => [.. row.Object.Children.Select(c => c.Rect!.Size.X)];

    [Fact]
    public void A_row_shares_its_width()
    {
        var row = Row(600);
        Element(row.Object, "A", 220, 220, 0);
        Element(row.Object, "B", 0, 0, 1);
        Element(row.Object, "C", 0, 0, 3);
        EngineHost.Step();
        // Two gaps and A's 220 leave 360 of the 600, which B and C share 1 to 3.
        Assert.Equal([220, 90, 270], Widths(row));
        Assert.Equal(230 + 45, row.Object.Child("B")!.Rect!.AnchoredPosition.X); // the pivot is in the middle

        var narrow = Row(200);
        Element(narrow.Object, "A", 100, 220, 0);
        Element(narrow.Object, "B", 100, 220, 0);
        EngineHost.Step();
        Assert.Equal([100, 100], Widths(narrow)); // it overflows rather than going below the least sizes

        narrow.SetSize(new Vector2(330, 50)); // between least and preferred all give way by the same share
        EngineHost.Step();
        // Without the gap 320 is left. The minimums take 200 and the preferred widths want 240
        // more, so each child gets half of its 120 on top of 100.
        Assert.Equal([160, 160], Widths(narrow));
    }

    [Fact]
    public void Spacing_acts_in_the_next_pass_or_at_once_on_request()
    {
        var row = Row(600);
        Element(row.Object, "A", 100, 100, 0);
        var second = Element(row.Object, "B", 100, 100, 0).Rect!;
        EngineHost.Step();
        float before = second.AnchoredPosition.X, sameFrame = 0, endOfFrame = 0;

        // The spacing changes in the Tweens phase, and the place read right after is still the old
        // one; by the Removal phase of the same frame the layout has run.
        Build.InPhase(Phase.Tweens, () =>
        {
            row.Object.Get<LinearGroup>()!.Spacing = 30;
            sameFrame = second.AnchoredPosition.X;
        });
        Build.InPhase(Phase.Removal, () => endOfFrame = second.AnchoredPosition.X);
        EngineHost.Step();
        // The gap grows from 10 to 30, which moves the second child by 20.
        Assert.Equal((before, before + 20), (sameFrame, endOfFrame));

        row.Object.Get<LinearGroup>()!.Spacing = -50; // negative ones are meant
        Layout.Now();
        // Measured against the first spacing of 10, a gap of -50 shifts the child by 60, and no
        // frame is stepped in between.
        Assert.Equal(before - 60, second.AnchoredPosition.X);
    }

    [Fact]
    public void Nested_groups_and_texts_settle_in_one_frame()
    {
        var column = Box(Root, "Column", 300, 10, o =>
        {
            o.Add<LinearGroup>(g =>
            {
                g.Axis = Axis.Y;
                g.ControlWidth = true;
                g.ControlHeight = true;
                g.ExpandWidth = true;
                g.Padding = new Padding(20);
            });
            o.Add<SizeFitter>(f => f.Height = Fit.Preferred);
        });
        Label text = null!;
        Box(column.Object, "Line", 10, 10, o =>
        {
            o.Add<LinearGroup>(g =>
            {
                g.ControlWidth = true;
                g.ControlHeight = true;
                g.ExpandWidth = true;
            });
            Box(o, "Text", 10, 10, t => text = t.Add<Label>(l =>
            {
                l.Text = "One sentence that is far too long for a single line of this width.";
                l.Size = 20;
            }));
        });
        EngineHost.Step();

        // The width comes down from the column: 300 less a padding of 20 on both sides, passed on
        // by the inner group. The height goes the other way, since it depends on how the text
        // wraps at that width.
        Assert.Equal(260, text.Rect!.Size.X);
        Assert.True(text.Laid.LineCount > 1);
        Assert.Equal(text.PreferredHeight + 40, column.Size.Y, 0.01f);

        // The column must shrink again too, not only grow.
        text.Text = "Short";
        EngineHost.Step();
        Assert.Equal(1, text.Laid.LineCount);
        Assert.Equal(text.PreferredHeight + 40, column.Size.Y, 0.01f);
    }

    [Fact]
    public void A_text_that_changes_when_it_is_laid_out_moves_its_neighbours_in_the_same_frame()
    {
        var column = Box(Root, "Column", 300, 400, o => o.Add<LinearGroup>(g =>
        {
            g.Axis = Axis.Y;
            g.ControlWidth = true;
            g.ControlHeight = true;
        }));
        var label = SceneObject.New<Label>("Text", column.Object, l => l.Text = "one");
        var below = SceneObject.New("Below", column.Object, o => o.Add<LayoutElement>(e => e.PreferredHeight = 20)).Rect!;
        // The handler runs in the middle of the layout and makes the text taller, so the column
        // has to be arranged once more before the frame ends.
        label.LaidOut += () =>
        {
            label.Text = "one\ntwo";
            Layout.Now(); // asks for too much, but does no harm
        };
        EngineHost.Step();
        var place = below.AnchoredPosition;
        Assert.True(place.Y < -label.PreferredHeight, $"{place} is within the text");
        // Further frames call for no new places, so the layout has settled.
        EngineHost.Step(3);
        Assert.Equal(place, below.AnchoredPosition);
    }

    [Fact]
    public void Only_active_children_that_take_part_are_arranged()
    {
        var row = Row(600, g => g.Align = Align.MiddleRight);
        Element(row.Object, "A", 100, 100, 0);
        var loose = Element(row.Object, "Loose", 100, 100, 0);
        loose.Ignore = true;
        var last = Element(row.Object, "B", 100, 100, 0);
        EngineHost.Step();
        // The row is 600 wide and aligned right, so the middle of the last child lies at 600 - 50.
        Assert.Equal(550, last.Rect!.AnchoredPosition.X);
        // B would end at the right edge with or without Loose; the untouched middle anchor is what
        // shows that the row left Loose alone.
        Assert.Equal(new Vector2(0.5f), loose.Rect!.AnchorMin);

        last.Object.SetActive(false);
        EngineHost.Step();
        Assert.Equal(550, row.Object.Child("A")!.Rect!.AnchoredPosition.X);
        // Only A counts: neither B, now inactive, nor the ignored child adds its width or a gap.
        Assert.Equal(100, row.Object.Get<LinearGroup>()!.Measure(Axis.X, 50).Preferred);
    }

    /// <summary>
    /// Three cells and two gaps need 320 and fit into 330, a fourth would need 430. In a width of
    /// 50 not even one cell of 100 fits, yet the grid still makes one column.
    /// </summary>
    [Theory]
    [InlineData(0, 330, 3, 2)] // as many as fit
    [InlineData(2, 330, 2, 3)]
    [InlineData(0, 50, 1, 5)] // never less than one
    public void A_grid_fills_rows(int columns, float width, int expectedColumns, int expectedRows)
    {
        var grid = Box(Root, "Grid", width, 400, o => o.Add<GridGroup>(g =>
        {
            g.CellSize = new Vector2(100, 40);
            g.Spacing = new Vector2(10, 5);
            g.Columns = columns;
        }));
        for (var i = 0; i < 5; i++)
            Box(grid.Object, "Cell " + i, 1, 1);
        EngineHost.Step();

        var places = grid.Object.Children.Select(c => c.Rect!.AnchoredPosition).ToArray();
        Assert.Equal(expectedColumns, places.Select(p => p.X).Distinct().Count());
        Assert.Equal(expectedRows, places.Select(p => p.Y).Distinct().Count());
        // The first place is the middle of a 100 by 40 cell in the top left corner; the grid has
        // overruled the 1 by 1 size of the boxes.
        Assert.Equal(new Vector2(50, -20), places[0]);
        Assert.Equal(new Vector2(100, 40), grid.Object.Children[4].Rect!.Size);
    }

    [Fact]
    public void A_reactor_that_always_resizes_does_not_stop_the_frame()
    {
        var box = Box(Root, "Growing", 10, 10, o => o.Add<Growing>());
        EngineHost.Step(3);
        // From a width of 10 it must have grown at least once, but by no more than 30 in three
        // frames, so the engine cuts the chain of reactions short.
        Assert.InRange(box.Size.X, 11, 40);
    }

    private sealed class Growing : Component
    {
        protected override void RectangleChanged() => Rect!.SetSize(Axis.X, Rect.Size.X + 1);
    }
}

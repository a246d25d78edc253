/*
 * Tests how the places that must be drawn anew are found. A ChangeMap is told places and looks
 * between Begin and FindChanges and compares them with the round before, so the calls within a
 * test build on each other and their order matters. ChangedBoxes is tried alone with random cells,
 * and CanvasLayer notes real graphics in the map.
 */
using Engine.Platform;

namespace Engine.Tests;

public sealed class ChangeMapTests : FlatTest
{
    private const int Width = 1000, Height = 700;
    /// <summary>
    /// Left and Wide overlap from 100 to 150 across and 100 to 110 in height; Right touches
    /// neither.
    /// </summary>
    private static readonly Box Left = new(100, 100, 50, 50), Right = new(800, 500, 50, 50), Wide = new(90, 90, 800, 20);

    private readonly ChangeMap _map = new();

    [Fact]
    public void Only_where_something_differs_is_drawn_anew()
    {
        AssertChanges([(Left, 1)], new Box(0, 0, Width, Height));
        AssertChanges([(Left, 1)]);
        AssertChanges([(Left, 2)], Left);
        // A thing that is gone changes the place it left, just as a new one changes the place it
        // takes.
        AssertChanges([(Right, 2)], Left, Right);
        AssertChanges([(Right, 2), (Left, 1), (Wide, 3)], Left, Wide);

        // What lies on top has changed, but only where both are.
        AssertChanges([(Right, 2), (Wide, 3), (Left, 1)], Left.Intersect(Wide));

        _map.Forget();
        AssertChanges([(Right, 2), (Wide, 3), (Left, 1)], new Box(0, 0, Width, Height));
    }

    [Fact]
    public void Few_boxes_hold_all_changes_wherever_they_are()
    {
        // A fixed seed, so that a failure can be repeated.
        var chance = new Random(1);
        for (var round = 0; round < 300; round++)
        {
            var boxes = new ChangedBoxes();
            var cells = Enumerable.Range(0, chance.Next(1, 60)).Select(_ => (X: chance.Next(60), Y: chance.Next(34))).ToList();
            foreach (var (x, y) in cells.OrderBy(cell => cell.Y).ThenBy(cell => cell.X))
                boxes.Add(x, y, x + 1, y + 1);
            // 60 by 34 cells of 10 pixels would reach 600 by 340, so boxes at the border must be
            // cut to 595 by 335.
            var found = boxes.InPixels(10, 595, 335).ToArray();

            Assert.InRange(found.Length, 1, 5);
            Assert.All(cells, cell => Assert.Contains(found, box => box.Contains(new Vector2(cell.X * 10 + 4, cell.Y * 10 + 4))));
            Assert.All(found, box => Assert.True(box.Right <= 595 && box.Top <= 335));
        }
    }

    [Fact]
    public void A_canvas_changes_where_its_graphics_do_and_its_parts_hold_all_that_lies_there()
    {
        Image Picture(string name, float x)
        {
            Image image = null!;
            Box(Root, name, 60, 60, o => image = o.Add<Image>()).AnchoredPosition = new Vector2(x, 0);
            return image;
        }

        var (one, other, layer) = (Picture("One", -300), Picture("Other", 300), new CanvasLayer());
        // Covers 290 to 350 and so overlaps Other at 270 to 330: drawing that part anew takes 2 of
        // the 3 pictures.
        Picture("Behind the other", 320);
        var all = new Box(0, 0, Screen.Width, Screen.Height);
        Assert.Equal([all], Draw());
        Assert.Empty(Draw());

        other.Color = Color.Black;
        var part = Assert.Single(Draw());
        Assert.True(part.Contains(new Vector2(1260, 540)) && part.Right - part.X < 200);
        Assert.Equal((3, 2), (layer.Choose(all), layer.Choose(part)));

        // Vanishing is still a change, as the place must be cleared, but afterwards the picture is
        // no longer chosen.
        one.Color = Color.White.WithAlpha(0);
        Assert.Single(Draw());
        Assert.Equal(2, layer.Choose(all));

        Box[] Draw()
        {
            EngineHost.Step();
            layer.Collect();
            _map.Begin(Screen.Width, Screen.Height, 0);
            layer.Note(_map);
            return _map.FindChanges().ToArray();
        }
    }

    /// <summary>All given places are found, and not much more.</summary>
    private void AssertChanges((Box Place, ulong Look)[] picture, params Box[] places)
    {
        _map.Begin(Width, Height, 0);
        foreach (var (place, look) in picture)
            _map.Note(place, look);
        var found = _map.FindChanges().ToArray();

        foreach (var place in places)
        {
            for (var x = place.X; x < place.Right; x += 5)
                for (var y = place.Y; y < place.Top; y += 5)
                    Assert.Contains(found, box => box.Contains(new Vector2(x, y)));
        }

        // The area found may exceed the places by one cell on each side. Without places the limit
        // is 0, so nothing may be found.
        const float more = 2 * ChangeMap.Cell;
        Assert.True(found.Sum(box => box.Width * box.Height) <= places.Sum(place => (place.Width + more) * (place.Height + more)));
    }
}

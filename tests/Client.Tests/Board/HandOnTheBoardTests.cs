/*
 * Drives the scripted hand over the Sarpedon board and checks what the board reports and where the
 * camera stands. The constructor starts the engine without a window, composes the client, loads
 * the scene and lets it run five frames before it looks for board and camera. Space ids reported
 * by the board gather in one list, which the tests compare with the clicks they made. Dispose
 * resets the engine after each test.
 */
using Client.Board;

namespace Client.Tests.Board;

/// <summary>Mouse and keys on a board with two heroes and their sidekicks.</summary>
public sealed class HandOnTheBoardTests : IDisposable
{
    private readonly BoardController _board;
    private readonly PerspectiveCameraController _camera;
    private readonly List<int> _clicked = [];

    public HandOnTheBoardTests()
    {
        EngineHost.StartHeadless();
        Composition.Compose();
        Scenes.LoadAsync("board:Sarpedon");
        EngineHost.Step(5);
        _board = Objects.First<BoardController>()!;
        _camera = Objects.First<PerspectiveCameraController>()!;
        _board.OnCurrentSelectedSpaceControllerChanged += space => _clicked.Add(space.SpaceID);
    }

    public void Dispose()
    {
        // The errors are read before the reset and judged after it, so that a failing test still
        // leaves a reset engine to the next one.
        var errors = string.Join("\n", EngineHost.ErrorLines);
        EngineHost.Reset();
        Assert.Equal("", errors);
    }

    [Fact]
    public void Every_space_on_the_screen_can_be_pointed_at_and_clicked()
    {
        var expected = new List<int>();
        foreach (var space in _board.SpaceControllers)
        {
            // Whoever stands on a space in front may cover a part of it, never all.
            Vector3[] edges = [new(0, 0, -1), new(-1, 0, 0), new(1, 0, 0)];
            // First throws if another object covers all three points, so a space that cannot be
            // reached fails the test.
            var at = edges.Select(edge => PointOf(space.Place.Position + edge))
                .First(point => World.Pick(point, out var hit) && hit.Collider.Object.IsWithin(space.Object));
            // Points this close to the edge are skipped before the click and before the expected
            // id is added, which keeps both lists equal.
            if (at.Y < 20)
                continue;
            Hand.MoveTo(at);
            EngineHost.Step();
            // Only an available space lights up under the pointer, but a click is reported for the
            // others too.
            Assert.Equal(space.View.IsAvailable, space.View.IsHovered);
            Hand.Click();
            expected.Add(space.SpaceID);
        }

        Assert.Equal(expected, _clicked);
        // Guards against a run in which nearly every space was skipped and the equal lists prove
        // little.
        Assert.True(expected.Count > 25);
    }

    [Fact]
    public void A_drag_moves_the_board_and_clicks_nothing()
    {
        var space = _board.SpaceControllers[12];
        var from = PointOf(space.Place.Position);
        Hand.MoveTo(from);
        EngineHost.Step();
        Hand.Press();
        for (var i = 0; i < 30; i++)
        {
            Hand.MoveTo(from + new Vector2(i * 7, i * -3));
            EngineHost.Step();
            // The point that was seized must stay under the pointer in each frame, within a tenth
            // of a pixel, up to the last offset of (203, -87).
            Assert.True(Vector2.Distance(Input.Mouse, PointOf(space.Place.Position)) < 0.1f);
        }

        Hand.Release();
        // A click that came late, after the release, would show within these frames.
        EngineHost.Step(60);
        Assert.Empty(_clicked);
    }

    [Fact]
    public void Framing_shows_each_pair_of_fighters_whole()
    {
        foreach (var one in _board.FighterControllers)
        {
            // Each pair is framed twice, once in either order.
            foreach (var other in _board.FighterControllers)
            {
                if (one == other)
                    continue;
                _camera.MoveClearViewToTransformList([one.Place.Position, other.Place.Position], new(ZoomOffset: 4), 1.25f);
                EngineHost.Step(60);
                // The foot of each fighter and a point 3 units above it must both lie on the
                // screen.
                foreach (var fighter in (FighterController[])[one, other])
                    foreach (var height in (float[])[0, 3])
                        Assert.True(new Box(0, 0, Screen.Width, Screen.Height).Contains(PointOf(fighter.Place.Position + new Vector3(0, height, 0))));
            }
        }
    }

    [Fact]
    public void A_button_above_the_board_keeps_its_clicks()
    {
        var space = _board.SpaceControllers[12];
        var at = PointOf(space.Place.Position);
        Button button = null!;
        // The button is anchored at the middle of a 1920 x 1080 screen, so half of that is taken
        // off: a point at (1000, 500) becomes (40, -40).
        Ui.Canvas("Screen", 0, canvas => SceneObject.New("Button", canvas, o =>
        {
            (o.Rect!.AnchoredPosition, o.Rect.SizeDelta) = (at - new Vector2(960, 540), new(200, 100));
            o.Add<Image>();
            button = o.Add<Button>(b => b.Clicked += () => b.Object.SetActive(false));
        }));
        Hand.MoveTo(at);
        EngineHost.Step();
        Hand.Click();
        Assert.False(button.Object.ActiveSelf);
        Assert.Empty(_clicked);
        // The first click closed the button and went no further; the second, at the same point,
        // reaches the space.
        Hand.Click();
        Assert.Equal([space.SpaceID], _clicked);
    }

    private Vector2 PointOf(Vector3 place)
    {
        var seen = _camera.MainCamera.ToScreen(place);
        return new(seen.X, seen.Y);
    }
}

/*
 * Moves a scripted pointer over the board and compares hovering and clicks with what the camera
 * shows there. One list gathers the ids of clicked spaces and the word "ground" for clicks on the
 * board beside them, so a miss is recorded too. Points come from OnScreen, which projects a place
 * through the main camera; they hold only until the camera moves, and the tests project again
 * after each step of a drag.
 */
namespace Client.Tests.Board;

/// <summary>Mouse and camera together.</summary>
public sealed class PointerOnTheBoardTests : BoardTest
{
    private readonly List<string> _clicked = [];

    public PointerOnTheBoardTests()
    {
        Board.OnCurrentSelectedSpaceControllerChanged += space => _clicked.Add($"{space.SpaceID}");
        Board.OnBoardClicked += () => _clicked.Add("ground");
    }

    [Fact]
    public void Every_space_on_the_screen_can_be_pointed_at_and_clicked()
    {
        var expected = new List<string>();
        foreach (var space in Board.SpaceControllers)
        {
            // Whoever stands on a space in front may cover a part of it, never all.
            Vector3[] edges = [new(0, 0, -1), new(-1, 0, 0), new(1, 0, 0)];
            // Three points near the rim are tried, and the first whose topmost hit belongs to the
            // space is used. If none does, First throws and the test fails.
            var at = edges.Select(edge => OnScreen(space.Place.Position + edge))
                .First(point => World.Pick(point, out var hit) && hit.Collider.Object.IsWithin(space.Object));
            // Left out of the clicks and of the expected ids alike, so the lists still match.
            if (at.Y < 20)
                continue;
            ScriptedInput.MoveTo(at);
            EngineHost.Step();
            // Hovering depends on whether the space is available; the click below is expected in
            // either case.
            Assert.Equal(space.View.IsAvailable, space.View.IsHovered);
            ScriptedInput.Click();
            expected.Add($"{space.SpaceID}");
        }

        Assert.Equal(expected, _clicked);
        Assert.True(expected.Count > 25);
    }

    /// <summary>High quality hides the number behind the head.</summary>
    [Theory]
    [InlineData(Quality.Low, true)]
    [InlineData(Quality.Medium, true)]
    [InlineData(Quality.High, false)]
    public void A_number_over_a_head_stands_for_its_own_space_and_a_body_for_the_space_below_it(Quality quality, bool isNumberOnTop)
    {
        App.Quality = quality;
        var (behind, taken) = (Space(6), Space(Board.GetFighters(FighterCharacterType.Medusa, FighterType.Hero)[0].SpaceID));
        // Ids and costs are matched by position: space 6 costs 2, and the one under Medusa costs
        // 3.
        Board.SetSpacesAsAvailableToMove([behind.SpaceID, taken.SpaceID], [2, 3]);
        EngineHost.Step(30);

        // The first point lies on the number, a little beside its middle; the second lies on
        // Medusa's body, 1.4 units above her space. From this camera the number of space 6 appears
        // over her head.
        var onNumber = behind.Object.Find("Number")!.Place.Position + new Vector3(0.6f, 0, 0);
        var onBody = taken.Place.Position + new Vector3(0, 1.4f, 0.5f);
        // At low and medium quality the number is drawn on top and wins the pointer; at high
        // quality the head covers it, and Medusa's space is meant.
        Assert.Equal(isNumberOnTop ? behind : taken, PointAndClick(onNumber));
        Assert.Equal(taken, PointAndClick(onBody));
        Board.SetCanMoveNumberBeVisible(false);
        EngineHost.Step(30);
        // With the numbers hidden, the same point must fall to Medusa's space at each quality.
        Assert.Equal(taken, PointAndClick(onNumber));

        SpaceController PointAndClick(Vector3 place)
        {
            ScriptedInput.MoveTo(OnScreen(place));
            EngineHost.Step(2);
            // Single throws unless exactly one space is hovered, so two lit at once fail as well.
            var hovered = Board.SpaceControllers.Single(space => space.View.IsHovered);
            ScriptedInput.Click();
            // The newest click must name the space that was lit, so that hovering never promises
            // another one.
            Assert.Equal($"{hovered.SpaceID}", _clicked[^1]);
            return hovered;
        }
    }

    [Fact]
    public void A_drag_moves_the_board_and_clicks_nothing()
    {
        // The camera first comes nearer and is given time to settle, since the start point of the
        // drag is projected only once.
        Objects.First<PerspectiveCameraController>()!.LookAt(default, 18, animating: true);
        EngineHost.Step(60);
        var space = Board.SpaceControllers[12];
        var from = OnScreen(space.Place.Position);
        ScriptedInput.MoveTo(from);
        EngineHost.Step();
        ScriptedInput.Press();
        for (var i = 0; i < 30; i++)
        {
            ScriptedInput.MoveTo(from + new Vector2(i * 7, i * -3));
            EngineHost.Step();
            // The seized point stays under the pointer while the mouse moves 7 across and 3 back
            // with each frame.
            Assert.True(Vector2.Distance(Input.Mouse, OnScreen(space.Place.Position)) < 0.1f);
        }

        ScriptedInput.Release();
        EngineHost.Step(60);
        // This also excludes a click on the ground, which would have left its own entry.
        Assert.Empty(_clicked);
    }

    [Fact]
    public void Framing_shows_each_pair_of_fighters_whole()
    {
        var camera = Objects.First<PerspectiveCameraController>()!;
        foreach (var one in Board.FighterControllers)
        {
            // Every ordered pair is framed, so each two fighters are tried in both orders.
            foreach (var other in Board.FighterControllers)
            {
                if (one == other)
                    continue;
                camera.MoveClearViewToTransformList([one.Place.Position, other.Place.Position], new(ZoomOffset: 4), 1.25f);
                EngineHost.Step(60);
                // Checked at the foot and 3 units above it, so that a fighter cut off at the head
                // fails.
                foreach (var fighter in (FighterController[])[one, other])
                    foreach (var height in (float[])[0, 3])
                        Assert.True(new Box(0, 0, Screen.Width, Screen.Height)
                            .Contains(OnScreen(fighter.Place.Position + new Vector3(0, height, 0))));
            }
        }
    }

    [Fact]
    public void A_button_above_the_board_keeps_its_clicks()
    {
        var space = Board.SpaceControllers[12];
        var at = OnScreen(space.Place.Position);
        Button button = null!;
        Ui.Canvas("Screen", 0, canvas => SceneObject.New("Button", canvas, o =>
        {
            // Anchored positions count from the middle of the 1920 x 1080 screen, hence the half
            // size taken off.
            o.Rect!.AnchoredPosition = at - new Vector2(960, 540);
            o.Rect.SizeDelta = new(200, 100);
            o.Add<Image>();
            button = o.Add<Button>(b => b.Clicked += () => b.Object.SetActive(false));
        }));
        ScriptedInput.MoveTo(at);
        EngineHost.Step();
        ScriptedInput.Click();
        Assert.False(button.Object.ActiveSelf);
        ScriptedInput.Click(); // too soon for anybody to have seen the space
        Assert.Empty(_clicked);
        // The space answers only after it has been uncovered for a while; then the same point
        // gives exactly one click.
        EngineHost.Step(30);
        ScriptedInput.Click();
        Assert.Equal([$"{space.SpaceID}"], _clicked);
    }
}

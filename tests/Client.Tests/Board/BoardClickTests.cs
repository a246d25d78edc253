/*
 * Drives the board with scripted pointer and touch input and checks which spaces get selected or
 * lit, which events the ground raises, and that an idle board allocates nothing. The constructor
 * subscribes to the selection event, so the selected ids gather in the order of the clicks.
 */
namespace Client.Tests.Board;

public sealed class BoardClickTests : BoardTest
{
    private readonly List<int> _selected = [];

    public BoardClickTests() => Board.OnCurrentSelectedSpaceControllerChanged += space => _selected.Add(space.SpaceID);

    [Fact]
    public void A_click_chooses_a_space_whatever_its_mark_and_a_click_on_a_figure_chooses_its_space()
    {
        var open = Board.SpaceControllers.First(space => space.IsAvailableToMove);
        // Spaces with a figure are left out, so that the click meets the space itself.
        var closed = Board.SpaceControllers.First(space =>
            space.State == SpaceState.UNAVAILABLE && Board.GetFighterControllerOnSpace(space) is null);

        ScriptedInput.Click(open.Object);
        ScriptedInput.Click(closed.Object);
        // Aims above the space at the figure's body, so the hit has to be led back to the space it
        // stands on.
        ScriptedInput.MoveTo(OnScreen(Sinbad.Place.Position + new Vector3(0, 1.4f, 0.5f)));
        ScriptedInput.Click();

        Assert.Equal([open.SpaceID, closed.SpaceID, Sinbad.SpaceID], _selected);
        Assert.Equal(Sinbad.SpaceID, Board.LastSelectedSpaceController!.SpaceID);
    }

    [Fact]
    public void The_ground_between_the_spaces_tells_clicks_from_drags()
    {
        var ground = Objects.First<BoardButton>()!;
        var heard = new List<string>();
        ground.OnPointerDown += _ => heard.Add("down");
        ground.OnPointerDragged += _ => heard.Add("dragged");
        ground.OnPointerUp += _ => heard.Add("up");
        ground.OnPointerHovered += _ => heard.Add("hovered");
        Board.OnBoardClicked += () => heard.Add("click");
        var corner = OnScreen(new Vector3(-17.6f, 0, 11.6f));

        ScriptedInput.MoveTo(corner);
        EngineHost.Step(10);
        Assert.Equal(["hovered"], heard);
        heard.Clear();

        ScriptedInput.Click();
        Assert.Equal(["down", "click", "up"], heard);
        heard.Clear();

        ScriptedInput.Press();
        EngineHost.Step();
        // Moving 11 to the side while pressed is enough to count as a drag, so "click" must be
        // missing from the events below.
        ScriptedInput.MoveTo(corner + new Vector2(11, 0));
        EngineHost.Step();
        ScriptedInput.Release();
        EngineHost.Step();
        Assert.Equal(["down", "dragged", "up"], heard);
        heard.Clear();

        // A finger that comes down enters nothing, so its press stays one.
        ground.OnColliderExit();
        ScriptedInput.Touch(0, TouchPhase.Began, corner);
        EngineHost.Step();
        // The collider calls are made by hand to fix their order: the enter arrives after the
        // down, and must neither add "hovered" nor cost the click.
        ground.OnColliderDown();
        ground.OnColliderEnter();
        ground.OnColliderUp();
        Assert.Equal(["down", "click", "up"], heard);
    }

    [Fact]
    public void A_board_on_which_nothing_happens_allocates_nothing()
    {
        // Steps through a warm-up first, so that what is allocated only once does not count as
        // garbage.
        EngineHost.Step(300);
        AssertNoGarbage(() => EngineHost.Step(300));
    }

    [Fact]
    public void The_pointer_lights_up_open_spaces_also_through_the_figures_on_them()
    {
        // Clears the marks so that only Sinbad's space is open; the free space tried afterwards
        // must then stay dark under the pointer.
        Board.SetAllSpacesAsNormal();
        Board.MarkFightersAsAvailableToSelect([Sinbad.FighterModel.fighterID]);
        var home = Space(Sinbad.SpaceID);

        ScriptedInput.MoveTo(OnScreen(Sinbad.Place.Position + new Vector3(0, 1.4f, 0.5f)));
        EngineHost.Step(2);
        Assert.True(home.View.IsHovered);

        ScriptedInput.MoveTo(FreeSpace().Object);
        EngineHost.Step(2);
        Assert.False(home.View.IsHovered);
        Assert.False(FreeSpace().View.IsHovered);
    }
}

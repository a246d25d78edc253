/*
 * Moves a scripted pointer over a board with three heroes and watches the bubble that explains
 * fog: when it shows, when it gives way and where it stands. Each test points at something, steps
 * the engine so that delays and fades can run, and then reads the place pointer and the bubble.
 * Nothing changes between two steps, so a state is read only after enough frames have passed.
 */
namespace Client.Tests.Board;

public sealed class TooltipTests() : BoardTest("board:Sarpedon,InvisibleMan,Medusa")
{
    private static BubbleTooltipView Bubble => SceneQuery.Find("Field Tooltip")!.Get<BubbleTooltipView>()!;
    private TooltipPlacePointer Pointer => (TooltipPlacePointer)Board.PlacePointer!;
    /// <summary>
    /// Asks the board anew at each use, so a fog that has moved yields its present space.
    /// </summary>
    private SpaceController Fogged(int number) => Board.GetSpaceControllerWithFog(Board.FogControllers[number].FogModel)!;

    [Fact]
    public void Fog_explains_itself_and_other_spaces_have_no_bubble()
    {
        // A space with neither fog nor fighter, so nothing on it could call up an explanation.
        var plain = Board.SpaceControllers.First(space =>
            Board.GetFogOnSpace(space.SpaceID) is null && Board.GetFighterControllerOnSpace(space) is null);
        ScriptedInput.MoveTo(plain.Object);
        EngineHost.Step(2);
        Assert.Equal((plain.SpaceID, true, false), (Pointer.PlaceIndex, Pointer.Object.ActiveSelf, Bubble.IsShown));

        ScriptedInput.MoveTo(Fogged(0).Object);
        EngineHost.Step(15);
        Assert.Contains("Fog of the Invisible Man", SceneQuery.TextsOnScreen());
        Assert.Equal(1, Bubble.Object.Get<OpacityGroup>()!.Alpha);

        // A corner of the window off the board, where the place index falls back to -1.
        ScriptedInput.MoveTo(new Vector2(5, 5));
        EngineHost.Step(30);
        Assert.Equal((-1, false, false), (Pointer.PlaceIndex, Pointer.Object.ActiveSelf, Bubble.Object.ActiveSelf));
    }

    [Fact]
    public void The_bubble_frees_the_spaces_under_it_once_it_has_been_read_and_comes_again_for_the_next_fog()
    {
        foreach (var fog in new[] { 0, 1 })
        {
            ScriptedInput.MoveTo(Fogged(fog).Object);
            EngineHost.Step(60);
            Assert.True(Bubble.IsShown);
            // The pointer rests here, so the bubble has to go by itself. The second round proves
            // that it comes back after that.
            Until(() => !Bubble.Object.ActiveSelf);
        }
    }

    /// <summary>A piece has a collider of its own: the way from a space to the piece on it leaves one and enters the other.</summary>
    [Fact]
    public void The_bubble_stays_while_the_hand_goes_from_a_space_to_the_piece_on_it()
    {
        var hero = Board.FighterControllers[0];
        // Brings fog 0 under the hero, so that space and piece share one explanation.
        Game.Players[0].GetFirstComponentOfType<InvisibleManFogComponent>()!.MoveFog(0, hero.SpaceID);
        var home = hero.Place.Position;
        ScriptedInput.MoveTo(OnScreen(home + new Vector3(0, 0, -1.2f)));
        EngineHost.Step(20);
        for (var up = 0f; up < 2.5f; up += 0.1f)
        {
            // Climbs the piece in steps of 0.1 with one frame each, so even a single frame of
            // fading fails the test.
            ScriptedInput.MoveTo(OnScreen(home + new Vector3(0, up, 0)));
            EngineHost.Step();
            Assert.Equal(1, Bubble.Object.Get<OpacityGroup>()!.Alpha);
        }
    }

    [Theory]
    [InlineData(-15, 11, 0)]
    [InlineData(15, 11, 0)]
    [InlineData(0, -11, 0)]
    [InlineData(0, 0, 0)]
    [InlineData(0, 0, 0.35f)]
    [InlineData(0, -11, 0.35f)]
    public void The_bubble_stays_inside_its_room_and_off_what_it_explains(float x, float z, float takenOnBothSides)
    {
        var taken = takenOnBothSides * Screen.Width;
        // With 0.35 taken on both sides the bubble keeps only the middle 30 percent of the width.
        Bubble.Room = () => Box.Between(taken, 0, Screen.Width - taken, Screen.Height);
        ScriptedInput.MoveTo(Fogged(0).Object);
        EngineHost.Step(15);
        // The board moves under the bubble, until the space comes near an edge of the window.
        var camera = Objects.First<PerspectiveCameraController>()!;
        var space = Fogged(0).Place.Position;
        camera.LookAt(space + new Vector3(x, 0, z) * 0.4f, 12, false);
        // The camera has moved the space on the screen, so the pointer has to follow it.
        ScriptedInput.MoveTo(Fogged(0).Object);
        EngineHost.Step(15);

        Span<Vector3> bubble = stackalloc Vector3[4], thing = stackalloc Vector3[4];
        Bubble.Rect!.Corners(bubble);
        Pointer.Rect!.Corners(thing);
        Assert.True(Bubble.IsShown);
        Assert.True(bubble[0].X >= taken && bubble[0].Y >= 0 && bubble[2].X <= Screen.Width - taken && bubble[2].Y <= Screen.Height);
        // Corner 0 holds the lowest X and Y, corner 2 the highest. Two boxes are apart as soon as
        // one lies wholly above, below, right or left of the other.
        Assert.True(bubble[0].Y >= thing[2].Y || bubble[2].Y <= thing[0].Y || bubble[0].X >= thing[2].X || bubble[2].X <= thing[0].X);
    }
}

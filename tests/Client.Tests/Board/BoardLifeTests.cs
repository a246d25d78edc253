/*
 * Checks the animations that belong to the boards: each valid map has both looped ones and
 * effects, flat ones keep clear of the spaces, and loops run until the quality drops to low. Both
 * tests start in medium quality, because low quality switches these objects off.
 */
namespace Client.Tests.Board;

/// <summary>What moves on the boards by itself.</summary>
public sealed class BoardLifeTests : ClientFixture
{
    private const float SpaceRadius = 1.475f;

    [Fact]
    public void Every_board_has_loops_and_effects_and_none_lies_on_a_space()
    {
        App.Quality = Quality.Medium;
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
        {
            var board = Objects.Instantiate(Resources.Template(BoardTemplates.Path + map)!);
            List<OnBoardAnimation_core> life = [];
            board.GetAllInChildren(life);
            List<SpaceController> spaces = [];
            board.GetAllInChildren(spaces);
            EngineHost.Step(3);

            Assert.Contains(life, animation => animation.GetMainAnimationType() == AnimationType.Looped);
            Assert.Contains(life, animation => animation.GetMainAnimationType() == AnimationType.Effect);
            // Pictures that face the camera are exempt. For the others the distance between the
            // centres must exceed the radius, so one at 1.4 from a space fails.
            foreach (var picture in life.Select(animation => animation.skeletonAnimation!).Where(picture => !picture.FacesCamera))
                Assert.All(spaces, space => Assert.True(
                    Vector3.Distance(space.Place.Position, picture.Place.Position) > SpaceRadius,
                    $"{map}: {picture.Object.Name} lies on space {space.SpaceID}"));
            Objects.Destroy(board);
        }
    }

    [Fact]
    public void Loops_change_their_pictures_and_rest_as_soon_as_the_quality_is_low()
    {
        App.Quality = Quality.Medium;
        Open("board:Soho");
        List<OnBoardAnimation_core> life = [];
        Objects.First<BoardController>()!.Object.GetAllInChildren(life);
        var lamp = life.Find(animation => animation.Object.Name == "lamp")!;
        // Gathers distinct picture names over 120 frames, so a lamp that stood still would give 1
        // instead of 8.
        HashSet<string> seen = [];
        for (var frame = 0; frame < 120; frame++)
        {
            EngineHost.Step();
            seen.Add(lamp.skeletonAnimation!.Sprite!.Name);
        }

        Assert.Equal(8, seen.Count);
        App.Quality = Quality.Low;
        EngineHost.Step(2);
        // The list was filled while the animations ran, so it still holds the objects after they
        // are switched off.
        Assert.All(life, animation => Assert.False(animation.Object.ActiveSelf));
    }
}

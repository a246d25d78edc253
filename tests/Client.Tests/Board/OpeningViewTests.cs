/*
 * Measures what the camera shows at the start of a game and after it has been moved. Two tests
 * restart the client with a given screen size and open a board, then read screen points or the
 * field of view. The others wait for the camera to settle and compare the point it looks at with
 * its WholeView, one of them after playing into a game through the offers on the screen.
 */
namespace Client.Tests.Board;

public sealed class OpeningViewTests : ClientFixture
{
    public static TheoryData<MapType> Maps => new(Enum.GetValues<MapType>().Where(map => map != MapType.Invalid));

    [Theory]
    [MemberData(nameof(Maps))]
    public void A_game_opens_with_every_piece_whole_wherever_it_stands(MapType map)
    {
        // The shapes run from 4:3 over 16:10 and 16:9 to about 21:9, so that both height and width
        // get to be the tighter side.
        foreach (var (width, height) in new[] { (1920, 1080), (1920, 1200), (1024, 768), (2560, 1080) })
        {
            Restart(width, height);
            Open($"board:{map}");
            // Five points outline a piece on its space: left, right and front at the ground, and
            // two shoulders 3.6 units up.
            foreach (var space in Objects.First<BoardController>()!.SpaceControllers)
                foreach (var edge in new Vector3[] { new(-1.4f, 0, 0), new(1.4f, 0, 0), new(0, 0, -1.4f), new(-1, 3.6f, 0),
                    new(1, 3.6f, 0) })
                {
                    var seen = Objects.MainCamera!.ToScreen(space.Place.Position + edge);
                    Assert.True(seen.X >= 0 && seen.X <= width && seen.Y >= 0 && seen.Y <= height,
                        $"Space {space.SpaceID} at {width} x {height}: {seen}");
                }
        }
    }

    [Theory]
    [InlineData(1920, 1080, 43.75f)]
    [InlineData(1280, 720, 45.75f)]
    public void The_lens_fits_the_board_between_hint_and_hand(int width, int height, float lens)
    {
        Restart(width, height);
        Open("board:Sarpedon");
        Assert.Equal(lens, Objects.MainCamera!.FieldOfView, 0.3f);
    }

    [Fact]
    public void The_first_turn_shows_the_whole_board_and_no_longer_the_starting_zone()
    {
        var setting = new ClickGame([PlayerCharacterType.BeowulfPlayer, PlayerCharacterType.InvisibleManPlayer], MapType.Sherwood, 1);
        Open($"game:{setting.Words}");
        Until(() => Objects.First<GameplayController>() is { IsWaitingForPlayer: true }, 60);
        var controller = Objects.First<GameplayController>()!;
        var offers = new ScreenOffers(controller.viewControllersManager);
        // At most 60 rounds, ended early once the game is set. A round in which no offer is liked
        // better than Offer.Stroll only lets time pass.
        for (var glances = 0; glances < 60 && !controller.gameModel.IsGameSet(); glances++)
        {
            EngineHost.Step(60);
            if (offers.Find().MaxBy(offer => offer.Liking) is { Liking: > Offer.Stroll } best)
                new MouseDevice(new Random(1)).Take(best);
        }

        var camera = controller.viewControllersManager.CameraController;
        Until(() => Vector3.Distance(camera.WholeView, camera.LookedAt) < 0.1f);
    }

    [Fact]
    public void The_board_cannot_be_pushed_out_of_sight()
    {
        Open("board:Sarpedon");
        var camera = Objects.First<PerspectiveCameraController>()!;
        camera.LookAt(new Vector3(100, 0, 100), CameraControllerBase_core.MinCameraSizeOrHeight, animating: true);
        // The camera must have arrived far outside the board before the wheel is turned, or the
        // test would start from somewhere on the way.
        Until(() => !camera.IsAnimating);
        ScriptedInput.MoveTo(new Vector2(960, 540));
        ScriptedInput.Wheel(-100);
        Until(() => !camera.IsAnimating);
        Assert.InRange(Vector3.Distance(camera.WholeView, camera.LookedAt), 0, 3);
    }
}

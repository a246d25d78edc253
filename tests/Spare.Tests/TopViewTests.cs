/*
 * Checks the top camera's zoom and limits, and how a path is sampled, with objects made in code
 * instead of an opened scene. Input or a call sets off a change, engine steps let it play out, and
 * then the result is read.
 */
namespace Spare.Tests;

public sealed class TopViewTests : CoreTest
{
    [Fact]
    public void The_top_camera_keeps_the_point_under_the_mouse_and_stays_over_the_board()
    {
        var camera = SceneObject.New<OrthographicCameraController_core>("Camera", null, c => c.boardSize = new Vector2(20));
        var mouse = new Vector2(1300, 700);
        ScriptedInput.MoveTo(mouse);
        var held = Under(mouse);
        ScriptedInput.Wheel(-2);
        EngineHost.Step(20);
        Assert.Equal(9, camera.GetCameraZoom());
        Assert.Equal(0, Vector2.Distance(held, Under(mouse)), 0.01f);

        // The drag is far longer than the board allows, so the camera stops at half the board's
        // size: 20 / 2 = 10.
        ScriptedInput.Drag(new Vector2(1800, 540), new Vector2(100, 540));
        Until(() => CameraControllerBase_core.CurrentCameraState == CameraControllerBase_core.CameraState.None, 1.1f);
        Assert.Equal(10, camera.Place.Position.X);

        Vector2 Under(Vector2 point) => camera.MainCamera.ToWorld(new Vector3(point, 1)).AsVector2();
    }

    /// <summary>
    /// The diagonal of 1600 by 1200 is 2000 pixels, which makes ten inches at 200 dpi. The zoom of
    /// 1 asked for is out of reach in both cases and ends at the nearest size allowed: 5 there, 8
    /// when the dpi is 0.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(200, 5)] // ten inches
    public void A_small_screen_lets_the_player_come_nearer(float dpi, float size)
    {
        Screen.Set(1600, 1200, ScreenMode.Windowed);
        EngineHost.Step();
        Screen.Dpi = dpi;
        var camera = SceneObject.New<OrthographicCameraController_core>("Camera");
        camera.SetCameraZoom(1, CameraControllerBase_core.ZoomAnimation.None);
        EngineHost.Step(45);
        Assert.Equal(size, camera.GetCameraZoom());
    }

    /// <summary>
    /// Without waypoints the path is empty. With them, four samples over a length of 8 lie 8 / 4 =
    /// 2 apart, and the end itself is left out.
    /// </summary>
    [Fact]
    public void A_path_is_sampled_from_its_start_up_to_before_its_end()
    {
        var path = SceneObject.New<OrvanePath_core>("Path");
        Assert.Empty(path.GeneratePath(4));
        foreach (var x in new[] { 0, 4, 8 })
            SceneObject.New<OrvanePathWaypoint_core>("Point", path.Object).Place.Position = new Vector3(x, 1, 0);
        Assert.Equal([0, 2, 4, 6], path.GeneratePath(4).Select(point => MathF.Round(point.X, 1)));
    }
}

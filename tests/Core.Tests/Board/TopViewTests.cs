/*
 * Tests three things seen from above: the orthographic camera, the animations of a board and the
 * sampling of a path. The camera is driven by scripted mouse input and checked after the engine
 * has been stepped, since input takes effect in frames. The animation test counts playing figures
 * in each frame, and the path test needs no frames at all.
 */
namespace Core.Tests;

public sealed class TopViewTests : CoreTest
{
    [Fact]
    public void The_top_camera_keeps_the_point_under_the_mouse_and_stays_over_the_board()
    {
        var camera = SceneObject.New<OrthographicCameraController_core>("Camera", null, c => c.boardSize = new Vector2(20));
        var mouse = new Vector2(1300, 700);
        ScriptedInput.MoveTo(mouse);
        // The point is taken before the wheel turns; after the zoom the same pixel must show it
        // again, so the camera has to shift as well as zoom.
        var held = Under(mouse);
        ScriptedInput.Wheel(-2);
        EngineHost.Step(20);
        Assert.Equal(9, camera.GetCameraZoom());
        Assert.Equal(0, Vector2.Distance(held, Under(mouse)), 0.01f);

        ScriptedInput.Drag(new Vector2(1800, 540), new Vector2(100, 540));
        Until(() => CameraControllerBase_core.CurrentCameraState == CameraControllerBase_core.CameraState.None, 1.1f);
        // 10 is half of the boardSize of 20: the long drag to the left would carry the camera
        // further, but it stops over the border.
        Assert.Equal(10, camera.Place.Position.X);

        Vector2 Under(Vector2 point) => camera.MainCamera.ToWorld(new Vector3(point, 1)).AsVector2();
    }

    [Fact]
    public void All_loops_of_a_board_run_and_half_of_its_effects_in_turn()
    {
        App.Quality = Quality.High;
        var board = SceneObject.New("Board");
        var all = Enumerable.Range(0, 10).Select(i => SceneObject.New<OnBoardAnimation_core>($"Figure {i}", board, animation =>
        {
            // Two figures are loops and eight are effects, of which four may play at once, so six
            // are expected below.
            animation.animationType = i < 2 ? AnimationType.Looped : AnimationType.Effect;
            animation.Object.Add<WorldSkeleton>().State.Add("move", new Timeline(0.1f));
        })).ToList();
        var manager = board.Add<SwitchedAnimations>(added => added.onBoardAnimationContainers.Add(board));
        var seen = new HashSet<OnBoardAnimation_core>();
        for (var frame = 0; frame < 600; frame++)
        {
            EngineHost.Step();
            var playing = all.FindAll(animation => animation.GetMainAnimationActiveState() == AnimationState.On);
            Assert.Equal(6, playing.Count);
            seen.UnionWith(playing);
        }

        Assert.Equal(10, seen.Count);

        // Switching off must silence the loops too, and switching on must bring back the full six.
        foreach (var (on, playing) in new[] { (false, 0), (true, 6) })
        {
            manager.Switch(on);
            EngineHost.Step(20);
            Assert.Equal(playing, all.Count(animation => animation.GetMainAnimationActiveState() == AnimationState.On));
        }
    }

    [Fact]
    public void A_path_is_sampled_from_its_start_up_to_before_its_end()
    {
        var path = SceneObject.New<OrvanePath_core>("Path");
        // A path without waypoints yields an empty result and no error.
        Assert.Empty(path.GeneratePath(4));
        foreach (var x in new[] { 0, 4, 8 })
            SceneObject.New<OrvanePathWaypoint_core>("Point", path.Object).Place.Position = new Vector3(x, 1, 0);
        // The waypoints span a length of 8, and four samples make steps of 8 / 4 = 2. The end at 8
        // is left out. Rounding to one decimal absorbs small inaccuracies of the sampling.
        Assert.Equal([0, 2, 4, 6], path.GeneratePath(4).Select(point => MathF.Round(point.X, 1)));
    }

    private sealed class SwitchedAnimations : BoardAnimationManager_core
    {
        public void Switch(bool on)
        {
            if (on)
                enableAnimations();
            else
                disableAnimations();
        }
    }
}

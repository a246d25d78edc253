/*
 * Puts ten animated figures on a board and steps the engine frame by frame to see which of them
 * BoardAnimationManager_core lets play. In each frame the number must be right, and over time each
 * figure must have had its turn. Afterwards the manager is switched off and on again through a
 * small subclass.
 */
namespace Core.Tests;

public sealed class BoardAnimationTests : CoreTest
{
    [Fact]
    public void All_loops_of_a_board_run_and_half_of_its_effects_in_turn()
    {
        App.Quality = Quality.High;
        var board = SceneObject.New("Board");
        var all = Enumerable.Range(0, 10).Select(i => SceneObject.New<OnBoardAnimation_core>($"Figure {i}", board, animation =>
        {
            animation.animationType = i < 2 ? AnimationType.Looped : AnimationType.Effect;
            // The timeline lasts just 0.1 seconds, so effects end soon and hand on their turn many
            // times within the run.
            animation.Object.Add<WorldSkeleton>().State.Add("move", new Timeline(0.1f));
        })).ToList();
        var manager = board.Add<SwitchedAnimations>(added => added.onBoardAnimationContainers.Add(board));
        var seen = new HashSet<OnBoardAnimation_core>();
        // Chance picks the effects, so now and then one waits long for its turn.
        for (var frame = 0; frame < 600 || (seen.Count < all.Count && frame < 6000); frame++)
        {
            EngineHost.Step();
            var playing = all.FindAll(animation => animation.GetMainAnimationActiveState() == AnimationState.On);
            // Figures 0 and 1 are loops and the other eight are effects: 2 + 8 / 2 = 6.
            Assert.Equal(6, playing.Count);
            seen.UnionWith(playing);
        }

        Assert.Equal(10, seen.Count);

        foreach (var (on, playing) in new[] { (false, 0), (true, 6) })
        {
            manager.Switch(on);
            EngineHost.Step(20);
            Assert.Equal(playing, all.Count(animation => animation.GetMainAnimationActiveState() == AnimationState.On));
        }
    }

    private sealed class SwitchedAnimations : BoardAnimationManager_core
    {
        public void Switch(bool on)
        {
            if (on)
                EnableAnimations();
            else
                DisableAnimations();
        }
    }
}

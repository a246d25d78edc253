/*
 * Plays whole replays without a window until the model expects the end of the game, then compares
 * each figure with the rules. A stuck animation or a logged error fails the run as well.
 */
using Client.Board;

namespace Client.Tests.Board;

public class ReplayTests
{
    /// <summary>Whole games of heroes with everything that a board can show, at many times the speed at which they are watched.</summary>
    [Theory]
    [InlineData("KingArthur,Medusa,Sarpedon,1")]
    [InlineData("Alice,InvisibleMan,Zovevu,2")]
    [InlineData("JekyllHyde,RobinHood,Dracula,Beowulf,Marmoreal,3")]
    public void A_game_can_be_watched_to_its_end(string game)
    {
        EngineHost.StartHeadless(1280, 720);
        try
        {
            Composition.Compose();
            Scenes.LoadAsync("replay:" + game);
            EngineHost.Step(5);
            var (model, board) = (GameModel.Instance!, Objects.First<BoardController>()!);

            var stuck = 0;
            Objects.First<AnimationsController>()!.OnAnimationStuck += () => stuck++;

            Assert.True(EngineHost.StepUntil(() => model.GetFirstExpected() is EndGameEAD, 3 * 3600), "The game stands still.");
            EngineHost.Step(300);

            // A fighter off the board has no places, so -1 is expected as its space, along with a
            // hidden figure.
            foreach (var figure in board.FighterControllers)
                Assert.Equal((figure.FighterModel.IsOnBoard, figure.FighterModel.PlacesOnBoard.FirstOrDefault(-1)), (figure.Object.ActiveSelf, figure.SpaceID));
            Assert.Equal(0, stuck);
            Assert.Empty(EngineHost.ErrorLines);
        }
        finally
        {
            // The engine and the game instance are shared by the whole process, so both are
            // cleared even when an assertion has failed.
            EngineHost.Reset();
            GameModelBase_core.CleanInstance();
        }
    }
}

/*
 * Plays replays to the end of the game and compares what the board shows with what the model
 * holds. Wounds are counted twice, as damage sounds in the log and as finished damage actions in
 * the timeline, and both counts have to agree.
 */
namespace Workbench.Tests;

public sealed class ReplayTests() : ClientFixture(1280, 720)
{
    /// <summary>Whole games of heroes with everything that a board can show, at many times the speed at which they are watched.</summary>
    [Theory]
    [InlineData("KingArthur,Medusa,Sarpedon,1")]
    [InlineData("Alice,InvisibleMan,Zovevu,2")]
    [InlineData("JekyllHyde,RobinHood,Dracula,Beowulf,Marmoreal,3")]
    public void A_game_can_be_watched_to_its_end(string game)
    {
        Scenes.LoadAsync("replay:" + game);
        EngineHost.Step(5);
        var (model, board) = (GameModel.Instance!, Objects.First<BoardController>()!);

        int stuck = 0, wounds = 0, shown = 0;
        EngineLog.Written += (_, text, _) => shown += text == "Sound - " + SoundType.DealDamage ? 1 : 0;
        Objects.First<AnimationsController>()!.OnAnimationStuck += () => stuck++;

        Assert.True(EngineHost.StepUntil(() => model.GetFirstExpected() is EndGameEAD, 3 * 3600), "The game stands still.");
        EngineHost.Step(300);

        // A fighter without a place gives -1, so its figure has to carry that as its SpaceID and
        // be inactive if the fighter is off the board.
        foreach (var figure in board.FighterControllers)
            Assert.Equal((figure.FighterModel.IsOnBoard, figure.FighterModel.PlacesOnBoard.FirstOrDefault(-1)),
                (figure.Object.ActiveSelf, figure.SpaceID));
        foreach (var element in model.Timeline.DoneActions)
            wounds += element is { EAD: DealDamageEAD, PAD: DealDamagePAD } ? 1 : 0;
        Assert.Equal((0, wounds), (stuck, shown));
        // Without this, a game with no damage would pass as 0 equals 0.
        Assert.NotEqual(0, wounds);
    }
}

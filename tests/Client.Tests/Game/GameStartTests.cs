namespace Client.Tests.Game;

public sealed class GameStartTests : GameTest
{
    [Fact]
    public void Without_a_prepared_game_the_scene_plays_the_test_game()
    {
        Open(GameplayScene.Name);
        Until(() => GameplayHelper.Instance is not null);
        Settle();

        Assert.Equal(["DUMMY 1", "DUMMY 2"], Model.Players.Select(player => player.Name));
        Assert.IsType<SelectStartPositionState>(Controller.currentState);
    }
}

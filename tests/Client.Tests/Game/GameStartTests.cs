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

    [Fact]
    public void The_board_stands_still_between_two_pieces_that_are_placed()
    {
        StartAt("InvisibleMan,Alice,Sarpedon,1", game => Asks<SelectStartPositionEAD>(game, offer => offer.FighterType == FighterType.Fog));
        var camera = Views.CameraController.MainCamera.Place;
        var before = camera.Position;

        ClickSpace(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID[0]);
        ClickSpace(((SelectStartPositionEAD)Model.GetFirstExpected()!).FieldsID[0]);
        Assert.EndsWith("1", Views.UpperTooltipsController.ShownText);
        Assert.Equal(before, camera.Position);
    }
}

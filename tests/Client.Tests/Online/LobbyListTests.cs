namespace Client.Tests.Online;

public sealed class LobbyListTests : ClientFixture
{
    [Fact]
    public void A_game_that_is_over_stands_below_those_that_wait()
    {
        Open("online-lobby");
        Until(() => Objects.First<MultiplayerRoomsListPanel_core>()?.Elements.Count() == 5);
        var lists = new List<SingleRoomsListView_core>();
        Objects.FindAll(lists);
        Assert.Equal(["Your turn 2", "Waiting 2", "Finished 1"],
            lists.OrderByDescending(list => list.Rect!.WorldCentre.Y).Select(list => list.Title));
    }
}

namespace Client.Tests.Online;

public sealed class ConnectionTests : OnlineTest
{
    [Fact]
    public void A_client_finds_the_room_of_another_player_and_is_back_in_it_after_a_cut()
    {
        SignUp();
        var bob = Other();
        var room = Await(() => bob.OpenRoom(new()));
        Await(() => bob.Enter(room));
        Await(() => bob.SitDown(0));
        WaitFor(() => Systems.LobbySystem.GetCachedLobbyRoomsList().Count == 1);

        Systems.LobbySystem.JoinToRoom(room);
        WaitFor(() => Systems.ClientStateSystem.IsConnectedAndInRoom);
        var isBack = false;
        Systems.RenewSessionSystem.OnRejoinedToRoom += () => isBack = MainThread.IsCurrent;
        CutLine();
        WaitFor(() => isBack);
    }

    [Fact]
    public void A_call_that_went_down_with_the_line_ends_when_the_loss_is_known()
    {
        var server = Workbench.OnlineScenes.Connect(null);
        Systems.AuthorizationSystem.SignIn(server.Account.Email, "");
        Until(() => Systems.ClientStateSystem.IsConnected);

        // The line is gone, and its event is still on its way.
        server.Disconnect();
        var sent = Systems.ChatSystem.SendGlobalChatMessage("hello");
        Until(() => sent.IsCompleted);
        Assert.False(Systems.ClientStateSystem.IsConnected);
    }
}

using CoreOnline;
using Dapper;
using OnlineProtocol;
using Tools;
using static Client.LobbyWindow_core;

namespace Client.Tests.Online;

public sealed class LobbyWindowTests : LobbyTest
{
    private static IEnumerable<string> Names => Shown<RoomListElement_core>().Select(row => row.RoomLabel.GetRoomName());
    private static string? SelectedName => Shown<RoomListElement_core>().SingleOrDefault(row => row.IsSelected)?.RoomLabel.GetRoomName();

    [Fact]
    public void A_password_goes_to_the_room_that_asked_for_it_and_is_kept_when_it_was_wrong()
    {
        var den = RoomOf(Other(), "Den", "secret");
        var cid = Other("cid");
        OpenLobby();
        Assert.Equal(LobbyContent.OpenGamesAndInvitations, Lobby.CurrentContent);
        Assert.False(Lobby.confirmButton!.Interactable);
        Tap(Row("Den"));
        Tap(Lobby.confirmButton);

        RoomOf(cid, "Newer");
        Assert.Equal(["Newer", "Den"], Names);
        TypeAndSend("secre");
        WaitFor(() => Texts.Contains(TextOf(Reply.KeyOf(Refusal.WrongRoomPassword))));
        Assert.Equal(("Den", JoinRoomTriggerType.Invalid), (SelectedName, Systems.LobbySystem.JoinRoomTriggerType));
        Settle();
        Use("Buttons/Confirm"); // and it is asked for again

        ScriptedInput.Key(Key.End);
        TypeAndSend("t");
        At<OnlineRoomWindow>();
        Assert.Equal(den, Systems.LobbySystem.CurrentRoomID);
    }

    [Fact]
    public void A_room_that_has_filled_up_is_refused_and_one_that_has_started_leaves_list_and_selection()
    {
        var (bob, cid) = (Other(), Other("cid"));
        var den = RoomOf(bob, "Den");
        OpenLobby();
        Tap(Row("Den"));
        Await(async () =>
        {
            await cid.Enter(den);
            await cid.SitDown(1);
        });
        Tap(Lobby.confirmButton!);
        Dismiss(Refusal.RoomFull);

        Await(() => bob.Do(() => bob.Gameplay.StartGameInCurrentRoom(), "GameHasStarted"));
        ReadAgain();
        Assert.Empty(Names);
        Assert.Contains(TextOf("No Open Rooms"), Texts);
        Assert.False(Lobby.confirmButton!.Interactable);
    }

    [Fact]
    public void With_a_gamepad_one_invitation_is_declined_and_another_opens_a_locked_room()
    {
        var (bob, cid) = (Other(), Other("cid"));
        var den = RoomOf(bob, "Den", "secret");
        RoomOf(cid, "Cave");
        Invite(bob);
        Invite(cid);
        OpenLobby();
        Assert.Contains("Invitations 2", Texts);
        Assert.Contains("Open rooms 2", Texts);

        ScriptedInput.ConnectPad();
        Push(0, 1);
        Press(PadButton.RightShoulder);
        Assert.Equal(LobbyContent.SavedGames, Lobby.CurrentContent);
        Press(PadButton.LeftShoulder);
        FocusOn("Cave");
        Press(PadButton.Y);
        WaitFor(() => cid.Systems.InvitationsSystem.WasPlayerDeclinedTheInvitation(Systems.AuthorizationSystem.UserID));
        ReadAgain();
        Assert.Equal(["Den", "Cave"], Names);
        Assert.True(Row("Cave").SelectableComponent.Selected);

        // An open room has nothing to remove, and a button among the players is not meant for the selected room.
        Press(PadButton.Y);
        Push(-1, 0);
        Press(PadButton.A);
        Assert.True(Shown<UserDetailsPanel>()[0].IsVisible);
        Press(PadButton.B);
        Assert.Same(Lobby, Window);

        Push(1, 0);
        FocusOn("Den");
        Press(PadButton.A);
        At<OnlineRoomWindow>();
        Assert.Equal(den, Systems.LobbySystem.CurrentRoomID);
    }

    [Fact]
    public void Ten_games_bar_the_way_to_more_until_one_is_given_up()
    {
        RoomOf(Other(), "Den");
        SaveGames(Elsewhere(), [.. Enumerable.Range(0, 10).Select(number => $"Game {number}")]);
        OpenLobby();
        var create = Find("CreateRoomKey").Get<Button>()!;
        Assert.Equal((LobbyContent.SavedGames, false), (Lobby.CurrentContent, create.Interactable));
        Use("Tabs/Open Rooms");
        Tap(Row("Den"));
        ReadAgain();
        Assert.Equal(("Den", false), (SelectedName, Lobby.confirmButton!.Interactable));

        Use("Tabs/Saved Games");
        var (first, others) = (Names.First(), Names.Skip(1).ToList());
        Tap(Row(first));
        Assert.True(Lobby.confirmButton.Interactable);
        Use("Room/Remove", "Buttons/Cancel", "Room/Remove", "Buttons/Confirm");
        Assert.Equal(others, Names);
        Assert.False(Systems.LobbySystem.IsInRoom);
        Use("CreateRoomKey");
        At<RoomSetupWindow>();
    }

    [Fact]
    public void A_game_that_has_started_since_the_last_reading_is_loaded_at_once()
    {
        var (bob, elsewhere) = (Other(), Elsewhere());
        var den = RoomOf(bob, "Den");
        Await(() => elsewhere.Enter(den));
        Await(() => elsewhere.SitDown(1));
        Await(elsewhere.Leave);
        OpenLobby();
        Assert.Contains(TextOf("NotStartedGameKey"), Texts);
        Tap(Row("Den"));

        Await(() => bob.Do(() => bob.Gameplay.StartGameInCurrentRoom(), "GameHasStarted"));
        ScriptedInput.Click(Lobby.confirmButton!.Object);
        WaitFor(() => Scenes.Current == GameplayScene.Name);
    }

    [Fact]
    public void A_game_that_the_server_cannot_load_can_be_given_up()
    {
        StartGameAndLeave();
        Await(() => Host.Running.Store.Write(db => db.Execute("UPDATE starts SET save = x'00'")));
        OpenLobby();
        Tap(Shown<RoomListElement_core>().Single());
        Tap(Lobby.confirmButton!);
        Dismiss(Refusal.RoomDamaged);

        Use("Room/Remove");
        Assert.Contains("the computer takes your place", SceneQuery.TextsOnScreen());
        Use("Buttons/Confirm");
        ReadAgain();
        Assert.Empty(Names);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());

        // The server has told its operator of the damage.
        Host.Log.Clear();
    }

    [Fact]
    public void A_cut_line_is_waited_out_and_a_server_that_is_gone_leads_to_the_main_menu()
    {
        RoomOf(Other(), "Den", "secret");
        OpenLobby();
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        At<LobbyWindow_core>();

        Tap(Row("Den"));
        Tap(Lobby.confirmButton!);
        StopServer();
        WaitFor(() => Texts.Contains(TextOf("YouWereDisconnected")));
        Settle();
        Tap(PopUpWindowWithMessage_core.Instance.ConfirmButton!);
        At<MainMenu>();
    }

    [Theory]
    [InlineData("Lobby", typeof(LobbyWindowSkirmoraTest))]
    [InlineData("Account", typeof(OnlineAccountSettingsWindow))]
    public void Whose_line_is_just_coming_back_need_not_sign_in(string button, Type window)
    {
        Use("Online Game");
        CutLine();
        WaitFor(() => Systems.RenewSessionSystem.IsTryingToRenewSession);
        ScriptedInput.Click(Find(button));
        WaitFor(() => Texts.Contains("Reconnecting to the server"));
        WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        Assert.IsType(window, Window);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Theory]
    [InlineData("Lobby", typeof(LobbyWindowSkirmoraTest))]
    [InlineData("Account", typeof(OnlineAccountSettingsWindow))]
    public void Nobody_waits_for_a_line_that_is_back_though_the_way_into_his_room_is_not_over(string button, Type window)
    {
        Systems.LobbySystem.JoinToRoom(RoomOf(Other(), "Den"));
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        Use("Online Game");
        Systems.RenewSessionSystem.OnConnectionReestablished += () => Line.Delay = TimeSpan.FromSeconds(1);
        CutLine();
        WaitFor(() => Line.Delay > TimeSpan.Zero);
        ScriptedInput.Click(Find(button));
        Until(() => Window is { IsOn: true } && Window.GetType() == window);
        Line.Delay = TimeSpan.Zero;
        WaitFor(() => !Systems.RenewSessionSystem.IsTryingToRenewSession);
        Settle();
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Fact]
    public void The_lobby_tells_of_a_line_that_breaks_again_on_the_way_back_into_a_room()
    {
        Systems.LobbySystem.JoinToRoom(RoomOf(Other(), "Den"));
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        OpenLobby();
        Systems.RenewSessionSystem.OnConnectionReestablished += () => Line.Delay = TimeSpan.FromSeconds(1);
        CutLine();
        WaitFor(() => Line.Delay > TimeSpan.Zero);
        Until(() => !Texts.Contains("Reconnecting"));
        CutLine();
        WaitFor(() => Texts.Contains("Reconnecting"));
        Line.Delay = TimeSpan.Zero;
        WaitFor(() => Systems.ClientStateSystem.IsConnected && !LoadingPopUpWindow_core.IsShown);
        At<LobbyWindow_core>();
    }

    [Fact]
    public void Whose_line_breaks_right_after_signing_in_still_gets_his_lists_when_it_is_back()
    {
        // Slow enough for the line to fall silent before the first lists arrive.
        Line.Delay = TimeSpan.FromSeconds(0.3);
        Systems.AuthorizationSystem.SignIn("ann", Password);
        WaitFor(() => Systems.ClientStateSystem.IsConnected);
        Line.SwallowsAnswers = true;
        Navigator.SwitchFromDefaultScreenToWindow(Lobby);
        Until(() => LoadingPopUpWindow_core.IsShown);
        CutLine();
        WaitForAnswer(() => !Systems.ClientStateSystem.IsConnected, "the loss of the line");
        EngineHost.Step(60 * 30);
        Line.SwallowsAnswers = false;
        WaitFor(() => Systems.ClientStateSystem.IsConnected);
        WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        Settle();
        At<LobbyWindow_core>();
        Assert.True(Systems.LobbySystem.IsUserRoomsInitialBroadcastCompleted);
    }

    /// <param name="opens">The chat, and the page with help.</param>
    [Theory, InlineData(PadButton.Right), InlineData(PadButton.Back)]
    public void No_other_room_is_selected_after_something_has_lain_over_the_lobby(PadButton opens)
    {
        var cid = Other("cid");
        RoomOf(Other(), "Den");
        OpenLobby();
        ScriptedInput.ConnectPad();
        Push(0, 1);
        FocusOn("Den");
        Press(opens);
        RoomOf(cid, "Newer");
        Press(PadButton.B);
        Assert.Equal(["Newer", "Den"], Names);
        Assert.Equal("Den", SelectedName);
    }

    [Fact]
    public void A_game_in_which_it_has_become_the_players_turn_behind_the_help_has_the_focus_still()
    {
        StartGameAndLeave();
        WaitForSeat(0);
        OpenLobby();
        ScriptedInput.ConnectPad();
        Push(0, 1);
        FocusOn(Names.Single());
        Assert.Contains("Waiting 1", Texts);
        Press(PadButton.Back);
        WaitForSeat(1);
        Press(PadButton.B);
        Assert.Contains("Your turn 1", Texts);
        Assert.Equal(Names.Single(), SelectedName);

        void WaitForSeat(int seat)
        {
            Await(() => Host.Running.Store.Write(db => db.Execute("UPDATE rooms SET waitingFor = @seat", new { seat })));
            ReadAgain();
        }
    }

    [Fact]
    public void Who_has_scrolled_on_reads_on_when_a_game_comes_and_a_focus_in_sight_stays_there()
    {
        var elsewhere = Elsewhere();
        SaveGames(elsewhere, "Den", "Cave");
        OpenLobby();
        ScriptedInput.ConnectPad();
        Push(0, 1);
        FocusOn("Den");
        var list = Row("Den").Object.GetInParents<ScrollView>()!;
        SaveGames(elsewhere, "1", "2", "3", "4", "5", "6");
        Assert.True(IsInSight());
        list.Normalized = Vector2.One;
        SaveGames(elsewhere, "7");
        Assert.False(IsInSight());

        bool IsInSight() => list.Viewport!.WorldBox().Contains(Row("Den").Rect!.WorldCentre.AsVector2());
    }

    [Fact]
    public void A_focus_at_the_lower_edge_stays_in_sight_when_the_first_invitation_comes()
    {
        foreach (var name in (string[])["cid", "dora", "emil", "fred"])
            RoomOf(Other(name), name);
        OpenLobby();
        ScriptedInput.ConnectPad();
        Push(0, 1);
        FocusOn("cid");
        var bob = Other();
        Await(async () =>
        {
            await bob.Enter(await bob.OpenRoom(new RoomCreationData { DisplayName = "Den" }));
            await bob.SitDown(0);
        });
        Invite(bob);
        ReadAgain();
        Assert.Equal("Den", Names.First());
        var list = Row("Den").Object.GetInParents<ScrollView>()!.Viewport!;
        Assert.True(Row("cid").Rect!.WorldBox().Y >= list.WorldBox().Y);
    }

    [Fact]
    public void A_click_or_two_on_a_game_that_has_just_slid_under_the_pointer_do_nothing()
    {
        var elsewhere = Elsewhere();
        string[] rooms = [.. new[] { "Old", "Den", "New" }.Select(name => RoomOf(elsewhere, name))];
        Await(elsewhere.Leave);
        OpenLobby();
        Tap(Row("Den"));
        ScriptedInput.MoveTo(Find("Room/Remove"));
        Settle();
        Systems.LobbySystem.AbandonRoom(rooms[^1]);
        WaitFor(() => Names.SequenceEqual(["Den", "Old"]));
        ScriptedInput.Click();
        ScriptedInput.Click();
        Assert.Equal("Den", SelectedName);
    }

    [Fact]
    public void A_double_click_selects_a_room_and_a_later_click_lets_it_go()
    {
        RoomOf(Other(), "Den");
        OpenLobby();
        for (var click = 0; click < 2; click++)
            ScriptedInput.Click(Row("Den").Object);
        Assert.Equal("Den", SelectedName);
        Assert.True(Lobby.confirmButton!.Interactable);
        Settle();
        Tap(Row("Den"));
        Assert.Null(SelectedName);
    }

    private static RoomListElement_core Row(string name) =>
        Shown<RoomListElement_core>().Single(row => row.RoomLabel.GetRoomName() == name);

    private static void FocusOn(string name)
    {
        foreach (var way in (int[])[1, 1, -1, -1, -1, -1, -1])
        {
            if (SelectedName != name)
                Push(0, way);
        }

        Assert.Equal(name, SelectedName);
    }

    /// <summary>Rooms in which the owner keeps his seat.</summary>
    private void SaveGames(Device owner, params string[] names)
    {
        foreach (var name in names)
        {
            RoomOf(owner, name);
            Await(owner.Leave);
        }
    }

    /// <summary>Bob has the other seat. When both are away for long, the server puts the game aside.</summary>
    private void StartGameAndLeave()
    {
        var (bob, elsewhere) = (Other(), Elsewhere());
        Await(() => Device.StartGame([bob, elsewhere], places: 2));
        Await(bob.Leave);
        Await(elsewhere.Leave);
        Pass(TimeSpan.FromMinutes(10));
        Pass(TimeSpan.FromMinutes(10));
    }

    private void Invite(Device owner)
    {
        var own = Systems.AuthorizationSystem.UserID;
        Await(() => Task.FromResult(owner.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(own)));
        WaitFor(() => owner.Systems.InvitationsSystem.WasPlayerInvitedToRoom(own));
    }
}

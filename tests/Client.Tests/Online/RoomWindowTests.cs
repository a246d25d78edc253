using CoreOnline;
using OnlineProtocol;
using Tools;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client.Tests.Online;

public sealed class RoomWindowTests() : OnlineWindowTest("--Limits:GamesOfUser=2")
{
    private static IRoomSystem_core Room => Systems.RoomSystem;

    [Fact]
    public void An_owner_makes_a_room_fills_it_and_starts_the_game()
    {
        SignUp();
        OpenSetup();
        Assert.Equal("ann’s Battlefield", Field("RoomName").Text);
        Field("RoomName").Text = "<b>Den</b>";
        Find("Modes").Get<Dropdown>()!.Value = 1;
        Use("Room Protected", "Page/Next");
        Dismiss("Please type a password");
        Field("Password").Text = "secret";
        Use("Own Hero/Hero", "MedusaPlayer", "Page/Confirm", "Page/Next", "Page/Back", "Page/Next", "Page/Next");
        At<OnlineRoomWindow>();
        var label = Room.GetRoomLabel()!;
        Assert.Equal(("‹b›Den‹/b›", 4, TimeLimit.TwoDays), (label.GetRoomName(), label.GetMaxPlayers(), label.GetTimeLimit()));
        Assert.Equal(MedusaPlayer, SeatData(0).PlayerCharacterType);

        var bob = Other();
        Await(() => bob.Do(() => bob.Lobby.JoinToRoom(label.GetRoomId(), "wrong"), "JoinedError"));
        Await(() => bob.Enter(label.GetRoomId(), "secret"));
        WaitFor(() => Texts.Contains("Without a seat: bob"));
        Await(() => bob.SitDown(2, AlicePlayer));
        Use("Seat 1/Room Add Computer", "Strength AIHard", "AlicePlayer");
        Assert.False(Window!.confirmButton!.CustomInteractable);
        Use("KingArthurPlayer", "Page/Confirm", "Seat 3/Room Add Computer", "Strength AIEasy", "SinbadPlayer", "Page/Confirm");
        Assert.Contains("Computer: hard", Texts);
        Use("Seat 1/Strength", "Strength AIMedium");
        WaitFor(() => bob.Room.ActorsSystem.GetActorsDataList().Exists(actor =>
            actor is { InGameID: 1, PlayerType: PlayerType.AIMedium, ActorName: "Computer: medium" }));
        Use("Seat 3/Room Remove Computer", "Start Game");
        Assert.False(Room.IsGameStartedInRoomProps());
        Use("Seat 3/Room Add Computer", "Strength AIEasy", "BigfootPlayer", "Page/Confirm");

        // Having been away, the owner is no longer the master client.
        Use("Page/Back");
        EnterRoom(label.GetRoomId());
        ScriptedInput.Click(Find("Start Game"));
        WaitFor(() => bob.Screen is not null && Scenes.Current == GameplayScene.Name);
        Assert.Equal([MedusaPlayer, KingArthurPlayer, AlicePlayer, BigfootPlayer], bob.Screen!.Players.Select(p => p.PlayerCharacterType));
    }

    [Fact]
    public void A_guest_who_was_too_slow_is_told_and_the_game_starts_for_him_in_the_rulebook()
    {
        var bob = VisitBob(places: 4);
        var cid = Other("cid");
        Await(() => cid.Enter(bob.Lobby.CurrentRoomID));
        Use("Seat 1/Room Take Seat", "MedusaPlayer");
        Await(() => cid.SitDown(2, MedusaPlayer));
        Use("Page/Confirm");
        Dismiss("Somebody else plays this hero.");
        Use("Seat 1/Room Take Seat", "SinbadPlayer");
        Await(() => cid.SitDown(1, MedusaPlayer));
        Use("Page/Confirm");
        Dismiss("This seat is taken.");

        Use("Seat 3/Room Take Seat", "SinbadPlayer", "Page/Confirm");
        Assert.Equal((SinbadPlayer, 2), (SeatData(3).PlayerCharacterType, SeatData(3).TeamID));
        Assert.Equal(["Room Give Up Seat"], SeatButtons());
        Use("Head Buttons/Help");
        bob.Room.ActorsSystem.AddAIPlayerToRoom(PlayerType.AIEasy, "AI", SkirmoraActorCustomData.ForSeat(2, BigfootPlayer, []));
        WaitFor(bob.Room.CanGameBeStarted);
        bob.Gameplay.StartGameInCurrentRoom();
        WaitFor(() => Scenes.Current == GameplayScene.Name);
    }

    [Fact]
    public void A_guest_who_sits_down_does_not_put_the_owners_focus_on_the_start()
    {
        SignUp();
        OpenSetup();
        Use("Page/Next", "Page/Next");
        At<OnlineRoomWindow>();
        ScriptedInput.Pad(PadButton.LeftStick);
        Assert.Same(Find("Seat 1/Room Add Computer").Get<SelectableComponent>(), OrvaneInputManager.Instance.CurrentSelectedComponent);

        var bob = Other();
        Await(() => bob.Enter(Room.GetRoomLabel()!.GetRoomId()));
        Await(() => bob.SitDown(1, AlicePlayer));
        WaitFor(() => Window!.confirmButton!.CustomInteractable);
        EngineHost.Step(60);
        Assert.Same(Window!.helpButton!.Focus(), OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    [Theory]
    [InlineData(TimeLimit.TwoDays, false, false, false)]
    [InlineData(TimeLimit.FiveMinutes, false, false, false)]
    [InlineData(TimeLimit.TwoDays, true, false, true)]
    [InlineData(TimeLimit.FiveMinutes, true, true, false)]
    public void Going_back_keeps_the_seat_except_in_a_live_game(TimeLimit limit, bool sitsDown, bool isAsked, bool keepsSeat)
    {
        var bob = VisitBob(places: 2, limit);
        if (sitsDown)
            Use("Seat 1/Room Take Seat", "SinbadPlayer", "Page/Confirm");
        Use("Page/Back");
        Assert.Equal(isAsked, Window is OnlineRoomWindow);
        if (isAsked)
            Use("Buttons/Confirm");
        At<LobbyWindowSkirmoraTest>();
        Assert.False(Systems.LobbySystem.IsInRoom);
        WaitFor(() => bob.Room.GetNumberOfPlayersInRoom() == (keepsSeat ? 2 : 1));
    }

    [Fact]
    public void A_refused_room_is_told_and_the_form_is_as_it_was()
    {
        SignUp();
        foreach (var name in (string[])["ann’s Battlefield", "ann’s Battlefield 2"])
        {
            OpenSetup();
            Assert.Equal(name, Field("RoomName").Text);
            Use("Page/Next", "Page/Next");
            At<OnlineRoomWindow>();
            Use("Page/Back");
            WaitFor(() => Systems.LobbySystem.GetCachedUserRoomsList().Exists(room => room.GetRoomName() == name));
        }

        OpenSetup();
        Use("Room Protected");
        Field("Password").Text = "secret";
        Use("Page/Next", "Page/Next");
        Dismiss("You have too many games.");
        At<ChooseMapWindow>();
        Use("Page/Back");
        Assert.Equal("secret", Field("Password").Text);
    }

    [Fact]
    public void The_room_outlives_a_cut_line_but_not_its_server()
    {
        var bob = VisitBob(places: 4);
        CutLine();
        WaitFor(() => Texts.Contains("Reconnecting to the server"));
        WaitFor(() => !LoadingPopUpWindow_core.IsShown);
        var cid = Other("cid");
        Await(() => cid.Enter(bob.Lobby.CurrentRoomID));
        WaitFor(() => Texts.Contains("ann, cid"));

        StopServer();
        WaitFor(() => Window is MainMenu);
        Dismiss("The server can’t be reached.");
    }

    [Fact]
    public void Whose_account_is_deleted_in_a_room_is_told_so()
    {
        VisitBob(places: 4);
        Server.AccountRemoval.Run(Server.ServerSettings.Read($"--Data={Host.Folder}"), "ann", TextWriter.Null);
        WaitFor(() => Window is MainMenu);
        Dismiss("This account was deleted, or its password was changed.");
    }

    [Fact]
    public void A_guest_is_asked_to_take_a_seat_only_while_one_is_free()
    {
        var bob = VisitBob(places: 2);
        WaitFor(() => Texts.Contains("Take a free seat"));
        var cid = Other("cid");
        Await(() => cid.Enter(bob.Lobby.CurrentRoomID));
        Await(() => cid.SitDown(1));
        WaitFor(() => Texts.Contains("All seats are taken.") && !Texts.Contains("Take a free seat"));
        Await(() => cid.Do(() => cid.Lobby.AbandonRoom(cid.Lobby.CurrentRoomID), "RoomAbandoned"));
        WaitFor(() => Texts.Contains("Take a free seat"));
    }

    [Fact]
    public void A_room_that_was_lost_during_the_choice_of_a_hero_is_told_on_return()
    {
        var bob = VisitBob(places: 2);
        Use("Seat 1/Room Take Seat", "SinbadPlayer");
        var elsewhere = Elsewhere();
        Await(() => elsewhere.Enter(bob.Lobby.CurrentRoomID));
        WaitFor(() => !Systems.LobbySystem.IsInRoom);
        Use("Page/Confirm");
        Dismiss(LanguageManager.GetLocalized(Reply.KeyOf(Refusal.NotInRoom)));
        At<LobbyWindowSkirmoraTest>();
    }

    [Fact]
    public void Who_goes_from_the_rules_into_the_tutorial_frees_his_place()
    {
        var bob = VisitBob(places: 2);
        Use("Head Buttons/Help", "Page/Tutorial");
        ScriptedInput.Click(Window!.Object.GetInChildren<TutorialMenuChapterButton>()!.Object);
        Settle();
        ScriptedInput.Click(Window.confirmButton!.Object);
        WaitFor(() => Scenes.Current == GameplayScene.Name);
        WaitFor(() => bob.Room.GetNumberOfPlayersInRoom() == 1);
    }

    [Fact]
    public void Who_is_sent_away_by_the_version_frees_his_place()
    {
        var bob = VisitBob(places: 2);
        GameVersionManager.Instance.processVersionData(new() { OnlineMultiplayerState = OnlineMultiplayerState.Breakdown });
        WaitFor(() => bob.Room.GetNumberOfPlayersInRoom() == 1);
        Use("Buttons/Confirm");
        At<MainMenu>();
    }

    [Fact]
    public void Without_a_server_the_new_room_is_refused_and_the_way_back_ends_in_the_main_menu()
    {
        SignUp();
        OpenSetup();
        Use("Page/Next");
        StopServer();
        WaitFor(() => !Systems.ClientStateSystem.IsConnected);
        Use("Page/Next");
        Dismiss("The server can’t be reached.");
        At<ChooseMapWindow>();
        Use("Page/Back", "Page/Back");
        WaitFor(() => Texts.Contains(LanguageManager.GetLocalized("LKey_YouWereDisconnected")));
        Use("Buttons/Confirm");
        At<MainMenu>();
    }

    [Fact]
    public void A_line_that_is_lost_for_good_while_the_room_opens_ends_the_wait()
    {
        SignUp();
        OpenSetup();
        Use("Page/Next");

        // As if the seat was given and the state that shows it never came: no request is left that could fail.
        Objects.First<ChooseMapWindow>()!.roomAutoCreationWindow = SeatlessCreation.Build(Window!.Object.Parent!);
        ScriptedInput.Click(Find("Page/Next"));
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        Settle();
        Assert.True(LoadingPopUpWindow_core.IsShown);
        StopServer();
        WaitFor(() => Window is MainMenu);
        Dismiss("The server can’t be reached.");
    }

    [Fact]
    public void A_gamepad_takes_a_seat()
    {
        VisitBob(places: 2);
        Pad(PadButton.Down);
        Assert.Equal("Room Take Seat", Focused);
        Pad(PadButton.A);
        At<ChooseHeroWindow>();
        Pad(PadButton.RightShoulder);
        Window!.confirmButton.Submit();
        WaitFor(Room.ActorsSystem.IsLocalPlayerReadyToPlay);
        At<OnlineRoomWindow>();
        Pad(PadButton.B);
        WaitFor(() => !Systems.LobbySystem.IsInRoom);
    }

    [Fact]
    public void The_field_for_a_password_takes_the_focus_only_for_a_protected_room()
    {
        SignUp();
        OpenSetup();
        var password = Field("Password").Focus();
        Find("Room Protected").Get<Toggle>()!.Focus().Enter(NavigationDirection.DOWN);
        ScriptedInput.Key(Key.Tab);
        Push(0, -1);
        Assert.NotSame(password, OrvaneInputManager.Instance.CurrentSelectedComponent);
        Use("Room Protected");
        Assert.Same(password, OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    [Fact]
    public void Who_protects_a_room_goes_on_with_its_password_and_not_in_the_chat()
    {
        SignUp();
        Use("Online Game", "Lobby", "Open Chat");
        OpenSetup();
        Use("Room Protected");
        ScriptedInput.Type("secret");
        Assert.Equal("secret", Field("Password").Text);
    }

    [Fact]
    public void The_box_leads_to_the_password_by_keys_but_neither_a_gamepad_nor_the_way_back_to_the_form()
    {
        SignUp();
        OpenSetup();
        var box = Find("Room Protected").Get<Toggle>()!;
        ScriptedInput.Click(Field("RoomName").Object);
        foreach (var key in (Key[])[Key.Tab, Key.Tab, Key.Tab])
            ScriptedInput.Key(key);
        ScriptedInput.Press(Key.Space);
        EngineHost.Step(2);
        ScriptedInput.Type(" "); // it is held, and repeats
        ScriptedInput.Release(Key.Space);
        EngineHost.Step(2);
        ScriptedInput.Type("secret");
        Assert.Equal((true, "secret"), (box.IsOn, Field("Password").Text));

        Use("Own Hero/Hero", "Page/Back");
        Assert.Null(EventSystem.Field);
        Pad(PadButton.LeftStick);
        box.Focus().Enter(NavigationDirection.DOWN);
        Pad(PadButton.A, PadButton.A);
        Assert.Equal((true, false), (box.IsOn, Field("Password").IsEditing));
    }

    private static InputField Field(string name) => Find($"RoomSetupWindow/Page/Sheet/{name}").Get<InputField>()!;

    private static SkirmoraActorCustomData SeatData(int seat) =>
        (SkirmoraActorCustomData)((OnlineRoomWindow)Window!).Seats[seat].ActorData!.ActorCustomData!;

    private static IEnumerable<string> SeatButtons() => ((OnlineRoomWindow)Window!).Seats
        .SelectMany(seat => seat.Object.Children).Where(o => o.ActiveInHierarchy && o.Get<Button>() is not null).Select(o => o.Name);

    private void OpenSetup()
    {
        if (Window is MainMenu)
            Use("Online Game", "Lobby");
        Use("CreateRoomKey");
        At<RoomSetupWindow>();
    }

    private void EnterRoom(string roomId)
    {
        Systems.LobbySystem.JoinToRoom(roomId);
        WaitFor(() => Systems.LobbySystem.IsInRoom);
        Navigator.SwitchFromWindowToWindow(Window, Navigator.onlineRoomWindow);
        At<OnlineRoomWindow>();
        Settle();
    }

    private Device VisitBob(int places, TimeLimit limit = TimeLimit.NoLimit)
    {
        SignUp();
        var bob = Other();
        var roomId = Await(() => bob.OpenRoom(new() { TimeLimit = limit }, places));
        Await(() => bob.Enter(roomId));
        Await(() => bob.SitDown(0, DraculaPlayer));
        EnterRoom(roomId);
        return bob;
    }

    private sealed class SeatlessCreation : RoomAutoCreatorWindow_core
    {
        public static SeatlessCreation Build(SceneObject parent) => Ui.MenuWindow<SeatlessCreation>(parent, "", (_, _) => { });

        protected override bool BookGameSpecificPlayerUniqueIdentifierForLocalPlayer() => true;
    }
}

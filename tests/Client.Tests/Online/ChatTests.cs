using CoreOnline;
using Dapper;
using OnlineProtocol;
using Tools;
using static Orvane.Online.ChatAndNotificationsWindowState;

namespace Client.Tests.Online;

public sealed class ChatTests : OnlineTest
{
    private readonly Device _bob;

    public ChatTests()
    {
        SignUp();
        _bob = Other();
        ClickCalmly("Online Game", "Lobby");
    }

    private static ChatAndNotificationsWindow Chat => Objects.First<ChatAndNotificationsWindow>()!;

    private static bool HasBadge => SceneQuery.Find("Open Chat/Alert") is { } badge && SceneQuery.IsVisible(badge);

    private static List<string> Lines
    {
        get
        {
            var rows = new List<ChatMessageView>();
            Chat.Object.GetAllInChildren(rows);
            return [.. rows.Select(row => row.Sent).OfType<ChatMessageInfo_core>()
                .Select(line => $"{line.SenderName}: {line.Message}")];
        }
    }

    [Fact]
    public void What_the_fonts_lack_is_neither_typed_nor_shown()
    {
        Await(() => _bob.Systems.ChatSystem.SendGlobalChatMessage("good 🎲\uFE0F luck, صديقي!"));
        ClickCalmly("Open Chat");
        WaitFor(() => SceneQuery.TextsOnScreen().Contains("good  luck, !"));
        ScriptedInput.Type("🎲 ok 好");
        Assert.Equal(" ok 好", Chat.inputField.Text);
    }

    [Fact]
    public void Messages_go_both_ways_light_the_badge_until_seen_and_end_with_a_block()
    {
        Assert.False(HasBadge);
        Await(() => _bob.Systems.ChatSystem.SendGlobalChatMessage("<size=99>hello"));
        WaitFor(() => HasBadge);
        ClickCalmly("Open Chat");
        Say("   ");
        ScriptedInput.Type("one");
        ScriptedInput.Key(Key.Return);
        Say("two");
        Await(() => _bob.Systems.ChatSystem.SendGlobalChatMessage("three"));
        WaitFor(() => Lines.Count == 4);
        Assert.Equal(["bob: ‹size=99›hello", "ann: one", "ann: two", "bob: three"], Lines);
        Assert.Equal("", Chat.inputField.Text);

        ScriptedInput.Key(Key.Escape);
        Settle();
        Assert.Equal(HIDDEN, Chat.CurrentState);
        Assert.IsType<LobbyWindowSkirmoraTest>(Window);
        Assert.False(HasBadge);

        Systems.UsersSystem.BlockUser(_bob.Id);
        Settle();
        ClickCalmly("Open Chat");
        Assert.Equal(["ann: one", "ann: two"], Lines);
    }

    [Fact]
    public void A_message_that_goes_down_with_the_line_stays_in_its_field_and_the_button_comes_back()
    {
        ClickCalmly("Open Chat");
        Line.SwallowsCalls = true;
        ScriptedInput.Type("are you there?");
        ScriptedInput.Key(Key.Return);
        CutLine();
        Line.SwallowsCalls = false;
        WaitFor(() => !Chat.IsVisible);
        Assert.Equal("are you there?", Chat.inputField.Text);
        WaitFor(() => SceneQuery.Find("Open Chat") is { } button && SceneQuery.CanClick(button));
    }

    [Fact]
    public void On_a_rooms_page_it_outlasts_a_cut_line_and_its_letters_neither_start_nor_leave()
    {
        ClickCalmly("CreateRoomKey", "Page/Next", "Page/Next");
        Await(() => _bob.Enter(Systems.LobbySystem.CurrentRoomID));
        Await(() => _bob.SitDown(1));
        WaitFor(Systems.RoomSystem.CanGameBeStarted);
        ClickCalmly("Open Chat");
        ScriptedInput.Type("one ");
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        Await(() => _bob.Systems.ChatSystem.SendRoomChatMessage("are you there?"));
        StrikeUntil(() => EventSystem.Field is not null, Key.Space, Key.Backspace);
        ScriptedInput.Type("moment");
        WaitFor(() => Lines.Count == 1);
        Assert.Equal((ROOM_CHAT, "one moment"), (Chat.CurrentState, Chat.inputField.Text));
        Assert.IsType<OnlineRoomWindow>(Window);
        Assert.False(Systems.RoomSystem.IsGameStartedInRoomProps());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_is_written_to_a_room_never_goes_to_everybody(bool goesBack)
    {
        var room = OpenRoom(_bob);
        Enter(room);
        ClickCalmly("Open Chat");
        ScriptedInput.Type("he holds the card");
        if (goesBack)
        {
            ClickCalmly("Page/Back");
        }
        else
        {
            var carl = Other("carl");
            Await(() => carl.Enter(room));
            Await(() => carl.SitDown(1));
            Await(() => _bob.Do(_bob.Gameplay.StartGameInCurrentRoom, "GameHasStarted"));
            WaitFor(() => OnlineMessages.IsShown);
            var end = Time.Now + 3;
            StrikeUntil(() => Time.Now > end, Key.Space, Key.Return);
            Assert.Contains("This game has already started.", SceneQuery.TextsOnScreen());
            ScriptedInput.Key(Key.Escape);
        }

        Calm();
        Assert.Equal(HIDDEN, Chat.CurrentState);
        ClickCalmly("Open Chat");
        Assert.Equal((GLOBAL_CHAT, ""), (Chat.CurrentState, Chat.inputField.Text));
        Assert.Empty(Lines);
        if (!goesBack)
            return;
        ClickCalmly("Close Chat");
        Enter(room);
        ClickCalmly("Open Chat");
        Assert.Equal("he holds the card", Chat.inputField.Text);
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Click(Chat.globalHeaderTab.Object); // its answer is still on its way
        ScriptedInput.Type("hello");
        ClickCalmly("Room Tab");
        Assert.Equal(["ann: he holds the card"], Lines);
        ClickCalmly("Global Tab");
        Assert.Equal("hello", Chat.inputField.Text);
        Assert.Empty(Lines);
    }

    [Fact]
    public void The_card_of_a_message_from_a_room_that_was_left_opens_nothing()
    {
        Enter(OpenRoom(_bob));
        var other = OpenRoom(Other("carl"));
        foreach (var goesOn in (ReadOnlySpan<bool>)[false, true])
        {
            Await(() => _bob.Systems.ChatSystem.SendRoomChatMessage("well played"));
            WaitFor(() => SceneQuery.WithText("well played") is not null);
            ClickCalmly("Page/Back");
            if (goesOn)
                Enter(other);
            ScriptedInput.Click(SceneQuery.WithText("well played")!.GetInParents<Button>()!.Object);
            Settle();
            Assert.False(Chat.IsSheetShown);
            if (!goesOn)
                Enter(_bob.Systems.LobbySystem.CurrentRoomID);
        }
    }

    [Fact]
    public void A_gamepad_opens_leafs_and_closes_it_and_the_lobby_below_hears_nothing()
    {
        var tabs = Window!.Object.GetInChildren<TabsListView>()!;
        var lobbyTabChanges = 0;
        tabs.OnTabChaged += _ => lobbyTabChanges++;
        ScriptedInput.ConnectPad();
        Push(0, -1);
        var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
        foreach (var (button, state) in (ReadOnlySpan<(PadButton, Orvane.Online.ChatAndNotificationsWindowState)>)[
            (PadButton.Right, GLOBAL_CHAT), (PadButton.RightShoulder, NOTIFICATIONS), (PadButton.RightShoulder, GLOBAL_CHAT),
            (PadButton.X, GLOBAL_CHAT), (PadButton.B, HIDDEN), (PadButton.Right, GLOBAL_CHAT), (PadButton.Right, HIDDEN)])
        {
            ScriptedInput.Pad(button);
            Settle();
            Assert.Equal(state, Chat.CurrentState);
        }

        // Closed while it still fades in.
        ScriptedInput.Pad(PadButton.Right);
        EngineHost.Step(3);
        ScriptedInput.Pad(PadButton.B);
        Settle();
        Assert.Equal(HIDDEN, Chat.CurrentState);
        Assert.IsType<LobbyWindowSkirmoraTest>(Window);
        Assert.Equal(0, lobbyTabChanges);
        Assert.Same(focus, OrvaneInputManager.Instance.CurrentSelectedComponent);
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void Whichever_mouse_button_clicks_on_its_open_tab_leaves_the_caret_in_it(int button)
    {
        ClickCalmly("Open Chat");
        ScriptedInput.Type("one ");
        ScriptedInput.Click(Find("Global Tab"), button);
        ScriptedInput.Type("two");
        Assert.Equal("one two", Chat.inputField.Text);
    }

    [Fact]
    public void Who_has_left_its_field_by_an_arrow_and_takes_the_mouse_writes_on()
    {
        ClickCalmly("Open Chat");
        ScriptedInput.Type("one ");
        ScriptedInput.Key(Key.Up);
        ScriptedInput.MoveTo(Find("Tabs/Open Rooms"));
        Settle();
        ScriptedInput.Type("two");
        Assert.Equal("one two", Chat.inputField.Text);
    }

    [Theory, InlineData(2), InlineData(15)]
    public void What_is_pressed_while_it_fades_reaches_the_page_below(int frames)
    {
        ScriptedInput.ConnectPad();
        Push(0, -1);
        Find("CreateRoomKey").Get<SelectableComponent>()!.Enter(NavigationDirection.INVALID);
        ScriptedInput.Pad(PadButton.Right);
        Settle();
        ScriptedInput.Pad(PadButton.B);
        EngineHost.Step(frames);
        ScriptedInput.Pad(PadButton.A);
        Settle();
        Assert.IsType<RoomSetupWindow>(Window);
    }

    [Fact]
    public void A_page_that_opens_beneath_it_leaves_it_the_focus()
    {
        ScriptedInput.ConnectPad();
        Push(0, -1);
        SceneQuery.Find("CreateRoomKey")!.Get<SelectableComponent>()!.Enter(NavigationDirection.INVALID);
        ScriptedInput.Pad(PadButton.A);
        ScriptedInput.Pad(PadButton.Right);
        Settle();
        Assert.Equal((true, true), (Window is RoomSetupWindow, Chat.IsVisible));
        Assert.True(OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.IsWithin(Chat.Object));
    }

    /// <param name="messageAfter">Frames after the click a message pops up. None for no message.</param>
    [Theory, InlineData(null), InlineData(0), InlineData(20)]
    public void Nobody_hears_a_password_however_early_it_is_typed_or_what_comes_between(int? messageAfter)
    {
        var heard = new List<string>();
        _bob.Systems.ChatSystem.OnGlobalChatMessagesArrived += message => heard.Add(message.Message);
        ClickCalmly("Open Chat", "Page/Back", "Online Game", "Account");
        ScriptedInput.Click(Find("Change Password"));
        if (messageAfter is { } frames)
        {
            EngineHost.Step(frames);
            OnlineMessages.Show("", "A message");
            Settle();
            ScriptedInput.Click(PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        }

        ScriptedInput.Type("secret");
        ScriptedInput.Key(Key.Return);
        Calm();
        Assert.Equal((0, ""), (heard.Count, Chat.inputField.Text));
    }

    [Fact]
    public void Beside_it_a_list_is_chosen_from_by_keys_and_half_a_sentence_stays()
    {
        ClickCalmly("Open Chat");
        ScriptedInput.Type("half a sentence");
        ClickCalmly("CreateRoomKey");
        var kind = Window!.Object.GetInChildren<Dropdown>()!;
        ScriptedInput.Click(kind.Object);
        Settle();
        Strike(Key.Down, Key.Down); // the first one shows the focus
        ScriptedInput.MoveTo(Input.Mouse + new Vector2(30, 0));
        Strike(Key.Down, Key.Return); // and after the mouse again
        Settle();
        Assert.Equal((false, 1), (kind.IsOpen, kind.Value));
        ScriptedInput.Type("!");
        Assert.Equal("half a sentence!", Chat.inputField.Text);

        static void Strike(params Key[] keys)
        {
            foreach (var key in keys)
            {
                EngineHost.Step(10);
                ScriptedInput.Key(key);
            }
        }
    }

    /// <param name="isThere">Whoever goes this way has the caret already.</param>
    /// <param name="way">Leads to the page. The last name is that of the field.</param>
    [Theory]
    [InlineData(false, "CreateRoomKey", "RoomName")]
    [InlineData(true, "CreateRoomKey", "Room Protected", "Sheet/Password")]
    [InlineData(false, "Page/Back", "Online Game", "Account", "Display Name/Field")]
    [InlineData(true, "Page/Back", "Online Game", "Account", "Change Password", "Old Password/Field")]
    [InlineData(false, "Page/Back", "Online Game", "Account", "Change Password", "New Password/Field")]
    [InlineData(true, "Page/Back", "Windows/Feedback", "Feedback Hint")]
    [InlineData(false, "Page/Back", "Windows/Feedback", "Feedback Email Hint")]
    [InlineData(true, "Users/Find Player", "Name Or Email Of Player")]
    public void What_is_meant_for_another_field_is_written_there_and_nobody_hears_it(bool isThere, params string[] way)
    {
        var heard = new List<string>();
        _bob.Systems.ChatSystem.OnGlobalChatMessagesArrived += message => heard.Add(message.Message);
        foreach (var device in (ReadOnlySpan<ControllType>)[ControllType.MOUSE_OR_TOUCH, ControllType.KEYBOARD, ControllType.CONTROLLER])
        {
            ClickCalmly("Open Chat");
            ScriptedInput.Type("my plan");
            ClickCalmly(way[..^1]);
            var field = Find(way[^1]).Get<InputField>()!;
            field.Text = "";
            if (!isThere)
                Reach(field, device);
            ScriptedInput.Type("secret");
            Assert.Equal("secret", field.Text);
            ScriptedInput.Key(Key.Return);
            Calm();
            Assert.Equal("my plan", Chat.inputField.Text);

            ScriptedInput.Pad(PadButton.LeftStick);
            for (var tries = 0; Window is not MainMenu || PopUpWindow.IsAnyPopupInstanceVisible(); tries++)
            {
                Assert.True(tries < 9);
                ScriptedInput.Key(Key.Escape);
                Calm();
            }

            Systems.ChatSystem.SetDraft("", "");
            ClickCalmly("Online Game", "Lobby");
        }

        Assert.Empty(heard);
    }

    [Fact]
    public void A_password_for_which_the_form_beside_it_asks_is_never_typed_into_it()
    {
        ClickCalmly("Open Chat", "CreateRoomKey", "Room Protected");
        var password = EventSystem.Field!;
        ScriptedInput.Type("a");
        Assert.Equal(("a", ""), (password.Text, Chat.inputField.Text));

        password.Text = "";
        ClickCalmly("Page/Next");
        ScriptedInput.Click(PopUpWindowWithMessage.Instance.ConfirmButton!.Object);
        ScriptedInput.Type("b");
        Settle();
        ScriptedInput.Type("c");
        Assert.Equal(("bc", ""), (password.Text, Chat.inputField.Text));
    }

    [Fact]
    public void Keys_and_gamepad_find_their_focus_in_it_after_the_mouse_was_used_beside_it()
    {
        ClickCalmly("Open Chat", "Users/Find Player");
        ScriptedInput.Key(Key.Escape);
        Settle();
        ScriptedInput.Type("hello");
        Assert.Equal("hello", Chat.inputField.Text);

        ScriptedInput.Key(Key.Escape);
        Settle();
        ClickCalmly("Open Chat", "News Tab", "Tabs/Open Rooms");
        ScriptedInput.ConnectPad();
        Push(0, -1);
        Assert.True(OrvaneInputManager.Instance.CurrentSelectedComponent!.Object.IsWithin(Chat.Object));
    }

    [Fact]
    public void An_invitation_leads_into_its_room_and_one_that_fails_leads_back_to_the_lobby()
    {
        var first = Invite(_bob);
        Assert.True(HasBadge);
        EnterFromNews();
        Assert.Equal(first, Systems.LobbySystem.CurrentRoomID);
        Assert.IsType<OnlineRoomWindow>(Window);
        Assert.False(HasBadge);
        Await(() => _bob.Systems.ChatSystem.SendRoomChatMessage("welcome"));
        WaitFor(() => SceneQuery.WithText("welcome") is not null);
        ClickCalmly("Open Chat");
        Assert.Equal(["bob: welcome"], Lines);
        ClickCalmly("Close Chat");

        var second = Invite(Other("carl"));
        ScriptedInput.Click(SceneQuery.WithText("An invitation")!.GetInParents<Button>()!.Object);
        Calm();
        Assert.Equal(second, Systems.LobbySystem.CurrentRoomID);
        Assert.IsType<OnlineRoomWindow>(Window);
        ClickCalmly("Open Chat");
        Assert.Empty(Lines);
        ClickCalmly("Close Chat");

        var (dora, eve) = (Other("dora"), Other("eve"));
        var third = Invite(dora);
        Systems.LobbySystem.RefreshLobbyLoop();
        WaitFor(() => Systems.LobbySystem.DoesRoomWithIdExistAndIsOpenGame(third, out _));
        Await(async () =>
        {
            await eve.Enter(third);
            await eve.SitDown(1);
            await dora.Do(dora.Gameplay.StartGameInCurrentRoom, "GameHasStarted");
        });
        EnterFromNews();
        Assert.Contains("This game has already started.", PopUpWindowWithMessage_core.Instance.MessageLabel!.Text);
        ScriptedInput.Click(PopUpWindowWithMessage_core.Instance.ConfirmButton!.Object);
        Settle();
        Assert.IsType<LobbyWindowSkirmoraTest>(Window);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
        Assert.Equal(JoinRoomTriggerType.Invalid, Systems.LobbySystem.JoinRoomTriggerType);

        // Also when the lobby doesn't list it any more.
        Systems.LobbySystem.RefreshLobbyLoop();
        WaitFor(() => !Systems.LobbySystem.DoesRoomWithIdExistAndIsOpenGame(third, out _));
        EnterFromNews();
        Assert.Contains("This game has already started.", PopUpWindowWithMessage_core.Instance.MessageLabel!.Text);
    }

    [Fact]
    public void A_piece_of_news_keeps_its_button_when_the_oldest_makes_room_for_another()
    {
        Invite([.. Enumerable.Range(1, 50)]);
        ClickCalmly("Open Chat", "News Tab");
        var button = Chat.notificationsMessagesView.LastSelectable;
        Invite(51);
        Assert.NotSame(button, Chat.notificationsMessagesView.LastSelectable);
        Assert.True(button!.IsActive());

        void Invite(params int[] rooms)
        {
            Await(() => Host.Running.Store.Write(db => db.Execute("""
                INSERT INTO notifications (userId, type, roomId, roomName, sender, time)
                SELECT @UserID, @type, value, value, '', value FROM json_each(@rooms)
                """, new { Systems.AuthorizationSystem.UserID, type = PushNotificationType.InviteToRoom, rooms = Wire.Write(rooms) })));
            WaitFor(() => Systems.NotificationsSystem.GetAllPlayerNotifications().LastOrDefault()?.CreationTime == rooms[^1]);
        }
    }

    [Fact]
    public void Old_news_of_a_game_in_which_the_player_has_no_seat_leads_nowhere()
    {
        Await(() => Host.Running.Store.Write(db => db.Execute("""
            INSERT INTO notifications (userId, type, roomId, roomName, sender, time) VALUES (@UserID, @type, 'lost', 'Lost', '', 1)
            """, new { Systems.AuthorizationSystem.UserID, type = PushNotificationType.TimeForMoveAllmostOver })));
        WaitFor(() => Systems.NotificationsSystem.GetAllPlayerNotifications().Count == 1);
        ClickCalmly("Open Chat", "News Tab");
        Assert.NotNull(SceneQuery.WithText("You have one minute left for your move in “Lost”."));
        Assert.Null(Chat.notificationsMessagesView.LastSelectable);
    }

    [Fact]
    public void Under_parental_control_only_the_news_can_be_read()
    {
        PlatformHelper_core.Instance.CurrentPlatform = new ControlledPlatform();
        ClickCalmly("Open Chat", "Global Tab");
        Assert.Equal(NOTIFICATIONS, Chat.CurrentState);
        Assert.False(Chat.globalHeaderTab.IsOn);
    }

    [Fact]
    public void The_news_are_written_anew_in_another_language()
    {
        Invite(_bob);
        OpenMenu();
        ClickCalmly("PauseSettings");
        var menus = Objects.First<MainMenuNavigator_core>()!;
        menus.switchToWindow(menus.selectLanguageWindow, menus.settingsWindow);
        Calm();
        ClickCalmly("Deutsch");
        ScriptedInput.Click(menus.selectLanguageWindow!.confirmButton!.Object);

        WaitFor(() => Systems.NotificationsSystem.GetAllPlayerNotifications() is [{ Subject: "Eine Einladung" }]);
    }

    /// <summary>With keys and gamepad the player closes the chat first, which has both to itself.</summary>
    private void Reach(InputField field, ControllType device)
    {
        if (device == ControllType.MOUSE_OR_TOUCH)
            ScriptedInput.Click(field.Object);
        for (var tries = 0; !field.IsEditing; tries++)
        {
            Assert.True(tries < 20);
            if (device == ControllType.KEYBOARD)
                ScriptedInput.Key(Chat.IsSheetShown ? Key.Escape : Key.Tab);
            else if (Chat.IsSheetShown || OrvaneInputManager.Instance.CurrentSelectedComponent is not { } focus)
                ScriptedInput.Pad(tries == 0 ? PadButton.LeftStick : PadButton.B);
            else
                PushTowards(SceneQuery.PointOf(field.Object) - SceneQuery.PointOf(focus.Object));
            Settle();
        }
    }

    private static void PushTowards(Vector2 way) =>
        Push(Math.Abs(way.X) > Math.Abs(way.Y) ? Math.Sign(way.X) : 0, Math.Abs(way.X) > Math.Abs(way.Y) ? 0 : Math.Sign(way.Y));

    private void Say(string text)
    {
        ScriptedInput.Type(text);
        ScriptedInput.Key(Key.Return);
        Settle();
    }

    private void Enter(string room)
    {
        Systems.LobbySystem.RefreshLobbyLoop();
        WaitFor(() => Systems.LobbySystem.DoesRoomWithIdExistAndIsOpenGame(room, out _));
        Objects.First<JoinFromNews>()!.joinToRoom(room);
        WaitFor(() => Window is OnlineRoomWindow);
        Calm();
    }

    private string OpenRoom(Device host)
    {
        var room = Await(() => host.OpenRoom(new()));
        Await(() => host.Enter(room));
        Await(() => host.SitDown(0));
        return room;
    }

    /// <summary>Ends when the card of the invitation is on the screen.</summary>
    private string Invite(Device host)
    {
        var room = OpenRoom(host);
        var before = Systems.NotificationsSystem.GetAllPlayerNotifications().Count;
        host.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(Systems.AuthorizationSystem.UserID);
        WaitFor(() =>
            Systems.NotificationsSystem.GetAllPlayerNotifications().Count > before && SceneQuery.WithText("An invitation") is not null);
        return room;
    }

    private void EnterFromNews()
    {
        ClickCalmly("Open Chat", "News Tab");
        ScriptedInput.Click(Chat.notificationsMessagesView.LastSelectable!.Object);
        Calm();
    }

    private sealed class ControlledPlatform : DefaultPlatformHelper
    {
        public override bool IsParentalControlEnabled() => true;
    }
}

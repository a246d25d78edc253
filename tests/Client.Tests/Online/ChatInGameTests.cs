using Orvane.Online;

namespace Client.Tests.Online;

public sealed class ChatInGameTests : OnlineGameTest
{
    [Fact]
    public void The_news_of_a_turn_leads_into_the_game_where_the_chat_keeps_keys_and_buttons_from_it()
    {
        var room = Await(() => Tools.Device.StartGame([AnnsOtherDevice, BobsDevice], places: 2));
        Await(AnnsOtherDevice.Leave);
        var carl = Other("carl");
        var invitedTo = Await(() => carl.OpenRoom(new()));
        Await(() => carl.Enter(invitedTo));
        Await(() => carl.SitDown(0));
        ClickCalmly("Online Game", "Lobby");
        WaitFor(() => Systems.LobbySystem.IsRoomWithIdUserRoom(room, out _));
        Objects.First<JoinFromNews>()!.joinToRoom(room);
        WaitForGame(room);
        Settle();

        Await(() => BobsDevice.Systems.ChatSystem.SendRoomChatMessage("good luck"));
        WaitFor(() => Shows("good luck"));
        ClickCalmly("Open Chat");
        var heard = "";
        BobsDevice.Systems.ChatSystem.OnRoomChatMessageArrived += message => heard = message.Message;
        ScriptedInput.Type("you too");
        ScriptedInput.Key(Key.Return);
        WaitFor(() => heard == "you too");
        ScriptedInput.ConnectPad();
        ScriptedInput.Pad(PadButton.Start);
        ScriptedInput.Key(Key.Escape);
        Settle();
        Assert.Equal(ChatAndNotificationsWindowState.HIDDEN, Views.ChatController.Window.CurrentState);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());

        carl.Systems.InvitationsSystem.RequestInvitePlayerToCurrentRoom(Systems.AuthorizationSystem.UserID);
        WaitFor(() => Shows("An invitation"));
        ClickCalmly("Open Chat", "News Tab");
        ScriptedInput.Click(Views.ChatController.Window.notificationsMessagesView.LastSelectable!.Object);
        WaitFor(() => IsInMenu && Window is OnlineRoomWindow);
        Assert.Equal(invitedTo, Systems.LobbySystem.CurrentRoomID);
        Assert.IsNotType<ChatAndNotificationsWindow>(OrvaneInputManager.Instance.Cover);
    }

    [Fact]
    public void Who_writes_while_the_line_breaks_goes_on_in_the_next_scene_and_plays_nothing()
    {
        Enter(Prepare(IsAnnsAction));
        Settle();
        ClickCalmly("Open Chat");
        var (views, steps) = (Views, StepsOf(Model));
        ScriptedInput.Type("my ");
        CutLine();
        WaitFor(() => LoadingPopUpWindow_core.IsShown);
        StrikeUntil(() => EventSystem.Field is not null, Key.M, Key.Space);
        WaitFor(() => Views != views && EventSystem.Field is not null);
        ScriptedInput.Type("plan");
        Settle();
        var chat = Views.ChatController.Window;
        Assert.Equal((ChatAndNotificationsWindowState.ROOM_CHAT, "my plan"), (chat.CurrentState, chat.inputField.Text));
        Assert.Equal(steps, StepsOf(Model));
    }

    [Fact]
    public void The_caret_stays_in_the_chat_whatever_is_clicked_beside_it_or_asked_beneath_it()
    {
        Enter(Prepare(game => IsAnnsAction(game) && !CanPlayCard(game)));
        Settle();
        ClickCalmly("Open Chat");
        var field = Views.ChatController.Window.inputField;
        var card = Views.PlayerCardsPanel.CardsScroll!.FirstInRow!.Object;
        foreach (var click in (Action[])[
            () => ScriptedInput.Click(card), ClickBoard, () => ScriptedInput.Click(Find("Maneuver")),
            () => ScriptedInput.Click(card, 1)])
        {
            click();
            ScriptedInput.Type("e");
            ScriptedInput.Key(Key.E);
            ScriptedInput.Key(Key.Backspace);
            ScriptedInput.Type("q");
            Settle();
            Assert.True(field.IsEditing);
        }

        Assert.Equal("qqqq", field.Text);

        // One that is played takes the way to the maneuver.
        static bool CanPlayCard(GameModel game) =>
            game.GenerateExpectedActionsList(Ann).Exists(action => action is StartFightWithCardEAD or StartSchemeWithCardEAD);

        static void ClickBoard()
        {
            ScriptedInput.MoveTo(new Vector2(700, 540));
            ScriptedInput.Click();
        }
    }

    [Fact]
    public void Who_clicks_into_a_letter_beside_the_chat_writes_there_and_the_other_player_reads_nothing()
    {
        Enter(Prepare(IsAnnsAction));
        Settle();
        var heard = "";
        BobsDevice.Systems.ChatSystem.OnRoomChatMessageArrived += message => heard += message.Message;
        ClickCalmly("Open Chat");
        ScriptedInput.Type("my plan");
        ScriptedInput.Click(Views.UpperMenuPanel.MenuButton.Object);
        Settle();
        ClickCalmly("Sheet/Feedback", "Feedback Hint");
        ScriptedInput.Type("a fault");
        ScriptedInput.Key(Key.Return);
        Settle();
        Assert.Equal("a fault\n", Find("Feedback Hint").Get<InputField>()!.Text);
        Assert.Equal(("my plan", ""), (Views.ChatController.Window.inputField.Text, heard));
    }

    [Fact]
    public void Who_joins_others_with_the_chat_of_all_players_open_speaks_to_them_until_he_chooses_it_again()
    {
        ClickCalmly("Online Game", "Lobby", "Open Chat");
        ScriptedInput.Type("hello");
        ClickCalmly("CreateRoomKey", "Page/Next", "Page/Next");
        AssertOpen(ChatAndNotificationsWindowState.ROOM_CHAT, "");
        ClickCalmly("Global Tab");
        Await(() => BobsDevice.Enter(Systems.LobbySystem.CurrentRoomID));
        Await(() => BobsDevice.SitDown(1));
        WaitFor(Systems.RoomSystem.CanGameBeStarted);
        AssertOpen(ChatAndNotificationsWindowState.GLOBAL_CHAT, "hello");
        ScriptedInput.Click(Find("Start Game"));
        WaitFor(() => GameplayHelper.Instance?.Controller is { IsAtRest: true });
        Settle();
        AssertOpen(ChatAndNotificationsWindowState.GLOBAL_CHAT, "hello");

        static void AssertOpen(ChatAndNotificationsWindowState tab, string text)
        {
            var chat = Objects.First<ChatAndNotificationsWindow>()!;
            Assert.Equal((tab, text, true), (chat.CurrentState, chat.inputField.Text, chat.inputField.IsEditing));
        }
    }

    [Fact]
    public void Beside_the_chat_a_local_game_goes_on_but_not_behind_a_page_that_lies_under_it()
    {
        var moment = StillGame.FindTurnOf("Sinbad,Medusa,Sarpedon,1", Ann);
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("moment");
        WaitFor(() => GameplayHelper.Instance?.Controller?.IsWaitingForPlayer == true);
        Settle();
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Pad(PadButton.Right);
        WaitFor(() => Views.ChatController.Window.IsVisible);

        var cards = Model.Players[Ann].cardInHand.Count;
        ClickCalmly("Maneuver");
        WaitFor(() => Model.Players[Ann].cardInHand.Count > cards);
        Assert.False(Controller.IsPaused);

        ScriptedInput.Click(Views.UpperMenuPanel.MenuButton.Object);
        Settle();
        ClickCalmly("PauseSettings");
        Assert.IsType<ChatAndNotificationsWindow>(OrvaneInputManager.Instance.Cover);
        Assert.True(Controller.IsPaused);
    }
}

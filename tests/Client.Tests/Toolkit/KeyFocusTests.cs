using Orvane.ControllersAndViews.Online.SecondArchitecture.V1.ChatAndNotifications;

namespace Client.Tests.Toolkit;

/// <summary>The keyboard takes over from the mouse and from a gamepad, and they from it.</summary>
public sealed class KeyFocusTests : ToolkitTest
{
    private readonly List<string> _log = [];
    private readonly List<Button> _buttons = [];
    private readonly InputField _field;

    public KeyFocusTests()
    {
        var page = Ui.Page(Ui.Canvas("Canvas", 0, _ => { }), _ => { });
        for (var i = 0; i < 3; i++)
        {
            var name = $"{i}";
            _buttons.Add(Ui.Button(page, name, clicked: () => _log.Add(name)).Tooltip(name).At(300 + 400 * i, 500));
        }

        _field = Ui.Field(page, "").At(960, 800, 400, 60);
        EngineHost.Step(3);
    }

    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;

    private static bool IsFrameShown => SceneQuery.Find("Focus/Corners") is { ActiveInHierarchy: true };

    [Theory, InlineData(Key.Return), InlineData(Key.Right), InlineData(Key.Down)]
    public void After_the_mouse_the_first_key_only_shows_the_focus_which_went_along_with_the_click(Key first)
    {
        ScriptedInput.Click(_buttons[1].Object);
        ScriptedInput.Key(Key.Space); // leads no focus, and so shows none
        Assert.False(IsFrameShown);
        ScriptedInput.Key(first);
        Assert.True(IsFrameShown);
        Assert.Equal(_buttons[1].Focus(), Focus);
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.Right);
        ScriptedInput.Key(Key.Return);
        Assert.Equal(["1", "1", "2"], _log);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_second_press_does_not_reach_what_has_just_taken_the_focus_unless_the_player_went_there(bool byKeys)
    {
        var (left, old, next) = (_buttons[0], _buttons[1], _buttons[2]);
        next.Object.SetActive(false);
        old.Clicked += () =>
        {
            old.Object.SetActive(false);
            left.Renew();
            next.Object.SetActive(true);
            next.Focus().Enter(NavigationDirection.INVALID);
        };
        ScriptedInput.Pad(PadButton.LeftStick);
        old.Focus().Enter(NavigationDirection.INVALID);
        EngineHost.Step(30);
        for (var press = 0; press < 2; press++)
            Press();
        Assert.Equal(["1"], _log);
        ScriptedInput.Stick(Side.Left, -Vector2.UnitX, 1);
        Press();
        ScriptedInput.Stick(Side.Left, Vector2.UnitX, 1);
        Press();
        Assert.Equal(["1", "0", "2"], _log);

        void Press()
        {
            if (byKeys)
                ScriptedInput.Key(Key.Return);
            else
                ScriptedInput.Pad(PadButton.A);
        }
    }

    [Fact]
    public void Who_clicks_a_line_of_a_list_goes_on_from_its_drop_down()
    {
        var quality = Ui.Dropdown(_field.Object.Parent!, "Quality", "Low", "High").At(1500, 800, 300, 60);
        EngineHost.Step(3);
        ScriptedInput.Click(quality.Object);
        ScriptedInput.Click(SceneQuery.WithText("High")!.Parent!);
        Assert.Equal((1, quality.Focus()), (quality.Value, Focus));
    }

    [Fact]
    public void In_a_turn_the_arrows_move_the_board_whatever_was_clicked()
    {
        Open("game:Alice,Medusa,Sarpedon,1");
        Until(() => GameplayHelper.Instance?.Controller?.currentState is not null);
        Settle();
        ScriptedInput.Click(SceneQuery.Find("Confirm")!);
        ScriptedInput.MoveTo(new Vector2(960, 540));
        ScriptedInput.Wheel(3);
        Settle();
        var place = Objects.MainCamera!.Place.Position;
        ScriptedInput.Key(Key.Right, 20);
        Assert.True(Objects.MainCamera.Place.Position.X > place.X + 0.1f);
        Assert.Null(Focus);
    }

    [Fact]
    public void A_chat_over_the_game_takes_the_keys_and_gives_them_back()
    {
        Open("online-chat-game");
        Until(() => EventSystem.Field is not null);
        Settle();
        var chat = Objects.First<ChatAndNotificationsWindow_core>()!;
        ScriptedInput.Type("d");
        ScriptedInput.Key(Key.Escape);
        Settle();
        Assert.Null(Focus);
        ScriptedInput.MoveTo(new Vector2(960, 540));
        ScriptedInput.Wheel(3);
        Settle();
        Assert.NotEqual(0, MoveWithKey(), 0.1f);

        chat.SwitchToState(Orvane.Online.ChatAndNotificationsWindowState.ROOM_CHAT);
        Settle();
        Assert.Equal(0, MoveWithKey());
        ScriptedInput.Type("o");
        Assert.Equal("do", chat.inputField.Text);

        static float MoveWithKey()
        {
            var place = Objects.MainCamera!.Place.Position;
            ScriptedInput.Key(Key.D, 20);
            return Objects.MainCamera.Place.Position.X - place.X;
        }
    }

    /// <summary>In every frame: under load one is long enough for some letters.</summary>
    [Fact]
    public void The_chat_loses_no_letter_while_a_page_opens_beneath_it_or_a_message_fades()
    {
        Open("online-chat-game");
        Until(() => EventSystem.Field is not null);
        Settle();
        var field = Objects.First<ChatAndNotificationsWindow_core>()!.inputField;
        ScriptedInput.Click(SceneQuery.Find("Own Panel/Bar/Counts/Deck")!);
        Settle();
        ScriptedInput.MoveTo(SceneQuery.Find("InfoAboutHeroWindowController/Body/Window/Buttons/Help")!);
        ScriptedInput.Press();
        EngineHost.Step();
        ScriptedInput.Press(Key.B);
        EngineHost.Step();
        ScriptedInput.Release();
        for (var frame = 0; frame < 30; frame++)
        {
            EngineHost.Step();
            Assert.True(field.IsEditing, $"frame {frame}");
        }

        ScriptedInput.Type("a");
        CloseMessageWithOneReturnTooMany();
        ScriptedInput.Type("b");
        Assert.Equal((true, "ab"), (PopUpWindow.IsAnyPopupInstanceVisible(), field.Text));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Who_writes_in_the_chat_goes_on_after_a_wait_whatever_device_he_has_used(bool usesGamepad)
    {
        Open("online-chat-game");
        Until(() => EventSystem.Field is not null);
        Settle();
        if (usesGamepad)
            ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Type("a");
        LoadingPopUpWindow_core.Instance.Show();
        Settle();
        LoadingPopUpWindow_core.Instance.Close();
        EngineHost.Step(70);
        ScriptedInput.Type("b");
        Assert.Equal("ab", Objects.First<ChatAndNotificationsWindow_core>()!.inputField.Text);
    }

    [Fact]
    public void In_a_small_window_too_an_arrow_leads_to_the_other_answer()
    {
        Open("asks SetAliceSize");
        Resize(1000, 600);
        Until(() => Objects.First<ChooseAliceSizeWindow>() is { State: ViewState.OPENED, IsChangingState: false });
        ScriptedInput.Click(SceneQuery.Find("Panel/Right")!);
        ScriptedInput.Key(Key.Left); // shows the focus
        ScriptedInput.Key(Key.Left);
        ScriptedInput.Key(Key.Return);
        Assert.Equal(AliceSize.Small, Objects.First<ChooseAliceSizeWindow>()!.GetSelectedAliceSize());
    }

    [Fact]
    public void Space_ends_a_turn_when_it_is_pressed_but_not_from_behind_a_card()
    {
        Open("question:ConfirmEndTurn,Alice,Medusa,Sarpedon,1");
        Until(() => GameplayHelper.Instance?.Controller?.currentState is ConfirmEndTurnState);
        Settle();
        ScriptedInput.Click(GameplayHelper.Instance!.Views!.PlayerCardsPanel.CardsScroll!.FirstInRow!.Object, 1);
        Settle();
        ScriptedInput.Key(Key.Space);
        Settle();
        Assert.IsType<ConfirmEndTurnState>(GameplayHelper.Instance.Controller!.currentState);
        ScriptedInput.Key(Key.Backspace);
        Settle();
        ScriptedInput.Key(Key.Space);
        Until(() => GameplayHelper.Instance.Controller.currentState is not ConfirmEndTurnState, 2);
    }

    /// <summary>Letters struck on are no commands, whatever device was used since the last one.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void After_a_field_was_taken_away_keys_count_only_after_a_pause(bool usesMouse)
    {
        Hub.OnButtonDown += button => _log.Add($"{button}");
        TakeAway();
        for (var letter = 0; letter < 20; letter++)
        {
            ScriptedInput.Key(letter % 2 == 0 ? Key.M : Key.Backspace);
            EngineHost.Step(20);
        }

        Assert.Empty(_log);
        EngineHost.Step(70);
        ScriptedInput.Key(Key.M);
        Assert.Equal(["SpecialAction02"], _log);

        TakeAway();
        ScriptedInput.Pad(PadButton.LeftStick); // the first press after the mouse only takes the gamepad in hand
        ScriptedInput.Pad(PadButton.Y);
        Assert.Contains("SpecialAction02", _log);

        void TakeAway()
        {
            ScriptedInput.Click(_field.Object);
            ScriptedInput.Type("a");
            EngineHost.Step(10);
            if (usesMouse)
            {
                ScriptedInput.MoveTo(_buttons[2].Object);
                ScriptedInput.Press();
                EngineHost.Step();
                _field.Resume(); // as the chat does
                ScriptedInput.Release();
            }

            MainThread.Post(() => EventSystem.Select(null)); // as a message does
            EngineHost.Step();
            _log.Clear();
        }
    }

    [Fact]
    public void A_message_that_comes_while_one_writes_is_closed_by_Return_however_often_that_is_struck()
    {
        ScriptedInput.Click(_field.Object);
        ScriptedInput.Type("a");
        PopUpWindowWithMessage.ShowNotFeatureImpelementedPopUp();
        for (var stroke = 0; stroke < 5; stroke++)
        {
            EngineHost.Step(20);
            ScriptedInput.Key(Key.Return);
        }

        EngineHost.Step(30);
        Assert.Equal((false, "a"), (PopUpWindow.IsAnyPopupInstanceVisible(), _field.Text));
    }

    [Fact]
    public void Who_ends_a_field_with_Return_commands_at_once()
    {
        Hub.OnButtonDown += button => _log.Add($"{button}");
        _field.Submitted += _ => _field.Object.SetActive(false);
        ScriptedInput.Click(_field.Object);
        ScriptedInput.Type("a");
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Key(Key.M);
        Assert.Equal(["SpecialAction02"], _log);
    }

    [Fact]
    public void Frame_light_and_tooltip_go_when_the_mouse_takes_over()
    {
        _buttons[0].Focus().Enter(NavigationDirection.DOWN);
        ScriptedInput.Key(Key.Down);
        EngineHost.Step(90);
        Assert.Equal((true, SelectionState.Highlighted), (IsFrameShown, _buttons[0].State));
        Assert.Equal(TooltipBase.TooltipState.FullVisible, TextTooltip.Instance.state);
        ScriptedInput.MoveTo(_buttons[2].Object);
        EngineHost.Step(40);
        Assert.Equal((false, SelectionState.Normal, SelectionState.Highlighted), (IsFrameShown, _buttons[0].State, _buttons[2].State));
        Assert.Equal("2", TextTooltip.Instance.Object.GetInChildren<Label>()!.Text);
    }

    [Fact]
    public void The_tooltip_points_at_a_control_that_has_just_changed_its_place()
    {
        Ui.Row(_buttons[0].Object.Parent!, row => _buttons.ForEach(button => button.Object.SetParent(row, keepWorld: false)));
        EngineHost.Step();
        _buttons[2].Object.ToFirst();
        _buttons[2].Object.GetInChildren<TextTooltipTrigger>()!.Show();
        EngineHost.Step();
        Assert.Equal(_buttons[2].Rect!.WorldCentre.X, TextTooltip.Instance.Place.Position.X, 1f);
    }

    [Fact]
    public void After_a_gamepad_each_key_counts_once_and_what_is_typed_not_at_all()
    {
        _buttons[0].Focus().Enter(NavigationDirection.DOWN);
        TakeGamepad();
        ScriptedInput.Key(Key.Right);
        Assert.Equal(_buttons[1].Focus(), Focus);
        Hub.OnButtonDown += button =>
        {
            if (button != ActionType.LeftStickPressed)
                _log.Add($"{button}");
        };
        TakeGamepad();
        ScriptedInput.Key(Key.Q);
        Assert.Equal(["AdditionalNavigationLeft", "PrevTab"], _log);

        _log.Clear();
        foreach (var key in (ReadOnlySpan<Key>)[Key.Q, Key.E, Key.Space, Key.Backspace, Key.M, Key.Return])
        {
            TakeGamepad();
            _field.Edit();
            EngineHost.Step();
            ScriptedInput.Key(key);
        }

        Assert.Empty(_log);

        void TakeGamepad()
        {
            ScriptedInput.Pad(PadButton.LeftStick, frames: 3);
            Assert.Equal(ControllType.CONTROLLER, Hub.CurrentControllType);
        }
    }
}

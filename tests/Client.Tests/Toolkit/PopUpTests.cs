/*
 * Checks the pop-ups: messages, loading, text input, the pause menu and notifications. A test
 * opens a scene, shows a pop-up with a callback that writes into the shared list of answers, and
 * plays the user with scripted input. The list then proves which answers came and in which order.
 * Frames are stepped between showing and answering, because a pop-up takes time to open and treats
 * some input differently until then.
 */
using CoreOnline;

namespace Client.Tests;

public sealed class PopUpTests : ToolkitTest
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so this starts empty every
    /// time.
    /// </summary>
    private readonly List<string> _heard = [];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Messages_wait_their_turn_and_each_gets_its_own_answer(bool gamepad)
    {
        Open("words", gamepad);
        var before = Focus;
        // All three are requested before any is answered, so the second and third have to queue
        // behind the first.
        foreach (var question in new[] { "First?", "Second?", "Third?" })
            PopUpWindowWithMessage.Instance.Show(question, yes => _heard.Add($"{question} {yes}"));
        foreach (var button in new[] { "Cancel", "Confirm", "Cancel" })
        {
            Settle();
            Press($"Buttons/{button}");
        }

        Assert.Equal(["First? False", "Second? True", "Third? False"], _heard);
        Assert.False(PopUpWindow.IsAnyPopupInstanceVisible());
        // The focus must return to where it was before the first question, not to a button of a
        // pop-up that has closed.
        Assert.Equal(before, Focus);
    }

    [Fact]
    public void The_loading_pop_up_counts_waits_and_comes_back_for_one_that_begins_while_it_hides()
    {
        Open("words", gamepad: false);
        var popUp = LoadingPopUpWindow_core.Instance;
        // The pop-up counts its users: two calls of Show make 2, Close leaves 1 and it stays.
        // CloseThenShow goes down to 0 and back to 1, and the last Close hides it.
        foreach (var (change, shown) in new (Action, bool)[] { (popUp.Show, true), (popUp.Show, true), (popUp.Close, true),
            (CloseThenShow, true), (popUp.Close, false) })
        {
            change();
            EngineHost.Step(70);
            ScriptedInput.Pad(PadButton.B); // nobody can close it
            EngineHost.Step(70);
            Assert.Equal(shown, popUp.IsVisbile);
        }

        void CloseThenShow()
        {
            popUp.Close();
            // Ten frames are too few for the hiding to end, so Show arrives while the pop-up is
            // still on its way out.
            EngineHost.Step(10);
            popUp.Show();
        }
    }

    [Fact]
    public void An_answer_may_ask_the_next_question()
    {
        Open("words", gamepad: false);
        var popUp = InputPopUpWindow_core.Instance;
        // The second question is asked from within the answer to the first, on the same instance,
        // so the closing of the first must not take the second along.
        popUp.Show(ContentType.Standard, "Name", (_, name) =>
            popUp.ShowWihConfirmOnly(ContentType.Password, "Password", (yes, password) => _heard.Add($"{name} {password} {yes}")));
        foreach (var text in new[] { "Ann", "secret" })
        {
            EngineHost.Step(70);
            ScriptedInput.Type(text);
            ScriptedInput.Key(Key.Return);
        }

        Assert.Equal(["Ann secret True"], _heard);
    }

    [Fact]
    public void A_pop_up_takes_letters_from_its_first_frame_but_no_Return_before_it_has_opened()
    {
        Open("words", gamepad: false);
        InputPopUpWindow_core.Instance.Show(ContentType.Password, "Password", (_, password) => _heard.Add(password));
        ScriptedInput.Key(Key.Return); // the second one of who has opened it
        // The answer heard below is "secret word": this leading blank is not part of it, while the
        // one between the words is.
        ScriptedInput.Type(" ");
        ScriptedInput.Type("secret word");
        EngineHost.Step(40);
        // Nothing may have been heard even after the opening, which shows that the early Return
        // was dropped and not merely held back.
        Assert.Empty(_heard);
        ScriptedInput.Key(Key.Return);
        Assert.Equal(["secret word"], _heard);

        EngineHost.Step(40);
        SearchPlayerPopupWindow_core.Instance.Show(found: null);
        ScriptedInput.Type("bob");
        // No frame is stepped between Show and the typing, so the field must have the keyboard at
        // once.
        Assert.Equal("bob", EventSystem.Field?.Text);
    }

    [Fact]
    public void A_click_on_the_eye_shows_the_typed_password_and_the_typing_goes_on()
    {
        Open("popup-input", gamepad: false);
        EngineHost.Step(70);
        var eye = InputPopUpWindow_core.Instance.Object.GetInChildren<ShowsPasswordOnEnter>()!.Object;
        ScriptedInput.Type("open ");
        // The click lands between two halves of the password; if it took the keyboard from the
        // field, "sesame" would be lost.
        ScriptedInput.Click(eye);
        ScriptedInput.Type("sesame");
        Assert.Contains("open sesame", SceneQuery.TextsOnScreen());
        ScriptedInput.Click(eye);
        Assert.DoesNotContain("open sesame", SceneQuery.TextsOnScreen());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_pause_menu_reports_a_choice_and_closes(bool gamepad)
    {
        Open("popup-pause", gamepad);
        var menu = PauseMenuWindow.Instance!;
        menu.OnMainMenuClicked += () => _heard.Add("menu");
        menu.OnMenuClosed += () => _heard.Add("closed");
        Press("Exit to main menu");
        // The choice has to be reported before the closing, and both exactly once.
        Assert.Equal(["menu", "closed"], _heard);
        Assert.False(menu.IsVisbile);
    }

    [Fact]
    public void Four_notifications_show_at_a_time_and_none_is_lost()
    {
        Open("words");
        var panel = PopUpNotificationsPanelSkirmora.Build();
        // Six requests against four places leave two waiting, and the second alone names a room to
        // enter.
        for (var i = 1; i <= 6; i++)
            panel.RequestShowNotification(new() { Message = $"News {i}", RoomToEnter = i == 2 ? "room" : "" });
        panel.OnPopupNotificationClicked += clicked => _heard.Add(clicked.Message);
        EngineHost.Step(4 * 60);
        Assert.Equal(4, panel.Object.Children.Count);
        ScriptedInput.Click(SceneQuery.WithText("News 2")!.GetInParents<Button>()!.Object);
        Assert.Equal(["News 2"], _heard);
        // The text of a card without a room has no Button above it, in contrast to "News 2", which
        // was just clicked.
        Assert.Null(SceneQuery.WithText("News 3")!.GetInParents<Button>());
        // "News 6" is the last in the queue, so its appearance shows that places were freed;
        // afterwards the panel must empty itself.
        Until(() => SceneQuery.WithText("News 6") is not null, 3);
        Until(() => panel.Object.Children.Count == 0, 6);
    }

    [Fact]
    public void A_notification_slides_out_of_the_middle_when_a_screen_needs_it()
    {
        Open("words");
        var panel = PopUpNotificationsPanelSkirmora.Build(top: 80);
        panel.RequestShowNotification(new() { Message = "News" });
        EngineHost.Step(60);
        var card = panel.Object.GetInChildren<PopUpNotificationView_core>()!.Rect!;
        var (start, last, farthest) = (card.WorldBox().Corner, card.WorldBox().Corner, 0f);
        panel.LeaveTheMiddle();
        for (var frame = 0; frame < 60; frame++)
        {
            EngineHost.Step();
            var corner = card.WorldBox().Corner;
            // Keeps the longest way covered in a single frame, which tells a glide from a jump.
            farthest = Math.Max(farthest, Vector2.Distance(last, corner));
            last = corner;
        }

        Assert.Equal(16, last.X, 1f);
        // The longest step must be at least 1, so the card did move, and at most a fifth of the
        // whole way: on a way of 500 no frame may cover more than 100.
        Assert.InRange(farthest, 1, Vector2.Distance(start, last) / 5);
    }
}

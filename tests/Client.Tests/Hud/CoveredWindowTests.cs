/*
 * Lays a page, an open list, the chat, a card or the pause menu over the running game and presses
 * buttons that the window beneath would answer. The tests count what leaks through: exits from the
 * final screen, the state of a question, steps in the timeline or movements of the camera.
 * ShowVictory, Lay and Uncover set up and clear such a situation. Where a test lifts the cover
 * again, it repeats the press and expects it to work, so that silence under the cover is not
 * mistaken for a dead button.
 */
using Client.Tests.Services;

namespace Client.Tests.Hud;

/// <summary>Whatever lies over the game has the buttons to itself, and the windows of the game beneath it hear none.</summary>
public sealed class CoveredWindowTests : HudTest
{
    private static MenuWindowsGameplayNavigator Pages => Views.MenuWindowsGameplayNavigator;

    /// <summary>It opens only with a server.</summary>
    private static SceneObject Chat => Views.ChatController.Window.windowCanvasGroup.Object;

    [Theory, InlineData("page"), InlineData("open list"), InlineData("chat")]
    public void The_final_screen_is_neither_left_nor_played_again(string cover)
    {
        var exits = ShowVictory();
        Lay(cover);
        ScriptedInput.Pad(PadButton.X);
        ScriptedInput.Pad(PadButton.Y);
        ScriptedInput.Key(Key.Space);
        ScriptedInput.Key(Key.M);
        Pass(1);
        Assert.Equal((0, "victory"), (exits.Count, Scenes.Current));

        // The same button now has to leave exactly once, which shows that it was the cover that
        // kept the count at zero.
        Uncover();
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Pad(PadButton.X);
        Assert.Single(exits);
    }

    [Fact]
    public void The_focus_leaves_the_final_screen_for_a_page_that_the_mouse_has_opened()
    {
        var exits = ShowVictory();
        Assert.Equal("Exit to main menu", OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.Name);
        // The focus rests on the exit button when the pages are opened without the gamepad. If it
        // stayed there, one of the two presses of A below would leave the game.
        PauseMenuControler.Show();
        Pass(1);
        Click(PauseMenuWindow.Instance!.rulebookButton);
        Pass(1);
        ScriptedInput.Pad(PadButton.A);
        ScriptedInput.Pad(PadButton.A);
        Pass(1);
        // Being within the pages is asked as well as the count, because a lost focus would also
        // leave the exits at zero.
        Assert.Equal((0, true), (exits.Count, OrvaneInputManager.Instance.CurrentSelectedComponent?.Object.IsWithin(Pages.Object)));
    }

    [Fact]
    public void A_letter_from_the_final_screen_waits_for_the_answer_whether_to_send_it_without_an_address()
    {
        var exits = ShowVictory();
        using var server = new StubServer();
        // The handler goes without a proxy, so the request reaches the stub server directly
        // whatever the machine has configured.
        Web.MessageHandlerFor = _ => new SocketsHttpHandler { UseProxy = false };
        WebServices.Server = server.Address;
        server.Answers["report/send"] = StubServer.Answer("4711");
        Pages.Show(WindowToLoad.Feedback);
        Pass(1);
        var letter = Pages.currentlyOpenedWindow!.Object.GetInChildren<InputField>()!;
        ScriptedInput.Click(letter.Object);
        ScriptedInput.Type("Hello");
        ScriptedInput.Pad(PadButton.LeftStick);
        // On the final screen X is the way out, but here it belongs to the letter. It must neither
        // leave nor send yet, so the text is still there while the question waits.
        ScriptedInput.Pad(PadButton.X);
        Pass(1);
        Assert.Equal((0, "Hello"), (exits.Count, letter.Text));
        Click(SceneQuery.WithText(LanguageManager.GetLocalized("LKey_Core_Feedback_SendAnyway"))!.GetInParents<Button>()!);
        // The answer comes over a real connection and in real time, while the client moves on only
        // with a step. Frames are therefore stepped until the field has been emptied, for a minute
        // at most.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            EngineHost.Step();
            return letter.Text == "";
        }, TimeSpan.FromMinutes(1)));
        Assert.Equal((0, "victory"), (exits.Count, Scenes.Current));
    }

    [Theory]
    [InlineData("SetAliceSize", "Alice,Medusa,Marmoreal,1")]
    [InlineData("SelectCardFromRevealToPutBack", "KingArthur,Medusa,Sarpedon,1")]
    public void A_question_is_not_put_aside_unseen(string kind, string game)
    {
        // The game is taken up at a moment where this question is being asked, so it is the active
        // view when the covers are laid.
        PlayOnFrom(QuestionScene.Find(kind, game));
        ScriptedInput.Pad(PadButton.LeftStick);
        var question = Views.CurrentActiveViewController!;
        foreach (var cover in (string[])["page", "chat"])
        {
            Lay(cover);
            ScriptedInput.Pad(PadButton.RightStick);
            Pass(1);
            Assert.Equal(ViewState.OPENED, question.State);
            Uncover();
        }

        ScriptedInput.Pad(PadButton.RightStick);
        Pass(1);
        // In the open the same stick press does put the question aside, so the two rounds above
        // were stopped by their covers.
        Assert.NotEqual(ViewState.OPENED, question.State);
    }

    [Theory]
    [InlineData("SelectJekyllAndHydePersonality", "JekyllHyde,Alice,Soho,1")]
    [InlineData("MakeOpponentAttackCardPrintedValuePrediction", "SherlockHolmes,Dracula,BaskervilleManor,1")]
    [InlineData("MakeChoiceMoveFogOrInvisibleMan", "InvisibleMan,Alice,Soho,1")]
    [InlineData("MakeChoiceDiscardOrLetMoveFogs", "Alice,InvisibleMan,Soho,1")]
    public void The_arrow_keys_go_on_in_the_question_after_a_look_at_the_rulebook(string kind, string game)
    {
        PlayOnFrom(QuestionScene.Find(kind, game));
        var question = Views.CurrentActiveViewController!;
        // The walk in order: a step in the question, the pause menu, two entries down and into the
        // rulebook, back out through both, and one more step. Only that last step shows where the
        // focus has gone.
        foreach (var key in (Key[])[Key.Right, Key.Escape, Key.Down, Key.Down, Key.Return, Key.Escape, Key.Escape, Key.Right])
        {
            ScriptedInput.Key(key);
            Pass(1);
        }

        var focus = OrvaneInputManager.Instance.CurrentSelectedComponent;
        // A missing focus gives null in both places and fails like a wrong one. The component must
        // also be visible, since a hidden one could still lie within the question.
        Assert.Equal((true, true), (focus?.Object.ActiveInHierarchy, focus?.Object.IsWithin(question.Object)));
    }

    [Theory, InlineData("DrawCardFromReveal", "KingArthur,Medusa,Sarpedon,1"), InlineData("SetAliceSize", "Alice,Medusa,Marmoreal,1")]
    public void A_question_is_not_put_aside_under_a_card_that_is_read(string kind, string game)
    {
        // Beside the scheme that asks he has a card to read.
        PlayOnFrom(GameMoment.Find(game, (model, _) => model.Players[0].cardInHand.Count > 1
            && model.GenerateExpectedActionsList(0).Exists(question => question.GetType().Name == kind + "EAD")));
        var question = Views.CurrentActiveViewController!;
        // The scheme that asks is left out because it is no longer a card to read. Without a
        // current scheme the comparison is with null, and the first card is taken.
        Views.PlayerCardsPanel.ForceShowCardDetails(Game.Players[0].cardInHand.First(card => card != Game.CurrentSchemeInfo?.CardID));
        Pass(1);
        ScriptedInput.Key(Key.Return);
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Pad(PadButton.RightStick);
        Pass(1);
        Assert.Equal((ViewState.OPENED, true), (question.State, Views.PlayerCardsPanel.IsCardDetailsVisable));
        // B belongs to the uppermost layer: it closes the card and leaves the question open
        // beneath it.
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        Assert.Equal((ViewState.OPENED, false), (question.State, Views.PlayerCardsPanel.IsCardDetailsVisable));
    }

    [Fact]
    public void A_card_on_which_a_button_is_held_stays_in_the_hand_when_the_pause_menu_opens()
    {
        Open("turn");
        UntilAsked();
        ScriptedInput.Pad(PadButton.LeftStick);
        Assert.IsType<SelectableCard>(OrvaneInputManager.Instance.CurrentSelectedComponent);
        ScriptedInput.Press(PadButton.A);
        // Ten frames are too short to count as holding. The second that passes under the pause
        // menu would be long enough, so the details would open if the hand still counted.
        EngineHost.Step(10);
        ScriptedInput.Pad(PadButton.Start);
        Pass(1);
        ScriptedInput.Release(PadButton.A);
        Assert.Equal((true, false), (PauseMenuWindow.Instance!.IsVisbile, Views.PlayerCardsPanel.IsCardDetailsVisable));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Back_twice_over_a_heros_window_takes_no_step_back(bool byGamepad)
    {
        PlayOnFrom(QuestionScene.Find("FinishCurrentFighterMove", HudScenes.Two));
        var steps = Game.Timeline.DoneActions.Count;
        // The second press falls at different points of the closing: 2, 6 or 12 frames after the
        // first. Each time it must be swallowed and not reach the game as a step back, so the
        // number of done actions stays the same.
        foreach (var pause in (ReadOnlySpan<int>)[2, 6, 12])
        {
            ScriptedInput.Pad(PadButton.LeftStick);
            ScriptedInput.Pad(PadButton.Left);
            Pass(1);
            Assert.Equal(ViewState.OPENED, Views.InfoAboutHeroWindow.State);
            for (var press = 0; press < 2; press++)
            {
                if (byGamepad)
                    ScriptedInput.Pad(PadButton.B);
                else
                    ScriptedInput.Key(Key.Backspace);
                EngineHost.Step(pause);
            }

            Pass(1);
            Assert.Equal((ViewState.CLOSED, steps), (Views.InfoAboutHeroWindow.State, Game.Timeline.DoneActions.Count));
        }
    }

    [Fact]
    public void Beside_the_chat_the_mouse_still_moves_the_board()
    {
        PlayOnFrom(QuestionScene.Find("StartManeuver", HudScenes.Two));
        Lay("chat");
        var camera = Views.CameraController;
        ScriptedInput.MoveTo(new Vector2(640, 400));
        ScriptedInput.Wheel(3);
        Pass(1);
        var (height, place) = (camera.Place.Position.Y, camera.LookedAt);
        // The wheel must have brought the camera down from its greatest height before the drag is
        // tried.
        Assert.True(height < CameraControllerBase_core.MaxCameraSizeOrHeight);
        ScriptedInput.Drag(new Vector2(640, 400), new Vector2(500, 300));
        Pass(1);
        Assert.NotEqual(place, camera.LookedAt);

        // What is typed and the sticks belong to the chat, and a page has the mouse, too.
        place = camera.LookedAt;
        ScriptedInput.Key(Key.D, 20);
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Stick(Side.Right, Vector2.UnitX, 20);
        // Lay hides the chat when it shows a page, so from here on the page alone has to hold back
        // the wheel and the drag.
        Lay("page");
        ScriptedInput.MoveTo(new Vector2(640, 400));
        ScriptedInput.Wheel(-3);
        ScriptedInput.Drag(new Vector2(640, 400), new Vector2(800, 500));
        Pass(1);
        // One comparison closes both halves: keys and stick under the chat, wheel and drag under
        // the page. Any of them would have changed the height or the place.
        Assert.Equal((height, place), (camera.Place.Position.Y, camera.LookedAt));
    }

    [Fact]
    public void A_card_that_is_read_stays_as_it_is()
    {
        Open("turn");
        UntilAsked();
        Views.PlayerCardsPanel.ForceShowCardDetails(Game.Players[0].cardInHand[0]);
        Pass(1);
        ScriptedInput.Pad(PadButton.LeftStick);
        Lay("page");
        ScriptedInput.Pad(PadButton.Back);
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        // B has closed the page and nothing else. Back went to the page as well, for the card
        // still offers to show its legend.
        Assert.Equal((false, true), (Pages.currentlyOpenedWindow is not null, Views.PlayerCardsPanel.IsCardDetailsVisable));
        Assert.Contains(LanguageManager.GetLocalized("LKey_Show Legend"), SceneQuery.TextsOnScreen());
    }

    [Fact]
    public void A_question_over_the_pause_menu_is_answered_alone()
    {
        Open("turn");
        UntilAsked();
        ScriptedInput.Pad(PadButton.LeftStick);
        ScriptedInput.Pad(PadButton.Start);
        Pass(1);
        var answers = new List<bool>();
        PopUpWindowWithMessage.Instance.Show("Leave?", answers.Add);
        Pass(1);
        // Right and B both go to the question. It answers no exactly once, and the pause menu
        // beneath neither closes nor opens a page.
        ScriptedInput.Pad(PadButton.Right);
        ScriptedInput.Pad(PadButton.B);
        Pass(1);
        Assert.Equal([false], answers);
        Assert.Equal((true, false), (PauseMenuWindow.Instance!.IsVisbile, Pages.currentlyOpenedWindow is not null));
    }

    /// <returns>Grows with each press that leaves the screen.</returns>
    private static List<string> ShowVictory()
    {
        Open("victory");
        // The buttons of the final screen appear only after a while, and the stick press can give
        // them the focus only then.
        Pass(4);
        var exits = new List<string>();
        Views.FinalScreenWindow.OnExitToMenuClicked += () => exits.Add("left");
        ScriptedInput.Pad(PadButton.LeftStick);
        return exits;
    }

    /// <summary>
    /// An open list is the settings page with its first dropdown unfolded, so it needs a second
    /// click once the page is there. The chat is hidden for either page, so covers do not pile up.
    /// </summary>
    private static void Lay(string cover)
    {
        Chat.SetActive(cover == "chat");
        if (cover != "chat")
            Pages.Show(cover == "page" ? WindowToLoad.Rulebook : WindowToLoad.Settings);
        Pass(1);
        if (cover == "open list")
            Click(Pages.currentlyOpenedWindow!.Object.GetInChildren<Dropdown>()!);
        Pass(1);
    }

    /// <summary>
    /// Works for each of the covers: the chat is hidden even if it was not shown, and a page is
    /// closed only if one is open.
    /// </summary>
    private static void Uncover()
    {
        Chat.SetActive(false);
        if (Pages.currentlyOpenedWindow is not null)
            Pages.Close();
        Pass(1);
    }
}

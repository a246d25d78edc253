/*
 * Plays through hand, windows, menus and camera with scripted gamepad, mouse and keys, and checks
 * where the focus, the view or the answer ends up. Show opens a scene and waits until the player
 * is asked something, while PlayOnFrom starts at a moment found in a played game. Press and Push
 * then act and let time pass, so that one input is settled before the next. Where the haste itself
 * is tested, a test sends the button directly with shorter pauses. Tests with the gamepad press a
 * stick first, before the buttons that matter.
 */
namespace Client.Tests.Hud;

/// <summary>Hand, windows and camera together, in a game that goes on.</summary>
public sealed class RealGameTests : HudTest
{
    private static OrvaneInputManager Hub => OrvaneInputManager.Instance;
    private static PlayerCardsPanel Hand => Views.PlayerCardsPanel;
    private static OverviewAndSelectCardsWindow CardsWindow => Views.OverviewAndSelectCardsWindow;

    [Fact]
    public void The_camera_stands_still_under_windows_and_menus()
    {
        Show("turn");
        Pass(2);
        Press(PadButton.LeftStick);
        // Pairs of the button that opens something and the one that closes it again: Start does
        // both, while what Left opens is closed with B.
        foreach (var (open, close) in (ReadOnlySpan<(PadButton, PadButton)>)[(PadButton.Start, PadButton.Start),
            (PadButton.Left, PadButton.B)])
        {
            Press(open);
            Assert.False(StickMovesCamera(), $"{open}");
            Press(close);
        }

        // Shows that the stick does move the camera once all is closed, so the checks above cannot
        // pass just because the stick is dead.
        Assert.True(StickMovesCamera());

        static bool StickMovesCamera()
        {
            // The view returns to the same point before each try, so that an earlier push cannot
            // affect the next measurement.
            Views.CameraController.LookAt(default, PerspectiveCameraController.DefaultLookAtHeight, false);
            Pass(0.1f);
            var before = Views.CameraController.LookedAt;
            ScriptedInput.Stick(Side.Right, Vector2.UnitX, 10);
            return Math.Abs(Views.CameraController.LookedAt.X - before.X) > 0.5f;
        }
    }

    [Fact]
    public void A_tooltip_that_a_gamepad_has_called_goes_when_the_mouse_is_used()
    {
        Show("turn");
        Pass(2);
        Press(PadButton.LeftStick);
        var deck = Views.UpperMenuPanel.Object.GetInChildren<HeroInfoIconElement>()!.Object.Get<SelectableComponentUI>()!;
        // Puts the focus straight on the deck's icon, and Back then calls its tooltip. The right
        // stick takes the focus elsewhere, so the tooltip has to go because of the mouse and not
        // because its icon is left.
        deck.Enter(NavigationDirection.UP);
        Press(PadButton.Back);
        Pass(1);
        Assert.Equal(TooltipBase.TooltipState.FullVisible, TextTooltip.Instance.state);
        Press(PadButton.RightStick);
        Assert.NotSame(deck, Hub.CurrentSelectedComponent);
        // Two places with a frame between them, so the pointer really travels.
        ScriptedInput.MoveTo(new Vector2(960, 540));
        EngineHost.Step();
        ScriptedInput.MoveTo(new Vector2(900, 600));
        Pass(1);
        Assert.Equal(TooltipBase.TooltipState.None, TextTooltip.Instance.state);
    }

    [Fact]
    public void The_gamepad_discards_in_the_cards_window_and_a_pause_menu_over_it_keeps_the_focus()
    {
        // The pattern asks for one card to discard and for at least two to choose from, because
        // the test takes the second.
        PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) =>
            game.GetFirstExpected() is SelectCardToDiscardEAD
            {
                OwnerPlayerId: 0, HowManyCardToDiscard: 1,
                CardList: [{ PlayerID: 0 }, _, ..]
            }));
        Press(PadButton.LeftStick);
        Press(PadButton.Start);
        // The window below asks for the focus while the menu is open. The menu has to keep what it
        // had.
        var inMenu = Hub.CurrentSelectedComponent;
        CardsWindow.SelectDefaultSelectable();
        Pass(0.1f);
        Assert.Same(inMenu, Hub.CurrentSelectedComponent);
        Press(PadButton.Start);

        // The right stick folds the window into a bar, and a second press opens it again. The
        // choice below is made in a window that has been through both.
        Press(PadButton.RightStick);
        Assert.True(CardsWindow.IsBarShown);
        Press(PadButton.RightStick);
        Assert.Equal(ViewState.OPENED, CardsWindow.State);
        Push(Vector2.UnitX);
        Press(PadButton.A);
        var chosen = Assert.Single(CardsWindow.GetSelectedCardIDs());
        // One push to the right leads from the first card to the second, hence index 1.
        Assert.Equal(CardsWindow.CardsScroll.GetAllCardIDs()[1], chosen);
        Press(PadButton.X);
        Assert.Contains(chosen, Game.Players[0].Deck.CardsOnDiscard);
    }

    [Fact]
    public void The_gamepad_ticks_options_on_a_card()
    {
        Show("fight options");
        Press(PadButton.LeftStick);
        var options = Views.FightPhaseWindowController.GetActicveCheckbox()!;
        // Ticks the first option, moves down and ticks the second, so both indices are expected in
        // the answer.
        Press(PadButton.A);
        Push(-Vector2.UnitY);
        Press(PadButton.A);
        Assert.Equal([0, 1], options.GetSelectedIndices());
        Press(PadButton.X);
        // Further steps may follow the answer while Press lets time pass, so it is looked for
        // among the last twelve.
        Assert.Contains(Game.Timeline.DoneActions.TakeLast(12), step => step.PAD is SelectOptionsFromListPAD { SelectedOptions: [0, 1] });
    }

    [Fact]
    public void A_tap_lays_the_card_in_focus_and_a_second_one_that_is_not_hurried_defends_with_it()
    {
        Show("fight defence");
        Press(PadButton.LeftStick);
        // Moves right past cards that are not offered. The limit on the time ends the loop if no
        // card of the hand can be chosen.
        while (Hub.CurrentSelectedComponent is SelectableCard { Slot.CardView.CardViewSelection.IsOffered: false } && Time.Now < 60)
            Push(Vector2.UnitX);
        var card = Assert.IsType<SelectableCard>(Hub.CurrentSelectedComponent).Slot.CardView.CardID;
        Tap();
        Assert.Equal(card, Hand.PlayedCard?.CardView.CardID);
        // Only a tenth of a second after the first tap, so it is too hurried and the defender has
        // no card yet. The third tap comes 0.4 seconds after this one and plays the card.
        Tap();
        Pass(0.3f);
        Assert.Equal(CardID.Invalid, Game.CurrentFightInfo!.Defender!.SelectedCardID);
        Tap();
        Assert.Equal(card, Game.CurrentFightInfo!.Defender!.SelectedCardID);

        static void Tap()
        {
            ScriptedInput.Pad(PadButton.X, 5);
            Pass(0.1f);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void No_card_of_the_hand_covers_the_result_of_a_fight(bool byGamepad)
    {
        Show("fight defence");
        var row = Hand.CardsScroll!;
        if (byGamepad)
        {
            Press(PadButton.LeftStick);
            while (Hub.CurrentSelectedComponent is SelectableCard { Slot.CardView.CardViewSelection.IsOffered: false } && Time.Now < 60)
                Push(Vector2.UnitX);
            // The first press lays the card and the second defends with it. Press waits a second
            // in between, so the second is not taken as hurried.
            Press(PadButton.X);
            Press(PadButton.X);
        }
        else
        {
            Point(row.CardsViews.First(slot => slot.CardView.CardViewSelection.IsOffered));
            ScriptedInput.Click();
            Pass(0.5f);
            Click(Buttons.ConfirmButton);
            // Leaves the pointer on a card of the hand, which would slide out under it. Once the
            // summary is up, no card may stand out.
            Point(row.CardsViews[0]);
        }

        Until(() => Views.FightPhaseWindowController.CombatSummaryView.IsVisible);
        Assert.DoesNotContain(row.CardsViews, slot => slot.IsSlideOut);

        static void Point(CardContainer slot)
        {
            // The offset is in the slot's own coordinates, so the point turns and moves with the
            // card.
            ScriptedInput.MoveTo(slot.RoatetedContent.ToWorld(new Vector3(-150, 190, 0)).AsVector2());
            Pass(0.5f);
        }
    }

    [Fact]
    public void A_bubble_explains_a_boosted_card_of_the_fight()
    {
        // Needs a fight at its end in which something with a boost above zero acts on the own
        // side, so that there is a boosted card to explain.
        PlayOnFrom(GameMoment.Find(HudScenes.Two, (game, _) => game.GetFirstExpected() is FinishFightEAD
            && game.GetFightSideOf(0)!.CombatValueChangers.Any(changer => changer.BoostValue > 0)));
        Pass(2);
        ScriptedInput.MoveTo(Views.FightPhaseWindowController.LeftFightLabel.CardView!.Object);
        Pass(1);
        Assert.NotNull(SceneQuery.WithText(LanguageManager.GetLocalized("LKey_Tooltip_Card_Base_Value")));
        ScriptedInput.MoveTo(new Vector2(960, 540));
        Pass(1);
        Assert.Null(SceneQuery.WithText(LanguageManager.GetLocalized("LKey_Tooltip_Card_Base_Value")));
    }

    [Fact]
    public void Escape_closes_the_details_and_nothing_more()
    {
        Show("turn");
        Hand.ForceShowCardDetails(Game.Players[0].cardInHand[0]);
        Pass(1);
        ScriptedInput.Key(Key.Escape);
        Pass(1);
        // Escape must close the details without bringing up a popup by the same press.
        Assert.False(Hand.IsCardDetailsVisable || PopUpWindow.IsAnyPopupInstanceVisible());
    }

    [Fact]
    public void Escape_says_no_to_a_question()
    {
        Show("turn");
        // Starts as null, so a refusal can be told from a callback that never came.
        bool? answer = null;
        PopUpWindowWithMessage.ShowStartAgainGameConfirmPopUp(confirmed => answer = confirmed);
        Pass(1);
        ScriptedInput.Key(Key.Escape);
        Pass(1);
        Assert.Equal((false, false), (answer, PopUpWindow.IsAnyPopupInstanceVisible()));
    }

    [Fact]
    public void The_right_stick_scrolls_a_deck()
    {
        Open("hero deck");
        Pass(2);
        var list = Views.InfoAboutHeroWindow.Object.GetInChildren<ScrollView>()!;
        Press(PadButton.LeftStick);
        ScriptedInput.Stick(Side.Right, -Vector2.UnitY, 20);
        // After 20 frames of the stick held down, the list has to be at 0.9 or lower.
        Assert.InRange(list.Normalized.Y, 0, 0.9f);
    }

    [Fact]
    public void In_a_narrow_window_the_choice_of_an_opponent_stands_clear_of_the_played_card()
    {
        Restart(1024, 768);
        PlayOnFrom(GameMoment.Find(HudScenes.Four, (game, _) =>
            game.GetFirstExpected() is SelectOpponentForConfirmSuspicionsEAD { OwnerPlayerId: 0, OpponentsIDs.Count: > 1 }));
        Pass(1);
        var panel = Views.GetControllerOfType<SelectPlayerWindow>()!.Object.GetInChildren<ChoiceTile>()!.Object.Parent!.Rect!.WorldBox();
        // The left edge must not lie before the right edge of the played card, nor so far out that
        // the panel leaves the window. A panel 400 wide could begin at 624 at the latest.
        Assert.InRange(panel.X, Hand.PlayedCard!.CardTransform.WorldBox().Right, 1024 - panel.Width);
    }

    [Fact]
    public void No_hint_tells_an_opponents_hidden_boost_or_his_lack_of_a_defense()
    {
        // Two things that the player may not learn: that a boost awaits confirmation, and that no
        // card is there to defend with. In both cases the hint may only say who is being waited
        // for.
        foreach (var isSecret in (Func<ExpectedActionData_core?, bool>[])
            [next => next is ConfirmAttackCardBoostEAD, next => next is SelectCardForDefenceEAD { Cards.Count: 0 }])
        {
            var moment = GameMoment.Find("Sinbad,KingArthur,Sarpedon,1",
                (game, _) => game.GetFirstExpectedOwnerId() == 1 && isSecret(game.GetFirstExpected()));
            // The helper is built on the replayed game alone, without opening a scene.
            var helper = new GameplayHelper(moment.PlayUpTo(moment.Answers.Count).Game);
            Assert.Equal("Waiting for King Arthur",
                helper.HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(helper.GameModel.GetFirstExpected(), out _));
        }
    }

    [Fact]
    public void The_help_of_the_hero_window_opens_the_rulebook_and_comes_back()
    {
        Show("turn");
        Press(PadButton.LeftStick);
        Press(PadButton.Left);
        Press(PadButton.Back);
        Assert.NotNull(Views.MenuWindowsGameplayNavigator.currentlyOpenedWindow);
        // The rulebook may take more than one step back to close. Three presses are the limit, and
        // the loop stops as soon as nothing is open, so that no press closes the hero window too
        // early.
        for (var i = 0; i < 3 && Views.MenuWindowsGameplayNavigator.currentlyOpenedWindow is not null; i++)
            Press(PadButton.B);
        Assert.Equal(ViewState.OPENED, Views.InfoAboutHeroWindow.State);
        Press(PadButton.B);
        // With the last window closed, the focus must be back on a card of the hand.
        Assert.IsType<SelectableCard>(Hub.CurrentSelectedComponent);
    }

    /// <summary>
    /// Waits for the question and then a second more, so that the first input does not come too
    /// soon after it appears.
    /// </summary>
    private static void Show(string scene)
    {
        Open(scene);
        UntilAsked();
        Pass(1);
    }

    /// <summary>
    /// A press of three frames with a second after it, long enough for the next press not to count
    /// as hurried.
    /// </summary>
    private static void Press(PadButton button)
    {
        ScriptedInput.Pad(button, 3);
        Pass(1);
    }

    /// <summary>
    /// Three frames of the left stick, meant to move the focus by one element, and a pause before
    /// the next.
    /// </summary>
    private static void Push(Vector2 direction)
    {
        ScriptedInput.Stick(Side.Left, direction, 3);
        Pass(0.5f);
    }
}

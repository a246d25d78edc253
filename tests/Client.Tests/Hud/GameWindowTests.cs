/*
 * Opens the windows that lie over a game, such as the hero's details, the final screen, banners,
 * notes and the pause menu, and compares what they show with the model of the game. Many checks
 * concern timing: what is visible on every frame of a change, when a banner ends, and how often it
 * tells its end. The tests open a scene, wait with Pass, Until or UntilAsked, act by click or
 * call, and read the labels, cards or counters. ShownCards collects the cards of the hero's window
 * for the tests about hands and decks.
 */
using Tab = Client.InfoAboutHeroWindowController.HeroInformationContentType;

namespace Client.Tests.Hud;

public sealed class GameWindowTests : HudTest
{
    private static InfoAboutHeroWindowController Info => Views.InfoAboutHeroWindow;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_press_brings_the_buttons_of_the_final_screen_at_once_and_hits_none_of_them(bool byGamepad)
    {
        Open("victory");
        Pass(0.5f);
        var exits = 0;
        Views.FinalScreenWindow.OnExitToMenuClicked += () => exits++;
        // Half a second in, the buttons are not there yet. The press below has to bring them
        // without counting as a press on the one that appears under it.
        Assert.Null(SceneQuery.WithText("Play again"));
        if (byGamepad)
        {
            // The first press only takes up the gamepad.
            ScriptedInput.ConnectPad();
            ScriptedInput.Pad(PadButton.A);
            ScriptedInput.Pad(PadButton.A);
        }
        else
        {
            ScriptedInput.MoveTo(new Vector2(800, 170));
            ScriptedInput.Click();
        }

        Pass(0.5f);
        Assert.NotNull(SceneQuery.WithText("Play again"));
        Assert.Equal(0, exits);
    }

    [Fact]
    public void Bar_deck_and_card_row_open_their_own_tabs_and_the_game_goes_on_afterwards()
    {
        Open("turn");
        UntilAsked();
        // Four controls lead to three tabs, all for Medusa: two on the bar of the panel, the row
        // of cards, and the icon in the upper menu.
        var enemy = Views.HeroesPanelController.EnemyHeroPanel;
        (Component Control, Tab Tab)[] ways =
        [
            (enemy.HeroPanelBarController.PanelButton, Tab.Hero), (enemy.HeroPanelBarController.DeckButton, Tab.Decklist),
            (enemy.CardsScroll!.Object.GetInParents<Button>()!, Tab.Hand),
            (Views.UpperMenuPanel.Icons.GetElement(PlayerCharacterType.MedusaPlayer)!, Tab.Decklist),
        ];
        foreach (var (control, tab) in ways)
        {
            Click(control);
            Pass(1);
            Assert.Equal((ViewState.OPENED, PlayerCharacterType.MedusaPlayer, tab),
                (Info.State, Info.playerCharacterType, Info.heroInformationContentType));
            // The hero tab shows no cards, the hand as many as the opponent holds, and the deck
            // list all 30.
            Assert.Equal(tab switch { Tab.Hero => 0, Tab.Hand => Game.Players[1].cardInHand.Count, _ => 30 }, ShownCards().Count);
            Click(Info.view!.closeButton!);
            // The game has to ask again after each closing before the next control is tried.
            UntilAsked();
        }

        // Four visits later a manoeuvre must still start, which would fail if a window had left
        // the game blocked.
        Click(Buttons.ManeuverButton);
        UntilAsked();
        Assert.NotNull(Game.CurrentMovementData);
    }

    [Fact]
    public void The_hero_window_shows_of_an_opponents_hand_only_what_was_seen_and_never_the_card_of_the_hero_before()
    {
        Open("hud two");
        var known = Game.Players[1].cardInHand[0];
        // Player 0 has seen this one card of the opponent, so it alone may lie face up in her
        // hand.
        Game.CardManager.SeenCard(known, 0);
        Info.RequestOpenInfoAboutHero(PlayerCharacterType.SinbadPlayer, Tab.Hand, false);
        Pass(1);
        Assert.Equal(Game.Players[0].cardInHand, ShownCards().Where(card => card.IsFaceUp).Select(card => card.CardID));
        Info.RequestOpenInfoAboutHero(PlayerCharacterType.MedusaPlayer, Tab.Hand, false);
        // Looked at on every frame from the first, because a card of Sinbad left over from the
        // window before could flash up for just a moment.
        for (var frame = 0; frame < 30; frame++)
        {
            EngineHost.Step(1);
            Assert.Equal([known], ShownCards().Where(card => card.IsFaceUp).Select(card => card.CardID));
        }
    }

    [Fact]
    public void A_card_that_moves_leaves_the_others_on_their_page_and_the_page_where_it_was_scrolled_to()
    {
        Open("hud two");
        Info.RequestOpenInfoAboutHero(PlayerCharacterType.MedusaPlayer, Tab.Decklist, false);
        Pass(1);
        var list = ShownCards()[0].Object.GetInParents<ScrollView>()!;
        list.Normalized = Vector2.Zero;
        // One card leaves the draw pile and one joins the discard pile, so the list must hold 30
        // all the time, also while it is rearranged.
        Game.Players[1].Deck.CardsOnDrawPile = [.. Game.Players[1].Deck.CardsOnDrawPile.Skip(1)];
        Game.Players[1].Deck.CardsOnDiscard = [.. Game.Players[1].Deck.CardsOnDiscard, Game.CardManager.CadrsAsList(1)[0]];
        Info.Refresh();
        for (var frame = 0; frame < 40; frame++)
        {
            EngineHost.Step();
            Assert.Equal(30, ShownCards().Count);
            // The list was scrolled to zero before the change. A page that is built anew and jumps
            // back would show here on one of the 40 frames.
            Assert.Equal(0, list.Normalized.Y, 2);
        }
    }

    [Fact]
    public void The_hero_window_shows_who_Jekyll_is_now()
    {
        // Searches a played game for a moment where player 0 is about to act and is Hyde, so a
        // window that showed the first personality by default would be caught.
        var moment = GameMoment.Find("JekyllHyde,Beowulf,Soho,1", (game, _) =>
            game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: 0 }
            && game.Players[0].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()
                is { Personality: JekyllAndHydePersonality.Hyde });
        // The stage replays the answers up to that moment and opens the hero's window as part of
        // the scene.
        Scenes.Register("moment", () => MomentStage.Build(moment, moment.Answers.Count, views =>
            views.InfoAboutHeroWindow.RequestOpenInfoAboutHero(PlayerCharacterType.JekyllHydePlayer, Tab.Hero, false)));
        Open("moment");
        Pass(0.5f);
        var personality = GameplayHelper.Instance!.GetJekyllAndHydePersonality(Game.Players[0]);
        Assert.Equal(JekyllAndHydePersonality.Hyde, personality);
        Assert.Same(SpritesManager.GetJekyllAndHydeSpecialAbillitySprite(personality),
            Info.Object.GetInChildren<HeroSpecialAbilityIcon>()!.targetSpriteForAnimation);
    }

    [Fact]
    public void With_partners_a_banner_and_the_folded_panel_tell_at_once_that_a_hero_has_fallen()
    {
        Open("hero falls");
        Until(() => Views.HeroFallWindow.Object.ActiveSelf);
        Pass(1);
        var banner = new List<Label>();
        Views.HeroFallWindow.Object.GetAllInChildren(banner);
        // The banner must name a player whose heroes really are defeated. Naming somebody else
        // would not satisfy the pair of conditions.
        Assert.Contains(Game.Players, player => player.AreHeroesDefeated()
            && banner.Exists(label => label.Text.Contains(LocalizationHelper.GetHeroName(player.PlayerCharacterType))));
        foreach (var player in Game.Players)
        {
            var labels = new List<Label>();
            Views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)!.Object.GetAllInChildren(labels);
            // Checked both ways: the word stands on the panel of each fallen hero and is missing
            // from the others.
            Assert.Equal(player.AreHeroesDefeated(), labels.Exists(label => label.Text == "Defeated"));
        }

        ScriptedInput.Click(Views.HeroFallWindow.Object);
        Assert.False(Views.HeroFallWindow.Object.ActiveSelf);
    }

    [Fact]
    public void A_note_covers_no_fighter_and_stays_whole_when_the_window_shrinks()
    {
        Open("hud note");
        Until(() => SceneQuery.WithText("Controls") is not null);
        Pass(1);
        var card = Objects.First<PopUpNotificationView_core>()!.Rect!;
        Assert.DoesNotContain(Views.FighterUICanvasController.FighterInfos, fighter => fighter.IsUnder(card.WorldBox()));
        Screen.Set(1024, 768, ScreenMode.Windowed);
        EngineHost.Step(3);
        // Cutting the card to the window changes nothing only if it lies wholly inside, so
        // equality means that no edge sticks out.
        Assert.Equal(card.WorldBox(), card.WorldBox().Intersect(new Box(0, 0, 1024, 768)));
    }

    [Fact]
    public void The_turn_banner_tells_its_end_once_by_time_or_by_click_and_cuts_an_older_showing_silently()
    {
        Open("hud two");
        var (banner, closed) = (Views.YourTurnWindow, 0);
        banner.OnWindowClose += () => closed++;
        banner.OpenInStartPosition(0);
        Pass(2);
        banner.Open(0);
        // The second call cuts the first short. If that told an end, the wait would be over at
        // once and not after 2.3 to 2.5 seconds.
        banner.Open(0);
        Assert.InRange(Until(() => closed > 0), 2.3f, 2.5f);

        // For the same player the banner is not shown a second time, but its end is told at once,
        // which makes the count 2. Only after the reset does it appear again.
        banner.Open(0);
        Assert.Equal((2, false), (closed, banner.Object.ActiveSelf));
        banner.ResetCurrentPlayerId();
        banner.Open(0);
        Pass(0.5f);
        ScriptedInput.Click(banner.Object);
        Assert.Equal(3, closed);
        // Three seconds are longer than a whole showing, so a timer still running after the click
        // would have raised the count to 4.
        Pass(3);
        Assert.Equal(3, closed);
    }

    [Fact]
    public void Every_showing_of_an_ability_completes_exactly_once()
    {
        Open("hud:JekyllHyde,Medusa,Sarpedon,1");
        List<string> told = [];
        var banner = Views.HeroSpecialAbilityWindow;
        banner.Open(PlayerCharacterType.BigfootPlayer, () => told.Add("first"), () => told.Add("first shown"));
        Pass(0.3f);
        // The first showing is cut after 0.3 seconds. Its completion is told all the same, but not
        // that it was shown, so "first shown" is missing from the list at the end.
        banner.Open(PlayerCharacterType.MedusaPlayer, () => told.Add("second"), () => told.Add("second shown"));
        Assert.InRange(Until(() => !banner.IsVisible), 1.5f, 1.7f);

        var arthur = Views.KingsArthurSpecialAbilityAnimationController;
        arthur.OnAnimationShowed += () => told.Add("Arthur shown");
        arthur.OnAnimationFinished += () => told.Add("Arthur");
        arthur.Play();
        Pass(0.2f);
        // A click ends the animation early, and both of its events still have to arrive, once and
        // in order.
        ScriptedInput.Click(arthur.Object);

        var token = Views.BoardController.FighterControllers[0].GetJekyllAndHydeToken!;
        token.RotateToPersonality(JekyllAndHydePersonality.Hyde, () => told.Add("Hyde"));
        // The second turn begins before the first has moved, so "Hyde" has to be told although
        // that turn is cut off.
        token.RotateToPersonality(JekyllAndHydePersonality.Jekyll, () => told.Add("Jekyll"));
        Pass(3);
        Assert.Equal(["first", "second shown", "second", "Arthur shown", "Arthur", "Hyde", "Jekyll"], told);
    }

    [Fact]
    public void Play_again_can_be_hit_only_once_it_is_seen_and_starts_the_same_heroes()
    {
        Open("victory");
        var old = Game;
        Pass(1);
        Assert.Null(SceneQuery.WithText("Play again"));
        Assert.True(Objects.MainCamera!.IsCovered);
        Pass(4.5f);
        Click(SceneQuery.WithText("Play again")!.GetInParents<Button>()!);
        // Waits until the new game has a state, since otherwise the comparisons below could read a
        // game that is still being built.
        Until(() => GameplayHelper.Instance is { Controller.currentState: not null });
        Assert.NotSame(old, Game);
        Assert.Equal(old.Players.Select(player => player.PlayerCharacterType), Game.Players.Select(player => player.PlayerCharacterType));
        Assert.False(Objects.MainCamera!.IsCovered);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_pause_menu_starts_again_only_after_a_yes(bool yes)
    {
        Open("turn");
        UntilAsked();
        var old = Game;
        Click(Views.UpperMenuPanel.MenuButton);
        Pass(1);
        Click(PauseMenuWindow.Instance!.startAgainButton);
        Pass(1);
        Click(yes ? PopUpWindowWithMessage.Instance.ConfirmButton! : PopUpWindowWithMessage.Instance.CancelButton!);
        Pass(4);
        // Both answers are tested by identity: a yes must give another game object, a no must keep
        // the old one after the same four seconds.
        Assert.Equal(yes, old != Game);
    }

    /// <summary>
    /// Cards lying face down are included, so tests that ask what can be read filter by IsFaceUp.
    /// The list is gathered anew at each call and follows the window frame by frame.
    /// </summary>
    private static List<CardView> ShownCards()
    {
        List<CardView> cards = [];
        Info.Object.GetAllInChildren(cards);
        return cards;
    }
}

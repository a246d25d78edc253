/*
 * Opens prepared scenes or moments found in played games, and compares panels, buttons, icons and
 * board marks with the game model behind them. Some tests act through clicks, others call a panel
 * or button directly to reach a state without playing up to it. Time is passed before most checks,
 * since much of the display slides or fades into place. Tests that go through several games or
 * window sizes call Restart before each one.
 */
using static Client.ActionIndicatorType;

namespace Client.Tests.Hud;

public sealed class PanelTests : HudTest
{
    /// <summary>
    /// Read anew at each use, so it gives the panel of the scene that is open now.
    /// </summary>
    private static CurrentHeroPanel Own => Views.HeroesPanelController.CurrentHeroPanel;

    [Fact]
    public void Circles_counts_and_buttons_follow_a_maneuver()
    {
        Open("turn");
        UntilAsked();
        // Taken before the click: the maneuver draws a card at once, so the panel must then show
        // one fewer.
        var cards = Game.Players[0].Deck.CardsOnDrawPile.Count;
        // The second circle stays inactive until the maneuver is confirmed, and only then becomes
        // the active one.
        Assert.Equal([Active, Inactive], Circles());
        Assert.False(Buttons.ConfirmButton.CustomInteractable);

        Click(Buttons.ManeuverButton);
        UntilAsked();
        Assert.Equal([ManeuverInProgress, Inactive], Circles());
        Assert.Equal($"{cards - 1}", Own.HeroPanelBarController.CardsInDeck);
        Assert.Equal(ConfirmButtonType.Maneuver, Buttons.ConfirmIcon);
        Assert.False(Buttons.ManeuverButton.Object.ActiveInHierarchy);

        Click(Buttons.ConfirmButton);
        UntilAsked();
        Assert.Equal([ManeuverDone, Active], Circles());

        static IEnumerable<ActionIndicatorType> Circles() =>
            Views.ActionIndicatorsController.Indicators.Select(circle => circle.CurrentActionType);
    }

    [Fact]
    public void The_warning_on_confirm_shows_only_while_the_button_works()
    {
        Open("hud two");
        var clicks = 0;
        Buttons.OnConfirmButtonClicked += () => clicks++;
        var warning = Buttons.ConfirmButton.Object.Child("Warning")!;
        Buttons.SetConfirmButtonWarning("Careful");
        // The warning is already set, but the button does not work yet, so this click neither
        // counts nor finds the sign shown. Making the button work brings the sign up without
        // setting it again.
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Assert.Equal((false, 0), (warning.ActiveSelf, clicks));
        Buttons.SetConfirmButtonInteractable(true);
        ScriptedInput.Click(Buttons.ConfirmButton.Object);
        Assert.Equal((true, 1), (warning.ActiveSelf, clicks));
    }

    [Theory]
    [InlineData("hud four", 1)]
    [InlineData("hud partner", 2)]
    public void With_four_players_the_partner_is_left_and_only_the_panel_with_the_turn_is_open(string scene, int turn)
    {
        Open(scene);
        Pass(1.5f);
        Assert.Same(Own, Views.HeroesPanelController.GetHeroPanelOfPlayer(0));
        // The ids of four players run from 0 to 3, and an id beyond them has to give null, not
        // throw.
        Assert.Null(Views.HeroesPanelController.GetHeroPanelOfPlayer(4));
        foreach (var id in (int[])[1, 2, 3])
        {
            var panel = Views.HeroesPanelController.GetHeroPanelOfPlayer(id)!;
            var bar = panel.HeroPanelBarController;
            // Player 2 is the partner of player 0, so his bar alone lies left of the middle at
            // 960. A bar wider than 300 counts as open, which must hold just for the player with
            // the turn.
            Assert.Equal((id, id == turn, id == 2), (panel.player!.Id, bar.Rect!.Size.X > 300, bar.Rect.WorldCentre.X < 960));
            // The row must hold the cards of the hand in the same order, not merely as many.
            Assert.Equal(Game.Players[id].cardInHand, panel.CardsScroll!.GetAllCardIDs());
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(1440, 900)]
    [InlineData(1024, 768)]
    public void No_panel_hides_a_head_on_any_space_of_any_board_whoever_has_the_turn(int width, int height)
    {
        foreach (var map in Enum.GetValues<MapType>().Where(map => map != MapType.Invalid))
        {
            Check($"Sinbad,Medusa,{map},1");
            // The game of four is tried only where the board has a starting field for each of
            // them.
            if (Game.Board.GetStartingFields().Count == 4)
                Check($"Sinbad,Medusa,Alice,Beowulf,{map},1");
        }

        void Check(string game)
        {
            Restart(width, height);
            Open($"hud:{game}");
            Pass(1);
            // The own panel is left out; what is tested is whether an opponent's panel gets in the
            // way.
            var panels = Game.Players.Skip(1).Select(player => Views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)!).ToList();
            foreach (var open in panels)
            {
                // Shrinks all of them and opens one, both without animation, as if that player had
                // the turn. Each opponent is open once, so each layout is checked against the
                // whole board.
                panels.ForEach(panel => panel.Shrink(false));
                open.Expand(false);
                EngineHost.Step(2);
                // Two boxes for each panel: the bar, and the parent of the row of cards.
                var covered = panels.SelectMany(panel =>
                    (Box[])[panel.HeroPanelBarController.Rect!.WorldBox(), panel.CardsScroll!.Object.Parent!.Rect!.WorldBox()]);
                foreach (var space in Views.BoardController.SpaceControllers)
                {
                    // A head is taken to be 3.4 above the middle of the space. That point is
                    // projected to the screen and must lie in none of the boxes.
                    var head = Objects.MainCamera!.ToScreen(space.Place.Position + new Vector3(0, 3.4f, 0));
                    Assert.False(covered.Any(box => box.Contains(new Vector2(head.X, head.Y))), $"Space {space.SpaceID} of {game}");
                }
            }
        }
    }

    [Fact]
    public void The_circles_of_an_opponent_slide_in_one_after_the_other_in_each_of_his_turns()
    {
        Open("hud four");
        Pass(1.5f);
        var bar = Views.HeroesPanelController.EnemyHeroPanel.Object.GetInChildren<ActionBar>()!;
        // The opening of the scene is long over by now, so the circles have to slide in again
        // because of the refresh alone.
        bar.Refresh(0);
        Pass(1);
        bar.Refresh(1);
        Pass(0.1f);
        // After a tenth of a second the first circle is on its way and the second still unseen. A
        // second later both are fully opaque.
        Assert.Equal([true, false], Alphas().Select(alpha => alpha > 0));
        Pass(1);
        Assert.Equal([1, 1], Alphas());

        IEnumerable<float> Alphas() => bar.Indicators.Select(circle => circle.Object.GetInChildren<OpacityGroup>()!.Alpha);
    }

    [Fact]
    public void The_choice_of_a_personality_marks_the_present_one()
    {
        foreach (var (present, tile) in (ReadOnlySpan<(JekyllAndHydePersonality, string)>)
            [(JekyllAndHydePersonality.Jekyll, "Left"), (JekyllAndHydePersonality.Hyde, "Right")])
        {
            // Each personality needs a game of its own, in which the question comes up while he is
            // the present one. The tile that says "Current" must be the left one for Jekyll and
            // the right one for Hyde.
            Restart(1280, 720);
            PlayOnFrom(GameMoment.Find("JekyllHyde,Dracula,Soho,1", (game, _) =>
                game.GetFirstExpected() is SelectJekyllAndHydePersonalityEAD
                && game.Players[0].GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()!.Personality == present));
            Assert.Equal(tile, SceneQuery.WithText("Current")!.GetInParents<ChoiceTile>()!.Object.Name);
        }
    }

    [Fact]
    public void An_opponents_attack_leaves_his_row_face_down_after_a_shuffle_when_one_of_his_attacks_is_known()
    {
        Open("hud two");
        var (panel, enemy) = (Views.HeroesPanelController.EnemyHeroPanel, Game.Players[1]);
        var attack = Game.CardManager.GetAllCardsFromHandOfType(CardType.Attack, enemy, Game)[0].ID;
        // Marks the attack as seen by player 0, which makes it a known card in the opponent's row.
        Game.CardManager.SeenCard(attack, 0);
        panel.Refresh(enemy);
        Pass(1);
        // The views are collected before the card is played, so that one which has left the row
        // can still be watched.
        var (done, views) = (0, panel.CardsScroll!.CardsViews.Select(slot => slot.CardView).ToList());
        panel.AnimatePlayCard(attack, false, () => done++);
        Pass(0.7f);
        // After 0.7 seconds the card has not left yet. The animation belongs to the panel and
        // leaves the model's hand alone, which is why the row ends up one shorter than that hand.
        Assert.Equal(enemy.cardInHand.Count, panel.CardsScroll.CardsViews.Count);
        // Ends at the callback or at the first face that is turned up, whichever comes first. The
        // callback must have come exactly once two seconds later.
        Until(() => done > 0 || views.Exists(view => view.IsFaceUp));
        Pass(2);
        Assert.Equal((1, enemy.cardInHand.Count - 1), (done, panel.CardsScroll.CardsViews.Count));
    }

    /// <summary>Only combats have a speed.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(0)]
    public void An_opponents_scheme_stays_to_be_read(float combatSpeed)
    {
        Open("hud two");
        GlobalPrefsExtensions.CombatSpeed = combatSpeed;
        var (panel, enemy) = (Views.HeroesPanelController.EnemyHeroPanel, Game.Players[1]);
        // The scheme is taken from the draw pile and put into the row by hand, so the test does
        // not depend on what the opponent was dealt.
        var scheme = enemy.Deck.CardsOnDrawPile.First(card =>
            Game.CardManager.GetCardWithIdOrNULL(card)!.IsTypeOf(CardType.Scheme, Game));
        panel.CardsScroll!.AddCard(scheme);
        var isGone = false;
        panel.AnimatePlayCard(scheme, true, () => isGone = true);
        // At either speed the card must still be there after 3.3 seconds, so a combat speed of 0
        // may not cut the time for reading it.
        Pass(3.3f);
        Assert.False(isGone);
        Until(() => isGone);
    }

    [Fact]
    public void Beowulfs_icon_shows_the_rage_that_he_has_after_any_run_of_changes()
    {
        Open("hud:Beowulf,Medusa,Sarpedon,1");
        var beowulf = Game.Players[0];
        var icon = Own.Object.GetInChildren<HeroSpecialAbilityIcon>()!;
        // Mixes animated and plain changes, returns to a value that was shown before, and ends
        // above the highest icon: a rage of 7 shows the text and sprite of 3.
        foreach (var (rage, animated) in (ReadOnlySpan<(int, bool)>)[(2, true), (3, false), (2, true), (7, true)])
        {
            beowulf.Heroes[0].GetFirstComponentOfType<RageComponent>()!.Rage = rage;
            if (animated)
                Own.AnimateRangeChange(beowulf);
            else
                Own.Refresh(beowulf);
            Pass(0.3f);
            Assert.Equal($"{Math.Min(rage, 3)}", icon.Object.GetInChildren<Label>()!.Text);
            Assert.Same(SpritesManager.GetBeowulfSpecialAbilitySprite(Math.Min(rage, 3)), icon.targetSpriteForAnimation);
        }
    }

    [Fact]
    public void The_rage_of_a_fallen_Beowulf_is_gone_at_once_from_panel_and_fight()
    {
        // Looks for a Beowulf who falls in a fight while a sidekick of his still stands and his
        // team is not beaten, so that the game goes on. His rage must be 1 or 2, so the icon has
        // something to lose.
        var moment = GameMoment.Find("Medusa,RobinHood,Alice,Beowulf,Sarpedon,1", (game, answer) => answer is DefeatFighterPAD
            && game.Timeline.GetLastDoneActionWithCertainPAD(answer)?.EAD is DefeatFighterEAD { FighterToRemove: var fallen }
            && game.Players[3] is var player && fallen == player.Heroes[0].fighterID && !player.AreSideKicksDefeated()
            && player.Heroes[0].GetFirstComponentOfType<RageComponent>()!.Rage is 1 or 2 && game.GetFightSideOf(3) is not null
            && !game.EveryHeroInTeamDied(3));
        Scenes.Register("moment", () => MomentStage.Build(moment, moment.Answers.Count - 2)); // from the blow on
        Open("moment");
        Until(() => Views.HeroFallWindow.Object.ActiveSelf);

        foreach (var view in (Component[])[Views.HeroesPanelController.GetHeroPanelOfPlayer(3)!,
            Views.FightPhaseWindowController.GetLabelOf(3)!])
            Assert.Equal(0, view.Object.GetInChildren<BeowulfSpecialAbilityIcon>()!.currentRageValue);
        var helper = GameplayHelper.Instance!;
        // A fallen Beowulf has a rage of 0, while -1 stands for a player who has none at all, here
        // Alice.
        Assert.Equal((0, -1), (helper.GetFighterRage(3), helper.GetFighterRage(2)));
        // Even when an increase is expected for him, the hint must not speak of rage.
        Assert.DoesNotContain("rage", helper.HintHelper.GetLocalizedHintMessageBasedOnExpectedAction(new IncreaseRageEAD(1, 3), out _));
    }

    [Fact]
    public void The_switch_for_color_blind_players_changes_every_mark_at_once()
    {
        Open("hud:Sinbad,Medusa,Zovevu,1");
        Pass(1);
        var card = Views.PlayerCardsPanel.CardsScroll!.CardsViews[0].CardView.CardViewSelection;
        var (space, door) = (Views.BoardController.SpaceControllers[0], Views.BoardController.DoorsController!.Doors[0]);
        // Card, space and door are made available by hand, so that their marks are in use without
        // a question that offers all three.
        card.SetAvailableState(CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        space.SetState(SpaceState.AVAILABLE);
        door.SetIsAvailable(true);
        (string Name, Func<Color> Color)[] marks =
        [
            ("card", () => card.Object.Child("Frame")!.Get<Image>()!.Color),
            ("maneuver", () => Buttons.ManeuverButton.Object.Child("Glow")!.Get<Image>()!.Color),
            ("space", () => space.Object.Find("Stroke")!.Get<SpriteView>()!.Color),
            ("door", () => door.Object.Find("Door/Glow")!.Get<SpriteView>()!.Color),
        ];
        // Switches on and then off, so the change is proved in both directions. The marks are
        // functions because their colours have to be read after each switch.
        foreach (var isColorblind in (bool[])[true, false])
        {
            GlobalPrefs_core.Instance.ColorblindModeOn = isColorblind;
            Pass(0.5f);
            Assert.All(marks, mark => Assert.True(IsAlmost(mark.Color(), Theme.Playable), $"{mark.Name}: {mark.Color()}"));
        }

        // Adds up the differences of red, green and blue. Opacity is left out, so a mark that is
        // partly transparent can still match.
        static bool IsAlmost(Color a, Color b) => MathF.Abs(a.R - b.R) + MathF.Abs(a.G - b.G) + MathF.Abs(a.B - b.B) < 0.01f;
    }

    [Theory]
    [InlineData("turn")]
    [InlineData("hud four")]
    [InlineData("hud busy")]
    public void The_screen_at_rest_makes_no_garbage(string scene)
    {
        Open(scene);
        // The first 16 seconds let the scene come to rest; allocations are checked only in the 8
        // that follow.
        Pass(16);
        AssertNoGarbage(() => Pass(8));
    }
}

using static Client.ActionIndicatorType;

namespace Client.Tests.Hud;

public sealed class PanelTests : HudTest
{
    private static CurrentHeroPanel Own => Views.HeroesPanelController.CurrentHeroPanel;

    [Fact]
    public void Circles_counts_and_buttons_follow_a_maneuver()
    {
        Open("turn");
        UntilAsked();
        var cards = Game.Players[0].Deck.CardsOnDrawPile.Count;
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
        Buttons.SetConfirmButtonWarningVisible(true);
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
        Assert.Null(Views.HeroesPanelController.GetHeroPanelOfPlayer(4));
        foreach (var id in (int[])[1, 2, 3])
        {
            var panel = Views.HeroesPanelController.GetHeroPanelOfPlayer(id)!;
            var bar = panel.HeroPanelBarController;
            Assert.Equal((id, id == turn, id == 2), (panel.player!.Id, bar.Rect!.Size.X > 300, bar.Rect.WorldCentre.X < 960));
            Assert.Equal(Game.Players[id].cardInHand, panel.CardsScroll!.GetAllCardIDs());
        }
    }

    [Fact]
    public void An_opponents_attack_leaves_his_row_face_down_after_a_shuffle_when_one_of_his_attacks_is_known()
    {
        Open("hud two");
        var (panel, enemy) = (Views.HeroesPanelController.EnemyHeroPanel, Game.Players[1]);
        var attack = Game.CardManager.GetAllCardsFromHandOfType(CardType.Attack, enemy, Game)[0].ID;
        Game.CardManager.SeenCard(attack, 0);
        panel.Refresh(enemy);
        Pass(1);
        var (done, views) = (0, panel.CardsScroll!.CardsViews.Select(slot => slot.CardView).ToList());
        panel.AnimatePlayCard(attack, false, () => done++);
        Pass(0.7f);
        Assert.Equal(enemy.cardInHand.Count, panel.CardsScroll.CardsViews.Count);
        Until(() => done > 0 || views.Exists(view => view.IsFaceUp));
        Pass(2);
        Assert.Equal((1, enemy.cardInHand.Count - 1), (done, panel.CardsScroll.CardsViews.Count));
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(0, false)]
    public void An_opponents_scheme_stays_to_be_read_except_in_fast_mode(float combatSpeed, bool stays)
    {
        Open("hud two");
        GlobalPrefsExtensions.CombatSpeed = combatSpeed;
        var (panel, enemy) = (Views.HeroesPanelController.EnemyHeroPanel, Game.Players[1]);
        var scheme = enemy.Deck.CardsOnDrawPile.First(card =>
            Game.CardManager.GetCardWithIdOrNULL(card)!.IsTypeOf(CardType.Scheme, Game));
        panel.CardsScroll!.AddCard(scheme);
        var isGone = false;
        panel.AnimatePlayCard(scheme, true, () => isGone = true);
        Pass(3.5f);
        Assert.Equal(stays, !isGone);
        Until(() => isGone);
    }

    [Fact]
    public void Beowulfs_icon_shows_the_rage_that_he_has_after_any_run_of_changes()
    {
        Open("hud:Beowulf,Medusa,Sarpedon,1");
        var beowulf = Game.Players[0];
        var icon = Own.Object.GetInChildren<HeroSpecialAbilityIcon>()!;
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

    [Theory]
    [InlineData("turn")]
    [InlineData("hud four")]
    [InlineData("hud busy")]
    public void The_screen_at_rest_makes_no_garbage(string scene)
    {
        Open(scene);
        Pass(16);
        AssertNoGarbage(() => Pass(8));
    }
}

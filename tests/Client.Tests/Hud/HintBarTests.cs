namespace Client.Tests.Hud;

public sealed class HintBarTests : HudTest
{
    [Fact]
    public void A_delayed_hint_comes_again_stays_once_it_shows_and_gives_way_to_a_newer_one()
    {
        Open("hud two");
        var hints = Views.UpperTooltipsController;
        hints.SetupTooltip("Other", 0, false);
        for (var round = 0; round < 2; round++)
        {
            hints.SetupTooltipDelayed("Choose", 2, 0);
            Pass(1.5f);
            Assert.Null(SceneQuery.WithText("Choose"));
            Pass(2);
            Assert.NotNull(SceneQuery.WithText("Choose"));
            hints.SetupTooltipDelayed("Choose", 2, 0);
            Pass(1.5f);
            Assert.NotNull(SceneQuery.WithText("Choose"));
            hints.Hide();
        }

        hints.SetupTooltipDelayed("Late", 1, 0);
        Pass(0.5f);
        hints.SetupTooltip("Now", 0, true);
        Pass(3);
        Assert.Equal("Now", hints.ShownText);
        Assert.NotNull(SceneQuery.WithText("Now"));
    }

    [Theory]
    [InlineData("hud two", 640, 480)]
    [InlineData("hud two", 1024, 768)]
    [InlineData("hud four", 640, 480)]
    [InlineData("hud four", 1000, 1400)]
    [InlineData("hud four", 1280, 720)]
    [InlineData("hud partner", 1920, 1080)]
    public void A_long_hint_keeps_clear_of_panels_and_icons_and_holds_its_text(string scene, int width, int height)
    {
        Restart(width, height);
        Open(scene);
        Views.UpperTooltipsController.SetupTooltip(LanguageManager.GetLocalized("LKey_CardEffect_9_10"), 1, false);
        Pass(1.5f);
        var plate = SceneQuery.Find("Hints/Hint")!;
        var panels = Enumerable.Range(1, Game.Players.Count - 1)
            .Select(id => Views.HeroesPanelController.GetHeroPanelOfPlayer(id)!).ToList();
        foreach (var open in panels)
        {
            panels.ForEach(panel => panel.Shrink(false));
            open.Expand(false);
            EngineHost.Step(2);
            var face = plate.Find("Frame/Face")!.Rect!.WorldBox();
            var neighbours = panels.Select(panel => panel.HeroPanelBarController.Rect!).Append(Views.UpperMenuPanel.Icons.Rect!);
            Assert.All(neighbours.Where(other => other.Object.ActiveInHierarchy && other.WorldBox().Top > face.Centre.Y),
                other => Assert.True(other.WorldBox().Intersect(face).IsEmpty));
        }

        var text = plate.Find("Content/Text")!.Get<Label>()!;
        Assert.InRange(text.PreferredHeight, 1, plate.Rect!.Size.Y);
    }

    [Theory]
    [InlineData("hud two", 1024, 768)]
    [InlineData("hud four", 1280, 720)]
    [InlineData("hud four", 1920, 1080)]
    public void The_strip_of_a_fight_keeps_clear_of_every_panel_that_can_open(string scene, int width, int height)
    {
        Restart(width, height);
        Open(scene);
        var strip = Views.UpperTooltipsController.FightTooltipController;
        strip.Show(null, false, null);
        strip.SetText("Move up to 2 spaces.", 0, false);
        var panels = Game.Players.Skip(1).Select(player => Views.HeroesPanelController.GetHeroPanelOfPlayer(player.Id)!).ToList();
        foreach (var open in panels)
        {
            panels.ForEach(panel => panel.Shrink(false));
            open.Expand(false);
            EngineHost.Step(2);
            var parts = strip.FightTooltipElementControllersList.Select(phase => phase.Rect!).Append(strip.Message.Rect!).ToList();
            Assert.All(panels.Select(panel => panel.HeroPanelBarController.Rect!.WorldBox()),
                panel => Assert.DoesNotContain(parts, part => !part.WorldBox().Intersect(panel).IsEmpty));
        }
    }

    [Fact]
    public void The_shared_bubble_tells_a_text_or_lines_after_a_rest_and_goes_with_the_pointer()
    {
        Open("hud two");
        Pass(1);
        var moves = Views.HeroesPanelController.CurrentHeroPanel.HeroPanelBarController.Moves;
        foreach (var (trigger, key, isQuick) in (ReadOnlySpan<(SceneObject, string, bool)>)
        [
            (moves.Object, "LKey_Tooltip Move Base Value", false),
            (Buttons.ManeuverButton.Object.Child("Warning")!, "LKey_Cannot Be Undone", true),
        ])
        {
            var text = LanguageManager.GetLocalized(key);
            ScriptedInput.MoveTo(trigger);
            Pass(0.5f);
            Assert.Equal(isQuick, SceneQuery.WithText(text) is not null);
            Pass(1);
            Assert.NotNull(SceneQuery.WithText(text));
            ScriptedInput.MoveTo(new Vector2(960, 540));
            Pass(1);
            Assert.Null(SceneQuery.WithText(text));
        }
    }

    [Fact]
    public void The_bubble_of_a_figure_goes_with_a_press_on_it()
    {
        Open("hud two");
        Views.FighterTooltipController.ShowTooltip(Views.BoardController.FighterControllers[0], "Hello");
        Pass(0.5f);
        ScriptedInput.Click(SceneQuery.WithText("Hello")!.GetInParents<FighterTooltipView>()!.Object);
        Assert.Null(SceneQuery.WithText("Hello"));
    }

    [Fact]
    public void Whoever_draws_a_card_reads_how_many_he_draws()
    {
        Open("turn");
        UntilAsked();
        HashSet<string> hints = [];
        Click(Buttons.ManeuverButton);
        for (var frame = 0; frame < 120; frame++)
        {
            EngineHost.Step();
            hints.Add(Views.UpperTooltipsController.ShownText);
        }

        Assert.Contains("You draw 1 card.", hints);
    }
}

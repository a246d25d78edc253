using System.Text.RegularExpressions;
using Workbench;

namespace Client.Tests.Game;

public sealed class LanguageTests : GameTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_running_game_goes_on_in_another_language_with_its_unconfirmed_steps(bool duringReplay)
    {
        var state = Continue("Alice,Medusa,Sarpedon,1",
            game => game.Timeline.DoneActions.Count > 100 && Asks<SelectCardToBoostManeuverEAD>(game));
        if (!duringReplay)
        {
            Confirm();
            ClickCard(Model.Players[Person].cardInHand[0]);
            Confirm();
            state = StateText.Of(Model);
        }

        Assert.Equal(duringReplay, Controller.ProceedingReplay);
        var before = Controller;
        var menus = Views.MenuWindowsGameplayNavigator;
        menus.Show(WindowToLoad.Settings);
        EngineHost.Step(45);
        menus.switchToWindow(menus.selectLanguageWindow, menus.settingsWindow);
        EngineHost.Step(45);

        ScriptedInput.Click(SceneQuery.WithText("Русский")!.Parent!);
        ScriptedInput.Click(menus.selectLanguageWindow!.confirmButton!.Object);
        Until(() => GameplayHelper.Instance?.Controller is { currentState: not null } next && next != before);
        Assert.Equal(duringReplay, Controller.ProceedingReplay);
        Settle();

        Assert.Equal(state, StateText.Of(Model));
        Assert.Null(new ScreenCheck(Model, Views, Person).FindDifference());
        Assert.Contains("Алиса", SceneQuery.TextsOnScreen());
        Assert.DoesNotMatch("[A-Za-z]", Regex.Replace(SceneQuery.TextsOnScreen(), "<[^>]*>|Alice", "")); // Alice is the player's name
    }

    [Fact]
    public void The_sheet_of_every_hero_has_room_in_every_language()
    {
        Open("menu-hero-choice");
        EngineHost.Step(60);
        var faults = new List<string>();
        foreach (var language in LanguageManager.GetSupportedLangugages())
        {
            GlobalPrefs_core.Instance.Language = language;
            var page = Objects.First<HeroSheet>()!.Object.Parent!;
            Objects.Destroy(Objects.First<HeroSheet>()!.Object);
            var sheet = HeroSheet.Build(page);
            foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            {
                sheet.SetupHeroViewElement(new(hero));
                faults.AddRange(ScreenAudit.FindFaults().Select(fault => $"{language}: {fault}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}

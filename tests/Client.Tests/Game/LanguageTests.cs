using System.Text.RegularExpressions;
using Workbench;

namespace Client.Tests.Game;

public sealed class LanguageTests : GameTest
{
    [Fact]
    public void A_running_game_goes_on_in_another_language()
    {
        StartAt("Alice,Medusa,Sarpedon,1", game => Asks<StartManeuverEAD>(game));
        var (state, before) = (StateText.Of(Model), Controller);
        var menus = Views.MenuWindowsGameplayNavigator;
        menus.Show(WindowToLoad.Settings);
        EngineHost.Step(45);
        menus.switchToWindow(menus.selectLanguageWindow, menus.settingsWindow);
        EngineHost.Step(45);

        ScriptedInput.Click(SceneQuery.WithText("Русский")!.Parent!);
        ScriptedInput.Click(menus.selectLanguageWindow!.confirmButton!.Object);
        Until(() => GameplayHelper.Instance?.Controller is { currentState: not null } next && next != before);
        Settle();

        Assert.Equal(state, StateText.Of(Model));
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
                sheet.Show(hero);
                faults.AddRange(ScreenAudit.FindFaults().Select(fault => $"{language}: {fault}"));
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }
}

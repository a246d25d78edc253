using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Client.Tests.Menus;

/// <summary>The windows that show heroes: the grid, the skins in a carousel, and the ways into the rulebook.</summary>
public sealed class HeroWindowTests : MenuTest, IOnHeroChoosen
{
    private readonly List<PlayerCharacterType> _answers = [];

    void IOnHeroChoosen.OnHeroChoosen(PlayerSlotData playerSlotData) => _answers.Add(playerSlotData.PlayerCharacterType);

    [Fact]
    public void The_grid_passes_over_a_taken_hero_and_a_double_click_confirms()
    {
        var navigator = Objects.First<MainMenuNavigator>()!;
        var grid = ChooseHeroGridWindow.Build(navigator.Object);
        navigator.SwitchFromDefaultScreenToWindow(grid, new HeroChoice(this)
        {
            AlreadyChoosenHeroes = [BeowulfPlayer],
            AlreadyChoosenRestrictions = AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden,
        });
        Rest();
        Click("Flags/AlicePlayer", "Flags/BeowulfPlayer");
        Assert.False(grid.confirmButton!.CustomInteractable);
        Click("Next Hero");
        Assert.Equal("LKey_HeroName_Bigfoot", grid.viewSpecificRuleLocalizationKey);

        Click("Flags/MedusaPlayer", "Flags/MedusaPlayer");
        Assert.Empty(_answers);
        ScriptedInput.Click(Find("Flags/MedusaPlayer"));
        Click("Flags/MedusaPlayer");
        Assert.Equal([MedusaPlayer], _answers);
        Assert.NotSame(grid, Window);
    }

    [Theory]
    [InlineData(AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden, BigfootPlayer, AlicePlayer, BeowulfPlayer)]
    [InlineData(AlreadyChoosenHeroesSelectionRestrictions.ChoosingForbidden, AlicePlayer, BeowulfPlayer)]
    [InlineData(AlreadyChoosenHeroesSelectionRestrictions.ChoosingAllowed, AlicePlayer, AlicePlayer)]
    public void The_choice_opens_on_a_hero_that_can_be_confirmed(AlreadyChoosenHeroesSelectionRestrictions rule,
        PlayerCharacterType expected, params PlayerCharacterType[] taken)
    {
        var navigator = Objects.First<MainMenuNavigator>()!;
        var window = navigator.Object.GetInChildren<ChooseHeroWindow>(inactive: true)!;
        navigator.SwitchFromDefaultScreenToWindow(window, new HeroChoice(this)
        {
            AlreadyChoosenHeroes = [.. taken],
            AlreadyChoosenRestrictions = rule,
            SelectionRestrictions = HeroSelectionRestrictions.RandomSelectionAllowed,
        });
        Rest();
        Click("Page/Confirm");
        Assert.Equal([expected], _answers);
    }

    [Theory]
    [InlineData("Collection", "Heroes/DraculaPlayer")]
    [InlineData("New Game|Slot 1/Hero", "Grid/DraculaPlayer")]
    public void A_hero_in_beta_loses_his_ribbon_as_soon_as_beta_content_is_switched_on(string way, string tile)
    {
        PutDraculaInBeta();
        var steps = way.Split('|');
        Click(steps);
        Assert.NotNull(Find(tile).GetInChildren<Ribbon>());

        GlobalPrefs_core.Instance.BetaModeEnabled = true;
        Click("Back", steps[^1]);
        Assert.Null(Find(tile).GetInChildren<Ribbon>());
    }

    [Fact]
    public void The_cards_of_a_hero_can_be_looked_at_while_he_is_chosen()
    {
        Click("New Game", "Slot 1/Hero", "Grid/DraculaPlayer", "Show Cards");
        Assert.IsType<HeroDecklistWindow>(Window);
        Assert.Contains("– Dracula", SceneQuery.TextsOnScreen());
        Click("Back", "Confirm");
        Assert.NotNull(SceneQuery.WithText("Dracula"));
        Assert.IsType<LocalGameWindow>(Window);
    }

    [Fact]
    public void A_Japanese_name_on_a_standard_breaks_only_between_its_words()
    {
        GlobalPrefs_core.Instance.Language = Language.Japanese;
        foreach (var size in (Standard.Measures[])[Standard.Large, Standard.Small])
        {
            var standard = Standard.Build(Window!.Object.Find("Page")!, 960, size, mirrored: false);
            foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
            {
                standard.Show(hero);
                EngineHost.Step();
                var name = standard.Name;
                Assert.True(name.Laid.LineCount == 1 || name.Text[name.Laid.LineStart(1) - 1] == '・', name.Text);
            }
        }
    }

    [Fact]
    public void The_skins_turn_in_a_carousel()
    {
        Open("menu-skin-carousel");
        var picked = new List<SkinType>();
        Objects.First<SmallSizeSkinSelectionWindow>()!.OnSelectedSkinChanged += picked.Add;
        Rest();
        Click("Previous Skin");
        ScriptedInput.ConnectPad();
        Push(0, 1);
        Pad(PadButton.RightShoulder);
        Assert.Equal([SkinType.Monocolor, SkinType.Basic], picked);
    }

    [Theory]
    [InlineData("menu-local-game", "LKey_Game Modes Category", null)]
    [InlineData("menu-hero-choice", "LKey_Heroes", "LKey_HeroName_Sinbad")]
    [InlineData("menu-heroes", "LKey_Heroes", "LKey_HeroName_JekyllHyde")]
    [InlineData("menu-hero-grid", "LKey_Heroes", "LKey_HeroName_JekyllHyde")]
    [InlineData("menu-hero-description", "LKey_Heroes", "LKey_HeroName_SherlockHolmes")]
    public void Help_opens_the_page_of_what_is_shown_and_leads_back_to_it(string scene, string chapter, string? section)
    {
        Open(scene);
        Rest();
        var asking = Window!;
        Click("Head Buttons/Help");
        var book = Assert.IsType<RulebookWindow>(Window);
        Assert.Equal((chapter, section), (book.Chapter?.TitleLocalizationKey, book.Section));
        ScriptedInput.Key(Key.Escape);
        Rest();
        Assert.Same(asking, Window);
        Assert.Equal(section ?? chapter, asking.viewSpecificRuleLocalizationKey);
    }
}

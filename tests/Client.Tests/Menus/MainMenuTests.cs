using System.Text;

namespace Client.Tests.Menus;

/// <summary>The first screen, and the credits behind it.</summary>
public sealed class MainMenuTests : MenuTest
{
    [Fact]
    public void The_tutorial_is_the_first_button_until_its_last_chapter_is_done()
    {
        for (var chapter = 1; chapter <= TutorialChapters.All.Count; chapter++)
        {
            Assert.True(Find("Buttons/Play Tutorial").ActiveSelf);
            TutorialProgress.SetChapterAsComplete(TutorialChapters.Arc, chapter);
            OpenMenu();
        }

        Assert.False(Find("Buttons/Play Tutorial").ActiveSelf);
        Click("Local Game Menu/Tutorial");
        Assert.IsType<TutorialMenuWindow>(Window);
    }

    [Fact]
    public void The_menu_tells_where_a_damaged_saved_game_is_kept()
    {
        ExpectFault("is set aside");
        File.WriteAllText(SaveDataHandler_core.GetPathForFile(SavedGamesManager_core.GetLocalSavedGameFileName(0)), "no game");
        SavedGamesManager_core.Instance = new SavedGamesManager();
        OpenMenu();
        var message = PopUpWindowWithMessage_core.Instance;
        Assert.True(message.IsVisbile);
        Assert.Contains("SAVE_00.damaged.gam", message.MessageLabel!.Text);
    }

    [Fact]
    public void Who_goes_back_to_a_page_finds_the_focus_where_he_left_it_and_a_page_that_is_opened_begins_anew()
    {
        Pad(PadButton.LeftStick);
        Find("Collection").Get<SelectableComponent>()!.Enter(NavigationDirection.DOWN);
        Pad(PadButton.A);
        var first = Focused;
        Push(1, 0);
        var second = Focused;
        Pad(PadButton.A);
        Push(1, 0);
        var third = Focused;
        Pad(PadButton.Back);
        Assert.IsType<RulebookWindow>(Window);
        foreach (var left in (ReadOnlySpan<string>)[third, second, "Collection"])
        {
            Pad(PadButton.B);
            Assert.Equal(left, Focused);
        }

        Pad(PadButton.A);
        Assert.Equal((first, true), (Focused, first != second && second != third));
    }

    [Fact]
    public void The_main_buttons_key_takes_the_language_and_the_chapter_in_the_frame_and_the_button_itself_the_marked_one()
    {
        Pad(PadButton.LeftStick);
        Open(menus => menus.selectLanguageWindow);
        Push(0, -1);
        Push(1, 0);
        Pad(PadButton.A);
        Assert.Equal(Language.English, GlobalPrefs_core.Instance.Language);

        // The mouse has put the frame away.
        Open(menus => menus.selectLanguageWindow);
        Push(0, -1);
        ScriptedInput.MoveTo(Find("Page/Back"));
        Rest();
        ScriptedInput.Key(Key.Space);
        Rest();
        Assert.Equal(Language.English, GlobalPrefs_core.Instance.Language);

        Pad(PadButton.LeftStick);
        Open(menus => menus.selectLanguageWindow);
        Push(0, -1);
        Pad(PadButton.X);
        Assert.Equal(Language.Polish, GlobalPrefs_core.Instance.Language);

        TutorialProgress.SetChapterAsComplete(TutorialChapters.Arc, 1);
        Open(menus => menus.tutorialWindow);
        Assert.Equal("Chapter 2", Focused); // the next one to learn
        Push(1, 0);
        Pad(PadButton.X);
        Assert.Equal(3, WaitForGame().TutorialData!.Chapter);

        static void Open(Func<MainMenuNavigator_core, MainMenuWindowTemplate_core?> page)
        {
            var menus = Objects.First<MainMenuNavigator_core>()!;
            menus.SwitchFromDefaultScreenToWindow(page(menus));
            EngineHost.Step(60);
        }
    }

    [Fact]
    public void A_second_press_on_Back_opens_nothing_else_and_the_group_that_has_folded_has_the_focus()
    {
        Push(0, -1);
        Find("Local Game Menu/New Game").Get<SelectableComponent>()!.Enter(NavigationDirection.INVALID);
        Pad(PadButton.A);
        Find("LocalGameWindow/Page/Back").Get<SelectableComponent>()!.Enter(NavigationDirection.INVALID);
        for (var press = 0; press < 2; press++)
        {
            ScriptedInput.Pad(PadButton.A);
            EngineHost.Step(16);
        }

        Rest();
        Assert.Equal((true, "Local Game"), (Window is MainMenu, Focused));
    }

    [Fact]
    public void A_menu_that_was_closed_can_be_shown_and_used_again()
    {
        var menu = Assert.IsType<MainMenu>(Window);
        menu.mainMenuNavigator!.CloseCurrentlyOpenedWindow();
        Rest();
        menu.Show();
        Rest();
        Click("Collection");
        Assert.IsType<ExpansionsWindow>(Window);
    }

    [Fact]
    public void A_maintenance_break_ends_for_who_waits_in_the_main_menu()
    {
        var state = OnlineMultiplayerState.UpdateInProgress;
        Restart(step: 1);
        AllowFault("Download Error");
        Web.Handler = request => request.Url == WebServices.Version
            ? new WebAnswer(200, Encoding.UTF8.GetBytes($$"""{"OnlineMultiplayerState":{{(int)state}}}"""))
            : new WebAnswer(404, []);
        OpenMenu();
        WebServices.ChangeServer("https://example.org");
        Rest();
        Assert.False(IsOpen());
        state = OnlineMultiplayerState.Available;
        EngineHost.Step(11 * 60);
        Assert.True(IsOpen());

        static bool IsOpen() => Find("Online Game Menu/Lobby").Get<CustomInteractabilityButton_core>()!.CustomInteractable;
    }

    [Fact]
    public void The_credits_keep_no_English_but_names_and_licences()
    {
        GlobalPrefs_core.Instance.Language = Language.Russian;
        Open("menu-credits");
        Rest();
        var labels = new List<Label>();
        Window!.Object.GetAllInChildren(labels);
        var text = string.Join('\n', labels.Select(label => label.Text));

        Assert.Contains("SIL Open Font License", text);
        Assert.DoesNotMatch(@"(?m)(^| )(?!zlib|libvips)[a-z]{3,}(?![\w-])", text);
    }

    [Fact]
    public void The_note_about_doors_opens_closes_and_leads_to_their_rule()
    {
        Click("Collection", "Boards");
        TurnTo(MapType.Zovevu);
        Click("Zovevu/Info", "Zovevu/Info", "Zovevu/Info");
        var icon = Find("Zovevu/Info/Icon").Get<Image>()!;
        Assert.Equal(("icon-close", 1), (icon.Sprite!.Name, icon.Color.A));
        Click("Note/Row/PauseRulebook");
        Assert.Equal(MapSlot.DoorsRuleKey, Assert.IsType<RulebookWindow>(Window).Chapter!.TitleLocalizationKey);
    }

    [Theory]
    [InlineData("lITTLEred", 3)]
    [InlineData("Little Red", -1)]
    public void A_pack_is_found_by_its_name(string name, int id) => Assert.Equal(id, SkirmoraFileNameToDLCIdProvider.GetIdForName(name));
}

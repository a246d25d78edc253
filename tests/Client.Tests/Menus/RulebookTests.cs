/*
 * Checks the rulebook from its data up to the window that shows it. Some tests read the parts
 * straight from the collection and compare them with texts, sprites, heroes and boards; the others
 * open the window through OpenAt and then read or work the page. Place gives the chapter and
 * section the window is at, which is how navigation by link, index, wheel and pad is judged.
 * Titles are localization keys throughout, both for opening a part and for comparing.
 */
using System.Text.RegularExpressions;

namespace Client.Tests.Menus;

/// <summary>The rulebook's tree, and the ways through it.</summary>
public sealed class RulebookTests : MenuTest
{
    /// <summary>
    /// Fails the test if another window is open, so a step that closed the rulebook by mistake
    /// shows up here.
    /// </summary>
    private static RulebookWindow Book => Assert.IsType<RulebookWindow>(Window);

    /// <summary>
    /// Flattens every chapter into one list, built anew at each access.
    /// </summary>
    private static List<RulebookCategory> Parts => [.. RulebookCategoryCollection.Load().SelectMany(chapter => chapter.Flatten())];

    [Fact]
    public void Every_part_has_its_texts_and_pictures_and_every_link_a_goal()
    {
        var parts = Parts;
        // None is lost on the way from the file.
        Assert.Equal(Regex.Count(Resources.Text(RulebookCategoryCollection.ResourceName)!, "\"classKey\""), parts.Count);
        var texts = TextTable.Load(ContentFolder.Find());
        // OfType drops the null keys, as a part can do without a title. The key is the message, so
        // a failure names the missing text.
        Assert.All(parts.SelectMany(part => part.DescriptionLocalizationKeys.Append(part.TitleLocalizationKey)).OfType<string>(),
            key => Assert.False(string.IsNullOrEmpty(texts.Find(key)), key));
        // Names that begin with "Rulebook " are left out of this sprite lookup.
        Assert.All(parts.SelectMany(part => part.AssetName).Where(name => !name.StartsWith("Rulebook ", StringComparison.Ordinal)),
            name => Assert.True(SpritesManager.GetSpriteToRulebook(name) is not null, name));

        // Book needs the window to be open, even where no particular part is wanted.
        OpenAt(null);
        // No board has any.
        Assert.False(Book.Open("LKey_Secret Passages Category"));
        // Several parts can refer to the same title, so each is opened once.
        Assert.All(parts.SelectMany(part => part.CategoryReferences).Distinct(), title => Assert.True(Book.Open(title), title));
        foreach (var chapter in RulebookCategoryCollection.Load().Where(Book.IsShown))
        {
            Book.Open(chapter.TitleLocalizationKey);
            // The page needs steps to be built before its texts and rows can be read.
            EngineHost.Step(2);
            Assert.DoesNotContain("LKey_", SceneQuery.TextsOnScreen());
            var rows = Find("Paper").Find("Viewport/Content/Chapter")!.Children;
            // A row for an illustration that has no child shows no picture.
            Assert.DoesNotContain(rows, row => row is { Name: "Illustration", Children.Count: 0 });
        }
    }

    /// <summary>
    /// Compares in one direction: a hero or board without a part fails and is listed, while parts
    /// with other titles are ignored.
    /// </summary>
    [Fact]
    public void Every_hero_and_every_board_has_its_part()
    {
        var heroes = EnumsLogic.GetAllPlayerCharacterTypes().Select(EnumsLogic.GetPlayerCharacterTypeAsHeroNameString);
        var boards = MapDataHelper.MapList.Select(map => map.MapType);
        var titles = heroes.Select(hero => $"LKey_HeroName_{hero}").Concat(boards.Select(board => $"LKey_MapName_{board}"));
        Assert.Empty(titles.Except(Parts.Select(part => part.TitleLocalizationKey)));
    }

    [Theory]
    [InlineData("LKey_Heroes", "Health: 16|Attack: Ranged|Move: 3|Sidekick: Harpy × 3", "Health: 15|Attack: Melee|Move: 2|Sidekick: None")]
    [InlineData("LKey_Sidekicks Category", "Health: 7|Attack: Ranged|Hero: King Arthur", "Health: 1|Attack: Melee|Hero: Dracula")]
    [InlineData("LKey_Maps", "Starting spaces: 2|Modes: 1 vs 1|Extra rule: Doors", "Starting spaces: 4|Modes: 1 vs 1, 2 vs 2")]
    public void Fighters_and_boards_have_their_numbers(string chapter, string one, string another)
    {
        OpenAt(chapter);
        var labels = new List<Label>();
        Find("Paper").GetAllInChildren(labels);
        // Most labels lie directly in their "Numbers" block, but the one for the attack sits a
        // level deeper in "Attack", so its grandparent is taken. Both then share a key, and the
        // texts join to a line such as "Health: 16|Attack: Ranged|Move: 3|Sidekick: Harpy × 3".
        var blocks = labels.GroupBy(label => label.Object.Parent!.Name == "Attack" ? label.Object.Parent.Parent! : label.Object.Parent)
            .Where(block => block.Key.Name == "Numbers")
            .Select(block => string.Join('|', block.Select(label => label.Text)).Replace("<b>", "").Replace("</b>", "")).ToList();

        // Each part with a title has exactly one block, so the two samples below can't hide a
        // missing one.
        Assert.Equal(Book.Chapter!.Subcategories.Count(part => part.HasTitle), blocks.Count);
        Assert.Contains(one, blocks);
        Assert.Contains(another, blocks);
    }

    [Fact]
    public void What_is_written_is_read_back()
    {
        // Compares the JSON before and after a round trip, so a field that is written but not read
        // back makes the two texts differ.
        var json =
            Extensions.FromDictionaryToJson(new RulebookCategoryCollection { Categories = RulebookCategoryCollection.Load() }.toDict());
        Assert.Equal(json, Extensions.FromDictionaryToJson(RulebookCategoryCollection.fromJson(json).toDict()));
    }

    [Fact]
    public void It_opens_at_a_rule_follows_links_and_its_index_follows_the_page()
    {
        OpenAt("LKey_Movement Rules Paragraph");
        // The rule opened is a paragraph, and the section reported is the subcategory it is shown
        // under.
        Assert.Equal(("LKey_The Course of the Turn Category", "LKey_Maneuver Action Subcategory"), Place());
        Click("Links/Move Value Subcategory");
        Assert.Equal(("LKey_Fighter Stats Category", "LKey_Move Value Subcategory"), Place());
        Click("Chapters/Heroes");
        // The wheel works on what lies under the pointer, so the pointer goes to the page first.
        // The turn is large enough to reach the last hero.
        ScriptedInput.MoveTo(Find("Paper"));
        ScriptedInput.Wheel(-500);
        Rest();
        Assert.Equal(("LKey_Heroes", "LKey_HeroName_Sinbad"), Place());
        // Held long enough to come back to the top, where the normalized position is 1.
        ScriptedInput.Key(Key.PageUp, frames: 1000);
        Assert.NotEqual("LKey_HeroName_Sinbad", Book.Section);
        Assert.Equal(1, Find("Paper").Get<ScrollView>()!.Normalized.Y, 0.001f);
    }

    [Fact]
    public void The_gamepad_turns_chapters_and_has_one_of_its_own()
    {
        ScriptedInput.ConnectPad();
        Push(0, 1);
        Pad(PadButton.Back, PadButton.LeftShoulder, PadButton.RightShoulder);
        Assert.Equal("Screen Elements Category", Focused);
        Push(0, -1);
        Pad(PadButton.A);
        Assert.Equal(("LKey_Screen Elements Category", "LKey_Player Panel Subcategory"), Place());
        // The chapter on controls has a part of its own for the gamepad, which the pad connected
        // above makes available.
        Assert.True(Book.Open("LKey_Controls"));
        Assert.True(Book.Open("LKey_Gamepad"));
        Rest();
        var (page, buttons) = (Find("Chapter/Controls").Rect!.WorldBox(), Find("Controls/Buttons").Rect!.WorldBox());
        // The picture of the buttons has to fill at least nine tenths of the page's width without
        // sticking out; one unit is left for rounding.
        Assert.InRange(buttons.Width, page.Width * 0.9f, page.Width + 1);
        Assert.Equal(page.Height, buttons.Height, 1f);
        Pad(PadButton.B);
        Assert.IsNotType<RulebookWindow>(Window);
    }

    [Fact]
    public void In_a_game_its_example_cards_are_the_same_as_in_the_menu()
    {
        OpenAt(null);
        // Read before the game is opened, since opening it replaces the menu this text comes from.
        var inMenu = ReadChaptersWithCards();
        Open("turn");
        Rest();
        ScriptedInput.Key(Key.Escape);
        Rest();
        Click("PauseRulebook");
        Assert.Equal(inMenu, ReadChaptersWithCards());
    }

    private static List<string> ReadChaptersWithCards()
    {
        var labels = new List<Label>();
        var texts = new List<string>();
        foreach (var chapter in (string[])["LKey_Heroes", "LKey_Cards Category"])
        {
            // Looks for the window itself and not through Book, because this runs both in the menu
            // and in a game.
            Objects.First<RulebookWindow>()!.Open(chapter);
            Rest();
            Find("Paper").GetAllInChildren(labels);
            texts.AddRange(labels.Select(label => label.Text));
        }

        return texts;
    }

    private static (string?, string?) Place() => (Book.Chapter?.TitleLocalizationKey, Book.Section);

    /// <summary>
    /// Goes through the navigator as the menu does. With null the rulebook opens without a rule to
    /// show.
    /// </summary>
    private static void OpenAt(string? title)
    {
        var navigator = Objects.First<MainMenuNavigator>()!;
        navigator.SwitchToHelp(Window, title is null ? null : new RuleToShow(title));
        Rest();
    }
}

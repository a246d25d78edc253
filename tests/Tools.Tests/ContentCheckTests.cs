/*
 * Damages a copy of the game's content in one place and checks which lines ContentChecks.Run tells
 * about it. CopyContent fills a temporary folder from the real content, CopyContentWith then
 * replaces one passage in one file, and the checks run on the copy. The real content is read but
 * not written, and one test demands that it has no fault; on that the others rest, since a fault
 * in it would show up in their lists too. The expected lines quote names, numbers and line numbers
 * of the real files, so an edit to a deck, a board or a text can call for new expectations here.
 */
using System.Text.RegularExpressions;
using Tools;

namespace Tools.Tests;

public sealed class ContentCheckTests : IDisposable
{
    /// <summary>
    /// These paths are relative to the root of a content folder. They serve to find the file in the
    /// copy and also as the beginning of the expected fault lines, so they must be spelled as the
    /// checks print them.
    /// </summary>
    private const string Medusa = "Scriptables/Decks/Deck_Medusa.json";
    private const string Arthur = "Scriptables/Decks/Deck_KingArthur.json";
    private const string JekyllHyde = "Scriptables/Decks/Deck_JekyllHyde.json";
    private const string Fighters = "Scriptables/Fighters/FightersAgregate.json";
    private const string Cards = "Texts/Cards.csv";
    private const string General = "Texts/General.csv";
    private const string Names = "Texts/Names.csv";
    private const string Languages = "Configuration Data/SupportedLanguages.txt";
    private const string Achievements = "Scriptables/Achievements/AchievementsCollection.json";
    private const string Statistics = "Scriptables/Statistics/StatisticsCollection.json";
    private const string Sarpedon = "Prefabs/Boards/Board Sarpedon.json";
    private const string Marmoreal = "Prefabs/Boards/Board Marmoreal.json";
    private const string Zovevu = "Prefabs/Boards/Board Zovevu.json";

    /// <summary>
    /// xUnit makes a new instance of the class for each case, so each case has an empty folder of
    /// its own and no damage reaches the next one. Dispose removes the folder when the case has
    /// ended, failed or not.
    /// </summary>
    private readonly ContentFolder _copy = new(Directory.CreateTempSubdirectory("content").FullName);

    public void Dispose() => Directory.Delete(_copy.Root, recursive: true);

    /// <summary>
    /// Runs on the content itself, not on a copy. If this fails, look here first: the same faults
    /// are then likely to stand in the lists of the other tests.
    /// </summary>
    [Fact]
    public void The_content_has_no_fault() => Assert.Empty(ContentChecks.Run(ContentFolder.Find()).Faults);

    /// <summary>A file of the game with one passage replaced, and the one line that tells of it.</summary>
    [Theory]
    [InlineData(Medusa, "\"cardId\": 3,", "\"cardId\": 14,", "cardId 3: is missing: the ")]
    [InlineData(Medusa, "\"numberOfCopies\": ", "\"numberOfCopies\": 9", "numberOfCopies: the deck has ")]
    [InlineData(Medusa, "\"OpponentDiscardsCard\"", "\"OpponentDiscardCards\"",
        "cards[1].scriptableCardEffects[0].cardEffectType, line 17: \"OpponentDiscardCards\" is no CardEffectType")]
    [InlineData(Arthur, "[4, 0]", "[4]",
        "card 15 \"THE LADY OF THE LAKE\", effect 0: GetSpecificCardFromDeck reads 2 modifiers and has 1")]
    [InlineData(Arthur, "\"modifiers\": [4, 0], ", "",
        "card 15 \"THE LADY OF THE LAKE\", effect 0: GetSpecificCardFromDeck reads 2 modifiers and has 0, not even an empty list")]
    [InlineData(Medusa, "0, 0, 999]", "0, 0, 2]",
        "card 9 \"THE HOUNDS OF MIGHTY ZEUS\", effect 0: MoveFighter moves 1 fighter or any number (999), not 2")]
    [InlineData(Medusa, "\"timming\": \"Scheme\"", "\"timming\": \"FightAfter\"",
        "card 0 \"A MOMENTARY GLANCE\", effect 0: timming FightAfter never comes on a card of type Scheme")]
    [InlineData(Medusa, "\"cardAtkDefValue\": ", "\"cardAtkDefValue\": 1",
        "card 0 \"A MOMENTARY GLANCE\": cardAtkDefValue is 10: schemes print 0, other cards 1 to 9")]
    [InlineData(Medusa, "\"boostValue\"", "\"boostvalue\"",
        "cards[0].boostvalue, line 6: The JSON property 'boostvalue' could not be mapped")]
    [InlineData(Medusa, "\"cards\": [", "\"cards\": [,", "cards[0], line 3: ")]
    [InlineData(JekyllHyde, "\"cardTag\": \"JekyllCard\"", "\"cardTag\": \"VoyageCardTag\"",
        "card 0 \"CALMING RESEARCH\": scriptableCardTags tells neither JekyllCard nor HydeCard")]
    [InlineData(Fighters, "\"startHealth\": 13", "\"startHealth\": 12", "Hero of AlicePlayer: the rules have \"Alice\", Melee, health 13")]
    [InlineData(Cards, "LKey_CardName_2_04", "LKey_CardName_2_44", "LKey_CardName_2_04: the text is missing")]
    [InlineData(Cards, "LKey_CardName_2_04", "LKey_CardName_2_03", "LKey_CardName_2_03: the key stands twice")]
    [InlineData(General, "\"Anuluj\"", "\"{0}\"", "LKey_Cancel: the text in Polish fills in other parts than \"Cancel\"")]
    [InlineData(General, "\"Anuluj\"", "\"<b>Anuluj</b>\"", "LKey_Cancel: the text in Polish has other tags or icons than \"Cancel\"")]
    [InlineData(General, "\"Anuluj\"", "\"ยกเลิก\"", "LKey_Cancel: the text in Polish has a character that a font lacks: ย")]
    [InlineData(General, "\"キャンセル\"", "\"取消们\"", "LKey_Cancel: the text in Japanese has a character that a font lacks: 们")]
    [InlineData(General, "sauvegardée\u00A0?", "sauvegardée ?",
        "LKey_Replace Saved Game Title: the text in French has a plain space beside a mark")]
    [InlineData(Names, "\"den Unsichtbaren\"", "\"\"",
        "LKey_HeroName_InvisibleMan:object: the form in German is missing, and \"")]
    [InlineData(Names, "LKey_Player Name:of,", "LKey_Player Name:off,", "LKey_Player Name:of: the form in English is missing, and \"")]
    [InlineData(General, "\"Zgłaszasz {0:object}.\"", "\"Zgłaszasz {0:victim}.\"",
        "LKey_You Will Report A Player: the text in Polish asks for a name as \"victim\"; a name can be subject, object, of, to")]
    [InlineData(General, "„{0}”", "„{0:object}”",
        "LKey_PushNotificationTimeIsOverMessage: the text in Polish names somebody in other places than \"")]
    [InlineData(Languages, "English", "English\nKlingon", "Klingon: nobody knows this language")]
    [InlineData(Achievements, "S_00_WON", "S_00_LOST", "A_03_WIN_5_ONLINE: no statistic can reach it")]
    [InlineData(Sarpedon, "[3, 4], [3, 6]", "[0, 5]", "space 3: can't be reached from space 0")]
    [InlineData(Zovevu, "[4, 5], ", "", "space 1: can't be reached from space 0 while all doors are closed")]
    [InlineData(Marmoreal, "\"Terrain1\" }", "\"Terrain3\" }", "space 0: the zone of start 0 has 4 spaces, and a side can have 5 fighters")]
    [InlineData(Sarpedon, "\"start\": 3", "\"start\": 2", "start: 4 players need places numbered 0 to 3")]
    [InlineData(Sarpedon, "[0, 1]", "[0, 0]", "line 0-0: joins no two spaces of the board")]
    [InlineData(Sarpedon, "[0, 1]", "[0, 19]", "line 0-19: is ")]
    [InlineData(Zovevu, "\"pair\": [26, 27]", "\"pair\": [1, 27]", "door 1-27: there is no such line")]
    [InlineData(Zovevu, "\"space\": 26,", "\"space\": 1,", "door 0-1: a door changes the zones of space 1 already")]
    public void A_fault_is_told_in_one_clear_line(string file, string passage, string broken, string fault)
    {
        // A passage may end just before a number, and then the replacement puts a digit in front
        // of it. With "cardAtkDefValue": the first card's 0 becomes 10, which is the value that
        // the expected line names.
        CopyContentWith(file, passage, broken);

        var faults = ContentChecks.Run(_copy).Faults;

        // One change can bring several faults, so the expected one must be the first of the list.
        // It is compared as a beginning, which lets a row leave out the end of a message.
        Assert.StartsWith($"{file}: {fault}", faults[0]);
        // Holds for the whole list, also for messages that pass on the text of a JSON exception.
        Assert.All(faults, line => Assert.DoesNotContain('\n', line));
    }

    /// <summary>
    /// Here a deck or a board is changed, but the fault is told of Texts/Tutorial.csv, whose steps
    /// rely on these cards and spaces. The change may cause other faults before it, so the line is
    /// looked for in the whole list and by a part of its text.
    /// </summary>
    [Theory]
    [InlineData(Arthur, "\"cardAtkDefValue\": 7", "\"cardAtkDefValue\": 6", "The dialogs know Excalibur")]
    [InlineData(Arthur, "\"fighterType\": \"Any\"", "\"fighterType\": \"Hero\"", "The dialogs know Aid the Chosen One")]
    [InlineData(Sarpedon, "\"Terrain1, Terrain5\"", "\"Terrain1\"", "The dialogs know Terrain5")]
    [InlineData(Sarpedon, "[21, 22]", "[21, 28]", "the target is out of range")]
    public void A_change_that_breaks_the_tutorial_is_told(string file, string passage, string changed, string fault)
    {
        CopyContentWith(file, passage, changed);

        Assert.Contains(ContentChecks.Run(_copy).Faults, line => line.StartsWith("Texts/Tutorial.csv") && line.Contains(fault));
    }

    [Fact]
    public void A_missing_deck_is_told()
    {
        // The file is deleted after the copying, since CopyContent would bring it back.
        CopyContent();
        File.Delete(Path.Combine(_copy.Root, Medusa));

        // The whole line is compared, and it must come first, before whatever else the lack of the
        // deck causes.
        Assert.Equal($"{Medusa}: the file is missing", ContentChecks.Run(_copy).Faults[0]);
    }

    /// <summary>
    /// These faults are compared as whole lines, anywhere in the list. The place they name needn't
    /// be the changed file: the key is renamed in Texts/Fighters.csv, and the line begins with
    /// "Texts".
    /// </summary>
    [Theory]
    [InlineData("Texts/Fighters.csv", "LKey_HeroName_Medusa,", "LKey_HeroName_Gorgon,", "Texts: LKey_HeroName_Medusa: the text is missing")]
    [InlineData(Statistics, "GAMES_AT_MAP_SOHO", "GAMES_AT_SOHO", $"{Statistics}: Soho: no statistic counts its games")]
    public void What_a_hero_or_a_board_lacks_is_told(string file, string passage, string changed, string fault)
    {
        CopyContentWith(file, passage, changed);

        Assert.Contains(fault, ContentChecks.Run(_copy).Faults);
    }

    [Fact]
    public void A_card_whose_text_has_another_number_than_its_effect_is_told()
    {
        CopyContentWith(Medusa, "\"modifiers\": [", "\"modifiers\": [1"); // 2 becomes 12

        // The group catches the digit behind the added 1, and \1 demands the same digit in the
        // text. With 2 as the old number the line must say that the effects have 12 and the text
        // has 2, "Deal 2 damage". So the test still holds when the damage of the card is tuned to
        // another single digit. The line is told of the file of texts, though the deck was
        // changed.
        Assert.Contains(ContentChecks.Run(_copy).Faults, line => Regex.IsMatch(line,
            $"^{Cards}: card 0 \"A MOMENTARY GLANCE\" of MedusaPlayer: the effects have 1(.), and the text has \\1: \"Deal \\1 damage"));
    }

    /// <summary>
    /// Copies the content and replaces the first occurrence of the passage in the file; later ones
    /// stay as they are. A row must therefore choose a passage whose first occurrence is the place
    /// it means.
    /// </summary>
    private void CopyContentWith(string file, string passage, string changed)
    {
        CopyContent();
        var path = Path.Combine(_copy.Root, file);
        var text = File.ReadAllText(path);
        // An ordinal search compares the characters by their codes, so a no-break space isn't
        // taken for a plain one. One of the rows depends on that difference.
        var at = text.IndexOf(passage, StringComparison.Ordinal);
        // Without this a passage that has gone from the content would give -1, and the slice below
        // would throw without telling which row is out of date.
        Assert.True(at >= 0, $"{file} no longer holds {passage}");
        File.WriteAllText(path, text[..at] + changed + text[(at + passage.Length)..]);
    }

    /// <summary>
    /// Fills the folder with what the checks need to run as they do on the real content. When a
    /// check begins to read another folder, that folder must be added here, or the copy shows
    /// faults that the content doesn't have.
    /// </summary>
    private void CopyContent()
    {
        var content = ContentFolder.Find();
        // Of Prefabs the JSON files alone are taken.
        foreach (var file in content.GetFiles("Scriptables").Concat(content.GetFiles("Texts")).Concat(content.GetFiles("fonts"))
            .Concat(content.GetFiles("Configuration Data")).Concat(content.GetFiles("Prefabs", "*.json")))
        {
            // GetFiles gives paths relative to the root, which is why the same path serves for
            // reading and for writing. With a rooted path, Path.Combine would drop the copy's root
            // and the file would be written onto itself.
            var copy = Path.Combine(_copy.Root, file);
            // Does nothing if the folder is there already.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            // Bytes are copied, not text, so that encoding and line ends stay the same and fonts
            // survive.
            File.WriteAllBytes(copy, content.ReadBytes(file));
        }
    }
}

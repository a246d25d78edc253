/*
 * Tests how a sentence pattern is filled with a name or a number in several languages. The
 * constructor loads one small table of names; each case then makes a SentenceFormatter for its
 * language and compares the filled text. Names from the table change with their role, names of
 * accounts are put into a pattern of the language, and words are chosen by the number beside them.
 */
namespace CoreLogic.Tests.Content;

public sealed class SentenceTests
{
    /// <summary>
    /// The last cell of LKey_Man:of is empty, so French falls back to the plain LKey_Man in French
    /// and not to the English form. Account names have no row for the subject, and their French
    /// form after "of" has two variants, the second for names like Odin that begin with a vowel.
    /// </summary>
    private const string Names = """
        Key,English,Polish,French
        LKey_Man,Invisible Man,Niewidzialny,Homme invisible
        LKey_Man:subject,the Invisible Man,Niewidzialny,l’Homme invisible
        LKey_Man:object,the Invisible Man,Niewidzialnego,l’Homme invisible
        LKey_Man:of,the Invisible Man’s,Niewidzialnego,
        LKey_Player Name:object,{0},gracza {0},{0}
        LKey_Player Name:of,{0}’s,gracza {0},de {0}|d’{0}
        """;

    private static readonly Named Man = Named.ByKey("LKey_Man");

    private readonly TextTable _texts = new();

    public SentenceTests() => _texts.Add("Names.csv", Names);

    [Theory]
    [InlineData("English", "Waiting for {0:object}", "Waiting for the Invisible Man")]
    [InlineData("English", "{0:subject} wins. {0:of} hand is empty.", "The Invisible Man wins. The Invisible Man’s hand is empty.")]
    [InlineData("English", "<b>{0:subject}</b> wins", "<b>The Invisible Man</b> wins")]
    [InlineData("English", "{0}: 5", "Invisible Man: 5")]
    [InlineData("Polish", "Czekamy na {0:object}", "Czekamy na Niewidzialnego")]
    [InlineData("French", "Main {0:of}", "Main Homme invisible")]
    public void A_name_takes_the_form_of_its_role_and_begins_a_sentence_with_a_capital(string language, string text, string expected) =>
        Assert.Equal(expected, new SentenceFormatter(_texts, language).Fill(text, Man));

    /// <summary>
    /// A capital goes to a word of the pattern, as in "Gracza odin", but not to the account name
    /// itself: "odin wins" keeps its small letter. A name that looks like a placeholder, {1}, must
    /// come out unchanged.
    /// </summary>
    [Theory]
    [InlineData("English", "{0:of} hand", "odin", "odin’s hand")]
    [InlineData("Polish", "{0:of} nie ma", "odin", "Gracza odin nie ma")]
    [InlineData("French", "Main {0:of}", "Odin", "Main d’Odin")]
    [InlineData("French", "Main {0:of}", "Bob", "Main de Bob")]
    [InlineData("French", "Main {0:of}", "{1}", "Main de {1}")]
    [InlineData("English", "{0:subject} wins", "odin", "odin wins")]
    public void The_name_of_an_account_stays_as_it_is_in_the_pattern_of_the_language(
        string language, string text, string name, string expected) =>
        Assert.Equal(expected, new SentenceFormatter(_texts, language).Fill(text, Named.Player(name)));

    /// <summary>
    /// French counts 0 as singular. Polish and Russian part at 21: Polish takes the third form,
    /// Russian the first. With just two Russian forms, 1 and 21 take the first and the other
    /// numbers here the second.
    /// </summary>
    [Theory]
    [InlineData("English", "{0} {0:card|cards}", "0 cards, 1 card, 2 cards, 5 cards, 12 cards, 21 cards, 22 cards")]
    [InlineData("French", "{0} {0:carte|cartes}", "0 carte, 1 carte, 2 cartes, 5 cartes, 12 cartes, 21 cartes, 22 cartes")]
    [InlineData("Polish", "{0} {0:rana|rany|ran}", "0 ran, 1 rana, 2 rany, 5 ran, 12 ran, 21 ran, 22 rany")]
    [InlineData("Russian", "{0} {0:карта|карты|карт}", "0 карт, 1 карта, 2 карты, 5 карт, 12 карт, 21 карта, 22 карты")]
    [InlineData("Russian", "{0} {0:клетки|клеток}", "0 клеток, 1 клетки, 2 клеток, 5 клеток, 12 клеток, 21 клетки, 22 клеток")]
    public void A_word_follows_its_number(string language, string text, string expected)
    {
        var sentences = new SentenceFormatter(_texts, language);
        int[] numbers = [0, 1, 2, 5, 12, 21, 22];
        Assert.Equal(expected, string.Join(", ", numbers.Select(number => sentences.Fill(text, number))));
    }
}

/*
 * Compares two sets of numbers for each card of each hero: those in the English text as the
 * description builder puts it together, and those that EffectNumbers finds in the card's effects.
 * Sets leave out order and repetition, so a 2 that stands twice in the text matches a single 2
 * from the effects. A difference is reported with both sets and the text.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Client;

namespace Tools;

/// <summary>A card's text has the numbers of its effects, and no others. Another check holds the other languages against English.</summary>
public sealed partial class CardNumberCheck : IContentCheck
{
    public void Check(ContentReport report)
    {
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            foreach (var card in FindCards(report.Content, hero))
            {
                var text = ReadText(report.Texts, hero.ToDeckID(), card.ID.IndexAtDeck);
                // Only runs of digits count, so a sign is ignored and "-3" is told as 3. Numbers
                // written as words aren't seen.
                var told = Number().Matches(text).Select(number => int.Parse(number.Value, CultureInfo.InvariantCulture)).ToHashSet();
                var done = EffectNumbers.Of([.. card.Effects.Select(effect => effect.ExpectedToInvoke)]).ToHashSet();
                if (!told.SetEquals(done))
                    report.Fault("Texts/Cards.csv", $"card {card.ID.IndexAtDeck} \"{card.Name}\" of {hero}",
                        $"the effects have {List(done)}, and the text has {List(told)}: \"{text}\"");
            }
        }
    }

    /// <summary>
    /// Sorted, because a set has no order to rely on and the two lists are read side by side in the
    /// fault.
    /// </summary>
    private static string List(IReadOnlyCollection<int> numbers) =>
        numbers.Count == 0 ? "no number" : string.Join(", ", numbers.Order());

    /// <summary>
    /// Markup goes before the digits are searched, or a number inside a tag would pass for one of
    /// the card's. Line breaks become spaces, which also keeps the quoted text on one line.
    /// </summary>
    private static string ReadText(TextTable texts, int deckId, int card) => Tag().Replace(
        string.Join(' ', CardDescriptionBuilder.GetCardDescriptions(deckId, card, key => texts.Find(key) ?? "")
            .CardDescriptionElements.Select(element => element.Text)).Replace('\n', ' '), "");

    /// <summary>One copy of each; none when the deck can't be read, which another check tells.</summary>
    private static IEnumerable<Card> FindCards(ContentFolder content, PlayerCharacterType hero)
    {
        try
        {
            // Only one hero is asked for, hence [0], and the first copy stands for its whole
            // group. ToList finishes the work inside the try, so a ContentException can't escape
            // later while the caller loops.
            return new StandardDeckLoader(content).LoadCardsForPlayersInGame([hero])[0].Select(copies => copies[0]).ToList();
        }
        catch (ContentException)
        {
            return [];
        }
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    [GeneratedRegex("<[^<>]+>")]
    private static partial Regex Tag();
}

using Client;

namespace Tools;

/// <summary>Every card has its name and every part of its rule text, and no text is left over.</summary>
public sealed class CardTextCheck : IContentCheck
{
    private const string CardFile = "Texts/Cards.csv";

    public void Check(ContentReport report)
    {
        var texts = report.Texts;
        var asked = new HashSet<string>();
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            var deckId = hero.ToDeckID();
            foreach (var id in FindCardIds(report.Content, hero))
            {
                Ask($"LKey_CardName_{deckId}_{id:00}");
                CardDescriptionBuilder.GetCardDescriptions(deckId, id, Ask);
            }
        }

        foreach (var key in texts.Keys.Where(key =>
            (key.StartsWith("LKey_CardName_") || key.StartsWith("LKey_CardEffect_")) && !asked.Contains(key)))
            report.Fault(CardFile, key, "no card asks for this text");

        string Ask(string key)
        {
            if (asked.Add(key) && string.IsNullOrWhiteSpace(texts.Find(key)))
                report.Fault(CardFile, key, "the text is missing");
            return key;
        }
    }

    /// <summary>The cards of a deck; none when the deck can't be read, which another check tells.</summary>
    internal static IEnumerable<int> FindCardIds(ContentFolder content, PlayerCharacterType hero)
    {
        try
        {
            return DeckFilesLoader.GetCharacterDeck(content, hero).Cards.Select(card => card.CardId).Distinct().ToList();
        }
        catch (ContentException)
        {
            return [];
        }
    }
}

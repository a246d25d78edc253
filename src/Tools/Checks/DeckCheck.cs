/*
 * Reads each hero's deck and tests it from the outside in: first the deck as a whole, then each
 * card's own values, then the card's effects through EffectCheck. The inner steps don't know the
 * report; they get a callback that adds the file, and further in the name of the card. Nothing
 * stops at the first fault, so one run can tell several about the same card.
 */
namespace Tools;

/// <summary>Every hero has a whole deck that the rules can play.</summary>
public sealed class DeckCheck : IContentCheck
{
    public const int DeckSize = 30;
    private const int HighestPrintedNumber = 9;

    public void Check(ContentReport report)
    {
        foreach (var hero in EnumsLogic.GetAllPlayerCharacterTypes())
        {
            var file = DeckFilesLoader.getDeckPath(hero);
            if (report.ReadJson<ScriptableDeck>(file) is { } deck)
                CheckDeck(hero, deck, (entry, fault) => report.Fault(file, entry, fault));
        }
    }

    private static void CheckDeck(PlayerCharacterType hero, ScriptableDeck deck, Action<string, string> fault)
    {
        if (deck.RelatedCharacterType != hero)
            fault("relatedCharacterType", $"is {deck.RelatedCharacterType} in the deck of {hero}");
        // Counts copies, not entries: ten entries of three copies each make the 30.
        var size = deck.Cards.Sum(card => card.NumberOfCopies);
        if (size != DeckSize)
            fault("numberOfCopies", $"the deck has {size} cards, not {DeckSize}");

        var ids = deck.Cards.Select(card => card.CardId).ToHashSet();
        // As many ids are expected as there are entries, so a double shows up as a gap: ids 0, 1,
        // 1 make three entries, and 2 is reported missing.
        for (var id = 0; id < deck.Cards.Count; id++)
        {
            if (!ids.Contains(id))
                fault($"cardId {id}", $"is missing: the {deck.Cards.Count} cards are numbered from 0 to {deck.Cards.Count - 1}");
        }

        // The hero is one fighter, so more than one means sidekicks.
        var hasSidekicks = HeroTable.CreateFighters(hero, playerId: 0).Count > 1;
        foreach (var type in hasSidekicks ? [CardType.Attack, CardType.Defense] : Array.Empty<CardType>())
        {
            // HasFlag lets one card that is for both attack and defence satisfy both rounds.
            if (!deck.Cards.Any(card => card.CardType.HasFlag(type) && card.FighterType.HasFlag(FighterType.Sidekick)))
                fault("fighterType", $"no card of type {type} may be played by a sidekick");
        }

        foreach (var card in deck.Cards)
        {
            var name = $"card {card.CardId} \"{card.CardEnglishName}\"";
            CheckCard(hero, card, hasSidekicks, text => fault(name, text));
            new EffectCheck(deck, card, (entry, text) => fault($"{name}, {entry}", text)).Check();
        }
    }

    private static void CheckCard(PlayerCharacterType hero, ScriptableCard card, bool hasSidekicks, Action<string> fault)
    {
        var isScheme = card.CardType == CardType.Scheme;
        if (card.CardEnglishName.Length == 0)
            fault("cardEnglishName is missing");
        if (card.NumberOfCopies < 1)
            fault($"numberOfCopies is {card.NumberOfCopies}");
        // The mask removes the two permitted flags; whatever remains is a kind that can't be
        // combined with them. Attack and Defense together leave 0 and pass.
        if (!isScheme && (card.CardType is CardType.Invalid || (card.CardType & ~(CardType.Attack | CardType.Defense)) != 0))
            fault($"cardType is {card.CardType}: a card is a scheme, or for attack, defence or both");
        if (isScheme ? card.CardAtkDefValue != 0 : card.CardAtkDefValue is < 1 or > HighestPrintedNumber)
            fault($"cardAtkDefValue is {card.CardAtkDefValue}: schemes print 0, other cards 1 to {HighestPrintedNumber}");
        if (card.BoostValue is < 0 or > HighestPrintedNumber)
            fault($"boostValue is {card.BoostValue}, not 0 to {HighestPrintedNumber}");
        // The three values are matched whole.
        if (card.FighterType is not (FighterType.Hero or FighterType.Sidekick or FighterType.Any))
            fault("fighterType is missing: Hero, Sidekick or Any");
        if (card.FighterType == FighterType.Sidekick && !hasSidekicks)
            fault("fighterType is Sidekick, but this hero fights alone");
        // Comparing with != true treats a card without a list of tags like one whose tags name
        // neither form.
        if (hero == PlayerCharacterType.JekyllHydePlayer && card.FighterType == FighterType.Hero
            && card.ScriptableCardTags?.Any(tag => tag.CardTag is CardTagType.JekyllCard or CardTagType.HydeCard) != true)
            fault("scriptableCardTags tells neither JekyllCard nor HydeCard; a card for both has fighterType Any");
        // The pattern looks at the first condition and its first modifier only: [3] passes, while
        // an empty list or [5] does not. Cards that don't allow mutation skip this.
        if (card.MutableCardTypeComponent.MutationAllowed == MutableCardType.IsCardTypeMutationAllowed.True
            && card.MutableCardTypeComponent.MutationConditions is not
                [{ BasicConditionsType: BasicConditionsType.CurrentLittleRedBasketEquals, ConditionsModifiers: [>= 1 and <= 4, ..] }, ..])
            fault("mutableCardType needs the condition CurrentLittleRedBasketEquals with an item from 1 to 4");

        foreach (var tag in card.ScriptableCardTags ?? [])
        {
            // The negated list pattern also holds for null and for an empty list, so a basket item
            // without a number is a fault as well.
            if (tag.CardTag == CardTagType.Invalid
                || tag is { CardTag: CardTagType.LittleRedBasketItem, TagModifiers: not [>= 1 and <= 4, ..] })
                fault($"scriptableCardTags: {tag.CardTag} can't be read; a basket item is a number from 1 to 4");
        }
    }
}

namespace Tools;

/// <summary>A printed value or boost: what can change without a word in the texts.</summary>
public readonly record struct DeckNumber(PlayerCharacterType Hero, int CardId, bool IsBoost)
{
    private const int HighestValue = 8, HighestBoost = 4;

    /// <summary>They have the same numbers in every deck.</summary>
    private static readonly HashSet<string> CommonCards = ["FEINT", "MOMENTOUS SHIFT", "REGROUP", "SKIRMISH"];

    private static readonly bool[] ValueAndBoost = [false, true], BoostAlone = [true];

    public static IEnumerable<DeckNumber> AllOf(ScriptableDeck deck) =>
        from card in deck.Cards
        where !CommonCards.Contains(card.CardEnglishName)
        from isBoost in card.CardAtkDefValue > 0 ? ValueAndBoost : BoostAlone
        select new DeckNumber(deck.RelatedCharacterType, card.CardId, isBoost);

    public int Read(ScriptableCard card) => IsBoost ? card.BoostValue : card.CardAtkDefValue;

    /// <summary>Whether the card could print this number and still make sense.</summary>
    public bool Allows(ScriptableCard card, int number)
    {
        if (IsBoost)
            return number is >= 1 and <= HighestBoost;
        var setValue = card.ScriptableCardEffects?.Where(effect => effect.CardEffectType == CardEffectType.SetCardCombatValue)
            .Select(effect => effect.Modifiers![0]).FirstOrDefault(HighestValue + 1) ?? HighestValue + 1;
        return number >= 1 && number < setValue;
    }

    public ScriptableCard Write(ScriptableCard card, int number) =>
        IsBoost ? card with { BoostValue = number } : card with { CardAtkDefValue = number };
}

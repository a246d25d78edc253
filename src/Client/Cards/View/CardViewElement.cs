namespace Client;

/// <summary>Draws one aspect of a card.</summary>
public abstract class CardViewElement : Component
{
    /// <summary>A few cards have a longer rule text; the other parts make room for it.</summary>
    public enum CardSizing { Invalid, Standard, Extended }

    /// <summary>The copy's number of a card that belongs to no game, even while one is running.</summary>
    public const int SampleCopy = 99;

    public abstract void SetupCardView(Card card);

    /// <summary>Outside a game cards carry the number of their deck in place of the player's.</summary>
    public static PlayerCharacterType GetHero(CardID card)
    {
        if (card.IndexOfCopy == SampleCopy || GameModel.Instance is not { } model)
            return EnumsLogic.ToPlayerCharacterTypeFromDeckID(card.PlayerID);
        return card.PlayerID >= 0 && card.PlayerID < model.Players.Count
            ? model.Players[card.PlayerID].PlayerCharacterType
            : PlayerCharacterType.Invalid;
    }

    public static string GetName(CardID card) => LocalizationHelper.GetLocalizedCardName(GetHero(card).ToDeckID(), card.IndexAtDeck);

    public static CardSizing checkCardSizingType(CardID card) => (GetHero(card).ToDeckID(), card.IndexAtDeck) switch
    {
        (4, 3 or 8) or (8, 1 or 5) => CardSizing.Extended,
        _ => CardSizing.Standard,
    };
}

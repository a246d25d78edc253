namespace Spare;

/// <summary>Single cards of a hand, and how their row closes over them.</summary>
public static class HandCards
{
    extension(PlayerCardsPanel hand)
    {
        public void RefreshCardsPosition() => hand.CardsScroll?.RefreshCardsPosition(hand.PlayedCard);

        public void RemoveOneCardWithAnimation(int index) => hand.CardsScroll?.RemoveOneCardWithAnimation(index);

        /// <summary>-1 for a card that is not in the hand.</summary>
        public int GetCardIndex(CardID card) => hand.CardsScroll?.GetAllCardIDs().IndexOf(card) ?? -1;
    }

    extension(PlayerCardsScroll row)
    {
        /// <summary>Closes the gap of a slot, which is left to the caller.</summary>
        public void RemoveOneCardWithAnimation(int index) => row.RefreshCardsPosition(row.CardsViews.ElementAtOrDefault(index));
    }
}

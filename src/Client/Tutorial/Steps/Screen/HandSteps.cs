using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>Marks these cards in the hand and darkens the others; without cards, none has a mark.</summary>
public class ScriptableTutorialHighlightCardInHand(CardViewState cardViewState, params IReadOnlyList<CardID> cards) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) =>
        tutorial.Hand.SetCardsAvailableState(cards.Count == 0 ? null : cards, cardViewState);

    protected override void TakeBack(TutorialController tutorial, bool animated) => tutorial.Hand.SetCardsAvailableState(null);
}

/// <summary>Takes the marks off the hand. It names them, so that going back can bring them back.</summary>
public sealed class ScriptableTutorialDisableHighlightCardInHand(CardViewState cardViewState, params IReadOnlyList<CardID> cards)
    : ScriptableTutorialHighlightCardInHand(cardViewState, cards)
{
    protected override void Show(TutorialController tutorial, bool animated) => base.TakeBack(tutorial, false);

    protected override void TakeBack(TutorialController tutorial, bool animated) => base.Show(tutorial, false);
}

/// <summary>Opens the details of a card in the hand; without a card, closes them.</summary>
/// <param name="previous">The card whose details were open before.</param>
public sealed class ScriptableTutorialFocusOnCard(CardID? card, CardID? previous = null) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) => FocusOnCard(tutorial.Hand, card);

    protected override void TakeBack(TutorialController tutorial, bool animated) => FocusOnCard(tutorial.Hand, previous);

    private static void FocusOnCard(PlayerCardsPanel hand, CardID? focused)
    {
        if (focused is { PlayerID: not -1 } id)
            hand.ForceShowCardDetails(id);
        else
            hand.ClearCurrentlyFocusedCard();
    }
}

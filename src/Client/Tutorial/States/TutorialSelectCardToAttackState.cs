/*
 * Marks the allowed cards and offers the one that is played to the rules as an attack.
 * PlayCardStateComponent drives this: OnCardPlayed only says whether the card is taken, the second
 * callback goes on by way of WaitForHand, and CleanUp is left for the exit.
 */
namespace Client;

/// <summary>The player lays a card from his hand out.</summary>
public sealed class TutorialSelectCardToAttackState : TutorialState<TutorialSelectCardToAttackEAD>
{
    protected override void OnEnter()
    {
        base.OnEnter();
        AtExit(new PlayCardStateComponent(Hand, OnCardPlayed, () => DecideAfter(WaitForHand())).CleanUp);
        RefreshHand();
        Hand.SetCardsAvailableState(Step.allowedCards, CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        FocusOnCard(Step.allowedCards.FirstOrDefault(CardID.Invalid));
    }

    protected override void OnExit() => UnmarkHand();

    private bool OnCardPlayed(CardID card)
    {
        if (!TakesInput || !PerformAction(new TutorialSelectCardToAttackPAD(LocalPlayerId, card), PerformType_Core.Automatically))
            return false;
        SoundType.Play(SoundType.PlayCard);
        return true;
    }
}

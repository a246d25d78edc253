namespace Client;

/// <summary>The player lays a card from his hand out.</summary>
public sealed class TutorialSelectCardToAttackState : TutorialState<TutorialSelectCardToAttackEAD>
{
    protected override void onEnter()
    {
        base.onEnter();
        AtExit(new PlayCardStateComponent(Hand, onCardPlayed, () => DecideAfter(WaitForHand())).CleanUp);
        RefreshHand();
        Hand.SetCardsAvailableState(Step.allowedCards, CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        FocusOnCard(Step.allowedCards.FirstOrDefault(CardID.Invalid));
    }

    protected override void onExit() => UnmarkHand();

    private bool onCardPlayed(CardID card)
    {
        if (!TakesInput || !performAction(new TutorialSelectCardToAttackPAD(localPlayerId, card), PerformType_Core.Automatically))
            return false;
        SoundType.Play(SoundType.PlayCard);
        return true;
    }
}

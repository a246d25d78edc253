/*
 * Offers the allowed cards while the fight window is active, and passes the card that the player
 * picks to the rules as his defence. If they take it, LayOnBanner carries it to the left banner,
 * and the next state is decided by way of that routine.
 */
namespace Client;

/// <summary>The player lays a card from his hand on his side of the fight window.</summary>
public sealed class TutorialSelectCardForDefenceState : TutorialState<TutorialSelectCardForDefenceEAD>
{
    public override ViewController? WhichViewControllerShouldBeActiveNow() => FightWindow;

    protected override void OnEnter()
    {
        base.OnEnter();
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler, OnPlayCardRequested);
        Hand.SetCardsAvailableState(Step.allowedCards, CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        FocusOnCard(Step.allowedCards.FirstOrDefault(CardID.Invalid));
    }

    protected override void OnExit() => UnmarkHand();

    private bool OnPlayCardRequested(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        // C# wants the out value set on every way out, so it is true even for a refused card; the
        // refusal is told by the result.
        setSelectedCardAsPlayed = true;
        if (!TakesInput
            || !PerformAction(new TutorialSelectCardForDefencePAD(CurrentPlayerId, slot.CardView.CardID), PerformType_Core.Automatically))
            return false;
        SoundType.Play(SoundType.PlayCard);
        DecideAfter(LayOnBanner(slot));
        return true;
    }

    private Routine LayOnBanner(CardContainer slot)
    {
        // The hand first makes it the played card.
        yield return Wait.NextFrame;
        slot.SetAnchoredPositionTo(FightWindow.LeftFightLabel.CardContainer, Vector2.Zero, 1, null, true);
        // The labels are filled and the hand is redrawn only once the card has come to rest on the
        // banner.
        yield return Wait.While(() => slot.IsAnimatingTransformData);
        GameplayHelper.FightHelper.FillLabels(FightWindow, LocalPlayerId, CardID.Invalid, hasDefenderChosen: true);
        RefreshHand();
    }
}

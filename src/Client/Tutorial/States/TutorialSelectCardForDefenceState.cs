namespace Client;

/// <summary>The player lays a card from his hand on his side of the fight window.</summary>
public sealed class TutorialSelectCardForDefenceState : TutorialState<TutorialSelectCardForDefenceEAD>
{
    public override ViewController? WhichViewControllerShouldBeActiveNow() => FightWindow;

    protected override void onEnter()
    {
        base.onEnter();
        Listen<PlayerCardsPanel.RequestPlayCardHandler>(handler => Hand.RequestPlayCard += handler,
            handler => Hand.RequestPlayCard -= handler, onPlayCardRequested);
        Hand.SetCardsAvailableState(Step.allowedCards, CardViewSelection.CardViewState.AVAILABLE_TO_SELECT);
        FocusOnCard(Step.allowedCards.FirstOrDefault(CardID.Invalid));
    }

    protected override void onExit() => UnmarkHand();

    private bool onPlayCardRequested(CardContainer slot, out bool setSelectedCardAsPlayed)
    {
        setSelectedCardAsPlayed = true;
        if (!TakesInput
            || !performAction(new TutorialSelectCardForDefencePAD(currentPlayerId, slot.CardView.CardID), PerformType_Core.Automatically))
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
        yield return Wait.While(() => slot.IsAnimatingTransformData);
        gameplayHelper.FightHelper.FillLabels(FightWindow, localPlayerId, CardID.Invalid, hasDefenderChosen: true);
        RefreshHand();
    }
}

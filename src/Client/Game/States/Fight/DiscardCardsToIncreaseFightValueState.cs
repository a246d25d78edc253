namespace Client;

/// <summary>Each card that the player discards raises his value in the fight, until he confirms that it is enough.</summary>
public sealed class DiscardCardsToIncreaseFightValueState : FightState
{
    private BoostableStateComponent boostableState = null!;

    protected override PerformedActionData_core ConfirmedAnswer => new DiscardCardsToIncreaseFightValuePAD(currentPlayerId, null);

    protected override void onEnter()
    {
        base.onEnter();
        boostableState = OfferBoosts(makeSelectCardAsBoostAction,
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        if (!Expects<DiscardCardsToIncreaseFightValueEAD>(out var offer))
            return;
        ShowRevealedFight();
        RefreshHand();
        boostableState.RefreshCardsToBoost(offer.AvailableCards);
    }

    private bool makeSelectCardAsBoostAction(CardID card)
    {
        if (!performAction(new DiscardCardsToIncreaseFightValuePAD(currentPlayerId, card)))
            return false;
        FightWindow.RefreshCombatValues(true);
        return true;
    }
}

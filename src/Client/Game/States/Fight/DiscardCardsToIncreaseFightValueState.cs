/*
 * Offers the hand as boosts and sends one discard for each card picked, while the confirm button
 * sends the same kind of answer without a card to say that the player is done. RefreshState renews
 * the offer from the current question, since the available cards change with each discard.
 */
namespace Client;

/// <summary>Each card that the player discards raises his value in the fight, until he confirms that it is enough.</summary>
public sealed class DiscardCardsToIncreaseFightValueState : FightState
{
    private BoostableStateComponent _boostableState = null!;

    protected override PerformedActionData_core ConfirmedAnswer => new DiscardCardsToIncreaseFightValuePAD(CurrentPlayerId, null);

    protected override void OnEnter()
    {
        base.OnEnter();
        _boostableState = OfferBoosts(MakeSelectCardAsBoostAction,
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        if (!Expects<DiscardCardsToIncreaseFightValueEAD>(out var offer))
            return;
        ShowRevealedFight();
        RefreshHand();
        _boostableState.RefreshCardsToBoost(offer.AvailableCards);
    }

    private bool MakeSelectCardAsBoostAction(CardID card)
    {
        // The values are redrawn only after the game has accepted the discard; a refused card
        // returns false and leaves the window as it was.
        if (!PerformAction(new DiscardCardsToIncreaseFightValuePAD(CurrentPlayerId, card)))
            return false;
        FightWindow.RefreshCombatValues(true);
        return true;
    }
}

/*
 * Lets the player choose a card as boost and then confirm it. OnEnter offers the expected card
 * with a dialog, Select remembers the choice, and the confirm button becomes usable and shows the
 * boost icon. Confirming performs the action and sends the card to the discard pile, while Undo
 * returns it to the hand.
 */
namespace Client;

/// <summary>The player picks the card that is to boost his maneuver, and confirms it.</summary>
public sealed class TutorialBoostManeuverState : TutorialState<TutorialBoostManeuverEAD>
{
    private BoostableStateComponent _boostableStateComponent = null!;
    private TutorialCharacterDialog? _dialog;
    private CardID? _selectedCard;

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(_selectedCard is not null);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        _selectedCard is null ? ConfirmButtonType.Maneuver : ConfirmButtonType.Boost;

    public override void OnConfirmButtonClicked()
    {
        // The action comes first: if it is refused, the card is not animated away.
        if (_selectedCard is not { } card || !PerformAction(new TutorialBoostManeuverPAD(Step.OwnerPlayerId, card)))
            return;
        StartCoroutineOnParent(Hand.AnimateCardToDiscard(Hand.CardsScroll!.GetCardContainer(card), Hand.CardsScroll,
            PlayerCardsPanel.AnimationCardScale.HoveredScale, null, DecideWhenDone(), useDiscardDelay: false));
    }

    public override bool Undo()
    {
        // With no card chosen, or no container for it in the hand, only the refresh below remains
        // to be done.
        if (_selectedCard is { } card && Hand.CardsScroll!.GetCardContainer(card) is { } slot)
        {
            slot.SetSlideInOutAvailable(true);
            slot.ReturnToHand(false, null, force: true);
        }

        RefreshHand();
        return false;
    }

    protected override void OnEnter()
    {
        base.OnEnter();
        _boostableStateComponent = OfferBoosts(Select, BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
        // Only the card that the step expects is passed on as a boost.
        _boostableStateComponent.RefreshCardsToBoost([Step.expectedCardID]);
        _dialog = OpenDialog(Step.dialogElementId, Step.dialogMessage, false);
        FocusOnCard(Step.expectedCardID);
    }

    protected override void OnExit()
    {
        _dialog?.Disable(false);
        UnmarkHand();
    }

    protected override void OnTap()
    {
        if (_selectedCard is null && TakesInput)
            _dialog ??= OpenDialog(Step.dialogElementId, Step.dialogMistakeMessage, false);
    }

    private bool Select(CardID card)
    {
        // The first choice stands; false turns down a further one.
        if (_selectedCard is not null)
            return false;
        _selectedCard = card;
        _dialog?.Disable(true);
        return true;
    }
}

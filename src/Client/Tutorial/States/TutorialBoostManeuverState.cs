namespace Client;

/// <summary>The player picks the card that is to boost his maneuver, and confirms it.</summary>
public sealed class TutorialBoostManeuverState : TutorialState<TutorialBoostManeuverEAD>
{
    private BoostableStateComponent boostableStateComponent = null!;
    private TutorialCharacterDialog? dialog;
    private CardID? selectedCard;

    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(selectedCard is not null);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        selectedCard is null ? ConfirmButtonType.Maneuver : ConfirmButtonType.Boost;

    public override void OnConfirmButtonClicked()
    {
        if (selectedCard is not { } card || !performAction(new TutorialBoostManeuverPAD(Step.OwnerPlayerId, card)))
            return;
        startCoroutineOnParent(Hand.AnimateCardToDiscard(Hand.CardsScroll!.GetCardContainer(card), Hand.CardsScroll,
            PlayerCardsPanel.AnimationCardScale.HoveredScale, null, DecideWhenDone(), useDiscardDelay: false));
    }

    public override bool Undo()
    {
        if (selectedCard is { } card && Hand.CardsScroll!.GetCardContainer(card) is { } slot)
        {
            slot.SetSlideInOutAvailable(true);
            slot.ReturnToHand(false, null, force: true);
        }

        RefreshHand();
        return false;
    }

    protected override void onEnter()
    {
        base.onEnter();
        boostableStateComponent = OfferBoosts(Select, BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER);
        boostableStateComponent.RefreshCardsToBoost([Step.expectedCardID]);
        dialog = OpenDialog(Step.dialogElementId, Step.dialogMessage, false);
        FocusOnCard(Step.expectedCardID);
    }

    protected override void onExit()
    {
        dialog?.Disable(false);
        UnmarkHand();
    }

    protected override void OnTap()
    {
        if (selectedCard is null && TakesInput)
            dialog ??= OpenDialog(Step.dialogElementId, Step.dialogMistakeMessage, false);
    }

    private bool Select(CardID card)
    {
        if (selectedCard is not null)
            return false;
        selectedCard = card;
        dialog?.Disable(true);
        return true;
    }
}

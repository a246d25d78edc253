namespace Client;

/// <summary>King Arthur may lay a second card under his attack before the cards are revealed.</summary>
public sealed class BoostCardInFightForKingArhturState : GameplayControllerState
{
    private BoostableStateComponent boostableState = null!;
    private bool popupShowed;

    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmAttackCardBoostPAD(currentPlayerId);

    private KingsArthurSpecialAbilityAnimationController Announcement =>
        viewControllersManager.KingsArthurSpecialAbilityAnimationController;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.KingArthur;

    public override UndoStateType_core CanSkipActionBeUndo() => UndoStateType_core.CanNotBeUndo;

    public override bool ShouldUpperHintBeRefreshedNow() => !Announcement.IsPlaying;

    protected override void onEnter()
    {
        boostableState = OfferBoosts(card => performAction(new SelectCardAsFightExtraBoostPAD(card, currentPlayerId)),
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
        Listen<Action>(handler => Announcement.OnAnimationShowed += handler, handler => Announcement.OnAnimationShowed -= handler,
            () => HintBar.ShowCharacerAbilityIconWithAnimation(PlayerCharacterType.KingArthurPlayer, true,
                Announcement.GetIconWorldPos(), Announcement.GetIconSize()));
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        // Without a boost there is nothing to confirm.
        if (!Expects<SelectCardAsFightExtraBoostEAD>(out var offer) && gameModel.Timeline.GetLastPerformedAction() is SkipPAD_Core)
        {
            AnswerAutomatically(ConfirmedAnswer);
            return;
        }

        MarkOnlyFighters();
        Hand.Setup(currentPlayerId, [.. Hand.GetCardsList(currentPlayerId, true).Append(getCardSelectedForAttack()).Distinct()]);
        Hand.AreCardsPlayable = offer is not null;
        boostableState.RefreshCardsToBoost(offer?.CardsToSelect);
        refreshSelectedCardFromAttack();
        if (offer is null || popupShowed)
            return;
        popupShowed = true;
        // The icon comes flying from the announcement.
        parent.refreshTooltipBasedOnGameModelState(specialAbilityIconVisible: false);
        Announcement.Play();
        HeroesPanel.CurrentHeroPanel.HeroPanelBarController.ForceShowKingsArthursSpecialAbilityIcon();
    }

    protected override void onExit()
    {
        Announcement.Stop();
        Hand.AreCardsPlayable = true;
    }
}

/*
 * Lets the attacker either boost from the hand or confirm the attack card as it stands. A boost
 * card goes through the component made on entry, which keeps the state busy while the card flies
 * and then asks for a decision. A refresh answers by itself if only one step is left; otherwise it
 * rebuilds the hand and, with the first offer, plays the announcement once.
 */
namespace Client;

/// <summary>King Arthur may lay a second card under his attack before the cards are revealed.</summary>
public sealed class BoostCardInFightForKingArhturState : GameplayControllerState
{
    private BoostableStateComponent _boostableState = null!;
    private bool _popupShowed;

    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmAttackCardBoostPAD(CurrentPlayerId);

    private KingsArthurSpecialAbilityAnimationController Announcement =>
        ViewControllersManager.KingsArthurSpecialAbilityAnimationController;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.KingArthur;

    /// <summary>
    /// Keeps a hint refresh from interfering while the ability icon is still on its way from the
    /// announcement to the hint bar.
    /// </summary>
    public override bool ShouldUpperHintBeRefreshedNow() => !Announcement.IsPlaying;

    protected override void OnEnter()
    {
        _boostableState = OfferBoosts(card => PerformAction(new SelectCardAsFightExtraBoostPAD(card, CurrentPlayerId)),
            BoostableStateComponent.AfterBoostAnimationBehaviour.ANIMATE_TO_CENTER_AND_UPPER_EDGE);
        Listen<Action>(handler => Announcement.OnAnimationShowed += handler, handler => Announcement.OnAnimationShowed -= handler,
            () => HintBar.ShowCharacerAbilityIconWithAnimation(PlayerCharacterType.KingArthurPlayer, true,
                Announcement.GetIconWorldPos(), Announcement.GetIconSize()));
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        // Without a boost there is nothing to confirm.
        if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
            return;
        }

        Expects<SelectCardAsFightExtraBoostEAD>(out var offer);
        MarkOnlyFighters();
        // The attack card is added so that it can be laid out as played below; Distinct keeps one
        // copy when the list has it already: A, B plus B stays A, B.
        Hand.Setup(CurrentPlayerId, [.. Hand.GetCardsList(CurrentPlayerId, true).Append(GetCardSelectedForAttack()).Distinct()]);
        Hand.AreCardsPlayable = offer is not null;
        _boostableState.RefreshCardsToBoost(offer?.CardsToSelect);
        RefreshSelectedCardFromAttack();
        if (offer is null || _popupShowed)
            return;
        _popupShowed = true;
        // The icon comes flying from the announcement.
        Parent.refreshTooltipBasedOnGameModelState(specialAbilityIconVisible: false);
        Announcement.Play();
        HeroesPanel.CurrentHeroPanel.HeroPanelBarController.ForceShowKingsArthursSpecialAbilityIcon();
    }

    protected override void OnExit()
    {
        Announcement.Stop();
        // The hand panel is shared by the states, so a false set during a refresh would outlast
        // this one.
        Hand.AreCardsPlayable = true;
    }
}

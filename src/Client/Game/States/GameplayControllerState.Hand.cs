using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

// What states do with the hand and the card that is being played.
public abstract partial class GameplayControllerState
{
    private const float PauseBetweenCards = 0.25f;

    protected PlayerCardsPanel Hand => ViewControllersManager.PlayerCardsPanel;

    /// <summary>The card of the scheme that the local player is playing.</summary>
    protected CardID? OwnSchemeCard => GameModel.CurrentSchemeInfo is { } scheme && scheme.PlayerID == LocalPlayerId ? scheme.CardID : null;

    /// <summary>
    /// A scheme's card stays in the hand of the rules until it is finished, so every new fill puts it back among the others.
    /// </summary>
    internal void ShowSchemeCardIfForgotten()
    {
        if (Hand.PlayedCard is null && IsAsking)
            RefreshSelectedCardFromScheme();
    }

    /// <summary>Shows the local player's cards, without those that are in a fight.</summary>
    protected void RefreshHand() => Hand.RefreshForPlayer(LocalPlayerId, true);

    protected void UnmarkHand() => Hand.SetCardsAvailableState(null, CardViewState.NONE);

    protected void RefreshSelectedCardFromScheme()
    {
        // These schemes fill the screen with windows of their own.
        if (OwnSchemeCard is { } card && SpecialCardOf(card) is not (CardsHelper.SpecialCard.StrangeCase
            or CardsHelper.SpecialCard.CalmingReseach or CardsHelper.SpecialCard.StealFromTheRich or CardsHelper.SpecialCard.Prophecy))
            SetCardAsPlayed(card);
    }

    protected void RefreshSelectedCardFromAttack()
    {
        var card = GetCardSelectedForAttack();
        if (card.PlayerID == LocalPlayerId)
            SetCardAsPlayed(card);
    }

    protected CardID GetCardSelectedForAttack() => GameModel.CurrentFightInfo?.Attacker?.SelectedCardID
        ?? (Expects<SelectFighterAsAttackerEAD>(out var choice) ? choice.CardID : CardID.Invalid);

    /// <summary>Lays the card at the left edge, with the value that it has in the fight.</summary>
    protected CardView? SetCardAsPlayed(CardID card)
    {
        var slot = Hand.PlayedCard is { } played && played.CardView.CardID == card
            ? played
            : Hand.SetCardPlayedState(card, PlayerCardsPanel.CardPosition.LEFT);
        if (slot?.CardView is not { } view)
            return null;
        SetPlayedCardBoostedAttackNumberIfNeeded(view, animated: true);
        view.EnableTooltip();
        return view;
    }

    protected void SetPlayedCardBoostedAttackNumberIfNeeded(CardView view, bool animated)
    {
        var card = view.CardID;
        var side = GameModel.CurrentFightInfo is { Defender: not null } ? GameModel.GetFightSideOf(card.PlayerID) : null;
        var boost = side?.SelectedCardID == card ? GameplayHelper.FightHelper.GetFightBoostValue(side) : 0;
        view.SetNewNumber(GameModel.CardManager.GetCardWithIdOrNULL(card)!.PrintedValue + boost, boost > 0, animated);
    }

    protected Routine WaitForHand()
    {
        yield return Wait.While(() => Hand.IsAnimating);
    }

    /// <summary>Lets cards that the game has given the local player fly into his hand.</summary>
    protected Routine GainCards(IReadOnlyList<CardID> cards)
    {
        foreach (var card in cards)
        {
            SoundType.Play(SoundType.DrawCard);
            Hand.AnimateGainCard(Hand.CardsScroll, card, card == cards[^1], false, null);
            yield return Wait.Seconds(PauseBetweenCards);
        }

        yield return Wait.Inner(WaitForHand());
        Parent.RefreshVisibleViews();
    }

    /// <summary>The played card leaves over the upper edge.</summary>
    protected void SendPlayedCardAway(Action done)
    {
        if (Hand.PlayedCard is { Object.ActiveInHierarchy: true } played)
            Hand.AnimateCardToUpperEdgeWithScaleDownAndOverUpperEdge(played, PlayerCardsPanel.AnimationCardScale.PlayedScheme, done);
        else
            done();
    }

    protected CardsHelper.SpecialCard SpecialCardOf(CardID? card) =>
        card is { } id ? GameplayHelper.CardsHelper.GetSpecialCardType(id) : CardsHelper.SpecialCard.Invalid;

    /// <summary>
    /// Lets a card from the hand start a fight or a scheme, in place of the one that lies there while that can be taken back.
    /// </summary>
    protected void OfferToPlayCards()
    {
        var component = new PlayCardStateComponent(Hand, TryPlay, DecideNextState);
        AtExit(component.CleanUp);

        bool TryPlay(CardID card)
        {
            if (!TakesInput || (!Expects<StartManeuverEAD>() && !TakePlayedCardBackFor(card)))
                return false;
            SoundType.Play(SoundType.PlayCard);
            if (!ActionHelper.PlayCard(Parent, card, CurrentPlayerId))
                return false;
            HoldDecision();
            return true;
        }
    }

    /// <summary>Lets cards from the hand boost. The state is busy while such a card flies.</summary>
    /// <param name="boostWith">Performs the boost, and tells whether the rules took it.</param>
    /// <param name="behaviour">Where the card flies.</param>
    protected BoostableStateComponent OfferBoosts(Func<CardID, bool> boostWith,
        BoostableStateComponent.AfterBoostAnimationBehaviour behaviour)
    {
        var component = new BoostableStateComponent(Hand, behaviour, TryBoost, DecideNextState);
        AtExit(component.CleanUp);
        return component;

        bool TryBoost(CardID card)
        {
            if (!TakesInput || !boostWith(card))
                return false;
            SoundType.Play(SoundType.Boost);
            HoldDecision();
            return true;
        }
    }

    private bool TakePlayedCardBackFor(CardID card)
    {
        if (Hand.PlayedCard is not { } played || played.CardView.CardID == card
            || !ActionHelper.IsPlayedCardChangeAvailable(GameplayHelper.NextSteps, card)
            || !UndoUntilStartAction<StartManeuverEAD>())
            return false;
        Hand.ResetBoostValues(true);
        Hand.ReturnCurrentSelectedCardBackToHand(true, null);
        return true;
    }
}

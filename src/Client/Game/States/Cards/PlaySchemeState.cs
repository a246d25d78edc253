namespace Client;

/// <summary>Carries a scheme from its play to its end. Only schemes that can't be taken back wait for the confirm button.</summary>
public sealed class PlaySchemeState : GameplayControllerState
{
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Expects<ProceedSchemeEAD>() && NeedsConfirmation ? new ProceedSchemePAD(currentPlayerId) : null;

    private CardID SchemeCard => gameModel.CurrentSchemeInfo?.CardID ?? CardID.Invalid;

    private bool NeedsConfirmation =>
        gameplayHelper.CardsHelper.CheckSchemeConfirmType(SchemeCard) == SchemeConfirmType.NeedConfirmBeforeStartingScheme;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is { } answer)
            AnswerAutomatically(answer);
    }

    protected override void onEnter() => OfferToPlayCards();

    protected override void RefreshState()
    {
        gameplayHelper.CardsHelper.CurrentSchemeType = gameplayHelper.CardsHelper.CheckSchemeConfirmType(SchemeCard);
        if (Expects<SelectFighterForSchemeEAD>(out var casters))
        {
            DecideAfter(ChooseCaster(casters.FighterIDs[0]));
        }
        else if (Expects<FinishSchemeEAD>())
        {
            // A scheme that does nothing is over at once. Its card stays until the reason can have been read.
            if (Hand.HasUnreadWarning)
                DecideAfter(AwaitReading());
            else
                performFinishSchemeAction();
        }
        else if (NeedsConfirmation)
        {
            setCardAsPlayed(SchemeCard);
        }
        else
        {
            AnswerAutomatically(new ProceedSchemePAD(currentPlayerId));
        }
    }

    // The card is seen in its place before anything happens.
    private Routine ChooseCaster(FighterID caster)
    {
        yield return Wait.While(() => Hand.IsAnimating);
        performAction(new SelectFighterForSchemePAD(caster, currentPlayerId), PerformType_Core.Automatically);
    }

    private Routine AwaitReading()
    {
        yield return Wait.While(() => Hand.HasUnreadWarning);
    }

    private void performFinishSchemeAction()
    {
        // A draw may have put the card back among the others.
        setCardAsPlayed(SchemeCard);
        if (!performAction(new FinishSchemePAD(currentPlayerId), PerformType_Core.Automatically))
            return;
        var done = DecideWhenDone();
        SendPlayedCardAway(() =>
        {
            RefreshHand();
            parent.RefreshVisibleViews();
            done();
        });
    }
}

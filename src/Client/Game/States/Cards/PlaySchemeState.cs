namespace Client;

/// <summary>
/// Carries a scheme from its play to its end. Those that can't be taken back, or would change nothing, wait for the confirm button.
/// </summary>
public sealed class PlaySchemeState : GameplayControllerState
{
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Expects<ProceedSchemeEAD>() && NeedsConfirmation ? new ProceedSchemePAD(CurrentPlayerId) : null;

    private CardID SchemeCard => GameModel.CurrentSchemeInfo?.CardID ?? CardID.Invalid;

    private bool NeedsConfirmation =>
        GameplayHelper.CardsHelper.CheckSchemeConfirmType(SchemeCard) == SchemeConfirmType.NeedConfirmBeforeStartingScheme;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is { } answer)
            AnswerAutomatically(answer);
    }

    protected override void OnEnter() => OfferToPlayCards();

    protected override void RefreshState()
    {
        GameplayHelper.CardsHelper.CurrentSchemeType = GameplayHelper.CardsHelper.CheckSchemeConfirmType(SchemeCard);
        if (Expects<SelectFighterForSchemeEAD>(out var casters))
        {
            DecideAfter(ChooseCaster(casters.FighterIDs[0]));
        }
        else if (Expects<FinishSchemeEAD>())
        {
            // A scheme that asks nothing is over at once. Its card stays until a warning on it can have been read.
            if (Hand.HasUnreadWarning)
                DecideAfter(AwaitReading());
            else
                PerformFinishSchemeAction();
        }
        else if (NeedsConfirmation)
        {
            SetCardAsPlayed(SchemeCard);
        }
        else
        {
            AnswerAutomatically(new ProceedSchemePAD(CurrentPlayerId));
        }
    }

    // The card is seen in its place before anything happens.
    private Routine ChooseCaster(FighterID caster)
    {
        yield return Wait.While(() => Hand.IsAnimating);
        PerformAction(new SelectFighterForSchemePAD(caster, CurrentPlayerId), PerformType_Core.Automatically);
    }

    private Routine AwaitReading()
    {
        yield return Wait.While(() => Hand.HasUnreadWarning);
    }

    private void PerformFinishSchemeAction()
    {
        // A draw may have put the card back among the others.
        SetCardAsPlayed(SchemeCard);
        if (!PerformAction(new FinishSchemePAD(CurrentPlayerId), PerformType_Core.Automatically))
            return;
        var done = DecideWhenDone();
        SendPlayedCardAway(() =>
        {
            RefreshHand();
            Parent.RefreshVisibleViews();
            done();
        });
    }
}

namespace Client;

/// <summary>Carries a scheme from its play to its end. What the click on the card alone must not do waits for the confirm button.</summary>
public sealed class PlaySchemeState : GameplayControllerState
{
    protected override PerformedActionData_core? ConfirmedAnswer =>
        Expects<ProceedSchemeEAD>() && OnlyStep is null ? new ProceedSchemePAD(CurrentPlayerId) : null;

    /// <summary>It follows from the choice of the card, so that the back button takes both back.</summary>
    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        ConfirmedAnswer is { } answer ? [new GivenAnswer(answer, PerformType_Core.Automatically)] : [];

    private CardID SchemeCard => GameModel.CurrentSchemeInfo?.CardID ?? CardID.Invalid;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    public override void OnConfirmButtonClicked()
    {
        if (ConfirmedAnswer is { } answer)
            AnswerAutomatically(answer);
    }

    protected override void OnEnter() => OfferToPlayCards();

    protected override void RefreshState()
    {
        switch (OnlyStep)
        {
            case SelectFighterForSchemePAD caster:
                DecideAfter(ChooseCaster(caster));
                break;
            case FinishSchemePAD finish:
                PerformFinishSchemeAction(finish);
                break;
            case { } proceed:
                AnswerAutomatically(proceed);
                break;
            default:
                SetCardAsPlayed(SchemeCard);
                // When the card arrived, it wasn't known yet who carries it out.
                Hand.CheckWarning();
                break;
        }
    }

    // The card is seen in its place before anything happens.
    private Routine ChooseCaster(SelectFighterForSchemePAD caster)
    {
        yield return Wait.While(() => Hand.IsAnimating);
        PerformAction(caster, PerformType_Core.Automatically);
    }

    private void PerformFinishSchemeAction(FinishSchemePAD finish)
    {
        // A draw may have put the card back among the others.
        SetCardAsPlayed(SchemeCard);
        if (!PerformAction(finish, PerformType_Core.Automatically))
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

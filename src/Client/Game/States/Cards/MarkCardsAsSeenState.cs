namespace Client;

/// <summary>Shows an opponent's hand until the player has seen enough.</summary>
public sealed class MarkCardsAsSeenState : CardsWindowState
{
    protected override PerformedActionData_core ConfirmedAnswer => new FinishMarkOpponentHandAsSeenPAD(currentPlayerId);

    private Player? ShownPlayer =>
        (gameModel.Timeline.GetDoneTimelineElementOfExpectedType<MarkOpponentHandAsSeenEAD>(currentPlayerId).FirstOrDefault()?.EAD
            as MarkOpponentHandAsSeenEAD)?.Target switch
        {
            { Type: Target.TargetType.Concrete } target => gameModel.GetPlayerWithId(target.Value),
            { Type: Target.TargetType.BattleOpponent } => gameModel.GetBattleOpponent(currentPlayerId),
            _ => null,
        };

    public override bool ShouldUpperHintBeRefreshedNow() => false;

    protected override void RefreshState()
    {
        if (ShownPlayer is not { } shown)
        {
            AnswerAutomatically(ConfirmedAnswer);
            return;
        }

        var hand = OverviewAndSelectCardsWindow.GetCaptionOfHand(shown);
        parent.setupUpperTooltip($"{hand}\n{LanguageManager.GetLocalized("LKey_Confirm To Continue")}", 0, currentPlayerId);
        if (!IsNewQuestion)
            return;
        MakeRoomForCardsWindow();
        CardsWindow.OpenHand(shown);
    }
}

namespace Client;

/// <summary>Shows an opponent's hand until the player has seen enough.</summary>
public sealed class MarkCardsAsSeenState : CardsWindowState
{
    protected override PerformedActionData_core ConfirmedAnswer => new FinishMarkOpponentHandAsSeenPAD(CurrentPlayerId);

    private Player? ShownPlayer =>
        (GameModel.Timeline.GetDoneTimelineElementOfExpectedType<MarkOpponentHandAsSeenEAD>(CurrentPlayerId).FirstOrDefault()?.EAD
            as MarkOpponentHandAsSeenEAD)?.Target switch
        {
            { Type: Target.TargetType.Concrete } target => GameModel.GetPlayerWithId(target.Value),
            { Type: Target.TargetType.BattleOpponent } => GameModel.GetBattleOpponent(CurrentPlayerId),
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
        Parent.setupUpperTooltip($"{hand}\n{LanguageManager.GetLocalized("LKey_Confirm To Continue")}", 0, CurrentPlayerId);
        if (!IsNewQuestion)
            return;
        MakeRoomForCardsWindow();
        CardsWindow.OpenHand(shown);
    }
}

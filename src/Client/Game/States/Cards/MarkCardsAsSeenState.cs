/*
 * Answers by itself if there is an only step, and otherwise opens the opponent's hand and waits
 * for the confirmation, which needs no pick.
 */
namespace Client;

/// <summary>Shows an opponent's hand until the player has seen enough.</summary>
public sealed class MarkCardsAsSeenState : CardsWindowState
{
    protected override PerformedActionData_core ConfirmedAnswer => new FinishMarkOpponentHandAsSeenPAD(CurrentPlayerId);

    public override bool ShouldUpperHintBeRefreshedNow() => false;

    protected override void RefreshState()
    {
        if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
            return;
        }

        var shown = GameModel.GetPlayerWhoseHandIsShown(CurrentPlayerId)!;
        var hand = OverviewAndSelectCardsWindow.GetCaptionOfHand(shown);
        Parent.setupUpperTooltip($"{hand}\n{LanguageManager.GetLocalized("LKey_Confirm To Continue")}", 0, CurrentPlayerId);
        // The hint is written at each refresh, but the window opens only for a new question, so
        // that a refresh doesn't open it again.
        if (!IsNewQuestion)
            return;
        MakeRoomForCardsWindow();
        CardsWindow.OpenHand(shown);
    }
}

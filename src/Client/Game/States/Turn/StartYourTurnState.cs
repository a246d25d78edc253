/*
 * Opens the turn banner for each new question and answers with the only step once the banner
 * reports its close.
 */
namespace Client;

/// <summary>Shows the banner of the turn; the turn begins when it closes.</summary>
public sealed class StartYourTurnState : GameplayControllerState
{
    private YourTurnWindow Banner => ViewControllersManager.YourTurnWindow;

    protected override void OnEnter() =>
        Listen<Action>(handler => Banner.OnWindowClose += handler, handler => Banner.OnWindowClose -= handler, OnYourTurnPopupClose);

    protected override void RefreshState()
    {
        if (!IsNewQuestion)
            return;
        RefreshHand();
        HoldDecision();
        // Otherwise Open would take a repeated player id for the same turn and show no banner.
        Banner.ResetCurrentPlayerId();
        Banner.Open(LocalPlayerId);
    }

    private void OnYourTurnPopupClose()
    {
        // A start position banner raises this event too, so the question is checked first.
        if (Expects<StartYourTurnEAD>() && OnlyStep is { } start)
            AnswerAutomatically(start);
    }
}

namespace Client;

/// <summary>Fetches the card that an effect names from deck or discard pile, and lets it fly into the hand.</summary>
public sealed class DrawCardState : GameplayControllerState
{
    protected override void RefreshState()
    {
        Parent.refreshTooltipBasedOnGameModelState(true);
        var before = GameModel.Players[CurrentPlayerId].cardInHand;
        if (OnlyStep is { } step && PerformAction(step, PerformType_Core.Automatically))
            DecideAfter(GainCards([.. GameModel.Players[CurrentPlayerId].cardInHand.Except(before)]));
    }
}

namespace Client;

/// <summary>Fetches the card that an effect names from deck or discard pile, and lets it fly into the hand.</summary>
public sealed class DrawCardState : GameplayControllerState
{
    protected override void RefreshState()
    {
        parent.refreshTooltipBasedOnGameModelState(true);
        var before = gameModel.Players[currentPlayerId].cardInHand;
        if (performAction(new GetSpecificCardsFromDeckAndDiscardPAD(currentPlayerId), PerformType_Core.Automatically))
            DecideAfter(GainCards([.. gameModel.Players[currentPlayerId].cardInHand.Except(before)]));
    }
}

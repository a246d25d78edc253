namespace Client;

/// <summary>Lets the cards that come back from the discard pile fly into the hand.</summary>
public sealed class TakeCardsFromDiscardState : GameplayControllerState
{
    protected override void RefreshState()
    {
        if (Expects<TakeCardsFomDiscardEAD>(out var take) && OnlyStep is { } step && PerformAction(step, PerformType_Core.Automatically))
            DecideAfter(GainCards(take.Cards));
    }
}

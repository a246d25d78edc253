namespace Orvane.Logic;

/// <summary>Lets the player put the cards turned over back on his draw pile.</summary>
public sealed class SelectCardFromRevealToPutBackTriggerEAD(int ownerId, DeckSide deckSide) : ExpectedActionData_core(ownerId)
{
    public DeckSide DeckSide { get; private set; } = deckSide;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DeckSide = f.Value(nameof(DeckSide), DeckSide);
    }
}

public sealed class SelectCardFromRevealToPutBackTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectCardFromRevealToPutBackTriggerPAD(SelectCardFromRevealToPutBackTriggerPAD pad)
    {
        // One choice for each card, so the player decides on their order.
        var side = Answered<SelectCardFromRevealToPutBackTriggerEAD>().DeckSide;
        for (var i = Players[pad.OwnerPlayerId].Deck.CardsRevealed.Count; i > 0; i--)
            Timeline.AddEAD(new SelectCardFromRevealToPutBackEAD(pad.OwnerPlayerId, side));
        return ActionStatus_core.Ok;
    }
}

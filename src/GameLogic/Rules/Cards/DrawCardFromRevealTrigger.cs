/*
 * Adds a separate DrawCardFromRevealEAD for each card the player may take, so that each is
 * answered with its own card.
 */
namespace Orvane.Logic;

/// <summary>Lets the player take some of the cards turned over.</summary>
public sealed class DrawCardFromRevealTriggerEAD(int howManyMax, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int HowManyMax { get; private set; } = howManyMax;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyMax = f.Value(nameof(HowManyMax), HowManyMax);
    }
}

public sealed class DrawCardFromRevealTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DrawCardFromRevealTriggerPAD(DrawCardFromRevealTriggerPAD pad)
    {
        // Counted when this is performed, so the cards have to be turned over beforehand, as in
        // the list of AddLookAtTopCards.
        var revealed = Players[pad.OwnerPlayerId].Deck.CardsRevealed.Count;
        // With HowManyMax 2, five revealed cards give two actions and one card gives one, so the
        // actions never outnumber the cards.
        for (var i = Math.Min(Answered<DrawCardFromRevealTriggerEAD>().HowManyMax, revealed); i > 0; i--)
            Timeline.AddEAD(new DrawCardFromRevealEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}

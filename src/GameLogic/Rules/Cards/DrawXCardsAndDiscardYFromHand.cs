/*
 * Splits one effect into single draws and single put-back choices for the same player, added to
 * the timeline as separate actions.
 */
namespace Orvane.Logic;

/// <summary>Draws some cards, then puts some from the hand back on the draw pile.</summary>
public sealed class DrawXCardsAndDiscardYFromHandEAD(int howManyCardsToDraw, int howManyCardsToDiscard, int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public int HowManyCardsToDraw { get; private set; } = howManyCardsToDraw;
    /// <summary>
    /// Despite the name, these cards go back on top of the draw pile, not to the discard pile.
    /// </summary>
    public int HowManyCardsToDiscard { get; private set; } = howManyCardsToDiscard;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardsToDraw = f.Value(nameof(HowManyCardsToDraw), HowManyCardsToDraw);
        HowManyCardsToDiscard = f.Value(nameof(HowManyCardsToDiscard), HowManyCardsToDiscard);
    }
}

public sealed class DrawXCardsAndDiscardYFromHandPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DrawXCardsAndDiscardYFromHandPAD(DrawXCardsAndDiscardYFromHandPAD pad)
    {
        var expected = Answered<DrawXCardsAndDiscardYFromHandEAD>();
        // The put-back choices are added before the draws, although the draws are meant to be
        // played first. The result depends on how the timeline orders what is added, so don't swap
        // the two steps.
        for (var i = 0; i < expected.HowManyCardsToDiscard; i++)
            Timeline.AddEAD(new SelectCardFromHandToPutBackEAD(DeckSide.Top, pad.OwnerPlayerId));
        AddDraws(pad.OwnerPlayerId, expected.HowManyCardsToDraw);
        return ActionStatus_core.Ok;
    }
}

/*
 * Lets a player name one card of his revealed pile, checks that it lies there, and moves it to his
 * hand.
 */
namespace Orvane.Logic;

/// <summary>The card turned over that goes to the hand.</summary>
public sealed class DrawCardFromRevealEAD(int ownerId) : ExpectedActionData_core(ownerId);

public sealed class DrawCardFromRevealPAD(CardID cardID, int ownerId) : PerformedActionData_core(ownerId)
{
    public CardID CardID { get; private set; } = cardID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        CardID = f.Value(nameof(CardID), CardID);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// Lying in the pile is the whole test; how many cards may be taken is settled by how many of
    /// these actions the trigger adds.
    /// </summary>
    internal ActionStatus_core isActionLegal_DrawCardFromRevealPAD(DrawCardFromRevealPAD pad) =>
        IsIn(CardHolderType.ReviledPile, pad.CardID, pad.OwnerPlayerId);

    internal ActionStatus_core performAction_DrawCardFromRevealPAD(DrawCardFromRevealPAD pad)
    {
        MoveCardWithRAD(pad.CardID, pad.OwnerPlayerId, CardHolderType.ReviledPile, CardHolderType.Hand);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// A card that is found has an index of 0 or more, so the first one of a pile counts too.
    /// </summary>
    private ActionStatus_core IsIn(CardHolderType holder, CardID card, int playerID) =>
        Players[playerID].GetCardIndex(holder, card) >= 0 ? ActionStatus_core.Ok : ActionStatus.CardNotAtList;
}

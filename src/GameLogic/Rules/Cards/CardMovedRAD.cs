/*
 * Records a card's move between two places of one player, so that undo can reverse it.
 * MoveCardWithRAD makes the record after the move, with the index the card had before. Undoing
 * takes the card out of To and puts it back into From.
 */
namespace Orvane.Logic;

/// <summary>A card went from one pile or hand of a player to another.</summary>
public sealed class CardMovedRAD(CardHolderType from, CardHolderType to, CardID card, int playerID, int fromIndex) : ResultActionData_core
{
    public CardID Card { get; private set; } = card;
    public int PlayerID { get; private set; } = playerID;
    public CardHolderType From { get; private set; } = from;
    public CardHolderType To { get; private set; } = to;

    /// <summary>Where it lay before; -1 puts it back at the end.</summary>
    public int FromIndex { get; private set; } = fromIndex;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        From = f.Value(nameof(From), From);
        To = f.Value(nameof(To), To);
        FromIndex = f.Value(nameof(FromIndex), FromIndex);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_CardMovedRAD(CardMovedRAD rad)
    {
        var player = Players[rad.PlayerID];
        var status = player.RemoveCardFromStack(rad.To, rad.Card);
        if (status != ActionStatus_core.Ok)
            return status;
        // Reached only once the card is out of To, so a failed removal inserts nothing. Index 2
        // makes it the third card again; -1 turns into the count, which is the end.
        player.InsertToStack(rad.From, rad.Card, rad.FromIndex >= 0 ? rad.FromIndex : player.GetStack(rad.From).Count);
        return status;
    }
}

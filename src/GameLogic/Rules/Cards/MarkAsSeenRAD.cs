/*
 * Remembers which players newly saw a card, so that undo can take back just that knowledge.
 */
namespace Orvane.Logic;

/// <summary>Players saw a card that they had not seen before.</summary>
public sealed class MarkAsSeenRAD(CardID card, IReadOnlyList<int> seenBy) : ResultActionData_core
{
    public CardID Card { get; private set; } = card;
    public IReadOnlyList<int> SeenBy { get; private set; } = seenBy;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Card = f.Value(nameof(Card), Card);
        SeenBy = f.List(nameof(SeenBy), SeenBy);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_MarkAsSeenRAD(MarkAsSeenRAD rad)
    {
        // SeenBy must hold new viewers only: if player 1 already knew the card and just 0 is
        // listed, undo leaves 1's knowledge alone.
        foreach (var playerID in rad.SeenBy)
            CardManager.UnSeenCard(rad.Card, playerID);
        return ActionStatus_core.Ok;
    }
}

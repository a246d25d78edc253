/*
 * Remembers which card a player's side of the fight held before an effect replaced it, so that
 * undoing can put it back.
 */
namespace Orvane.Logic;

/// <summary>One side of a fight got another card.</summary>
public sealed class SelectedCardChangedRAD(int playerId, CardID cardId) : ResultActionData_core
{
    public int PlayerId { get; private set; } = playerId;

    /// <summary>The card before the change.</summary>
    public CardID CardId { get; private set; } = cardId;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PlayerId = f.Value(nameof(PlayerId), PlayerId);
        CardId = f.Value(nameof(CardId), CardId);
    }
}

public sealed partial class GameModel
{
    /// <summary>
    /// The side is looked up by player, and UnknownError is returned if that player has none. Only
    /// the card's ID is restored; boosts aren't touched.
    /// </summary>
    internal ActionStatus_core undoResult_SelectedCardChangedRAD(SelectedCardChangedRAD rad)
    {
        if (GetFightSideOf(rad.PlayerId) is not { } side)
            return ActionStatus_core.UnknownError;
        side.SelectedCardID = rad.CardId;
        return ActionStatus_core.Ok;
    }
}

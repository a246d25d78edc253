namespace Orvane.Logic;

/// <summary>Takes the card played in the fight back into the hand.</summary>
public sealed class ReturnBattleCardToHandEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class ReturnBattleCardToHandPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ReturnBattleCardToHandPAD(ReturnBattleCardToHandPAD pad)
    {
        // The side keeps its card and value. When the fight ends, the card is no longer there to be discarded.
        if (GetFightSideOf(pad.OwnerPlayerId) is { } side)
            MoveCardFromHolderToHolderWithRad(side.SelectedCardID, CardHolderType.ReviledPile, CardHolderType.Hand);
        return ActionStatus_core.Ok;
    }
}

/*
 * Draws one card for the player and then lets him pick an opponent to rob, or draws a second card
 * if there is nobody to pick.
 */
namespace Orvane.Logic;

/// <summary>Steal from the Rich: draws a card and works out who can be robbed.</summary>
public sealed class StealFromTheRichCardEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class StealFromTheRichCardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StealFromTheRichCardPAD(StealFromTheRichCardPAD pad)
    {
        var opponents = GetOpponentsToChooseFrom(pad.OwnerPlayerId);
        // Which way it goes is settled before the first draw: no opponents means two draws,
        // otherwise one draw and one choice.
        Timeline.AddListOfEAD(
        [
            new DrawCardEAD(pad.OwnerPlayerId),
            opponents.Count == 0
                ? new DrawCardEAD(pad.OwnerPlayerId)
                : new SelectOpponentForStealFromTheRichCardEAD(opponents, pad.OwnerPlayerId),
        ]);
        return ActionStatus_core.Ok;
    }
}

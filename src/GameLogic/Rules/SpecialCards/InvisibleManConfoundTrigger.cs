/*
 * Decides how Confound goes on: an opponent who can discard is given the choice, otherwise the fog
 * may move at once.
 */
namespace Orvane.Logic;

/// <summary>Confound: works out who has to choose.</summary>
public sealed class InvisibleManConfoundTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class InvisibleManConfoundTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_InvisibleManConfoundTriggerPAD(InvisibleManConfoundTriggerPAD pad)
    {
        // No opponent, an empty hand or a defeated opponent all skip the choice, since nobody
        // could discard.
        if (GetBattleOpponent(pad.OwnerPlayerId) is { cardInHand.Count: > 0 } opponent && !isPlayerDefeated(opponent))
            Timeline.AddEAD(new MakeChoiceDiscardOrLetMoveFogsEAD(opponent.Id));
        else
            AddMoveOfAllFogs(Players[pad.OwnerPlayerId]);
        return ActionStatus_core.Ok;
    }
}

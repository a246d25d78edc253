/*
 * Reads the boost printed on the opponent's selected card and queues a rise of the owner's value
 * by it. The legality check asks for an opposing side, which the perform step then relies on
 * without testing again.
 */
namespace Orvane.Logic;

/// <summary>Raises the value by the boost of the opponent's card.</summary>
public sealed class IncreaseCurrentCombatValueByOpponentBoostEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class IncreaseCurrentCombatValueByOpponentBoostPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_IncreaseCurrentCombatValueByOpponentBoostPAD(
        IncreaseCurrentCombatValueByOpponentBoostPAD pad) =>
        GetFightSideAgainst(pad.OwnerPlayerId) is null ? ActionStatus_core.Unknown : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_IncreaseCurrentCombatValueByOpponentBoostPAD(IncreaseCurrentCombatValueByOpponentBoostPAD pad)
    {
        // GetBoostOf never goes below 0, so a card without a boost queues a rise of 0. The source
        // is the owner's own card, not the opponent's.
        Timeline.AddEAD(
            new IncreaseCurrentCombatValueEAD(pad.OwnerPlayerId, GetBoostOf(GetFightSideAgainst(pad.OwnerPlayerId)!.SelectedCardID),
            CombatValueChangerSourceType.CardEffect, GetFightSideOf(pad.OwnerPlayerId)?.SelectedCardID ?? CardID.Invalid));
        return ActionStatus_core.Ok;
    }
}

/*
 * Queues the choice whether to swap, but only if the owner has a side in the fight and the
 * opponent's card has both a value and a boost. Otherwise it answers Ok and the player isn't
 * asked.
 */
namespace Orvane.Logic;

/// <summary>Lets the player swap value and boost of the opponent's card.</summary>
public sealed class MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class MakeChoiceToSwapOpponentsCardValueAndBoostTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// The test for -1 has to stay ahead of the choice: once SwapValues is chosen, the printed
    /// boost is used unchecked, and a missing one would set the value to -1.
    /// </summary>
    internal ActionStatus_core performAction_MakeChoiceToSwapOpponentsCardValueAndBoostTriggerPAD(
        MakeChoiceToSwapOpponentsCardValueAndBoostTriggerPAD pad)
    {
        // -1 stands for a value that the card doesn't have.
        if (GetFightSideOf(pad.OwnerPlayerId) is null
            || CardManager.GetCardWithIdOrNULL(GetFightSideAgainst(pad.OwnerPlayerId)?.SelectedCardID ?? CardID.Invalid)
                is not { PrintedValue: not -1, PrintedBoostValue: not -1 })
            return ActionStatus_core.Ok;
        Timeline.AddEAD(WithCardSource(
            new MakeChoiceToSwapOpponentsCardPrintedAndBoostValuesEAD(pad.OwnerPlayerId),
            Answered<MakeChoiceToSwapOpponentsCardValueAndBoostTriggerEAD>()));
        return ActionStatus_core.Ok;
    }
}

/*
 * Ends the running movement, whether of fighters or of fog tokens. The updater adds the offer to
 * the menu while no fighter or token is chosen, so one that is still moving has to finish first.
 * Performing records the movement, clears it, and for fighters also moves the boost cards from the
 * revealed pile to the discard pile.
 */
namespace Orvane.Logic;

/// <summary>Ends a movement, of fighters or of fog tokens.</summary>
public sealed class FinishCurrentMovementEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class FinishCurrentMovementPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_FinishCurrentMovementEAD(List<ExpectedActionData_core> list)
    {
        if (list.ListHasAnyEADOfType<FinishCurrentMovementEAD>())
            return false;
        if (list.ListHasAnyEADOfType<ContinueMovementEAD>() && CurrentMovementData is { CurrentFighterData: null } movement)
            list.Add(new FinishCurrentMovementEAD(movement.PlayerID));
        else if (list.ListHasAnyEADOfType<ContinueFogMovementEAD>() && CurrentFogMovementData is { CurrentFogData: null } fogMovement)
            list.Add(new FinishCurrentMovementEAD(fogMovement.PlayerID));
        else
            return false;
        return true;
    }

    internal ActionStatus_core performAction_FinishCurrentMovementPAD(FinishCurrentMovementPAD pad)
    {
        if (CurrentMovementData is { } movement)
        {
            // The record takes the movement before the field is cleared, as the undo restores it
            // from there.
            Timeline.AddRADToCurrentAction(new FinishMovementRAD(movement));
            foreach (var card in movement.CardsUsedToBoost)
                MoveCardWithRAD(card, movement.PlayerID, CardHolderType.ReviledPile, CardHolderType.DiscardPile);
            CurrentMovementData = null;
        }
        else if (CurrentFogMovementData is { } fogMovement)
        {
            Timeline.AddRADToCurrentAction(new FinishFogMovementRAD(fogMovement));
            CurrentFogMovementData = null;
        }

        // With neither movement running, nothing changes and the result is still Ok.
        return ActionStatus_core.Ok;
    }
}

/*
 * Closes a turn and lays out the next. Too large a hand calls for a discard and a second
 * confirmation; otherwise the turn passes on and a full new turn is added, ending in its own
 * confirmation.
 */
namespace Orvane.Logic;

/// <summary>The end of a turn, confirmed by its player; more than seven cards in hand are discarded first.</summary>
public sealed class ConfirmEndTurnEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmEndTurnPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_ConfirmEndTurnPAD(ConfirmEndTurnPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        var hand = player.cardInHand;
        if (hand.Count > LogicConst.MaxCards && !isPlayerDefeated(player))
        {
            // The discard has to be answered before the repeated confirmation, which would
            // otherwise meet the same full hand again. Nine cards with a limit of seven mean two
            // to discard.
            Timeline.AddEAD(Answered<ConfirmEndTurnEAD>());
            Timeline.AddEAD(new SelectCardToDiscardEAD(
                hand, hand.Count - LogicConst.MaxCards, CardHolderType.Hand, pad.OwnerPlayerId, maySkip: false));
            return ActionStatus_core.Ok;
        }

        // Has to run before the next line, while TurnOwnerPlayerId still holds the old owner.
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(TurnOwnerPlayerId, pad.OwnerPlayerId));
        moveTurnOwnerPlayerIdToNextPlayerOnPlayersList();
        Timeline.AddListOfEAD(ListOfActionsForNewTurn());
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Reads TurnOwnerPlayerId, so call it only after the turn has passed on.
    /// </summary>
    private List<ExpectedActionData_core> ListOfActionsForNewTurn() =>
    [
        new StartYourTurnEAD(TurnOwnerPlayerId, UndoStateType_core.CanNotBeUndo),
        new StartActionEAD(TurnOwnerPlayerId),
        new EndActionEAD(TurnOwnerPlayerId),
        new StartActionEAD(TurnOwnerPlayerId),
        new EndActionEAD(TurnOwnerPlayerId),
        new EndYourTurnEAD(TurnOwnerPlayerId),
        new ConfirmEndTurnEAD(TurnOwnerPlayerId),
    ];
}

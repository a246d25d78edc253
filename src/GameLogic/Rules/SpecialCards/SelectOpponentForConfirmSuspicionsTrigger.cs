/*
 * Adds the choice of an opponent for Confirm Suspicion, with the candidates looked up as this step
 * runs. An empty list is passed on as well; the only legal answer to it is then -1.
 */
namespace Orvane.Logic;

/// <summary>Confirm Suspicion: works out which opponents can be chosen.</summary>
public sealed class SelectOpponentForConfirmSuspicionsTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectOpponentForConfirmSuspicionsTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectOpponentForConfirmSuspicionsTriggerPAD(SelectOpponentForConfirmSuspicionsTriggerPAD pad)
    {
        Timeline.AddEAD(new SelectOpponentForConfirmSuspicionsEAD(pad.OwnerPlayerId, GetOpponentsToChooseFrom(pad.OwnerPlayerId)));
        return ActionStatus_core.Ok;
    }
}

/*
 * Takes the player's remaining actions out of what is expected. EndYourTurnEAD is left alone, so
 * the turn still closes in the usual way.
 */
namespace Orvane.Logic;

/// <summary>Ends the turn at once; the actions left are lost.</summary>
public sealed class EndYourTurnEarlyEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class EndYourTurnEarlyPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_EndYourTurnEarlyPAD(EndYourTurnEarlyPAD pad)
    {
        // Has to be counted before the moves below, which take these same expectations away.
        var actionsLeft = Timeline.GetExpectedTimelineElementOfExpectedType<StartActionEAD>(pad.OwnerPlayerId).Count;
        Timeline.AddRADToCurrentAction(new EndYourTurnEarlyRAD(actionsLeft, pad.OwnerPlayerId));
        Timeline.MoveExpectedActionsToDone<StartActionEAD>(pad.OwnerPlayerId);
        Timeline.MoveExpectedActionsToDone<EndActionEAD>(pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }
}

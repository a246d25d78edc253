namespace Orvane.Logic;

/// <summary>Restless Spirits: works out the spaces in the sidekick's zone.</summary>
public sealed class RestlessSpiritsTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RestlessSpiritsTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RestlessSpiritsTriggerPAD(RestlessSpiritsTriggerPAD pad)
    {
        if (Players[pad.OwnerPlayerId].SideKicks is not [{ PlacesOnBoard: [var place, ..] }, ..])
            return ActionStatus_core.Ok;
        // A second space has to follow, so one behind closed doors is no start.
        var spaces = Board.GetFieldsOfType(Board.Fields[place]).FindAll(field => GetNeighboursOf(field.Id).Count > 0);
        if (spaces.Count > 0)
        {
            Timeline.AddListOfEAD(
            [
                new RestlessSpiritsSelectSpaceEAD(pad.OwnerPlayerId, spaces.ConvertAll(field => field.Id)),
                new RestlessSpiritsDrawCardTriggerEAD(pad.OwnerPlayerId),
            ]);
        }

        return ActionStatus_core.Ok;
    }
}

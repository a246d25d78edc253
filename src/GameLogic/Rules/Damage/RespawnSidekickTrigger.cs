/*
 * Offers one sidekick's return, on a free space that GetFieldsOfType gives for the space of the
 * player's first hero. Nothing is offered if that hero is down or off the board, if no sidekick is
 * missing, or if no such space is free.
 */
namespace Orvane.Logic;

/// <summary>Works out which defeated sidekick can return, and where.</summary>
public sealed class RespawnSidekickTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RespawnSidekickTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RespawnSidekickTriggerPAD(RespawnSidekickTriggerPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // A sidekick is picked for being off the board, whether or not it is alive, and the first
        // in the list wins.
        if (player.Heroes[0] is not { IsAlive: true, PlacesOnBoard: [var place, ..] }
            || player.SideKicks.FirstOrDefault(sidekick => !sidekick.IsOnBoard) is not { } fallen)
            return ActionStatus_core.Ok;

        var places = new List<int>();
        foreach (var field in Board.GetFieldsOfType(Board.Fields[place]))
        {
            if (!field.IsOccupied)
                places.Add(field.Id);
        }

        if (places.Count > 0)
            Timeline.AddEAD(new RespawnSidekickEAD(fallen.fighterID, places, pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}

/*
 * Accepts the jump only while the player's first hero stands on a space with one of the player's
 * fog tokens.
 */
namespace Orvane.Logic;

/// <summary>The player is content with where the hero has jumped.</summary>
public sealed class ConfirmTeleportToFogEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class ConfirmTeleportToFogPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_ConfirmTeleportToFogPAD(ConfirmTeleportToFogPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // A hero without a place on the board fails too, since Any is false for an empty list.
        return player.Heroes[0].PlacesOnBoard.Any(field => HasFogTokenOn(player, field))
            ? ActionStatus_core.Ok
            : ActionStatus_core.NotAllConditionWereFullfilled;
    }
}

/*
 * Gives the player one draw for each point of damage dealt in the current fight.
 */
namespace Orvane.Logic;

/// <summary>Draws a card for each damage dealt in the fight.</summary>
public sealed class DrawCardsBasedOnDamageDealtEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class DrawCardsBasedOnDamageDealtPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DrawCardsBasedOnDamageDealtPAD(DrawCardsBasedOnDamageDealtPAD pad)
    {
        // Damage of 3 gives three draws; without a current fight the amount counts as 0 and none
        // are added.
        AddDraws(pad.OwnerPlayerId, CurrentFightInfo?.DealtDamage ?? 0);
        return ActionStatus_core.Ok;
    }
}

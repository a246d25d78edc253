/*
 * Turns the played card into a question for its player: performing the trigger adds the target
 * selection, with the candidates read from the board at that moment, so whatever earlier steps
 * changed is already reflected.
 */
namespace Orvane.Logic;

/// <summary>Ravening Seduction: works out who can be lured.</summary>
public sealed class RaveningSeductionCardTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class RaveningSeductionCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RaveningSeductionCardTriggerPAD(RaveningSeductionCardTriggerPAD pad)
    {
        Timeline.AddEAD(new SelectTargetForRaveningSeductionEAD(pad.OwnerPlayerId, GetAllFightersOnBoard()));
        return ActionStatus_core.Ok;
    }
}

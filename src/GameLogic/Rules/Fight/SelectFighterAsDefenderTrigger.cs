/*
 * Offers the opponents within the attacker's reach as targets. It reads the Attacker side of
 * CurrentFightInfo, so it can run only after SelectFighterAsAttacker has filled it.
 */
namespace Orvane.Logic;

/// <summary>Works out whom the attacker can reach.</summary>
public sealed class SelectFighterAsDefenderTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectFighterAsDefenderTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SelectFighterAsDefenderTriggerPAD(SelectFighterAsDefenderTriggerPAD pad)
    {
        Timeline.AddEAD(new SelectFighterAsDefenderEAD(GetDefendersInRange(CurrentFightInfo!.Attacker!.FighterID), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}

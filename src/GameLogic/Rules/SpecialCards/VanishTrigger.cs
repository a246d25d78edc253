/*
 * Puts the steps of Vanish into one list: the turn ends early, the hero is taken off the board,
 * and health is recovered.
 */
namespace Orvane.Logic;

/// <summary>Vanish: the Invisible Man leaves the board.</summary>
public sealed class VanishTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class VanishTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_VanishTriggerPAD(VanishTriggerPAD pad)
    {
        List<ExpectedActionData_core> steps = [new EndYourTurnEarlyEAD(pad.OwnerPlayerId)];
        // Without a hero there is no fighter to remove, so that step is left out while the other
        // two stay.
        if (GetHeroOfPlayerID(pad.OwnerPlayerId) is { } hero)
            steps.Add(new RemoveFighterFromBoardEAD(hero.fighterID));
        steps.Add(new RecoverHealthTriggerEAD(pad.OwnerPlayerId, LogicConst.VanishRecoverHealth, HealthRecoveryTarget.YourFirstAliveHero));
        Timeline.AddListOfEAD(steps);
        return ActionStatus_core.Ok;
    }
}

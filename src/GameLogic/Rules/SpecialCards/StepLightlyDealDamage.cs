/*
 * Picks the amount of damage by whether the player is on the fog and aims it at whoever is beside
 * his own hero.
 */
namespace Orvane.Logic;

/// <summary>Step Lightly: damage that counts more from the fog.</summary>
public sealed class StepLightlyDealDamageEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class StepLightlyDealDamagePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StepLightlyDealDamagePAD(StepLightlyDealDamagePAD pad)
    {
        // Looked up as this step runs, so an earlier move counts; from here on the amount is
        // fixed.
        var isOnFog = InvisibleManIsOnTheFog.IsOnTheFog(pad.OwnerPlayerId, this);
        Timeline.AddEAD(new DealDamageTriggerEAD(
            new Damage(isOnFog ? LogicConst.StepLightlyDamageFromFog : LogicConst.StepLightlyDamage),
            new Target(Target.TargetType.AdjacentToOwnerHero, 0), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}

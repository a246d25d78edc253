namespace Orvane.Logic;

/// <summary>Step Lightly: damage that counts more from the fog.</summary>
public sealed class StepLightlyDealDamageEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class StepLightlyDealDamagePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StepLightlyDealDamagePAD(StepLightlyDealDamagePAD pad)
    {
        const int damageFromFog = 3;
        const int damageOtherwise = 1;
        Timeline.AddEAD(new DealDamageTriggerEAD(
            new Damage(InvisibleManIsOnTheFog.IsOnTheFog(pad.OwnerPlayerId, this) ? damageFromFog : damageOtherwise),
            new Target(Target.TargetType.AdjacentToOwnerHero, 0), pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }
}

/*
 * Offers a maneuver wherever a StartActionEAD is open, and turns the chosen one into a list of
 * further actions. That list holds the card draw and then the movement trigger, with damage to the
 * hero in front when the player's personality is Hyde. In tutorial mode nothing is queued.
 */
namespace Orvane.Logic;

/// <summary>A maneuver: draw a card, then move your fighters.</summary>
public sealed class StartManeuverEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class StartManeuverPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_StartManeuverEAD(List<ExpectedActionData_core> list)
    {
        // An offer that is already there is not doubled, and true is returned only when the list
        // has grown.
        if (!list.ListHasAnyEADOfType<StartActionEAD>() || list.ListHasAnyEADOfType<StartManeuverEAD>())
            return false;
        list.Add(new StartManeuverEAD(TurnOwnerPlayerId));
        return true;
    }

    internal ActionStatus_core performAction_StartManeuverPAD(StartManeuverPAD pad)
    {
        // A tutorial brings its own steps.
        if (IsTutorialMode)
            return ActionStatus_core.Ok;

        var player = Players[pad.OwnerPlayerId];
        var expecteds = new List<ExpectedActionData_core>();
        // For a player without the component the comparison is with null, so it fails and no
        // damage is queued.
        if (player.GetFirstComponentOfType<JekyllAndHydeAbilityPlayerComponent>()?.Personality == JekyllAndHydePersonality.Hyde)
        {
            var hyde = player.Heroes[0].fighterID;
            expecteds.Add(new DealDamageEAD(
                LogicConst.HydeSpecialAbilityDaage, hyde, new DamageSource(DamageSource.DamageSourceType.Game, hyde), player.Id));
        }

        expecteds.Add(new DrawCardEAD(player.Id));
        // The list of fighters can stay empty because GetFightersToMove reads it only for
        // Concrete, not for YourFighter. The move value is worked out here, before the queued draw
        // is performed.
        expecteds.Add(new StartMovementTriggerEAD(
            howManyCardsCanBeUsedToBoost: 1,
            FighterTypeToMove.YourFighter,
            new HowManyMovePoints(HowManyMovePoints.MovePointType.Concrete, GetFighterMoveValue(player)),
            availableFightersIds: [],
            passThroughOccupation: false,
            HowManyFighters.AnyNumber,
            canUseDoors: true,
            player.Id));
        Timeline.AddListOfEAD(expecteds);
        return ActionStatus_core.Ok;
    }
}

/*
 * Moves the chosen fighter, in as many separate steps as its points allow. The updater computes
 * the reach and offers it, the legality check compares the target with that offer, and performing
 * places the fighter, pays for the distance and adds a ContinueMovementEAD, from which the next
 * offer is computed with the points left. Moves holds the steps in order, so the undo takes back
 * the last one.
 */
namespace Orvane.Logic;

/// <summary>Moves the chosen fighter to a space in reach; what is left of its points may be used for further moves.</summary>
public sealed class MoveFighterEAD(IReadOnlyList<int> fields, IReadOnlyList<int> range, int ownerId) : ReachEAD(fields, range, ownerId);

public sealed class MoveFighterPAD(int target, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_MoveFighterEAD(List<ExpectedActionData_core> list)
    {
        if (CurrentMovementData is not { CurrentFighterData: { } move } movement
            || list.GetEADOfType<ContinueMovementEAD>() is not { } menu || list.ListHasAnyEADOfType<MoveFighterEAD>()
            || GetFighterOfId(move.fighterID) is not { } fighter)
        {
            return false;
        }

        var reach = GenerateMoveFighterData(
            fighter, movement.PassThroughOpponent, movement.HowManyMovePoints.type, move.MovesLeft, BreadthFirstSearch.DoorMode.BlockMove);
        list.Add(WithAbilitySource(new MoveFighterEAD(reach.Fields, reach.RangeList, movement.PlayerID), menu));
        return true;
    }

    internal ActionStatus_core isActionLegal_MoveFighterPAD(MoveFighterPAD pad)
    {
        if (CurrentMovementData?.CurrentFighterData is not { } move || GetFighterOfId(move.fighterID) is not { } fighter)
            return ActionStatus.NULLInput;
        if (!Expected<MoveFighterEAD>(pad).Fields.Contains(pad.Target))
            return ActionStatus.FieldNotInRange;
        // The reach can include the space on which the fighter stands, so that target has to be
        // refused here.
        return fighter.PlacesOnBoard.Contains(pad.Target) ? ActionStatus.MoveToStartField : ActionStatus_core.Ok;
    }

    internal ActionStatus_core performAction_MoveFighterPAD(MoveFighterPAD pad)
    {
        var offer = Answered<MoveFighterEAD>();
        var move = CurrentMovementData!.CurrentFighterData!;
        var fighter = GetFighterOfId(move.fighterID)!;
        // The step must be noted before PlaceFighter, because its start is read from where the
        // fighter stands now.
        move.Moves = move.Moves.Add(new MovementMoveDetails(move.fighterID, fighter.PlacesOnBoard[0], pad.Target));
        PlaceFighter(fighter, [pad.Target]);
        PayForStep(fighter, offer.DistanceTo(pad.Target));
        Timeline.AddEAD(WithAbilitySource(new ContinueMovementEAD(pad.OwnerPlayerId), offer));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_MoveFighterPAD(MoveFighterPAD pad)
    {
        var move = CurrentMovementData!.CurrentFighterData!;
        var fighter = GetFighterOfId(move.fighterID)!;
        var step = (MovementMoveDetails)move.Moves[^1];
        move.Moves = move.Moves.RemoveAt(move.Moves.Count - 1);
        PlaceFighter(fighter, [step.startFieldId]);
        // The distance is looked up in the offer that the step answered, so the refund matches: a
        // step of 3 that took MovesLeft from 4 to 1 brings it back to 4.
        PayForStep(fighter, -Answered<MoveFighterEAD>().DistanceTo(step.endFieldId));
        return ActionStatus_core.Ok;
    }

    /// <summary>Only movements that count steps take them from the fighter's points. A negative distance gives them back.</summary>
    private void PayForStep(Fighter fighter, int distance)
    {
        var movement = CurrentMovementData!;
        // Other movement types, such as AnySpace, leave MovesLeft as it is. The distance that
        // Bigfoot travelled is counted below whatever the type.
        if (movement.HowManyMovePoints.type is HowManyMovePoints.MovePointType.Concrete or HowManyMovePoints.MovePointType.Invalid)
            movement.CurrentFighterData!.MovesLeft -= distance;
        if (fighter is { FighterCharacter: FighterCharacterType.Bigfoot, Type: FighterType.Hero })
            BattleTrackedStats.BigfootCurentTurnTraveledDistance += distance;
    }
}

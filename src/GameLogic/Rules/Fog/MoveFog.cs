/*
 * Moves the fog token in hand by one choice of space, which may cover several steps. The offer is
 * made from GenerateMoveFogData and keeps the distance of each space, which is the price of going
 * there. Performing appends a step to CurrentFogData, shifts the token, pays, and opens the menu
 * again, so a token can move repeatedly until its move is ended. Undo pops the last step and pays
 * the same distance back.
 */
namespace Orvane.Logic;

/// <summary>Moves the chosen fog token to a space in reach.</summary>
public sealed class MoveFogEAD(IReadOnlyList<int> fields, IReadOnlyList<int> range, int ownerId) : ReachEAD(fields, range, ownerId);

public sealed class MoveFogPAD(int target, int ownerId) : PerformedActionData_core(ownerId)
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
    internal bool updateExpectedActionsList_MoveFogEAD(List<ExpectedActionData_core> list)
    {
        // Needs a token in hand and an open menu. The check for a MoveFogEAD already in the list
        // keeps the offer from being added twice.
        if (CurrentFogMovementData is not { CurrentFogData: { } move } movement
            || list.GetEADOfType<ContinueFogMovementEAD>() is not { } menu || list.ListHasAnyEADOfType<MoveFogEAD>()
            || FindToken(move.Fog) is not { } fog)
        {
            return false;
        }

        var reach = GenerateMoveFogData(fog, movement.HowManyMovePoints.type, move.MovesLeft);
        list.Add(WithAbilitySource(new MoveFogEAD(reach.Fields, reach.RangeList, movement.PlayerID), menu));
        return true;
    }

    /// <summary>Where steps are counted, a token may also stay on its space.</summary>
    internal ActionStatus_core isActionLegal_MoveFogPAD(MoveFogPAD pad)
    {
        if (CurrentFogMovementData?.CurrentFogData is not { } move || FindToken(move.Fog) is not { } fog)
            return ActionStatus.NULLInput;
        // The reach leaves out spaces with fog, and so the token's own space, which is therefore
        // let through separately.
        if (!Expected<MoveFogEAD>(pad).Fields.Contains(pad.Target) && pad.Target != fog.FieldId)
            return ActionStatus.FieldNotInRange;
        // Under the two types without counted steps, the token's own space is refused here, since
        // the token itself occupies it.
        var isBarred = CurrentFogMovementData.HowManyMovePoints.type switch
        {
            HowManyFogMovePoints.MovePointType.AnyUnoccupiedSpace => IsOccupiedByFogAndFighter(pad.Target),
            HowManyFogMovePoints.MovePointType.AnySpace => IsOccupiedByFog(pad.Target),
            _ => false,
        };
        return isBarred ? ActionStatus.FieldIsOccupied : ActionStatus_core.Ok;
    }

    internal ActionStatus_core performAction_MoveFogPAD(MoveFogPAD pad)
    {
        var offer = Answered<MoveFogEAD>();
        var move = CurrentFogMovementData!.CurrentFogData!;
        var start = FindToken(move.Fog)!.Value.FieldId;
        // Recorded before PutMovingFog replaces move.Fog, so the step keeps the token as it lay at
        // its start.
        move.Moves = move.Moves.Add(new MovementFogMoveDetails(move.Fog, start, pad.Target));
        PutMovingFog(move, pad.Target);
        PayForFogStep(offer.DistanceTo(pad.Target));
        Timeline.AddEAD(WithAbilitySource(new ContinueFogMovementEAD(pad.OwnerPlayerId), offer));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_MoveFogPAD(MoveFogPAD pad)
    {
        var move = CurrentFogMovementData!.CurrentFogData!;
        var step = (MovementFogMoveDetails)move.Moves[^1];
        move.Moves = move.Moves.RemoveAt(move.Moves.Count - 1);
        PutMovingFog(move, step.StartFieldId);
        // The negated distance refunds the step: with 3 points, a step of 2 leaves 1, and 1 - (-2)
        // gives 3 again.
        PayForFogStep(-Answered<MoveFogEAD>().DistanceTo(step.EndFieldId));
        return ActionStatus_core.Ok;
    }

    private void PutMovingFog(SingleFogMovementData move, int fieldId)
    {
        move.Fog = move.Fog with { FieldId = fieldId };
        MoveFogToken(move.Fog, fieldId);
    }

    private void PayForFogStep(int distance)
    {
        var movement = CurrentFogMovementData!;
        // A space that no way leads to has distance -1, and paying that would add a point. Such
        // spaces are offered only under these two types, where nothing is paid.
        if (movement.HowManyMovePoints.type is not
            (HowManyFogMovePoints.MovePointType.AnySpace or HowManyFogMovePoints.MovePointType.AnyUnoccupiedSpace))
        {
            movement.CurrentFogData!.MovesLeft -= distance;
        }
    }

    /// <summary>The token as it lies now.</summary>
    private Fog? FindToken(Fog fog) =>
        GetPlayerWithId(fog.PlayerId)?.GetFirstComponentOfType<InvisibleManFogComponent>()?.GetCurrentFogById(fog.FogId);
}

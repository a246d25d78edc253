/*
 * Opens a fog movement by turning the answered offer into CurrentFogMovementData, the state that
 * selecting, moving and finishing tokens all share. The ContinueFogMovementEAD added afterwards is
 * the menu to which those choices are attached. Undo drops the state again.
 */
namespace Orvane.Logic;

/// <summary>Opens a movement of fog tokens.</summary>
public sealed class StartFogMovementEAD(
    HowManyFighters howManyFogs, HowManyFogMovePoints howManyMovePoints, IReadOnlyList<Fog> availableFogs, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public HowManyFighters HowManyFogs { get; private set; } = howManyFogs;
    public HowManyFogMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;
    public IReadOnlyList<Fog> AvailableFogs { get; private set; } = availableFogs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyFogs = f.Value(nameof(HowManyFogs), HowManyFogs);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
        AvailableFogs = f.List(nameof(AvailableFogs), AvailableFogs);
    }
}

public sealed class StartFogMovementPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StartFogMovementPAD(StartFogMovementPAD pad)
    {
        var start = Answered<StartFogMovementEAD>();
        // The player who answers becomes the mover, and the later offers go to the PlayerID of
        // this data.
        CurrentFogMovementData = new FogMovementData(pad.OwnerPlayerId, start.HowManyMovePoints, start.AvailableFogs, start.HowManyFogs);
        Timeline.AddEAD(new ContinueFogMovementEAD(pad.OwnerPlayerId));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartFogMovementPAD(StartFogMovementPAD pad)
    {
        // Null means that no movement is in progress, and then the fog choices add nothing to the
        // list.
        CurrentFogMovementData = null;
        return ActionStatus_core.Ok;
    }
}

/*
 * Records the full data of a fog movement that ended, from which undo restores
 * CurrentFogMovementData and GetFogMovedLast learns which tokens moved.
 */
namespace Orvane.Logic;

/// <summary>A movement of fog tokens ended.</summary>
public sealed class FinishFogMovementRAD(FogMovementData fullMovementData) : ResultActionData_core
{
    public FogMovementData FullMovementData { get; private set; } = fullMovementData;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FullMovementData = f.Object(nameof(FullMovementData), FullMovementData);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_FinishFogMovementRAD(FinishFogMovementRAD rad)
    {
        // Play goes on with a copy, so setting its properties leaves the record as it was.
        CurrentFogMovementData = rad.FullMovementData.GetCopy();
        return ActionStatus_core.Ok;
    }
}

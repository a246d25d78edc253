/*
 * Keeps the data of a finished movement of fighters so that its end can be undone.
 */
namespace Orvane.Logic;

/// <summary>A movement of fighters ended.</summary>
public sealed class FinishMovementRAD(MovementData fullMovementData) : ResultActionData_core
{
    public MovementData FullMovementData { get; private set; } = fullMovementData;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FullMovementData = f.Object(nameof(FullMovementData), FullMovementData);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_FinishMovementRAD(FinishMovementRAD rad)
    {
        // A copy becomes the running movement because later steps change that object in place,
        // which would otherwise alter this record.
        CurrentMovementData = rad.FullMovementData.GetCopy();
        return ActionStatus_core.Ok;
    }
}

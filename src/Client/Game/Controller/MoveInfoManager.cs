namespace Client;

/// <summary>The moves that were not made at this screen and wait to be played, first come first served.</summary>
public sealed class MoveInfoManager
{
    private readonly Queue<MoveInfo_core> movesToProceed = new();

    public bool AnyMovesToDoLeft() => movesToProceed.Count > 0;

    public MoveInfoType_core PeekFirstMoveInfoType() =>
        movesToProceed.TryPeek(out var move) ? move.MoveInfoType : MoveInfoType_core.Invalid;

    public MoveInfo_core? GetNextMoveToDo() => movesToProceed.TryDequeue(out var move) ? move : null;

    public void AddMoveToQueue(MoveInfo_core moveInfo) => movesToProceed.Enqueue(moveInfo);
}

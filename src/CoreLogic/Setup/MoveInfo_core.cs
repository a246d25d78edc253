namespace Orvane.Logic.ObjectCore;

/// <summary>Where a move came from.</summary>
public enum MoveInfoType_core { Invalid, AI, Local, NotLocal, Replay }

/// <summary>
/// One move on its way between computer opponent, queue, replay and other devices: the answers of one player in their order.
/// </summary>
public sealed class MoveInfo_core : IDescribed
{
    public int PlayerID { get; set; }
    public List<PerformedActionData_core> Actions { get; set; } = [];
    public MoveInfoType_core MoveInfoType { get; set; }
    public ActionStatus_core ActionStatus { get; set; } = ActionStatus_core.Ok;

    public void Describe(StateFields f)
    {
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        Actions = f.Editable(nameof(Actions), Actions);
        MoveInfoType = f.Value(nameof(MoveInfoType), MoveInfoType);
        ActionStatus = f.Value(nameof(ActionStatus), ActionStatus);
    }
}

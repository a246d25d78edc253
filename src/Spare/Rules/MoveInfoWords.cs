using System.Text;

namespace Spare;

/// <summary>Copies a move on its way between devices, and tells the log of it.</summary>
public static class MoveInfoWords
{
    /// <summary>The copy has its own actions, and starts as a move that went well.</summary>
    public static MoveInfo_core GetCopy(this MoveInfo_core move) => new()
    {
        PlayerID = move.PlayerID,
        Actions = move.Actions.ConvertAll(action => action.GetCopy()),
        MoveInfoType = move.MoveInfoType,
    };

    public static void DebugLog(this MoveInfo_core move, string? header)
    {
        var text = new StringBuilder(header).Append(" MoveInfo: ");
        foreach (var action in move.Actions)
            text.Append(action.GetType().FullName).Append('\n');
        DebugLogger_core.Log(text, DebugLogType.OnlineLogic);
    }
}

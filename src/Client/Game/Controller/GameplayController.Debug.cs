/*
 * Writes the running game's state to the log and flips a door directly on the board; neither
 * method asks for a decision or redraws the screen itself.
 */
namespace Client;

// For a developer to call from the debugger.
public sealed partial class GameplayController
{
    private const int LoggedSteps = 30;

    public void logState()
    {
        if (currentState is not null)
            DebugLogger_core.LogInfo($"Current state: {currentState.GetType().Name}");
        gameModel.Timeline.DebugLogExpected();
        gameModel.Timeline.DebugLastDone(LoggedSteps);
        // Generated for the turn owner, who need not be the local player, so it can differ from
        // ExpectedActionsForLocalPlayer.
        var offered = gameModel.GenerateExpectedActionsList(gameModel.TurnOwnerPlayerId);
        DebugLogger_core.LogInfo(string.Concat(offered.Select(action => $"{action.GetType().Name}, ")));
        // Without online systems the chain gives null, the pattern fails, and only the local model
        // is logged.
        if (_onlineSystemsProvider?.RoomSystem.GameplaySystem?.OnlineGameModelManager.GetOnlineGameModelCopy() is GameModel online)
        {
            DebugLogger_core.LogInfo("Online Model");
            online.Timeline.DebugLogExpected();
        }
    }

    /// <summary>Opens or closes a door past the rules: nothing records it.</summary>
    public void switchDoorState(int id)
    {
        var line = gameModel.Board.Doors[id].BoardLinesWithDoor[0];
        // Any state but Closed turns into Closed.
        gameModel.Board.SetDoorState(line, line.DoorState == DoorState.Closed ? DoorState.Open : DoorState.Closed);
    }
}

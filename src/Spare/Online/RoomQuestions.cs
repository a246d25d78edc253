using OnlineProtocol;

namespace Spare;

/// <summary>Questions about rooms and their games that no window asks at present.</summary>
public static class RoomQuestions
{
    extension(ILobbySystem_core lobby)
    {
        /// <summary>One of the two lists of rooms is there.</summary>
        public bool IsInitialBroadcastCompleted =>
            lobby.IsUserRoomsInitialBroadcastCompleted || lobby.GetCachedLobbyRoomsList().Count > 0;

        public bool IsGameStartedInRoomProps(string? roomId) =>
            (lobby.IsRoomWithIdUserRoom(roomId, out var label) || lobby.DoesRoomWithIdExistAndIsOpenGame(roomId, out label))
            && label.GetLobbyState() >= RoomLobbyState.GameStarted;
    }

    extension(IRoomSystem_core room)
    {
        /// <summary>-1 outside a room.</summary>
        public int GetNumberOfHumanPlayersInRoom() => room.GetNumberOfPlayersInRoom() < 0
            ? -1
            : room.ActorsSystem.GetActorsDataList().Count(actor => actor.PlayerType == PlayerType.Human);

        public bool IsOnlyOneHumanLeft() => room.GetNumberOfHumanPlayersInRoom() == 1;
    }

    extension(IOnlineGameModelManager_core models)
    {
        /// <summary>The server sends no game that has not started.</summary>
        public bool IsGameStartedInGameModel() => models.GetOnlineGameModelCopy() is not null;

        public PlayerType GetPlayerTypeFromInGameId(int inGameId) =>
            models.GetOnlineGameModelCopy()?.GetPlayerType(inGameId) ?? PlayerType.Invalid;
    }
}

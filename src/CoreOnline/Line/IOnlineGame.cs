namespace CoreOnline;

/// <summary>What the online systems must be told about the game that is played. What can't be read is answered as none.</summary>
public interface IOnlineGame
{
    ActorsSystem_core CreateActorsSystem(ServerLine line);

    ActorCustomData_Core? ReadActorData(string json);
    RoomPublicCustomData_Core? ReadRoomData(string json);
    int GetPlaces(RoomPublicCustomData_Core? room);
    bool IsSeated(ActorCustomData_Core? actor, int places);
    bool IsReady(ActorCustomData_Core? actor, int places);

    GameModel_core? ReadModel(string text);
    bool IsOver(GameModel_core model);

    byte[] WriteMove(MoveInfo_core move);
    MoveInfo_core? ReadMove(byte[] data);

    /// <summary>A new model with the move in it; none when the server would refuse it from that player's device.</summary>
    GameModel_core? Judge(GameModel_core model, byte[] move, int playerId, bool isMaster);

    /// <summary>The same for a move that the server has taken.</summary>
    GameModel_core? Replay(GameModel_core model, byte[] move);
}

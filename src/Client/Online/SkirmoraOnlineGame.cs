/*
 * Translates between the general online types and this game's own. The readers of actor, room and
 * model data check what they parse and return null for what they refuse, while moves go as bytes
 * to Referee, whose ruling After reduces to the new game or null.
 */
namespace Client;

/// <summary>This game as the online systems see it. Its moves pass the same referee as on the server.</summary>
public sealed class SkirmoraOnlineGame : IOnlineGame
{
    public ActorsSystem_core CreateActorsSystem(ServerLine line) => new SkirmoraActorsSystem(line);

    /// <summary>
    /// A seat of -1 passes without IsSound, any other has to be sound for MaxPlayers. The hero is
    /// checked either way, since an enum read from json may hold an undefined number.
    /// </summary>
    public ActorCustomData_Core? ReadActorData(string json) =>
        Wire.Read<SkirmoraActorCustomData>(json) is { } data && (data.SeatID == -1 || data.IsSound(LogicConst.MaxPlayers))
        && Enum.IsDefined(data.PlayerCharacterType)
            ? data
            : null;

    /// <summary>
    /// The pattern on Count also refuses a missing list, so All below never meets null.
    /// </summary>
    public RoomPublicCustomData_Core? ReadRoomData(string json) =>
        Wire.Read<SkirmoraRoomPublicCustomData>(json) is { CharacterAndTeamInRoomList.Count: <= LogicConst.MaxPlayers } data
        && Enum.IsDefined(data.MapType) && data.CharacterAndTeamInRoomList.All(seat => Enum.IsDefined(seat.PlayerCharacterType))
            ? data
            : null;

    /// <summary>
    /// With no room data, or data of another type, the places of a default room count.
    /// </summary>
    public int GetPlaces(RoomPublicCustomData_Core? room) => (room as SkirmoraRoomPublicCustomData ?? new()).GetPlaces();

    public bool IsSeated(ActorCustomData_Core? actor, int places) => actor is SkirmoraActorCustomData data && data.IsSeated(places);

    public bool IsReady(ActorCustomData_Core? actor, int places) => actor is SkirmoraActorCustomData data && data.IsReady(places);

    /// <summary>
    /// The text is tested first because FromBase64String throws on malformed input, while a caller
    /// here expects null.
    /// </summary>
    public GameModel_core? ReadModel(string text) =>
        System.Buffers.Text.Base64.IsValid(text) && GameModel.TryLoad(Convert.FromBase64String(text), out var game, out _) ? game : null;

    public bool IsOver(GameModel_core model) => Duties.IsOver((GameModel)model);

    public byte[] WriteMove(MoveInfo_core move) => MoveData.Write(move);

    public MoveInfo_core? ReadMove(byte[] data) => MoveData.Read(data);

    public GameModel_core? Judge(GameModel_core model, byte[] move, int playerId, bool isMaster) =>
        After(Referee.Judge((GameModel)model, move, new MoveSender(playerId, isMaster)));

    /// <summary>
    /// Unlike Judge, it is given no sender, so the move is taken without regard to who made it.
    /// </summary>
    public GameModel_core? Replay(GameModel_core model, byte[] move) => After(Referee.Replay((GameModel)model, move));

    private static GameModel? After(Ruling ruling) => ruling.Verdict == Verdict.Taken ? ruling.Game : null;
}

using OnlineProtocol;

namespace Workbench.Testers;

// What the tester asks of its two servers.
public sealed partial class RoomsTester_core
{
    private const string Answer = "Odpowiedź z serwera";

    private async Task Initialize()
    {
        foreach (var missing in Precheck())
            DebugLogger_core.LogError(missing);
        Log("Initializing...");
        CurrentState = RoomTestingState_core.Initializing;
        await _main.Initialize();
        await _test.Initialize();
        if (Systems.AuthorizationSystem.IsConnectedAndSignedIn && Systems.AuthorizationSystem.UserID == _test.GetUserID())
        {
            Log("Initialized");
            return;
        }

        // For this run only: the server that the developer has chosen in the game stays in his settings.
        Systems.UseServer(_settings.Test.Address);
        await AskSystems(() => Systems.AuthorizationSystem.SignIn(_settings.Test.Email, _settings.Test.Password));
        Log("Zalogowano");
    }

    private async Task<List<string>> CreateLastOnlineUsersList()
    {
        Log("Pobieram informację o ostatnio aktywnych userach...");
        CurrentState = RoomTestingState_core.CreatingLastActiveUsersList;
        var json = await _main.Rpc(Procedures.ListStorage, new StorageRequest(Collections.LastOnline, Collections.GlobalDataUserID));
        var lists = _main.Read<StorageList<LastOnlineList>>(json).Objects;
        Log("Lista ostatnio aktywnych userów utworzona.");
        return [.. lists.Take(1).SelectMany(list => list.Value.Users).Select(user => user.UserId)];
    }

    /// <summary>A game of several of the users is tested once, from the seat of the first of them.</summary>
    private async Task CreateLastActiveOnlineRoomsList(List<string> userIds)
    {
        CurrentState = RoomTestingState_core.CreateLastActiveOnlineRoomsList;
        Log("Tworzenie listy ostatnio aktywnych pokojów...");
        var found = new List<LastActiveRoom_core>();
        foreach (var userId in userIds)
        {
            var json = await _main.AskAsOperator(Procedures.GetMatchesOfOtherUser, new(UserId: userId, Phrase: _settings.DeveloperPhrase));
            found.AddRange(_main.Read<StorageList<MatchDataInUserGames>>(json).Objects
                .Where(game => game.Value.Label.LobbyState == RoomLobbyState.GameStarted)
                .Select(game => new LastActiveRoom_core(userId, game.Key)));
        }

        _rooms.RoomsToTest.AddRange(found.DistinctBy(room => room.OryginalRoomID).Take(_settings.MaxRoomsToTest));
        Log("Zakończono tworzenie listy ostatnio aktywnych pokojów...");
    }

    /// <summary>In the copy the test account has the seat of the user whose game it is.</summary>
    private async Task CopyRoomToTestServer(LastActiveRoom_core room)
    {
        CurrentState = RoomTestingState_core.CopyingRoom;
        DebugLogger_core.LogInfo("Kopiowanie pokojów na serwer testowy...");
        var state = await _main.AskAsOperator(Procedures.GetRoomState, new(room.OryginalRoomID));
        Log($"{Answer}: Room State: {state}");
        room.CopiedRoomID =
            await _test.Rpc(Procedures.CreateMatch, new CreateMatchRequest(State: state.Replace(room.UserID, _test.GetUserID())));
        Log($"{Answer}: Room ID nowego pokoju: {room.CopiedRoomID}");
        var entry = await _main.AskAsOperator(Procedures.GetRoomOfUser, new(room.OryginalRoomID, _main.GetUserID()));
        Log($"{Answer}: Wpis na liście gier: {entry}");
        var added = await _test.AskAsOperator(Procedures.AddRoomToUserList, new(room.CopiedRoomID, _test.GetUserID()));
        Log($"{Answer} - dodanie do listy gier: {added}");
        Log($"Zakończono kopiowanie pokoju na serwer testowy. Result: {room.CopiedRoomID}");
    }

    private async Task AbandonRoom(string roomId)
    {
        CurrentState = RoomTestingState_core.AbandoningRoom;
        Log($"Abandoning room: {roomId}");
        await _test.Send(roomId, RoomOpCode.ABANDON_GAME);
        Log($"Room {roomId} abandoned");
    }
}

using OnlineProtocol;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Workbench;

/// <summary>The game screen of somebody who waits for another device, and what the server tells him there.</summary>
internal static class OnlineGameScenes
{
    private const int OwnActor = 1;

    public static void Register()
    {
        Add("online game", "Rook’s Battlefield", ["Rook", "Wren"]);
        Add("online game alone", "Rook’s Battlefield", ["Rook", "Wren"], isAlone: true);
        string[] longest = [.. Enumerable.Repeat(SampleServer.LongestName, 4)];
        Add("online game warning", SampleServer.LongestRoomName, longest, RoomOpCode.TIME_WARNING);
        Add("online game time up", $"{longest[0]} {longest[0][1..]}", longest, RoomOpCode.KICKED);
    }

    /// <param name="names">The first is the player's own. The second is the master client, and all after him are away.</param>
    /// <param name="isAlone">The second is away, too.</param>
    private static void Add(
        string scene, string roomName, string[] names, RoomOpCode? notice = null, bool isAlone = false) => Scenes.Register(scene, () =>
    {
        PlayerCharacterType[] heroes = [MedusaPlayer, SherlockHolmesPlayer, LittleRedPlayer, JekyllHydePlayer];
        var server = OnlineScenes.Connect(sample =>
        {
            var actors = names.Select((name, seat) =>
                SampleServer.Actor(OwnActor + seat, seat == 0 ? SampleServer.OwnId : $"user {seat}", name, seat, heroes[seat])).ToArray();
            var label = SampleServer.Label(roomName, names.Length, state: RoomLobbyState.GameStarted);
            sample.Room = SampleServer.RoomOf(label, actors[1].UserId, actors) with
            {
                Present = isAlone ? [SampleServer.OwnId] : [actors[1].UserId, SampleServer.OwnId],
            };
            sample.Game = PlayUntilSecondActs([.. names.Select((name, seat) =>
                new RoomSeat(name, PlayerType.Human, SkirmoraActorCustomData.ForSeat(seat, heroes[seat], [])))]);
        });
        MainThread.Post(() => Scheduler.Run(Open(), SceneLoader_core.Instance.Object));

        Routine Open()
        {
            yield return Wait.Inner(OnlineScenes.Enter(server));
            server.Game!.SetThisInstanceAsCurrent();
            GameplayController.StartNextSceneWithoutReplay();
            GameplayScene.Build();
            yield return Wait.Until(() => GameplayHelper.Instance?.Controller?.IsAtRest == true);
            if (notice is { } code)
                server.Push(roomName, code, new TimeNotice([OwnActor], 0));
        }
    });

    private static GameModel PlayUntilSecondActs(List<RoomSeat> seats)
    {
        var game = new RoomGames(new ContentFolder(App.ContentFolder)).Start("sample", "", new(), seats, new Random(1).Next);
        var player = new RandomPlayer(1);
        while (game.GetFirstExpected() is not StartActionEAD { OwnerPlayerId: 1 })
        {
            var answer = Duties.GetAutomaticAnswer(game) ?? player.Decide(game, game.generateExpectedActionsListForFirstAction());
            game.PerformAction(answer, PerformType_Core.Manually);
        }

        return game;
    }
}

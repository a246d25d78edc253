/*
 * Registers scenes of a running online game at a chosen moment, seen by the player in the first
 * seat. Add connects a sample server that holds a started room and a game which PlayUntil has
 * played at random until a condition holds. The client then signs in, joins the room and receives
 * that game as a save, after which the game screen is built. A notice from the server is pushed
 * last, when the screen has come to rest. Player ids in the conditions count from 0, while actor
 * ids count from 1.
 */
using OnlineProtocol;
using static Orvane.Logic.Enums.PlayerCharacterType;

namespace Workbench;

/// <summary>The game screen of somebody who waits for another device, and what the server tells him there.</summary>
internal static class OnlineGameScenes
{
    /// <summary>
    /// MostGames bounds the search in PlayUntil, so a condition that does not come up ends in an
    /// exception rather than an endless loop.
    /// </summary>
    private const int OwnActor = 1, MostGames = 2000;

    private static readonly string[] Four = ["Rook", "Wren", "Ash", "Pike"];

    public static void Register()
    {
        Add("online game", "Rook’s Battlefield", ["Rook", "Wren"]);
        Add("online game alone", "Rook’s Battlefield", ["Rook", "Wren"], isAlone: true);
        string[] longest = [.. Enumerable.Repeat(SampleServer.LongestName, 4)];
        Add("online game warning", SampleServer.LongestRoomName, longest, RoomOpCode.TIME_WARNING);
        // A name of n letters, a space and n - 1 letters give a room name of 2n characters with
        // one place to wrap.
        Add("online game time up", $"{longest[0]} {longest[0][1..]}", longest, RoomOpCode.KICKED);

        Add("online game result", "Rook’s Battlefield", ["Rook", "Wren"], isThere: game => IsResultOf(game, 1));
        Add("online game result of a friend", SampleServer.LongestRoomName, longest, isThere: game => IsResultOf(game, 2));
        // The fight is in its last phase, player 1 has to answer, the answer is not the closing of
        // the fight, and no automatic answer exists, so it is a real choice.
        Add("online game choice after combat", "Rook’s Battlefield", ["Rook", "Wren"], isThere: game => game.CurrentFightInfo is not null
            && game.GetCurrentFightPhase() == TimingType.FightAfter && game.GetFirstExpectedOwnerId() == 1
            && game.GetFirstExpected() is not FinishFightEAD && Duties.GetAutomaticAnswer(game) is null);

        // Player 2 attacks and the defender has yet to pick a card.
        Add("online game attack of a friend", "Rook’s Battlefield", Four, isThere: game =>
            game.GetFirstExpected() is SelectCardForDefenceEAD && game.CurrentFightInfo!.Attacker!.FighterID.PlayerID == 2);

        Add("online game turn of a friend", SampleServer.LongestRoomName, longest,
            isThere: game => game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: 2 });

        // Such a moment is rare, so the search begins at a game that has it.
        Add("online game fallen", "Rook’s Battlefield", Four, seed: 505, isThere: game => HasFallenInOwnAttack(game, 0));
        // Here the last player falls in his own attack, while the player at the screen is only
        // watching.
        Add("online game without the fallen", "Rook’s Battlefield", Four, seed: 35, isThere: game => HasFallenInOwnAttack(game, 3));
        Add("online game alone without the fallen", "Rook’s Battlefield", Four, isAlone: true, seed: 35,
            isThere: game => HasFallenInOwnAttack(game, 3));
    }

    /// <summary>
    /// The fight waits for the attacker to close it, and he is still in the game.
    /// HasFallenInOwnAttack is the opposite case.
    /// </summary>
    private static bool IsResultOf(GameModel game, int attacker) =>
        game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: var owner } && owner == attacker && !Duties.IsOut(game, attacker);

    private static bool HasFallenInOwnAttack(GameModel game, int player) =>
        game.GetFirstExpected() is FinishFightEAD { OwnerPlayerId: var attacker } && attacker == player && Duties.IsOut(game, player);

    /// <param name="names">The first is the player's own. The second is the master client, and all after him are away.</param>
    /// <param name="isAlone">The second is away, too.</param>
    /// <param name="isThere">The moment that the scene shows; without it, the second player's first action.</param>
    private static void Add(string scene, string roomName, string[] names, RoomOpCode? notice = null, bool isAlone = false, int seed = 1,
        Func<GameModel, bool>? isThere = null) => Scenes.Register(scene, () =>
    {
        // One hero for each seat, so at most four names fit; at least two are needed, because the
        // second actor is read below.
        PlayerCharacterType[] heroes = [MedusaPlayer, SherlockHolmesPlayer, LittleRedPlayer, JekyllHydePlayer];
        var server = OnlineScenes.Connect(sample =>
        {
            // Seats count from 0 and actor ids from 1: seat 0 is actor 1 with OwnId, seat 2 is
            // actor 3 with the id "user 2".
            var actors = names.Select((name, seat) =>
                SampleServer.Actor(OwnActor + seat, seat == 0 ? SampleServer.OwnId : $"user {seat}", name, seat, heroes[seat])).ToArray();
            var label = SampleServer.Label(roomName, names.Length, state: RoomLobbyState.GameStarted);
            // The second player owns the room. RoomOf lists everybody as present, so the list is
            // replaced; from the third name on, players are away.
            sample.Room = SampleServer.RoomOf(label, actors[1].UserId, actors) with
            {
                Present = isAlone ? [SampleServer.OwnId] : [actors[1].UserId, SampleServer.OwnId],
            };
            // The game has to be stored before the client joins, because Join sends it as the
            // save.
            sample.Game = PlayUntil(isThere ?? (game => game.GetFirstExpected() is StartActionEAD { OwnerPlayerId: 1 }), seed,
                [.. names.Select((name, seat) =>
                    new RoomSeat(name, PlayerType.Human, SkirmoraActorCustomData.ForSeat(seat, heroes[seat], [])))]);
        });
        MainThread.Post(() => Scheduler.Run(Open(), SceneLoader_core.Instance.Object));

        // The order matters: joining delivers the room and the save, the game is made current, and
        // only then is the screen built.
        Routine Open()
        {
            yield return Wait.Inner(OnlineScenes.Enter(server));
            server.Game!.SetThisInstanceAsCurrent();
            GameplayController.StartNextSceneWithoutReplay();
            GameplayScene.Build();
            // The comparison with true also covers the time when the helper or its controller does
            // not exist yet.
            yield return Wait.Until(() => GameplayHelper.Instance?.Controller?.IsAtRest == true);
            // The room's name serves as its id here, and the notice names only the player's own
            // actor.
            if (notice is { } code)
                server.Push(roomName, code, new TimeNotice([OwnActor], 0));
        }
    });

    /// <summary>
    /// Plays whole games until isThere accepts a position and returns the game as it stands then.
    /// The seed drives both the game and the random player and rises by one per game, so a search
    /// from 35 tries 35, 36 and so on up to 2034, and gives the same result each time unless the
    /// rules change.
    /// </summary>
    private static GameModel PlayUntil(Func<GameModel, bool> isThere, int seed, List<RoomSeat> seats)
    {
        var games = new RoomGames(new ContentFolder(App.ContentFolder));
        for (var tried = 0; tried < MostGames; tried++)
        {
            var game = games.Start("sample", "", new(), seats, new Random(seed).Next);
            var player = new RandomPlayer(seed++);
            while (!Duties.IsOver(game))
            {
                // Tested before each action, so positions that would be answered automatically can
                // be found too. A finished game is not tested.
                if (isThere(game))
                    return game;
                // Forced steps take the automatic answer; the random player decides only where
                // there is something to choose.
                var answer = Duties.GetAutomaticAnswer(game) ?? player.Decide(game, game.generateExpectedActionsListForFirstAction());
                game.PerformAction(answer, PerformType_Core.Manually);
            }
        }

        throw new ArgumentException($"No such moment comes in {MostGames} games.");
    }
}

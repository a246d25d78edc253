using System.Collections.Concurrent;

namespace Orvane.Logic;

/// <summary>A taken seat of an online room.</summary>
public sealed record RoomSeat(string Name, PlayerType PlayerType, SkirmoraActorCustomData Data);

/// <summary>Makes the games of online rooms. One instance serves any number of rooms at the same time.</summary>
public sealed class RoomGames(ContentFolder content)
{
    private readonly StandardDeckLoader _decks = new(content);
    private readonly ConcurrentDictionary<MapType, BoardSkirmora> _boards = new();

    public static List<MapType> GetMapsFor(int places) =>
        [.. ContentCatalogue.Maps.Where(map => places == 2 || map.RuleVariantTeamPlay == RuleVariantTeamPlay.Enabled)
            .Select(map => map.MapType)];

    /// <summary>Draws what the room leaves to chance: heroes, board and seed. The game has its board and is started.</summary>
    /// <param name="seats">In their order.</param>
    /// <param name="roll">Answers a number below the given one.</param>
    public GameModel Start(
        string roomId, string name, SkirmoraRoomPublicCustomData room, IReadOnlyList<RoomSeat> seats, Func<int, int> roll)
    {
        var maps = GetMapsFor(seats.Count);
        var isChosen = room.MapSelectionType != MapSelectionType.Random && maps.Contains(room.MapType);
        var heroes = DrawHeroes(seats, roll);
        var setUp = new NewGameData
        {
            GameName = name,
            GameNetworkMode = GameNetworkMode.Online,
            GameAppVersion = typeof(RoomGames).Assembly.GetName().Version!.ToString(3),
            MapType = isChosen ? room.MapType : maps[roll(maps.Count)],
            RulesDataContainer = RulesDataContainer.SetupFromHashedValue(room.HashedGameRulesData),
            Seed = roll(int.MaxValue),
            PlayersData = [.. seats.Select((seat, id) => new NewPlayerData(seat.Name, heroes[id], seat.PlayerType, seat.Data.SkinType))],
        };
        var game = new GameModel(setUp, _decks) { RoomId = roomId };
        game.CreateGame(_boards.GetOrAdd(setUp.MapType, map => new BoardReader(content).Load(map).GetBoardModel()).GetCopy());
        game.StartGame();
        return game;
    }

    /// <summary>Whoever finds all his own heroes taken gets any free one.</summary>
    private static List<PlayerCharacterType> DrawHeroes(IReadOnlyList<RoomSeat> seats, Func<int, int> roll)
    {
        var heroes = seats.Select(seat => seat.Data.PlayerCharacterType).ToList();
        for (var id = 0; id < seats.Count; id++)
        {
            if (heroes[id] != PlayerCharacterType.Invalid)
                continue;
            var free = ContentCatalogue.Heroes.Select(hero => hero.HeroType).Except(heroes).ToList();
            var owned = free.Intersect(seats[id].Data.CharactersThatUserOwns).ToList();
            var choice = owned.Count > 0 ? owned : free;
            heroes[id] = choice[roll(choice.Count)];
        }

        return heroes;
    }
}

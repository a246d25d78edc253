/*
 * Builds games from a seed and a list of heroes, with one human player for each, named after the
 * hero. Start relies on Create and then starts the game, because the board and fighters have to be
 * there first. Without other arguments the decks come from DummyTestLoader and the board is the
 * ladder.
 */
namespace GameLogic.Tests;

/// <summary>New games with made-up decks on a small board.</summary>
internal static class TestGames
{
    public static GameModel Start(params PlayerCharacterType[] heroes) => Start(seed: 7, heroes);

    public static GameModel Start(int seed, PlayerCharacterType[] heroes, IDeckLoader? decks = null, BoardSkirmora? board = null)
    {
        var game = Create(seed, heroes, decks, board);
        game.StartGame();
        return game;
    }

    /// <summary>With the heroes on their starting places and nothing expected yet.</summary>
    public static GameModel Create(int seed, PlayerCharacterType[] heroes, IDeckLoader? decks = null, BoardSkirmora? board = null,
        GameNetworkMode mode = GameNetworkMode.Local)
    {
        var setUp = new NewGameData
        {
            Seed = seed,
            GameNetworkMode = mode,
            PlayersData = [.. heroes.Select(hero => new NewPlayerData($"{hero}", hero, PlayerType.Human))],
        };
        var game = new GameModel(setUp, decks ?? new DummyTestLoader());
        game.CreateGame(board ?? TestBoards.Ladder());
        return game;
    }
}

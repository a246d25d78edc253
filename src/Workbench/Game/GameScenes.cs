using System.Globalization;

namespace Workbench;

/// <summary>
/// Whole games without the menus: "game:Sinbad,Medusa,Sarpedon,1" names two or four heroes, the map and the seed.
/// The first hero is the person's, all others belong to easy computer players. "Medusa/Eighties" plays her in that skin.
/// </summary>
public static class GameScenes
{
    public static void Register() => Scenes.RegisterFamily("game", words =>
    {
        GameplayScene.NewGame(ReadSetUp(words));
        GameplayScene.Build();
    });

    /// <param name="words">Heroes, the map and the seed: "Sinbad,Medusa,Sarpedon,1".</param>
    public static NewGameData ReadSetUp(string words)
    {
        var parts = words.Split(',', StringSplitOptions.TrimEntries);
        if (parts.Length is not (4 or 6) || !int.TryParse(parts[^1], NumberStyles.Integer, CultureInfo.InvariantCulture, out var seed))
            throw new ArgumentException("A game needs two or four heroes, a map and a number: \"Sinbad,Medusa,Sarpedon,1\".");
        return new NewGameData
        {
            MapType = TypedNames.ReadMap(parts[^2]),
            Seed = seed,
            PlayersData =
            [
                .. parts[..^2].Select((hero, seat) => ReadSeat(hero.Split('/'), seat == 0 ? PlayerType.Human : PlayerType.AIEasy)),
            ],
        };
    }

    /// <param name="hero">The name, and perhaps a skin.</param>
    private static NewPlayerData ReadSeat(string[] hero, PlayerType player) =>
        new(hero[0], TypedNames.ReadHero(hero[0]), player, hero.Length > 1 ? Enum.Parse<SkinType>(hero[1]) : SkinType.Basic);
}

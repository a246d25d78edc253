namespace Orvane.Logic;

/// <summary>Developer switches of the game.</summary>
public sealed class TestSettings : TestSettings_core
{
    /// <summary>What is played when the game table opens without a game prepared by the menus.</summary>
    public static NewGameData GetTestGameData() => new()
    {
        MapType = MapType.Sarpedon,
        PlayersData =
        [
            new NewPlayerData("DUMMY 1", PlayerCharacterType.SinbadPlayer, PlayerType.Human),
            new NewPlayerData("DUMMY 2", PlayerCharacterType.MedusaPlayer, PlayerType.AIEasy),
        ],
    };
}

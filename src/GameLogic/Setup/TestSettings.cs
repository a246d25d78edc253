namespace Orvane.Logic;

/// <summary>Developer switches of the game.</summary>
public sealed class TestSettings : TestSettings_core
{
    /// <summary>The cards that a developer wants to draw first with a hero, whatever its seat.</summary>
    public static Dictionary<(TestingDeveloper, PlayerCharacterType), CardID[]> ChosenCards { get; } = [];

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

    /// <summary>Stacks the cards that the testing developer has chosen for the pile's hero. The first of them is drawn next.</summary>
    /// <param name="drawPile">Its top is its end.</param>
    public static void TakeCardsAtTopOfDeck(GameModel? gameModel, List<CardID>? drawPile)
    {
        if (gameModel is null || drawPile is not [{ PlayerID: var owner }, ..])
            return;
        var chosen = ChosenCards.GetValueOrDefault((TestingDeveloper, gameModel.GetPlayerCharacterTypeByPlayerID(owner)), []);
        foreach (var card in Enumerable.Reverse(chosen).Select(card => card with { PlayerID = owner }))
        {
            if (drawPile.Remove(card))
                drawPile.Add(card);
        }
    }
}

namespace Orvane.Logic;

/// <summary>The English names of what a game consists of, as reports and written games use them: Medusa, Harpy 2, Gaze of Stone.</summary>
public sealed class GameNames(TextTable texts, GameModel game)
{
    public string Of(int playerId) => game.GetPlayerWithId(playerId) is { } player
        ? Find($"LKey_HeroName_{EnumsLogic.GetPlayerCharacterTypeAsHeroNameString(player.PlayerCharacterType)}", player.Name)
        : "the game";

    /// <summary>A hero is called like his player; sidekicks of one name are numbered.</summary>
    public string Of(FighterID fighter)
    {
        if (fighter.FighterIndex == 0 || game.GetPlayerWithId(fighter.PlayerID) is not { } player)
            return Of(fighter.PlayerID);
        var sidekick = EnumsLogic.GetSidekickNameRelatedToPlayerCharacterType(player.PlayerCharacterType);
        var name = Find($"LKey_Sidekick_{sidekick}", sidekick);
        return player.SideKicks.Count > 1 ? $"{name} {fighter.FighterIndex}" : name;
    }

    public string Of(CardID card) => card == CardID.Invalid
        ? "no card"
        : Find($"LKey_CardName_{game.Players[card.PlayerID].PlayerCharacterType.ToDeckID()}_{card.IndexAtDeck:00}", $"{card}");

    private string Find(string key, string otherwise) => texts.Find(key) ?? otherwise;
}

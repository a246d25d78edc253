namespace Orvane.Logic;

/// <summary>Gives a new game its cards and fighters.</summary>
public interface IDeckLoader
{
    /// <summary>All cards by player, number in the deck and copy. The players are the heroes in their order.</summary>
    Card[][][] LoadCardsForPlayersInGame(IReadOnlyList<PlayerCharacterType> heroes);

    /// <summary>The hero first, then its sidekicks.</summary>
    List<Fighter> LoadFightersForPlayer(PlayerCharacterType hero, int playerId);
}

/*
 * Writes a game to bytes and reads it back. TryLoad hands a game out only after it has been read,
 * initialized, checked for contradictions and broken references, and tried out on a copy. The
 * first fault found ends the checks and becomes the text for the player.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvane.Logic;

// Games as data, for saved games and other devices.
public sealed partial class GameModel
{
    /// <summary>
    /// Lets two piles be compared whatever their order: by player, then deck index, then copy, so
    /// (0, 3, 2) comes before (1, 0, 0).
    /// </summary>
    private static readonly IComparer<CardID> CardOrder =
        Comparer<CardID>.Create((a, b) => (a.PlayerID, a.IndexAtDeck, a.IndexOfCopy).CompareTo((b.PlayerID, b.IndexAtDeck, b.IndexOfCopy)));

    public byte[] Save() => StateWriter.Write(this, StateTypes.All);

    /// <summary>
    /// Reads a game and makes it ready for play. What comes from outside is looked over, so that no rule stumbles over it.
    /// </summary>
    /// <param name="fault">Why there is no game, for a player's eyes.</param>
    public static bool TryLoad(byte[] data, [NotNullWhen(true)] out GameModel? game, [NotNullWhen(false)] out string? fault)
    {
        if (!StateReader.TryRead(data, StateTypes.All, out game, out fault))
            return false;
        // Bad data may throw in any of these steps, and that too counts as a fault.
        try
        {
            game.InitializeAfterLoadFromSave();
            // References are looked at only when no contradiction was found. The trial runs on a
            // copy, so the game handed out isn't the one it changes.
            fault = game.FindContradiction() ?? StateReferences.FindFault(game);
            if (fault is null)
                game.GetCopy().generateExpectedActionsListForFirstAction();
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            fault = problem.Message;
        }

        if (fault is null)
            return true;
        // The reader has already set the game, and a caller must not get one that failed.
        game = null;
        fault = $"The saved game contradicts itself: {fault}";
        return false;
    }

    private string? FindContradiction()
    {
        // GetPlayerWithId uses the id as an index into Players, so each id must equal its place.
        if (Players.Count > LogicConst.MaxPlayers || Players.Where((player, id) => player.Id != id || player.Heroes.Count != 1).Any())
            return "its players are not in order.";
        if (GetPlayerWithId(TurnOwnerPlayerId) is null && TurnOwnerPlayerId != LogicConsts_core.ControllerActionPlayerID)
            return "it is nobody's turn.";
        if (Board.FindContradiction() is { } onBoard)
            return onBoard;
        foreach (var player in Players)
        {
            var cards =
                player.cardInHand.Concat(player.Deck.CardsOnDrawPile).Concat(player.Deck.CardsRevealed).Concat(player.Deck.CardsOnDiscard);
            // Sorted, both lists must match one to one: a card that is missing, doubled or foreign
            // fails.
            if (!cards.Order(CardOrder).SequenceEqual(CardManager.CadrsAsList(player.Id).Order(CardOrder)))
                return $"cards of {player.Name} are missing or too many.";
            foreach (var (fighter, index) in player.GetAllFighters().Select((fighter, index) => (fighter, index)))
            {
                // A fighter off the board has no places and passes.
                if (fighter.fighterID != new FighterID(player.Id, index)
                    || fighter.PlacesOnBoard.Any(place => Board.GetFieldByFieldID(place)?.fighterId != fighter.fighterID))
                    return $"a fighter of {player.Name} stands nowhere.";
            }
        }

        // The same check from the other side: an occupied space must be among the places of the
        // fighter it names.
        return Board.Fields.Any(field => field.IsOccupied && GetFighterOfId(field.fighterId)?.PlacesOnBoard.Contains(field.Id) != true)
            ? "somebody unknown stands on the board."
            : null;
    }
}

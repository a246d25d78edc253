/*
 * Checks a running game between steps: fighters and board must agree about who stands where, and
 * when a turn starts, no movement, fight, scheme or revealed card may be left over.
 */
namespace GameLogic.Tests;

/// <summary>What has to be true after every single step of any game.</summary>
internal static class GameInvariants
{
    public static void Check(GameModel game)
    {
        var standing = 0;
        foreach (var fighter in game.Players.SelectMany(player => player.GetAllFighters()))
        {
            standing += fighter.PlacesOnBoard.Count;
            Check(fighter, game);
        }

        // Catches a field still held by a fighter that has left it: 3 listed places against 4
        // occupied fields fail.
        Assert.Equal(standing, game.Board.Fields.Count(field => field.IsOccupied));
        if (game.GetFirstExpected() is StartYourTurnEAD)
            CheckNothingIsLeftOfTheLastTurn(game);
    }

    private static void Check(Fighter fighter, GameModel game)
    {
        foreach (var place in fighter.PlacesOnBoard)
            Assert.Equal(fighter.fighterID, game.Board.Fields[place].fighterId);
        // Only the upper bound matters; hit points may fall below zero.
        Assert.InRange(fighter.HitPointsLeft, int.MinValue, fighter.MaxHitPoints);
        // A dead fighter may stand on the board only while its defeat still waits in the timeline.
        if (!fighter.IsAlive && fighter.IsOnBoard)
            Assert.Contains(game.Timeline.ExpectedActions, element => element.EAD is DefeatFighterEAD);
        if (fighter.IsAlive && !fighter.IsOnBoard && game.IsGameSet())
            Assert.True(fighter.HasComponentOfType<InvisibleTag>() || game.GetFirstExpected() is SelectNewPositionEAD,
                $"{fighter.FighterCharacter} lives nowhere.");
    }

    private static void CheckNothingIsLeftOfTheLastTurn(GameModel game)
    {
        Assert.Null(game.CurrentMovementData);
        Assert.Null(game.CurrentFogMovementData);
        Assert.Null(game.CurrentFightInfo);
        Assert.Null(game.CurrentSchemeInfo);
        foreach (var player in game.Players)
        {
            Assert.Empty(player.Deck.CardsRevealed);
            // Revealed cards are in none of these piles, so they must be put away before the piles
            // can add up to the player's full list.
            var cards = new HashSet<CardID>([.. player.cardInHand, .. player.Deck.CardsOnDrawPile, .. player.Deck.CardsOnDiscard]);
            Assert.True(cards.SetEquals(game.CardManager.CadrsAsList(player.Id)),
                $"A card of player {player.Id} is lost or in two places.");
        }
    }
}

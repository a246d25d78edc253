/*
 * Begins a game by giving the turn to the first player and preparing each player in SetupPlayer,
 * which shuffles his deck and puts his set-up steps on the timeline as one list. Each list closes
 * with a confirmation that hands the turn on, so the order of the lists has to match the order of
 * the players. Undo puts the unshuffled decks back on the draw piles.
 */
namespace Orvane.Logic;

/// <summary>Shuffles the decks and lines up what every player sets up.</summary>
public sealed class StartGameEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);
public sealed class StartGamePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// With three players and first player 1, the loop prepares 0, then 2, then 1; set-up then runs
    /// in the order 1, 2, 0.
    /// </summary>
    internal ActionStatus_core performAction_StartGamePAD(StartGamePAD pad)
    {
        TurnOwnerPlayerId = firstTurnOwnerPlayerId;
        // Every list goes in front of the one before, so the first player comes last here and sets up first.
        for (var i = 1; i <= Players.Count; i++)
            SetupPlayer(pad, Players[(firstTurnOwnerPlayerId - i + Players.Count) % Players.Count]);
        BattleTrackedStats.ResetStatsForNewGame();
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartGamePAD(StartGamePAD pad)
    {
        // Resets the draw piles only, each to the list that the shuffle started from.
        foreach (var player in Players)
            player.Deck.CardsOnDrawPile = CardManager.CadrsAsList(player.Id);
        return ActionStatus_core.Ok;
    }

    private void SetupPlayer(StartGamePAD pad, Player player)
    {
        Timeline.AddRADToCurrentAction(new TurnOwnerPlayerDidChangedRAD(pad.OwnerPlayerId, player.Id));
        player.Deck.CardsOnDrawPile = Randomizer.Shuffle(CardManager.CadrsAsList(player.Id), seedModifier: 0);

        // Kept in the order of play: opening draws, sidekicks, fog tokens, choices of single
        // fighters and last the confirmation, because that one ends the player's set-up.
        var expecteds = new List<ExpectedActionData_core>();
        for (var i = 0; i < LogicConst.CardsToDrawAtTheStartOfTheGame; i++)
            expecteds.Add(new DrawCardEAD(player.Id));
        foreach (var sidekick in player.SideKicks)
            expecteds.Add(new SelectStartPositionTriggerEAD(sidekick.fighterID, sidekick.Type, player.Id));
        if (player.HasComponentOfType<InvisibleManFogComponent>())
        {
            // The id is made of the player and a running number from 0; placing a token later
            // takes the first one off the board, whatever the number.
            for (var token = 0; token < LogicConst.FogTokenCount; token++)
                expecteds.Add(new SelectStartPositionTriggerEAD(new FighterID(player.Id, token), FighterType.Fog, player.Id));
        }

        foreach (var fighter in player.GetAllFighters())
            GenerateExpectedForStartGame(expecteds, fighter, player.Id);
        expecteds.Add(new ConfirmAllStartChoicesEAD(player.Id));
        Timeline.AddListOfEAD(expecteds);
    }

    private static void GenerateExpectedForStartGame(List<ExpectedActionData_core> expecteds, Fighter fighter, int actionOwner)
    {
        // The two tests are independent: a fighter with both components gets both steps, size
        // first, and one with neither adds nothing.
        if (fighter.HasComponentOfType<AliceSizeComponent>())
            expecteds.Add(new SetAliceSizeEAD(fighter.fighterID, [AliceSize.Small, AliceSize.Big], actionOwner));
        if (fighter.HasComponentOfType<RageComponent>())
            expecteds.Add(new SetRageEAD(LogicConst.BeowulfStartRage, fighter.fighterID, actionOwner));
    }
}

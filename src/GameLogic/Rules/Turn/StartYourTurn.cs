/*
 * Opens a player's turn. Performing the step queues the ability choices of that player's fighters,
 * asks for a new position for his invisible fighters that are off the board, renews the start
 * position of all fighters, and moves the round counter and the per-turn statistics on. What is
 * overwritten on the way is first stored in result records on the timeline, while the round
 * counter is taken back by the undo method itself.
 */
namespace Orvane.Logic;

/// <summary>The start of a player's turn, where the abilities of his heroes begin to count.</summary>
public sealed class StartYourTurnEAD(int ownerId, UndoStateType_core canBeUndo) : ExpectedActionData_core(ownerId, canBeUndo: canBeUndo);
public sealed class StartYourTurnPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StartYourTurnPAD(StartYourTurnPAD pad)
    {
        var player = Players[pad.OwnerPlayerId];
        // The tutorial skips only these ability choices; the rest of the turn start runs there
        // too.
        if (!IsTutorialMode)
            Timeline.AddListOfEAD(GetAbilitiesAtStartOfTurn(player));
        foreach (var fighter in player.GetAllFighterNotOnBoard())
        {
            if (fighter.HasComponentOfType<InvisibleTag>())
                Timeline.AddEAD(new SelectNewPositionTriggerEAD(fighter.fighterID, fighter.Type, player.Id));
        }

        // Fighters of all players are renewed, not just those of the player whose turn begins.
        foreach (var fighter in Players.SelectMany(anyPlayer => anyPlayer.GetAllFighters()))
            StartTurnHere(fighter);

        CurrentRoundNumber++;
        // The record must be built before the reset, because its undo writes this distance back.
        Timeline.AddRADToCurrentAction(new TurnStatisticsResetRAD(BattleTrackedStats.BigfootCurentTurnTraveledDistance));
        BattleTrackedStats.ResetStatsForNewTurn();
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartYourTurnPAD(StartYourTurnPAD pad)
    {
        CurrentRoundNumber--;
        return ActionStatus_core.Ok;
    }

    /// <summary>Whoever comes back at the start of the turn begins it where he returns.</summary>
    private void StartTurnHere(Fighter fighter)
    {
        // The old position goes into the record before the next line overwrites it.
        Timeline.AddRADToCurrentAction(new FighterStartPositionChangedRAD(fighter.PositionAtTheBeginningOfTurn, fighter.fighterID));
        fighter.PositionAtTheBeginningOfTurn = fighter.PlacesOnBoard;
    }

    private static List<ExpectedActionData_core> GetAbilitiesAtStartOfTurn(Player player)
    {
        var abilities = new List<ExpectedActionData_core>();
        foreach (var fighter in player.GetAllFighterOnBoard())
        {
            if (fighter.GetFirstComponentOfType<MedusaAbilityFighterComponent>() is not { } medusa)
                continue;
            var gaze = new SelectFighterToDealDamageInFighterZoneTriggerEAD(
                fighter.fighterID, medusa.Damage, player.Id, FighterAffiliation.Enemy);
            gaze.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.MedusaPlayer));
            abilities.Add(gaze);
        }

        if (player.HasComponentOfType<JekyllAndHydeAbilityPlayerComponent>())
            abilities.Add(new SelectJekyllAndHydePersonalityEAD(player.Id));
        if (player.GetFirstComponentOfType<DraculaAbilityPlayerComponent>() is { } dracula)
            abilities.AddRange(dracula.GetExpectedActions(player.Id));
        return abilities;
    }
}

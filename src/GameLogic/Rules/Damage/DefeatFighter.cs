/*
 * Removes a defeated fighter and settles what his fall means for his player and team. The handler
 * sets his health to zero and empties his places, with a record of both in the current action. If
 * every hero of the team is dead, the end of the game is queued. If just this player is out,
 * LeaveGameToPartner deals with the rest of his turn and with his further part in the game.
 */
namespace Orvane.Logic;

/// <summary>Takes a defeated fighter off the board.</summary>
public sealed class DefeatFighterEAD(FighterID fighterToRemove, DamageSource damageSource, int ownerId) : ExpectedActionData_core(ownerId)
{
    public FighterID FighterToRemove { get; private set; } = fighterToRemove;

    /// <summary>Read by the statistics.</summary>
    public DamageSource DamageSource { get; private set; } = damageSource;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterToRemove = f.Value(nameof(FighterToRemove), FighterToRemove);
        DamageSource = f.Value(nameof(DamageSource), DamageSource);
    }
}

public sealed class DefeatFighterPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// The handler takes the fighter as not null on the strength of this check.
    /// </summary>
    internal ActionStatus_core isActionLegal_DefeatFighterPAD(DefeatFighterPAD pad) =>
        GetFighterOfId(Expected<DefeatFighterEAD>(pad).FighterToRemove) is null ? ActionStatus.WrongFighter : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_DefeatFighterPAD(DefeatFighterPAD pad)
    {
        var defeat = Answered<DefeatFighterEAD>();
        var fighter = GetFighterOfId(defeat.FighterToRemove)!;
        SetHealthWithRAD(fighter, 0);
        TakeOffBoardWithRAD(fighter);
        // Has to come after TakeOffBoardWithRAD, which writes this starting position into its
        // record.
        fighter.PositionAtTheBeginningOfMove = [];

        var player = Players[fighter.fighterID.PlayerID];
        // The team is looked at first, because a player whose whole team has fallen gets the end
        // of the game and not the question whether to go on watching.
        if (EveryHeroInTeamDied(player.Id))
            Timeline.AddEAD(new ConfirmEndGameEAD(GetTeamIDForPlayer(player.Id), GetEffectTargetPlayerID(defeat)));
        else if (isPlayerDefeated(player))
            LeaveGameToPartner(player.Id);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// AddEAD puts an action in front of those added earlier, so a question added by it below comes
    /// up before the early end of the turn.
    /// </summary>
    private void LeaveGameToPartner(int playerID)
    {
        // Whoever falls in his own turn has nobody left for the rest of it.
        if (TurnOwnerPlayerId == playerID)
            Timeline.AddEAD(new EndYourTurnEarlyEAD(playerID));
        // Outside a local game no question is asked, but an early end of the turn queued above
        // still stands.
        if (GameNetworkMode != GameNetworkMode.Local)
            return;
        // First he sees the result of the fight in which he fell.
        var question = new ConfirmSurrenderOrSpectateEAD(playerID);
        // During a fight the question goes behind the first FinishFightEAD. Without a fight, or
        // when that call returns false, it is added in the usual way.
        if (CurrentFightInfo is null || !Timeline.AddEADAfterFirstOccurenceOfExpectedAction<FinishFightEAD>(question))
            Timeline.AddEAD(question);
    }

    private void SetHealthWithRAD(Fighter fighter, int health)
    {
        // The record holds the change and not the new value: from 3 hit points to 0 it is -3. It
        // must be made before the assignment, or the difference would be 0.
        Timeline.AddRADToCurrentAction(new HealthRecoveredRAD(health - fighter.HitPointsLeft, fighter.fighterID));
        fighter.HitPointsLeft = health;
    }

    private void TakeOffBoardWithRAD(Fighter fighter)
    {
        // The record reads the places the fighter still holds, so it must be made before
        // PlaceFighter empties them.
        Timeline.AddRADToCurrentAction(
            new ChangedFighterPositionRAD(fighter.PositionAtTheBeginningOfMove, fighter.PlacesOnBoard, [], fighter.fighterID));
        PlaceFighter(fighter, []);
    }
}

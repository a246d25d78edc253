/*
 * Counts the sidekicks allied with the owner in the zone of the opposing fighter and queues one
 * rise of the owner's value by that number, so three sidekicks give 3. With none, nothing is
 * queued.
 */
namespace Orvane.Logic;

/// <summary>Raises the value by one for each own sidekick in the opponent's zone.</summary>
public sealed class IncreaseCombatValueForEachSidekickInOpponentZoneEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class IncreaseCombatValueForEachSidekickInOpponentZonePAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_IncreaseCombatValueForEachSidekickInOpponentZonePAD(
        IncreaseCombatValueForEachSidekickInOpponentZonePAD pad)
    {
        var opponent = GetFightSideAgainst(pad.OwnerPlayerId)?.FighterID ?? FighterID.Invalid;
        // Without a fight the id is Invalid. A fighter that isn't found or stands nowhere ends
        // here too, since the zone is measured from his first place.
        if (GetFighterOfId(opponent) is not { PlacesOnBoard: [var place, ..] })
            return ActionStatus_core.Unknown;
        var zone = GetFieldsInRangeForRangedAttack(Board.Fields[place]);
        // Only an occupied field is asked for its fighter.
        var sidekicks = zone.Count(field => field.IsOccupied && ArePlayersAllies(field.fighterId.PlayerID, pad.OwnerPlayerId)
            && GetFighterOfId(field.fighterId)?.Type == FighterType.Sidekick);
        if (sidekicks > 0)
        {
            Timeline.AddEAD(new IncreaseCurrentCombatValueEAD(
                pad.OwnerPlayerId, sidekicks, CombatValueChangerSourceType.CardEffect, GetFightSideOf(pad.OwnerPlayerId)!.SelectedCardID));
        }

        return ActionStatus_core.Ok;
    }
}

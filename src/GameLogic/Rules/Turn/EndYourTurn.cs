/*
 * Offers a card at the end of the turn for each of the player's fighters on the board that has the
 * Bigfoot ability and no enemy in its zone. The offers are gathered first and added as one list,
 * each tagged with the ability it comes from.
 */
namespace Orvane.Logic;

/// <summary>Both actions are used up.</summary>
public sealed class EndYourTurnEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class EndYourTurnPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_EndYourTurnPAD(EndYourTurnPAD pad)
    {
        BigFootAbilityCheckAndAddIfNeeded(pad);
        return ActionStatus_core.Ok;
    }

    private void BigFootAbilityCheckAndAddIfNeeded(EndYourTurnPAD pad)
    {
        var choices = new List<ExpectedActionData_core>();
        foreach (var fighter in Players[pad.OwnerPlayerId].GetAllFighterOnBoard())
        {
            if (!fighter.HasComponentOfType<BigFootAbilityFighterComponentTag>() || HasEnemyInZone(fighter))
                continue;
            var choice = new BigFootMakeChoiceToDrawCardAtEndOfTheTurnEAD(pad.OwnerPlayerId);
            choice.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.BigfootPlayer));
            choices.Add(choice);
        }

        Timeline.AddListOfEAD(choices);
    }

    /// <summary>
    /// The zone is what a ranged attack from the fighter's first place would cover, so the fighter
    /// needs a place on the board.
    /// </summary>
    private bool HasEnemyInZone(Fighter fighter) =>
        HasOpponentInFields(fighter, GetFieldsInRangeForRangedAttack(Board.Fields[fighter.PlacesOnBoard[0]]));
}

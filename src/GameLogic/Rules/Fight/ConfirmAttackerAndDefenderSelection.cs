/*
 * Leads from the choice of fighters to the choice of cards once the player confirms the attack.
 * The defender's player is asked for a defence card, and an attacker with the King Arthur tag also
 * gets the chance of an extra boost.
 */
namespace Orvane.Logic;

/// <summary>Attacker and defender are settled; from here on the attack can't be taken back.</summary>
public sealed class ConfirmAttackerAndDefenderSelectionEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo);

public sealed class ConfirmAttackerAndDefenderSelectionPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// One status covers both a missing fight and a fight that has no defender yet.
    /// </summary>
    internal ActionStatus_core isActionLegal_ConfirmAttackerAndDefenderSelectionPAD(ConfirmAttackerAndDefenderSelectionPAD pad) =>
        CurrentFightInfo?.Defender is null ? ActionStatus.CurrentFightNULL : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_ConfirmAttackerAndDefenderSelectionPAD(ConfirmAttackerAndDefenderSelectionPAD pad)
    {
        // Goes to the defender's player and is added for any attacker, ahead of the check for King
        // Arthur.
        Timeline.AddEAD(new SelectCardForDefenceTriggerEAD(CurrentFightInfo!.Defender!.FighterID.PlayerID));
        if (GetFighterOfId(CurrentFightInfo.Attacker!.FighterID)?.HasComponentOfType<KingArthurAbilityFighterComponentTag>() != true)
            return ActionStatus_core.Ok;
        // King Arthur adds his boost before the defender chooses a card.
        var boost = new SelectCardAsFightExtraBoostTriggerEAD(pad.OwnerPlayerId);
        // Marks the ability as the source of the boost expectation.
        boost.AddComponent(new SpecialAbilitySourceTag(PlayerCharacterType.KingArthurPlayer));
        Timeline.AddEAD(boost);
        return ActionStatus_core.Ok;
    }
}

/*
 * Moves the fight's cards to the revealed pile and queues their effects for the two phases that
 * come before the result. It needs both sides of CurrentFightInfo, and runs between the choice of
 * fighters and ResolveFight. Undoing depends on whether the cards were already known to all
 * players.
 */
namespace Orvane.Logic;

/// <summary>Turns over the cards of both sides and lines up what they do before and during the fight.</summary>
public sealed class RevealCardsUsedToFightEAD(int ownerId) : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends);
public sealed class RevealCardsUsedToFightPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_RevealCardsUsedToFightPAD(RevealCardsUsedToFightPAD pad)
    {
        var attacker = CurrentFightInfo!.Attacker!;
        var defender = CurrentFightInfo.Defender!;
        // The attack card has to be revealed before King Arthur's boost: FinishFight discards the
        // attacker's revealed cards from last to first, which leaves the attack card on top.
        MoveCardToRevealStackWithRAD(attacker.SelectedCardID, attacker.FighterID.PlayerID);
        if (attacker.GetFirstCombatValueChanger(CombatValueChangerSourceType.KingsArthurAbility) is { } boost)
            MoveCardToRevealStackWithRAD(boost.SourceCardID, attacker.FighterID.PlayerID);
        MoveCardToRevealStackWithRAD(defender.SelectedCardID, defender.FighterID.PlayerID);

        // What is queued last is played first.
        QueueEffectsOfPhase(TimingType.FightDurning, pad.OwnerPlayerId);
        // Queued second, so the FightStart effects are played before the FightDurning ones.
        QueueEffectsOfPhase(TimingType.FightStart, pad.OwnerPlayerId);
        return ActionStatus_core.Ok;
    }

    /// <summary>Only what everybody has seen anyway can be turned back.</summary>
    internal ActionStatus_core canActionBeUndo_RevealCardsUsedToFightPAD(RevealCardsUsedToFightPAD pad) =>
        CurrentFightInfo is { Attacker: { } attacker, Defender: { } defender }
        && CardManager.WasSeenByEveryone(attacker.SelectedCardID)
        && (defender.SelectedCardID == CardID.Invalid || CardManager.WasSeenByEveryone(defender.SelectedCardID))
            ? ActionStatus_core.Ok
            : ActionStatus_core.ActionCannotBeUndo;

    /// <summary>
    /// A phase without effects queues nothing, not even its phase change. Otherwise the change goes
    /// to the front, so that the effects run in their own phase.
    /// </summary>
    private void QueueEffectsOfPhase(TimingType phase, int ownerId)
    {
        var effects = new List<ExpectedActionData_core>();
        AddEffectsOfFight(effects, phase);
        if (effects.Count == 0)
            return;
        effects.Insert(0, new ChangeFightPhaseEAD(ownerId, phase));
        InsertConfirmPassActionToOtherPlayerEADIfNeeded(effects);
        Timeline.AddListOfEAD(effects);
    }
}

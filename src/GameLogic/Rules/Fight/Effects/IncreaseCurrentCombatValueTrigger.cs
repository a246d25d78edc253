/*
 * Turns a kind of count into a number and queues IncreaseCurrentCombatValueEAD with it. The count
 * is taken when the trigger is performed, not when it is created, so cards discarded in between
 * are included. GetDamageBoost gives the amount and GetBoostSourceType the matching source; both
 * choose by the same type and have to be extended together.
 */
namespace Orvane.Logic;

/// <summary>Raises the value of a player's side by something that has to be counted first.</summary>
public sealed class IncreaseCurrentCombatValueTriggerEAD(int effectTargetPlayerID, IncreaseDamageTriggerType damageType)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IncreaseDamageTriggerType DamageType { get; private set; } = damageType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        DamageType = f.Value(nameof(DamageType), DamageType);
    }
}

public sealed class IncreaseCurrentCombatValueTriggerPAD : EffectPAD;

public sealed partial class GameModel
{
    /// <summary>
    /// Stops Invalid before it is performed, where it would pass as a rise of 0 with an Invalid
    /// source.
    /// </summary>
    internal ActionStatus_core isActionLegal_IncreaseCurrentCombatValueTriggerPAD(IncreaseCurrentCombatValueTriggerPAD pad) =>
        Expected<IncreaseCurrentCombatValueTriggerEAD>(pad).DamageType == IncreaseDamageTriggerType.Invalid
            ? ActionStatus.InvalidEnumType
            : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_IncreaseCurrentCombatValueTriggerPAD(IncreaseCurrentCombatValueTriggerPAD pad)
    {
        var trigger = Answered<IncreaseCurrentCombatValueTriggerEAD>();
        var playerID = GetEffectTargetPlayerID(trigger);
        Timeline.AddEAD(new IncreaseCurrentCombatValueEAD(
            playerID, GetDamageBoost(trigger.DamageType, playerID), GetBoostSourceType(trigger.DamageType), CardID.Invalid));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Three cards with a VoyageCardTag on the player's discard pile give 3. A type without a count
    /// of its own gives 0.
    /// </summary>
    public int GetDamageBoost(IncreaseDamageTriggerType type, int playerID) =>
        type == IncreaseDamageTriggerType.VoyageCadsCountInDiscard
            ? CardManager.GetDiscardedCardsWithComponent<VoyageCardTag>(GetPlayerWithId(playerID)).Count
            : 0;

    /// <summary>
    /// A type that is missing here still raises the value, but with the source Invalid.
    /// </summary>
    public static CombatValueChangerSourceType GetBoostSourceType(IncreaseDamageTriggerType type) =>
        type == IncreaseDamageTriggerType.VoyageCadsCountInDiscard
            ? CombatValueChangerSourceType.VoyageCard
            : CombatValueChangerSourceType.Invalid;
}

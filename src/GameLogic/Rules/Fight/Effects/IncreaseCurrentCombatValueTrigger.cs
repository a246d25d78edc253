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

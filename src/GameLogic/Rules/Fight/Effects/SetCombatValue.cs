/*
 * Adds a changer that sets the fight value of the effect's player to a fixed number. It is
 * appended to the side's changers and doesn't remove earlier ones; ChangeValueOf records the side
 * for undo first.
 */
namespace Orvane.Logic;

/// <summary>Replaces the value of a player's card.</summary>
public sealed class SetCombatValueEAD(int effectTargetPlayerID, int setValue, CombatValueChangerSourceType sourceType)
    : EffectEAD(effectTargetPlayerID)
{
    public int SetValue { get; private set; } = setValue;
    public CombatValueChangerSourceType SourceType { get; private set; } = sourceType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SetValue = f.Value(nameof(SetValue), SetValue);
        SourceType = f.Value(nameof(SourceType), SourceType);
    }
}

public sealed class SetCombatValuePAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SetCombatValuePAD(SetCombatValuePAD pad)
    {
        var change = Answered<SetCombatValueEAD>();
        // The card behind the change travels as a component, not as a property. An effect without
        // one is accepted and counts with the source Invalid.
        var source = change.GetFirstComponentOfType<CardSource>()?.CardID ?? CardID.Invalid;
        return ChangeValueOf(GetEffectTargetPlayerID(change),
            CombatValueChanger.CraeteSetValue(change.SetValue, change.SourceType, source));
    }
}

namespace Orvane.Logic;

/// <summary>Adds the boost of the top card of somebody's discard pile.</summary>
public sealed class BoostOwnerBattleValueByLastCardOnTargetDiscardEAD(Target target, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class BoostOwnerBattleValueByLastCardOnTargetDiscardPAD : EffectPAD;

namespace Orvane.Logic;

/// <summary>Discards a random card from somebody's hand and adds its boost.</summary>
public sealed class DiscardRandomCardFromHandAndBoostOwnerBattleEAD(Target target, int effectTargetPlayerID)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class DiscardRandomCardFromHandAndBoostOwnerBattlePAD : EffectPAD;

namespace Orvane.Logic;

/// <summary>Discards a random card.</summary>
public sealed class DiscardRandomCardEAD(int effectTargetPlayerID, CardHolderType from)
    : EffectEAD(effectTargetPlayerID, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public CardHolderType From { get; private set; } = from;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        From = f.Value(nameof(From), From);
    }
}

public sealed class DiscardRandomCardPAD : EffectPAD;

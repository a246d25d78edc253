namespace Orvane.Logic;

/// <summary>Works out who discards a random card.</summary>
public sealed class DiscardRandomCardTriggerEAD(int effectTargetPlayerID, Target target, CardHolderType from)
    : EffectEAD(effectTargetPlayerID)
{
    public Target Target { get; private set; } = target;
    public CardHolderType From { get; private set; } = from;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
        From = f.Value(nameof(From), From);
    }
}

public sealed class DiscardRandomCardTriggerPAD : EffectPAD;

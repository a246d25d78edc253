namespace Orvane.Logic;

/// <summary>Works out what a player has to discard.</summary>
public sealed class SelectCardToDiscardTriggerEAD(CardHolderType from, int howMany, Target target, int effectTargetPlayerID, bool maySkip)
    : EffectEAD(effectTargetPlayerID)
{
    public CardHolderType From { get; private set; } = from;
    public int HowMany { get; private set; } = howMany;
    public Target Target { get; private set; } = target;
    public bool MaySkip { get; private set; } = maySkip;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        From = f.Value(nameof(From), From);
        HowMany = f.Value(nameof(HowMany), HowMany);
        Target = f.Value(nameof(Target), Target);
        MaySkip = f.Value(nameof(MaySkip), MaySkip);
    }
}

public sealed class SelectCardToDiscardTriggerPAD : EffectPAD;

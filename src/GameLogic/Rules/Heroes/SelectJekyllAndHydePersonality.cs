namespace Orvane.Logic;

/// <summary>The personality that the doctor wears this turn; skipped, he stays who he is.</summary>
public sealed class SelectJekyllAndHydePersonalityEAD(int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped);

public sealed class SelectJekyllAndHydePersonalityPAD(int ownerId, JekyllAndHydePersonality newPersonality)
    : PerformedActionData_core(ownerId)
{
    public JekyllAndHydePersonality NewPersonality { get; private set; } = newPersonality;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        NewPersonality = f.Value(nameof(NewPersonality), NewPersonality);
    }
}

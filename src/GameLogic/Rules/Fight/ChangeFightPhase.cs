namespace Orvane.Logic;

/// <summary>Takes the fight into its next phase.</summary>
public sealed class ChangeFightPhaseEAD(int ownerId, TimingType changeTo) : ExpectedActionData_core(ownerId)
{
    public TimingType ChangeTo { get; private set; } = changeTo;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        ChangeTo = f.Value(nameof(ChangeTo), ChangeTo);
    }
}

public sealed class ChangeFightPhasePAD(int ownerId) : PerformedActionData_core(ownerId);

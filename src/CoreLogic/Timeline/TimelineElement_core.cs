namespace Orvane.Logic.ObjectCore;

/// <summary>One step of the game: what was expected, the answer once there is one, and what the answer changed.</summary>
public sealed class TimelineElement_core(int id, ExpectedActionData_core ead) : Entity_core
{
    public int Id { get; private set; } = id;
    public ExpectedActionData_core EAD { get; private set; } = ead;
    public PerformedActionData_core? PAD { get; internal set; }

    /// <summary>In the order in which they were written down; replaced on every change.</summary>
    public IReadOnlyList<ResultActionData_core> Results { get; internal set; } = [];

    public bool WasDoneManually => PAD is not null && !HasComponentOfType<DoneAutomaticallyTag_Core>();
    public bool WasDoneAutomatical => PAD is not null && HasComponentOfType<DoneAutomaticallyTag_Core>();

    public override TimelineElement_core GetCopy()
    {
        var copy = (TimelineElement_core)base.GetCopy();
        copy.EAD = EAD.GetCopy();
        copy.PAD = PAD?.GetCopy();
        copy.Results = Results.GetNotNullCopyOfReadOnlyCollectionOfCustomObjects();
        return copy;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Id = f.Value(nameof(Id), Id);
        EAD = f.Object(nameof(EAD), EAD);
        PAD = f.Object(nameof(PAD), PAD);
        Results = f.List(nameof(Results), Results);
    }
}

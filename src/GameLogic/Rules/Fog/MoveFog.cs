namespace Orvane.Logic;

/// <summary>Moves the chosen fog token to a space in reach.</summary>
public sealed class MoveFogEAD(IReadOnlyList<int> fields, IReadOnlyList<int> range, int ownerId) : ExpectedActionData_core(ownerId)
{
    /// <summary>Spaces that can be chosen.</summary>
    public IReadOnlyList<int> Fields { get; private set; } = fields;

    /// <summary>The distance of each space, at the same index; -1 where no path leads.</summary>
    public IReadOnlyList<int> Range { get; private set; } = range;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fields = f.List(nameof(Fields), Fields);
        Range = f.List(nameof(Range), Range);
    }
}

public sealed class MoveFogPAD(int target, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

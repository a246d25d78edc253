namespace Orvane.Logic;

/// <summary>Moves the chosen fighter to a space in reach; what is left of its points may be used for further moves.</summary>
public sealed class MoveFighterEAD(IReadOnlyList<int> fields, IReadOnlyList<int> range, int ownerId) : ExpectedActionData_core(ownerId)
{
    /// <summary>Spaces in reach.</summary>
    public IReadOnlyList<int> Fields { get; private set; } = fields;

    /// <summary>The distance of each space, at the same index.</summary>
    public IReadOnlyList<int> Range { get; private set; } = range;

    public int DistanceTo(int field)
    {
        for (var i = 0; i < Fields.Count; i++)
        {
            if (Fields[i] == field)
                return Range[i];
        }

        return 0;
    }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fields = f.List(nameof(Fields), Fields);
        Range = f.List(nameof(Range), Range);
    }
}

public sealed class MoveFighterPAD(int target, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

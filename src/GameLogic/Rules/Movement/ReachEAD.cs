namespace Orvane.Logic;

/// <summary>An offer of spaces in reach, for a fighter or a fog token.</summary>
public abstract class ReachEAD(IReadOnlyList<int> fields, IReadOnlyList<int> range, int ownerId) : ExpectedActionData_core(ownerId)
{
    /// <summary>Spaces that can be chosen.</summary>
    public IReadOnlyList<int> Fields { get; private set; } = fields;

    /// <summary>The distance of each space, at the same index; -1 where no path leads.</summary>
    public IReadOnlyList<int> Range { get; private set; } = range;

    /// <summary>The steps to a space; whoever stays where he is pays nothing.</summary>
    public int DistanceTo(int field) => Fields.IndexOf(field) is >= 0 and var index ? Range[index] : 0;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fields = f.List(nameof(Fields), Fields);
        Range = f.List(nameof(Range), Range);
    }
}

namespace Orvane.Logic;

/// <summary>Whether Alice starts big or small.</summary>
public sealed class SetAliceSizeEAD(FighterID fighterID, IReadOnlyList<AliceSize> aliceSizes, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public IReadOnlyList<AliceSize> AliceSizes { get; private set; } = aliceSizes;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        AliceSizes = f.List(nameof(AliceSizes), AliceSizes);
    }
}

public sealed class SetAliceSizePAD(AliceSize size, int ownerId) : PerformedActionData_core(ownerId)
{
    public AliceSize Size { get; private set; } = size;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Size = f.Value(nameof(Size), Size);
    }
}

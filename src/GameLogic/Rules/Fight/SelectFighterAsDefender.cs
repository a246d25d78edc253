namespace Orvane.Logic;

/// <summary>The fighter that is attacked.</summary>
public sealed class SelectFighterAsDefenderEAD(IReadOnlyList<FighterID> fightersToSelect, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> FightersToSelect { get; private set; } = fightersToSelect;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FightersToSelect = f.List(nameof(FightersToSelect), FightersToSelect);
    }
}

public sealed class SelectFighterAsDefenderPAD(FighterID defender, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Defender { get; private set; } = defender;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Defender = f.Value(nameof(Defender), Defender);
    }
}

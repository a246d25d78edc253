namespace Orvane.Logic;

/// <summary>The fighter that carries out the scheme.</summary>
public sealed class SelectFighterForSchemeEAD(IReadOnlyList<FighterID> fighterIDs, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> FighterIDs { get; private set; } = fighterIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterIDs = f.List(nameof(FighterIDs), FighterIDs);
    }
}

public sealed class SelectFighterForSchemePAD(FighterID fighter, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Fighter { get; private set; } = fighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter = f.Value(nameof(Fighter), Fighter);
    }
}

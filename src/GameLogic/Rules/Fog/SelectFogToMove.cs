namespace Orvane.Logic;

/// <summary>The fog token that moves next.</summary>
public sealed class SelectFogToMoveEAD(IReadOnlyList<Fog> fogs, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<Fog> Fogs { get; private set; } = fogs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fogs = f.List(nameof(Fogs), Fogs);
    }
}

public sealed class SelectFogToMovePAD(Fog fog, int ownerId) : PerformedActionData_core(ownerId)
{
    public Fog Fog { get; private set; } = fog;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fog = f.Value(nameof(Fog), Fog);
    }
}

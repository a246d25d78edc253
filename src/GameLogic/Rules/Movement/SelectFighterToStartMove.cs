namespace Orvane.Logic;

/// <summary>The fighter that moves next.</summary>
public sealed class SelectFighterToStartMoveEAD(IReadOnlyList<FighterID> fighters, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> Fighters { get; private set; } = fighters;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighters = f.List(nameof(Fighters), Fighters);
    }
}

public sealed class SelectFighterToStartMovePAD(FighterID fighter, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Fighter { get; private set; } = fighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter = f.Value(nameof(Fighter), Fighter);
    }
}

namespace Orvane.Logic;

/// <summary>The rage with which a fighter starts.</summary>
public sealed class SetRageEAD(int rage, FighterID fighterID, int ownerId) : ExpectedActionData_core(ownerId)
{
    public int Rage { get; private set; } = rage;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Rage = f.Value(nameof(Rage), Rage);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class SetRagePAD(int ownerId) : PerformedActionData_core(ownerId);

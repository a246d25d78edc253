namespace Orvane.Logic;

/// <summary>Works out where a sidekick or fog token may start.</summary>
public sealed class SelectStartPositionTriggerEAD(FighterID fighterID, FighterType fighterType, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    /// <summary>For a fog token: its player and its number.</summary>
    public FighterID FighterID { get; private set; } = fighterID;

    public FighterType FighterType { get; private set; } = fighterType;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        FighterType = f.Value(nameof(FighterType), FighterType);
    }
}

public sealed class SelectStartPositionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

namespace Orvane.Logic;

/// <summary>Hurts a fighter once for each fighter of a kind beside it.</summary>
public sealed class DealDamageToFighterBasedOnAdjacentFightersEAD(
    int ownerId, FighterID selectedFighterID, AdjacentFighterType adjacentFightersType)
    : ExpectedActionData_core(ownerId)
{
    public AdjacentFighterType AdjacentFightersType { get; private set; } = adjacentFightersType;
    public FighterID SelectedFighterID { get; private set; } = selectedFighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        AdjacentFightersType = f.Value(nameof(AdjacentFightersType), AdjacentFightersType);
        SelectedFighterID = f.Value(nameof(SelectedFighterID), SelectedFighterID);
    }
}

public sealed class DealDamageToFighterBasedOnAdjacentFightersPAD(int ownerId) : PerformedActionData_core(ownerId);

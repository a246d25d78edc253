namespace Orvane.Logic;

/// <summary>Works out which fighters may move, how many of them and how far.</summary>
public sealed class StartMovementTriggerEAD(
    int howManyCardsCanBeUsedToBoost, FighterTypeToMove typeToMove, HowManyMovePoints howManyMovePointsPerFighter,
    IReadOnlyList<FighterID> availableFightersIds, bool passThroughOccupation, HowManyFighters howManyFightersCanMakeMove,
    bool canUseDoors, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public int HowManyCardsCanBeUsedToBoost { get; private set; } = howManyCardsCanBeUsedToBoost;
    public FighterTypeToMove TypeToMove { get; private set; } = typeToMove;
    public HowManyMovePoints HowManyMovePointsPerFighter { get; private set; } = howManyMovePointsPerFighter;
    public bool PassThroughOccupation { get; private set; } = passThroughOccupation;
    public HowManyFighters HowManyFightersCanMakeMove { get; private set; } = howManyFightersCanMakeMove;

    /// <summary>Read when certain fighters are meant.</summary>
    public IReadOnlyList<FighterID> AvailableFightersIds { get; private set; } = availableFightersIds;

    public bool CanUseDoors { get; private set; } = canUseDoors;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardsCanBeUsedToBoost = f.Value(nameof(HowManyCardsCanBeUsedToBoost), HowManyCardsCanBeUsedToBoost);
        TypeToMove = f.Value(nameof(TypeToMove), TypeToMove);
        HowManyMovePointsPerFighter = f.Value(nameof(HowManyMovePointsPerFighter), HowManyMovePointsPerFighter);
        PassThroughOccupation = f.Value(nameof(PassThroughOccupation), PassThroughOccupation);
        HowManyFightersCanMakeMove = f.Value(nameof(HowManyFightersCanMakeMove), HowManyFightersCanMakeMove);
        AvailableFightersIds = f.List(nameof(AvailableFightersIds), AvailableFightersIds);
        CanUseDoors = f.Value(nameof(CanUseDoors), CanUseDoors);
    }
}

public sealed class StartMovementTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

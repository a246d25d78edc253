namespace Orvane.Logic;

/// <summary>A movement of fighters in progress: a maneuver, or a movement that a card allows.</summary>
public sealed class MovementData(int playerID, HowManyMovePoints howManyMovePoints, IReadOnlyList<FighterID> fighters,
    HowManyFighters howManyFightersCanMakeMove, int howManyCardsCanBeUsedToBoost, bool passThroughOpponent, bool canUseDoors) : IDescribed
{
    public int PlayerID { get; private set; } = playerID;
    public HowManyMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;
    public HowManyFighters HowManyFightersCanMakeMove { get; private set; } = howManyFightersCanMakeMove;
    public int HowManyCardsCanBeUsedToBoost { get; set; } = howManyCardsCanBeUsedToBoost;
    public IReadOnlyList<CardID> CardsUsedToBoost { get; set; } = [];

    /// <summary>The fighters that may still start to move.</summary>
    public IReadOnlyList<FighterID> StillAvailableFighters { get; set; } = fighters;

    /// <summary>The fighters that have finished, in order. The current one is not among them.</summary>
    public IReadOnlyList<SingleFighterMovementData> MovedFightersData { get; set; } = [];
    public SingleFighterMovementData? CurrentFighterData { get; set; }

    /// <summary>Points gained from cards so far; each fighter gets them.</summary>
    public int CurrentBoostValue { get; set; }
    public bool PassThroughOpponent { get; private set; } = passThroughOpponent;
    public bool CanUseDoors { get; private set; } = canUseDoors;

    /// <summary>Whether one more fighter may start to move once the current one has finished.</summary>
    public bool CanAnotherFighterMove =>
        StillAvailableFighters.Count > 0 && HowManyFightersCanMakeMove.AllowsMoreThan(MovedFightersData.Count);

    public MovementData GetCopy()
    {
        var copy = (MovementData)MemberwiseClone();
        copy.MovedFightersData = [.. MovedFightersData.Select(moved => moved.GetCopy())];
        copy.CurrentFighterData = CurrentFighterData?.GetCopy();
        return copy;
    }

    public void Describe(StateFields f)
    {
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
        HowManyFightersCanMakeMove = f.Value(nameof(HowManyFightersCanMakeMove), HowManyFightersCanMakeMove);
        HowManyCardsCanBeUsedToBoost = f.Value(nameof(HowManyCardsCanBeUsedToBoost), HowManyCardsCanBeUsedToBoost);
        CardsUsedToBoost = f.List(nameof(CardsUsedToBoost), CardsUsedToBoost);
        StillAvailableFighters = f.List(nameof(StillAvailableFighters), StillAvailableFighters);
        MovedFightersData = f.List(nameof(MovedFightersData), MovedFightersData);
        CurrentFighterData = f.Object(nameof(CurrentFighterData), CurrentFighterData);
        CurrentBoostValue = f.Value(nameof(CurrentBoostValue), CurrentBoostValue);
        PassThroughOpponent = f.Value(nameof(PassThroughOpponent), PassThroughOpponent);
        CanUseDoors = f.Value(nameof(CanUseDoors), CanUseDoors);
    }
}

/// <summary>The move of one fighter within a movement.</summary>
public sealed class SingleFighterMovementData(FighterID fighterID, int boostValue, int movesLeft) : IDescribed
{
    public FighterID fighterID { get; private set; } = fighterID;
    public IReadOnlyList<MovementPartData> Moves { get; set; } = [];
    public int Boost { get; set; } = boostValue;
    public int MovesLeft { get; set; } = movesLeft;

    public SingleFighterMovementData GetCopy() => (SingleFighterMovementData)MemberwiseClone();

    public void Describe(StateFields f)
    {
        fighterID = f.Value(nameof(fighterID), fighterID);
        Moves = f.List(nameof(Moves), Moves);
        Boost = f.Value(nameof(Boost), Boost);
        MovesLeft = f.Value(nameof(MovesLeft), MovesLeft);
    }
}

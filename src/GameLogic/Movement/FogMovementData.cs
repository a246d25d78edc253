namespace Orvane.Logic;

/// <summary>A movement of fog tokens in progress. It only names the tokens; where they lie, their player's fog component tells.</summary>
public sealed class FogMovementData(int playerID, HowManyFogMovePoints howManyMovePoints, IReadOnlyList<Fog> fogs,
    HowManyFighters howManyFogsCanMakeMove) : IDescribed
{
    public int PlayerID { get; private set; } = playerID;
    public HowManyFogMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;
    public HowManyFighters HowManyFogsCanMakeMove { get; private set; } = howManyFogsCanMakeMove;
    public IReadOnlyList<Fog> StillAvailableFogs { get; set; } = fogs;
    public IReadOnlyList<SingleFogMovementData> MovedFogsData { get; set; } = [];
    public SingleFogMovementData? CurrentFogData { get; set; }

    /// <summary>Whether one more token may start to move.</summary>
    public bool CanAnotherFogMove => StillAvailableFogs.Count > 0 && HowManyFogsCanMakeMove.AllowsMoreThan(MovedFogsData.Count);

    public FogMovementData GetCopy()
    {
        var copy = (FogMovementData)MemberwiseClone();
        copy.MovedFogsData = [.. MovedFogsData.Select(moved => moved.GetCopy())];
        copy.CurrentFogData = CurrentFogData?.GetCopy();
        return copy;
    }

    public void Describe(StateFields f)
    {
        PlayerID = f.Value(nameof(PlayerID), PlayerID);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
        HowManyFogsCanMakeMove = f.Value(nameof(HowManyFogsCanMakeMove), HowManyFogsCanMakeMove);
        StillAvailableFogs = f.List(nameof(StillAvailableFogs), StillAvailableFogs);
        MovedFogsData = f.List(nameof(MovedFogsData), MovedFogsData);
        CurrentFogData = f.Object(nameof(CurrentFogData), CurrentFogData);
    }
}

/// <summary>The move of one fog token within a fog movement.</summary>
public sealed class SingleFogMovementData(Fog fog, int movesLeft) : IDescribed
{
    /// <summary>With the space on which its steps so far have left it.</summary>
    public Fog Fog { get; set; } = fog;
    public IReadOnlyList<MovementPartData> Moves { get; set; } = [];
    public int MovesLeft { get; set; } = movesLeft;

    public SingleFogMovementData GetCopy() => (SingleFogMovementData)MemberwiseClone();

    public void Describe(StateFields f)
    {
        Fog = f.Value(nameof(Fog), Fog);
        Moves = f.List(nameof(Moves), Moves);
        MovesLeft = f.Value(nameof(MovesLeft), MovesLeft);
    }
}

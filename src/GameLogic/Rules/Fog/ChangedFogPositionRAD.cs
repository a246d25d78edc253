namespace Orvane.Logic;

/// <summary>A fog token changed its place on the board.</summary>
public sealed class ChangedFogPositionRAD(int positionAtTheBeginningOfMove, int startID, Fog fog, int lastModifiedFogField)
    : ResultActionData_core
{
    /// <summary>Where the token lies when the change is undone; -1 takes it off the board.</summary>
    public int StartID { get; private set; } = startID;

    /// <summary>Where its move had started.</summary>
    public int PositionAtTheBeginningOfMove { get; private set; } = positionAtTheBeginningOfMove;

    public Fog Fog { get; private set; } = fog;

    /// <summary>The space to which a token had last been moved.</summary>
    public int LastModifiedFogField { get; private set; } = lastModifiedFogField;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        StartID = f.Value(nameof(StartID), StartID);
        PositionAtTheBeginningOfMove = f.Value(nameof(PositionAtTheBeginningOfMove), PositionAtTheBeginningOfMove);
        Fog = f.Value(nameof(Fog), Fog);
        LastModifiedFogField = f.Value(nameof(LastModifiedFogField), LastModifiedFogField);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ChangedFogPositionRAD(ChangedFogPositionRAD rad)
    {
        if (GetPlayerWithId(rad.Fog.PlayerId)?.GetFirstComponentOfType<InvisibleManFogComponent>() is not { } tokens)
            return ActionStatus_core.NullValue;
        tokens.MoveFog(rad.Fog.FogId, rad.StartID);
        tokens.MoveStartingFog(rad.Fog.FogId, rad.PositionAtTheBeginningOfMove);
        tokens.LastModifiedFogFieldById = rad.LastModifiedFogField;
        return ActionStatus_core.Ok;
    }
}

namespace Orvane.Logic;

/// <summary>One step of a move. Steps never change, so copies share them.</summary>
public abstract class MovementPartData : IDescribed
{
    public abstract void Describe(StateFields f);
}

/// <summary>A fighter moved from one space to another.</summary>
public sealed class MovementMoveDetails(FighterID fighterID, int startFieldId, int endFieldId) : MovementPartData
{
    public FighterID fighterID { get; private set; } = fighterID;
    public int startFieldId { get; private set; } = startFieldId;
    public int endFieldId { get; private set; } = endFieldId;

    public override void Describe(StateFields f)
    {
        fighterID = f.Value(nameof(fighterID), fighterID);
        startFieldId = f.Value(nameof(startFieldId), startFieldId);
        endFieldId = f.Value(nameof(endFieldId), endFieldId);
    }
}

/// <summary>A fog token moved from one space to another.</summary>
public sealed class MovementFogMoveDetails(Fog fog, int startFieldId, int endFieldId) : MovementPartData
{
    public Fog Fog { get; private set; } = fog;
    public int StartFieldId { get; private set; } = startFieldId;
    public int EndFieldId { get; private set; } = endFieldId;

    public override void Describe(StateFields f)
    {
        Fog = f.Value(nameof(Fog), Fog);
        StartFieldId = f.Value(nameof(StartFieldId), StartFieldId);
        EndFieldId = f.Value(nameof(EndFieldId), EndFieldId);
    }
}

/// <summary>A fighter used the door on a line.</summary>
public sealed class DoorMoveDetails(FighterID fighterID, int lineID) : MovementPartData
{
    public FighterID fighterID { get; private set; } = fighterID;
    public int lineID { get; private set; } = lineID;

    public override void Describe(StateFields f)
    {
        fighterID = f.Value(nameof(fighterID), fighterID);
        lineID = f.Value(nameof(lineID), lineID);
    }
}

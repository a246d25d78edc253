namespace Orvane.Logic;

/// <summary>The fog space to which the hero jumps.</summary>
public sealed class TeleportToFogEAD(IReadOnlyList<int> fieldsID, ToWhatFieldsMoveFighter typeOfTeleport, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<int> FieldsID { get; private set; } = fieldsID;
    public ToWhatFieldsMoveFighter TypeOfTeleport { get; private set; } = typeOfTeleport;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FieldsID = f.List(nameof(FieldsID), FieldsID);
        TypeOfTeleport = f.Value(nameof(TypeOfTeleport), TypeOfTeleport);
    }
}

public sealed class TeleportToFogPAD(int targetField, int ownerId) : PerformedActionData_core(ownerId)
{
    public int StartingField { get; set; }
    public int TargetField { get; private set; } = targetField;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        StartingField = f.Value(nameof(StartingField), StartingField);
        TargetField = f.Value(nameof(TargetField), TargetField);
    }
}

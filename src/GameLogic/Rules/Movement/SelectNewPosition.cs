namespace Orvane.Logic;

/// <summary>The space on which a fighter comes back.</summary>
public sealed class SelectNewPositionEAD(FighterID fighterID, FighterType fighterType, IReadOnlyList<int> fieldsID, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public FighterID FighterID { get; private set; } = fighterID;
    public FighterType FighterType { get; private set; } = fighterType;
    public IReadOnlyList<int> FieldsID { get; private set; } = fieldsID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
        FighterType = f.Value(nameof(FighterType), FighterType);
        FieldsID = f.List(nameof(FieldsID), FieldsID);
    }
}

public sealed class SelectNewPositionPAD(int place, int ownerId) : PerformedActionData_core(ownerId)
{
    public int Place { get; private set; } = place;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Place = f.Value(nameof(Place), Place);
    }
}

namespace Orvane.Logic;

/// <summary>An offer of spaces on which a fighter or token is put, at the start or when it comes back.</summary>
public abstract class PlaceOfferEAD(FighterID fighterID, FighterType fighterType, IReadOnlyList<int> fieldsID, int ownerId)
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

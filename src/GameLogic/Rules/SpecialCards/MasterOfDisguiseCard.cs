namespace Orvane.Logic;

/// <summary>Master of Disguise: both heroes change places.</summary>
public sealed class MasterOfDisguiseCardEAD(int ownerId, int opponentID) : ExpectedActionData_core(ownerId)
{
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed class MasterOfDisguiseCardPAD(int ownerId, FighterID selectedFighterID) : PerformedActionData_core(ownerId)
{
    public FighterID SelectedFighterID { get; private set; } = selectedFighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        SelectedFighterID = f.Value(nameof(SelectedFighterID), SelectedFighterID);
    }
}

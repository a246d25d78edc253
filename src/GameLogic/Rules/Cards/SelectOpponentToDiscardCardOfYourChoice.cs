namespace Orvane.Logic;

/// <summary>The opponent from whose hand a card is discarded.</summary>
public sealed class SelectOpponentToDiscardCardOfYourChoiceEAD(int ownerId, IReadOnlyList<int> opponentsIDs)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<int> OpponentsIDs { get; private set; } = opponentsIDs;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentsIDs = f.List(nameof(OpponentsIDs), OpponentsIDs);
    }
}

public sealed class SelectOpponentToDiscardCardOfYourChoicePAD(int ownerId, int opponentID) : PerformedActionData_core(ownerId)
{
    /// <summary>-1 for nobody.</summary>
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

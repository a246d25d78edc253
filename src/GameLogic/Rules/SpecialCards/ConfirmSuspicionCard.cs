namespace Orvane.Logic;

/// <summary>Confirm Suspicion: a printed value that the opponent is thought to hold.</summary>
public sealed class ConfirmSuspicionCardEAD(int ownerId, IReadOnlyList<int> possibleValues, int opponentID)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.ItDepends)
{
    public IReadOnlyList<int> PossibleValues { get; private set; } = possibleValues;
    public int OpponentID { get; private set; } = opponentID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PossibleValues = f.List(nameof(PossibleValues), PossibleValues);
        OpponentID = f.Value(nameof(OpponentID), OpponentID);
    }
}

public sealed class ConfirmSuspicionCardPAD(int ownerId, int namedValue) : PerformedActionData_core(ownerId)
{
    public int NamedValue { get; private set; } = namedValue;
    public PredictionStatus predictionStatus { get; set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        NamedValue = f.Value(nameof(NamedValue), NamedValue);
        predictionStatus = f.Value(nameof(predictionStatus), predictionStatus);
    }
}

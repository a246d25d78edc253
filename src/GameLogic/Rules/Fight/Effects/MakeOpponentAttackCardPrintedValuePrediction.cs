namespace Orvane.Logic;

/// <summary>The defender's guess of the printed value of the attack card.</summary>
public sealed class MakeOpponentAttackCardPrintedValuePredictionEAD(int ownerId, IReadOnlyList<int> legalPredictionValues)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    public IReadOnlyList<int> LegalPredictionValues { get; private set; } = legalPredictionValues;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        LegalPredictionValues = f.List(nameof(LegalPredictionValues), LegalPredictionValues);
    }
}

public sealed class MakeOpponentAttackCardPrintedValuePredictionPAD(int ownerId, int predictedValue) : PerformedActionData_core(ownerId)
{
    public int PredictedValue { get; private set; } = predictedValue;
    public PredictionStatus predictionStatus { get; set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PredictedValue = f.Value(nameof(PredictedValue), PredictedValue);
        predictionStatus = f.Value(nameof(predictionStatus), predictionStatus);
    }
}

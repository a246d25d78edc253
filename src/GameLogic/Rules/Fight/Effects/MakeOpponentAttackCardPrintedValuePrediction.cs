/*
 * Checks the guess of a printed value against the list of legal ones and keeps the outcome in two
 * places. The status goes into the performed action, and a component with the guess and the real
 * value goes onto the defender's side. Later rules of the fight can find it there.
 */
namespace Orvane.Logic;

/// <summary>The defender's guess of the printed value of the attack card.</summary>
public sealed class MakeOpponentAttackCardPrintedValuePredictionEAD(int ownerId, IReadOnlyList<int> legalPredictionValues)
    : ExpectedActionData_core(ownerId, canBeUndo: UndoStateType_core.CanNotBeUndo)
{
    /// <summary>
    /// Filled by the trigger with distinct values in ascending order. The legality check accepts
    /// only a number from it.
    /// </summary>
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
    /// <summary>
    /// Not known when the player answers. The perform step sets it, hence the open setter, and
    /// Describe includes it in the action's state.
    /// </summary>
    public PredictionStatus predictionStatus { get; set; }

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PredictedValue = f.Value(nameof(PredictedValue), PredictedValue);
        predictionStatus = f.Value(nameof(predictionStatus), predictionStatus);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_MakeOpponentAttackCardPrintedValuePredictionPAD(
        MakeOpponentAttackCardPrintedValuePredictionPAD pad) =>
        Expected<MakeOpponentAttackCardPrintedValuePredictionEAD>(pad).LegalPredictionValues.Contains(pad.PredictedValue)
            ? ActionStatus_core.Ok
            : ActionStatus_core.Unknown;

    internal ActionStatus_core performAction_MakeOpponentAttackCardPrintedValuePredictionPAD(
        MakeOpponentAttackCardPrintedValuePredictionPAD pad)
    {
        // Both sides and the attack card must exist, as there is no value to compare with
        // otherwise.
        if (CurrentFightInfo is not { Attacker: { } attacker, Defender: { } defender }
            || CardManager.GetCardWithIdOrNULL(attacker.SelectedCardID) is not { } card)
            return ActionStatus_core.Unknown;
        // Uses the value printed on the card, not the side's value after changes.
        var prediction = new AttackCardPrintedValuePredictionComponent(pad.PredictedValue, card.PrintedValue);
        pad.predictionStatus = prediction.PredictionSucceded ? PredictionStatus.Success : PredictionStatus.Failed;
        // AddToSide records the defender's side before the component is added, so undo takes the
        // prediction off again.
        return AddToSide(defender, prediction);
    }
}

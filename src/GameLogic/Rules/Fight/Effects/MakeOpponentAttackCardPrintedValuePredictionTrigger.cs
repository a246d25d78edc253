namespace Orvane.Logic;

/// <summary>Lets the defender guess the printed value of the attack card.</summary>
public sealed class MakeOpponentAttackCardPrintedValuePredictionTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class MakeOpponentAttackCardPrintedValuePredictionTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

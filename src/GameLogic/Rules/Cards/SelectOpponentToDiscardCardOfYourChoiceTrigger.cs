namespace Orvane.Logic;

/// <summary>Lets the player name an opponent and discard a card from his hand.</summary>
public sealed class SelectOpponentToDiscardCardOfYourChoiceTriggerEAD(int ownerId) : ExpectedActionData_core(ownerId);
public sealed class SelectOpponentToDiscardCardOfYourChoiceTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

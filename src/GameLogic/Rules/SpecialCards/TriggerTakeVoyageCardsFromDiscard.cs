namespace Orvane.Logic;

/// <summary>Takes all voyage cards from the discard pile to the hand.</summary>
public sealed class TriggerTakeVoyageCardsFromDiscardEAD(int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID);
public sealed class TriggerTakeVoyageCardsFromDiscardPAD : EffectPAD;

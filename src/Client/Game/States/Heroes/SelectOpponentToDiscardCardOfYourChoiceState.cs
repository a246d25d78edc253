namespace Client;

/// <summary>The player names the opponent into whose hand he will look to discard a card.</summary>
public sealed class SelectOpponentToDiscardCardOfYourChoiceState : OpponentChoiceState
{
    protected override IReadOnlyList<int>? Opponents =>
        Expects<SelectOpponentToDiscardCardOfYourChoiceEAD>(out var offer) ? offer.OpponentsIDs : null;

    protected override PerformedActionData_core Choose(int opponent) =>
        new SelectOpponentToDiscardCardOfYourChoicePAD(CurrentPlayerId, opponent);
}

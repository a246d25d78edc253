/*
 * Supplies the opponents on offer and the answer; the window for two of them, the automatic step
 * and the reading of the selected player all come from the base class.
 */
namespace Client;

/// <summary>Beowulf names the opponent who discards a card by chance.</summary>
public sealed class VigorAndCourageState : OpponentChoiceState
{
    protected override IReadOnlyList<int>? Opponents =>
        Expects<SelectOponentToDiscardCardVigorAndCourageEAD>(out var offer) ? offer.Opponents : null;

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;

    protected override PerformedActionData_core Choose(int opponent) =>
        new SelectOponentToDiscardCardVigorAndCouragePAD(opponent, CurrentPlayerId);
}

/*
 * Offers the places of the expected respawn and answers a click on one of them with a respawn
 * there, shown at once; when no respawn is expected, the offer is null and only the confirmation
 * is left.
 */
namespace Client;

/// <summary>A defeated sidekick returns on a space of the player's choice.</summary>
public sealed class RespawnSidekickState : PlacementState
{
    protected override IReadOnlyList<int>? OfferedSpaces => Expects<RespawnSidekickEAD>(out var offer) ? offer.Places : null;
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmSidekickPlacementPAD(CurrentPlayerId);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() =>
        OwnSchemeCard is null ? ConfirmButtonType.Check : ConfirmButtonType.Scheme;

    protected override PerformedActionData_core PlaceOn(int space) => new RespawnSidekickPAD(space, CurrentPlayerId);

    protected override void Place(PerformedActionData_core pad) => AnswerAndShow(pad);
}

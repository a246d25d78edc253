namespace Client;

/// <summary>The Invisible Man leaves the board until his next turn, once the player has confirmed it.</summary>
public sealed class VanishState : GameplayControllerState
{
    protected override PerformedActionData_core ConfirmedAnswer => new VanishTriggerPAD(CurrentPlayerId);

    public override ConfirmButtonType WhatIconTypeShouldConfirmButtonShow() => ConfirmButtonType.Scheme;
}

using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The choice of an action: a maneuver by its button, an attack or a scheme by a card from the hand.</summary>
public sealed class StartActionState : GameplayControllerState
{
    private StartManeuverPAD Maneuver => new(currentPlayerId);

    public override void OnAnswered()
    {
        base.OnAnswered();
        Buttons.SetManeuverButtonVisible(false);
    }

    protected override void onEnter()
    {
        OfferToPlayCards();
        Listen<Action>(handler => Buttons.OnManeuverButtonClicked += handler, handler => Buttons.OnManeuverButtonClicked -= handler,
            onManeuverButtonClicked);
        Listen<Action<SpaceController>>(handler => Board.OnCurrentSelectedSpaceControllerChanged += handler,
            handler => Board.OnCurrentSelectedSpaceControllerChanged -= handler, onSpaceClicked);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        Buttons.SetManeuverButtonVisible(true);
        // A card that is drawn stays drawn, but from an empty deck nothing comes that couldn't go back.
        var isFinal = gameModel.IsTutorialMode || !gameplayHelper.ActionHelper.CanBeTakenBack([Maneuver]);
        Buttons.SetManeuverButtonWarning(parent.FindWarning([Maneuver], isFinal));
        HeroesPanel.Show(true);
        RefreshHand();
        List<CardID> playable =
        [
            .. Expects<StartFightWithCardEAD>(out var fight) ? fight.Cards : [],
            .. Expects<StartSchemeWithCardEAD>(out var scheme) ? scheme.CardsToPlay : [],
        ];
        Hand.SetCardsAvailableState(playable, CardViewState.AVAILABLE_TO_SELECT);
    }

    protected override void onExit() => Buttons.SetManeuverButtonVisible(false);

    private void onManeuverButtonClicked()
    {
        if (TakesInput)
            parent.Confirm([Maneuver], () => Answer(Maneuver));
    }

    // New players try to move a figure before they have chosen to maneuver.
    private void onSpaceClicked(SpaceController space)
    {
        viewControllersManager.FighterTooltipController.ClearAllTooltips();
        if (TakesInput && FighterOn(space.SpaceID).PlayerID == currentPlayerId)
            ShowFighterTooltip(space.SpaceID, "LKey_Maneuver Help");
    }
}

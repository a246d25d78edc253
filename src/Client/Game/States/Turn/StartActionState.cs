using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The choice of an action: a maneuver by its button, an attack or a scheme by a card from the hand.</summary>
public sealed class StartActionState : GameplayControllerState
{
    private StartManeuverPAD Maneuver => new(CurrentPlayerId);

    public override void OnAnswered()
    {
        base.OnAnswered();
        Buttons.SetManeuverButtonVisible(false);
    }

    protected override void OnEnter()
    {
        OfferToPlayCards();
        Listen<Action>(handler => Buttons.OnManeuverButtonClicked += handler, handler => Buttons.OnManeuverButtonClicked -= handler,
            OnManeuverButtonClicked);
        Listen<Action<SpaceController>>(handler => Board.OnCurrentSelectedSpaceControllerChanged += handler,
            handler => Board.OnCurrentSelectedSpaceControllerChanged -= handler, OnSpaceClicked);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        Buttons.SetManeuverButtonVisible(true);
        // A card that is drawn stays drawn, but from an empty deck nothing comes that couldn't go back.
        Buttons.SetManeuverButtonWarning(Parent.FindWarning(GivenAnswer.ByOneClick(Maneuver)));
        HeroesPanel.Show(true);
        RefreshHand();
        List<CardID> playable =
        [
            .. Expects<StartFightWithCardEAD>(out var fight) ? fight.Cards : [],
            .. Expects<StartSchemeWithCardEAD>(out var scheme) ? scheme.CardsToPlay : [],
        ];
        Hand.SetCardsAvailableState(playable, CardViewState.AVAILABLE_TO_SELECT);
    }

    protected override void OnExit() => Buttons.SetManeuverButtonVisible(false);

    private void OnManeuverButtonClicked()
    {
        if (TakesInput)
            Parent.Confirm(GivenAnswer.ByOneClick(Maneuver), () => Answer(Maneuver));
    }

    // New players try to move a figure before they have chosen to maneuver.
    private void OnSpaceClicked(SpaceController space)
    {
        ViewControllersManager.FighterTooltipController.ClearAllTooltips();
        if (TakesInput && FighterOn(space.SpaceID).PlayerID == CurrentPlayerId)
            ShowFighterTooltip(space.SpaceID, "LKey_Maneuver Help");
    }
}

using CardViewState = Client.CardViewSelection.CardViewState;

namespace Client;

/// <summary>The choice of an action: a maneuver by its button, an attack or a scheme by a card from the hand.</summary>
public sealed class StartActionState : GameplayControllerState
{
    private HydeSuidiceWarningWindow HydeWarning => Window<HydeSuidiceWarningWindow>();

    /// <summary>A maneuver costs Hyde a point of health.</summary>
    private bool WouldManeuverKillHyde =>
        gameModel.Players[currentPlayerId] is var player
        && gameplayHelper.GetJekyllAndHydePersonality(player) == JekyllAndHydePersonality.Hyde && player.Heroes[0].HitPointsLeft < 2;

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
        Listen<Action>(handler => HydeWarning.OnConfirm += handler, handler => HydeWarning.OnConfirm -= handler, startManeuver);
        Listen<Action<SpaceController>>(handler => Board.OnCurrentSelectedSpaceControllerChanged += handler,
            handler => Board.OnCurrentSelectedSpaceControllerChanged -= handler, onSpaceClicked);
        Gamepad.SelectCards();
    }

    protected override void RefreshState()
    {
        Buttons.SetManeuverButtonVisible(true);
        Buttons.SetManeuverButtonWarningVisible(true);
        HeroesPanel.Show(true);
        RefreshHand();
        List<CardID> playable =
        [
            .. Expects<StartFightWithCardEAD>(out var fight) ? fight.Cards : [],
            .. Expects<StartSchemeWithCardEAD>(out var scheme) ? scheme.CardsToPlay : [],
        ];
        Hand.SetCardsAvailableState(playable, CardViewState.AVAILABLE_TO_SELECT);
    }

    protected override void onExit()
    {
        Buttons.SetManeuverButtonVisible(false);
        Hide(HydeWarning);
    }

    private void onManeuverButtonClicked()
    {
        if (TakesInput && WouldManeuverKillHyde)
            Show(HydeWarning);
        else
            startManeuver();
    }

    private void startManeuver()
    {
        if (TakesInput)
            parent.Confirm(() => Answer(new StartManeuverPAD(currentPlayerId)));
    }

    // New players try to move a figure before they have chosen to maneuver.
    private void onSpaceClicked(SpaceController space)
    {
        viewControllersManager.FighterTooltipController.ClearAllTooltips();
        if (TakesInput && FighterOn(space.SpaceID).PlayerID == currentPlayerId)
            ShowFighterTooltip(space.SpaceID, "LKey_Maneuver Help");
    }
}

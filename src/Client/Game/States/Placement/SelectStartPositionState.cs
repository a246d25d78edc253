namespace Client;

/// <summary>Before the first turn the player places his sidekicks and fog tokens.</summary>
public sealed class SelectStartPositionState : PlacementState
{
    protected override IReadOnlyList<int>? OfferedSpaces => Expects<SelectStartPositionEAD>(out var offer) ? offer.FieldsID : null;
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmAllStartChoicesPAD(CurrentPlayerId);

    // The next player's cards are dealt before there is another hint.
    public override void OnConfirmButtonClicked()
    {
        HintBar.Hide();
        // The other players would place their fighters out of sight.
        ViewControllersManager.AnimationsController.MoveCameraToAllFighters(null);
        base.OnConfirmButtonClicked();
    }

    protected override PerformedActionData_core PlaceOn(int space) => new SelectStartPositionPAD(space, CurrentPlayerId);

    protected override void Place(PerformedActionData_core pad) => AnswerAndShow(pad);

    protected override void OnEnter()
    {
        base.OnEnter();
        RefreshHand();
        ViewControllersManager.YourTurnWindow.OpenInStartPosition(LocalPlayerId);
    }

    protected override void RefreshState()
    {
        if (OnlyStep is { } step)
            AnswerAutomatically(step);
        else
            base.RefreshState();
    }
}

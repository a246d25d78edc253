/*
 * Lets the player choose among the fields of the expected action, then confirm.
 */
namespace Client;

/// <summary>A fighter who has vanished comes back on a space of the player's choice.</summary>
public sealed class SelectNewPositionState : PlacementState
{
    protected override IReadOnlyList<int>? OfferedSpaces => Expects<SelectNewPositionEAD>(out var offer) ? offer.FieldsID : null;
    protected override PerformedActionData_core ConfirmedAnswer => new ConfirmNewPositionPAD(CurrentPlayerId);

    protected override PerformedActionData_core PlaceOn(int space) => new SelectNewPositionPAD(space, CurrentPlayerId);

    protected override void OnEnter()
    {
        base.OnEnter();
        AnnounceOwnTurn();
    }

    protected override void RefreshState()
    {
        // A single possible step is answered without asking, and the base refresh is left out, so
        // no spaces are offered for it.
        if (OnlyStep is { } step)
            AnswerAutomatically(step);
        else
            base.RefreshState();
    }
}

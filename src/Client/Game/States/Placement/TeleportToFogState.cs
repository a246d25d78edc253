/*
 * Answers with a jump to a clicked space and then a confirmation, or with both in one go when the
 * player confirms without choosing.
 */
namespace Client;

/// <summary>The Invisible Man jumps to one of his fog tokens. Where he stands in the fog already, he may stay.</summary>
public sealed class TeleportToFogState : PlacementState
{
    protected override IReadOnlyList<int>? OfferedSpaces => Expects<TeleportToFogEAD>(out var offer) ? offer.FieldsID : null;

    /// <summary>
    /// While spaces are offered, confirming means staying: the jump goes to the space where the
    /// first hero already stands.
    /// </summary>
    protected override PerformedActionData_core ConfirmedAnswer =>
        OfferedSpaces is null ? Confirmation : PlaceOn(SpaceOf(GameModel.Players[CurrentPlayerId].Heroes[0].fighterID));

    protected internal override IReadOnlyList<GivenAnswer> ConfirmedSteps =>
        OfferedSpaces is null ? GivenAnswer.ByOneClick(Confirmation) : GivenAnswer.ByOneClick(ConfirmedAnswer, Confirmation);

    private ConfirmTeleportToFogPAD Confirmation => new(CurrentPlayerId);

    public override void OnConfirmButtonClicked()
    {
        AnswerInOneGo(ConfirmedSteps);
        DecideAfter(MoveFigures());
    }

    protected override PerformedActionData_core PlaceOn(int space) => new TeleportToFogPAD(space, CurrentPlayerId);

    protected override void OnEnter()
    {
        base.OnEnter();
        AnnounceOwnTurn();
    }

    protected override void RefreshState()
    {
        if (OnlyStep is { } jump && PerformAction(jump, PerformType_Core.Automatically))
        {
            // OnlyStep is read again because the jump has changed what is expected. Both steps are
            // performed before MoveFigures, so one movement shows them; a refused jump falls back
            // to the ordinary choice.
            if (Expects<ConfirmTeleportToFogEAD>() && OnlyStep is { } landing)
                PerformAction(landing, PerformType_Core.Automatically);
            DecideAfter(MoveFigures());
        }
        else
        {
            base.RefreshState();
        }
    }
}

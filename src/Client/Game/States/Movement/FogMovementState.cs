/*
 * Lets the player choose a fog token, move it and go on to another. RefreshState rebuilds the
 * reachable spaces from the current offer, and OnSpaceClicked reads them, trying a token to choose
 * before a space to move to. The movement itself lives in the game model; only _reach is kept
 * here, and it holds for the last refresh.
 */
using MovePointType = Orvane.Logic.HowManyFogMovePoints.MovePointType;

namespace Client;

/// <summary>The player moves fog tokens of the Invisible Man, his own or an opponent's.</summary>
public sealed class FogMovementState : PieceMovementState
{
    private List<int> _reach = [];

    protected override PerformedActionData_core? FinishOfPiece => Move is null ? null : new FinishCurrentFogMovementPAD(CurrentPlayerId);

    protected override bool HasAnyMoved => Movement?.MovedFogsData.Count > 0 || GameModel.CurrentFogManeuverHasAnyMoves();

    private FogMovementData? Movement => GameModel.CurrentFogMovementData;
    private SingleFogMovementData? Move => Movement?.CurrentFogData;
    /// <summary>
    /// False without a movement, which lets the button rule below use Movement once this is true.
    /// </summary>
    private bool MustMove => Movement?.HowManyMovePoints.type is MovePointType.AnySpaceObligatory or MovePointType.AnyUnoccupiedSpace;

    /// <summary>The chosen token keeps its move when another one is chosen.</summary>
    private bool CanAnotherFollow =>
        Movement is { } movement && movement.HowManyFogsCanMakeMove.AllowsMoreThan(movement.MovedFogsData.Count + 1);

    /// <summary>The tokens that a click would choose.</summary>
    private IEnumerable<Fog> AvailableFogs =>
        GameModel.CurrentFogManeuverHasAnyMoves() && !CanAnotherFollow ? [] : Movement?.StillAvailableFogs ?? [];

    /// <summary>
    /// An optional move can be finished at any time. An obligatory one needs a token already moved
    /// when none is chosen; with one chosen, it needs a move made in this maneuver, or no space
    /// left to reach, so that a blocked token doesn't trap the player.
    /// </summary>
    public override ButtonInteractableResult ShouldConfirmButtonBeInteractable() => When(!MustMove
        || (Move is null ? Movement!.MovedFogsData.Count > 0 : GameModel.CurrentFogManeuverHasAnyMoves() || _reach.Count == 0));

    protected override void RefreshState()
    {
        ResetBoard();
        // Emptied before the early returns, so that a click can't use spaces from an earlier
        // refresh.
        _reach = [];
        if (Movement is not { } movement)
            return;
        Board.SetCanMoveNumberBeVisible(movement.HowManyMovePoints.type is MovePointType.Concrete or MovePointType.Invalid);
        if (Move is { } move && Expects<MoveFogEAD>(out var offer))
        {
            RefreshInvisibleManSpecialAbilityIcon(move.Fog.PlayerId);
            // The token's own space is no move, and the others are each tested as a real action,
            // since the offer may hold spaces that are not legal.
            _reach = [.. offer.Fields.Where(space => space != SpaceOf(move.Fog) && IsLegal(new MoveFogPAD(space, CurrentPlayerId)))];
            Board.SetSpacesAsAvailableToMove(_reach, _reach.ConvertAll(offer.DistanceTo));
            MarkAsSelected(SpaceOf(move.Fog));
        }
        else if (OnlyStep is { } step)
        {
            AnswerAutomatically(step);
            return;
        }
        else
        {
            Board.SetSpacesAsAvailableToMove([], []);
        }

        Board.MarkFogsAsAvailableToSelect(AvailableFogs.Select(fog => fog with { FieldId = SpaceOf(fog) }));
    }

    protected override void OnSpaceClicked(int space)
    {
        // A token on the space wins over a move to it; Fog.Invalid stands for no token found.
        var fog = AvailableFogs.FirstOrDefault(token => SpaceOf(token) == space, Fog.Invalid);
        if (fog != Fog.Invalid)
            SelectFog(fog);
        else if (_reach.Contains(space))
            Answer(new MoveFogPAD(space, CurrentPlayerId));
    }

    private void SelectFog(Fog fog)
    {
        // Read before the chosen token is left, as it describes that token. If it has moved, the
        // new choice is performed automatically and belongs to the same click; otherwise it counts
        // as a manual step.
        var keepsItsMove = GameModel.CurrentFogManeuverHasAnyMoves();
        if (LeaveChosenPiece<SelectFogToMoveEAD>(keepsItsMove))
            PerformAction(new SelectFogToMovePAD(fog, CurrentPlayerId),
                keepsItsMove ? PerformType_Core.Automatically : PerformType_Core.Manually);
        DecideNextState();
    }

    /// <summary>
    /// Gives -1 when the player has no fog component or the token isn't found in it.
    /// </summary>
    private int SpaceOf(Fog fog) =>
        GameModel.Players[fog.PlayerId].GetFirstComponentOfType<InvisibleManFogComponent>()?.GetCurrentFogById(fog.FogId)?.FieldId ?? -1;
}

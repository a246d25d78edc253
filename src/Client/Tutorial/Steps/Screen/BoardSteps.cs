/*
 * Paints two kinds of hint on the board: the spaces a fighter can reach, and the highlights under
 * an attacker and his target. Show paints them as the tutorial goes forward, and TakeBack paints
 * what the step replaced. Neither step reads the earlier state from the board, so the script must
 * hand it over: the start position for a range, the previous pair for highlights.
 */
namespace Client;

/// <summary>Shows how far a fighter can move, or takes that away again.</summary>
/// <param name="fighterStartPosition">Where he stood while it was shown.</param>
public sealed class ScriptableTutorialSwitchFighterRange(FighterID fighter, int range, int fighterStartPosition, bool enable = true,
    HowManyMovePoints.MovePointType rangeType = HowManyMovePoints.MovePointType.Concrete) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated) =>
        ShowRange(tutorial, enable ? tutorial.Game.GetFighterOfId(fighter) : null);

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        // Taking back a shown range needs only null, which clears the board. Taking back a hidden
        // one draws it again from where the fighter stood then, so a copy gets the old space and
        // the game's own fighter keeps his.
        var before = enable ? null : tutorial.Game.GetFighterOfId(fighter)?.GetCopy();
        before?.PlacesOnBoard = [fighterStartPosition];
        ShowRange(tutorial, before);
    }

    private void ShowRange(TutorialController tutorial, Fighter? mover)
    {
        tutorial.Board.SetCanMoveNumberBeVisible(mover is not null);
        // Null means switched off, but also a fighter the game doesn't find.
        if (mover is null)
        {
            tutorial.Board.SetAllSpacesAsNormal();
            return;
        }

        var reach = tutorial.Game.GenerateMoveFighterData(mover, false, rangeType, range, BreadthFirstSearch.DoorMode.BlockMove);
        tutorial.Board.SetSpacesAsAvailableToMove(reach.Fields, reach.RangeList);
    }
}

/// <summary>Marks an attacker and his target, in place of those that were marked before.</summary>
public sealed class ScriptableTutorialSetFightersSelectedAndEndangered(FighterID? selectedFighter, FighterID? endangeredFighter,
    FighterID? prevSelectedFighter = null, FighterID? prevEndangeredFighter = null) : TutorialViewStep
{
    protected override void Show(TutorialController tutorial, bool animated)
    {
        // Old marks go first: a fighter in both pairs, such as an attacker who becomes the target,
        // would otherwise end as NORMAL.
        Mark(tutorial.Board, prevSelectedFighter, prevEndangeredFighter, marked: false);
        Mark(tutorial.Board, selectedFighter, endangeredFighter, marked: true);
    }

    protected override void TakeBack(TutorialController tutorial, bool animated)
    {
        Mark(tutorial.Board, selectedFighter, endangeredFighter, marked: false);
        Mark(tutorial.Board, prevSelectedFighter, prevEndangeredFighter, marked: true);
    }

    private static void Mark(BoardController board, FighterID? attacker, FighterID? target, bool marked)
    {
        SetHighlight(board, attacker, marked ? SpaceState.AVAILABLE : SpaceState.NORMAL);
        SetHighlight(board, target, marked ? SpaceState.ENDANGERED : SpaceState.NORMAL);
    }

    private static void SetHighlight(BoardController board, FighterID? fighter, SpaceState state)
    {
        // A null fighter, or one without a space, is skipped, so half a pair is allowed.
        if (fighter is not { } id || board.GetSpaceControllerWithFighterId(id) is not { } space)
            return;
        space.SetState(state);
        if (state == SpaceState.NORMAL)
            space.SetAsNotSelected();
        else
            space.SetAsSelected();
    }
}

/*
 * Scripted move of one fighter to one given space. The expected step names the fighter and the
 * target, while the answer gives only the space reached and the moves left. The legality check
 * compares the two, and performing the step hands the fighter to PlaceByScript, which records the
 * move and places him.
 */
namespace Orvane.Logic;

/// <summary>A fighter moves to the space that the script names.</summary>
public sealed class TutorialMoveEAD(
    int ownerId, FighterID fighterID, int startPosition, int expectedPosition, bool allowMistakes, int range)
    : ExpectedActionData_core(ownerId)
{
    public FighterID fighterID { get; private set; } = fighterID;
    public int startPosition { get; private set; } = startPosition;
    public int expectedPosition { get; private set; } = expectedPosition;
    public bool allowMistakes { get; private set; } = allowMistakes;
    public int range { get; private set; } = range;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        fighterID = f.Value(nameof(fighterID), fighterID);
        startPosition = f.Value(nameof(startPosition), startPosition);
        expectedPosition = f.Value(nameof(expectedPosition), expectedPosition);
        allowMistakes = f.Value(nameof(allowMistakes), allowMistakes);
        range = f.Value(nameof(range), range);
    }
}

public sealed class TutorialMovePAD(int ownerId, int position, int movesLeft) : PerformedActionData_core(ownerId)
{
    public int position { get; private set; } = position;
    public int movesLeft { get; private set; } = movesLeft;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        position = f.Value(nameof(position), position);
        movesLeft = f.Value(nameof(movesLeft), movesLeft);
    }
}

public sealed partial class GameModel
{
    /// <summary>Lets a fighter stand on a wrong space for the moment. Neither the board nor the timeline hears of it.</summary>
    public void TutorialMoveFighter(FighterID fighterID, int space)
    {
        // Outside the tutorial this only logs an error, which says not to use the method there,
        // and moves nobody. An unknown fighter id is ignored silently.
        if (!IsTutorialMode)
            DebugLogger_core.LogError("GameModel.TutorialMoveFighter: NIE UŻYWAJ TEJ FUNKCJI POZA TUTORIALEM!");
        else if (GetFighterOfId(fighterID) is { } fighter)
            fighter.PlacesOnBoard = [space];
    }

    internal ActionStatus_core isActionLegal_TutorialMovePAD(TutorialMovePAD pad)
    {
        var move = Expected<TutorialMoveEAD>(pad);
        if (GetFighterOfId(move.fighterID) is not { } fighter)
            return ActionStatus.WrongFighter;
        // allowMistakes does not make a wrong space legal, it only refines the refusal. With
        // expectedPosition 12 and an answer of 9, the result is FieldNotInRange if 9 cannot be
        // reached with movesLeft, and FieldNotAtList if it can. Without allowMistakes reach is not
        // checked at all.
        if (move.allowMistakes && !GenerateMoveFighterData(fighter, false, HowManyMovePoints.MovePointType.Concrete, pad.movesLeft,
            BreadthFirstSearch.DoorMode.BlockMove).Fields.Contains(pad.position))
            return ActionStatus.FieldNotInRange;
        return pad.position == move.expectedPosition ? ActionStatus_core.Ok : ActionStatus.FieldNotAtList;
    }

    internal ActionStatus_core performAction_TutorialMovePAD(TutorialMovePAD pad)
    {
        // The answer has no fighter id, so it comes from the answered step. The null-forgiving
        // mark relies on the legality check, which refuses an unknown fighter.
        PlaceByScript(GetFighterOfId(Answered<TutorialMoveEAD>().fighterID)!, pad.position);
        return ActionStatus_core.Ok;
    }
}

/*
 * Remembers where a fighter stood at the start of the previous turn, so that undo can put that
 * back. It holds the fighter's id, not the fighter, which is looked up again when undoing.
 */
namespace Orvane.Logic;

/// <summary>A new turn began, and with it a fighter's place at the start of the turn.</summary>
public sealed class FighterStartPositionChangedRAD(IReadOnlyList<int> prevStartPosition, FighterID fighterID) : ResultActionData_core
{
    public IReadOnlyList<int> PrevStartPosition { get; private set; } = prevStartPosition;
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        PrevStartPosition = f.List(nameof(PrevStartPosition), PrevStartPosition);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_FighterStartPositionChangedRAD(FighterStartPositionChangedRAD rad)
    {
        // If the id leads to no fighter, undo changes nothing and reports Unknown.
        if (GetFighterOfId(rad.FighterID) is not { } fighter)
            return ActionStatus_core.Unknown;
        fighter.PositionAtTheBeginningOfTurn = rad.PrevStartPosition;
        return ActionStatus_core.Ok;
    }
}

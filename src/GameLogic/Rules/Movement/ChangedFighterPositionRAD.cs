/*
 * Records where a fighter stood before and after a change of place, together with where its move
 * had begun. The undo needs the first and the last of these; it does not read EndIDs.
 */
namespace Orvane.Logic;

/// <summary>A fighter changed its place on the board, entered it or left it.</summary>
public sealed class ChangedFighterPositionRAD(
    IReadOnlyList<int> positionAtTheBeginningOfMove, IReadOnlyList<int> startIDs, IReadOnlyList<int> endIDs, FighterID fighter)
    : ResultActionData_core
{
    public IReadOnlyList<int> StartIDs { get; private set; } = startIDs;
    public IReadOnlyList<int> EndIDs { get; private set; } = endIDs;
    public IReadOnlyList<int> PositionAtTheBeginningOfMove { get; private set; } = positionAtTheBeginningOfMove;
    public FighterID Fighter { get; private set; } = fighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        StartIDs = f.List(nameof(StartIDs), StartIDs);
        EndIDs = f.List(nameof(EndIDs), EndIDs);
        PositionAtTheBeginningOfMove = f.List(nameof(PositionAtTheBeginningOfMove), PositionAtTheBeginningOfMove);
        Fighter = f.Value(nameof(Fighter), Fighter);
    }
}

public sealed partial class GameModel
{
    internal ActionStatus_core undoResult_ChangedFighterPositionRAD(ChangedFighterPositionRAD rad)
    {
        if (GetFighterOfId(rad.Fighter) is not { } fighter)
            return ActionStatus.WrongFighter;
        PlaceFighter(fighter, rad.StartIDs);
        // The start of the move is a separate value from the place. Movements within a zone take
        // their zone from it, so it has to be put back as well.
        fighter.PositionAtTheBeginningOfMove = rad.PositionAtTheBeginningOfMove;
        return ActionStatus_core.Ok;
    }
}

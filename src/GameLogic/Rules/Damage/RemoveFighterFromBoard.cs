/*
 * Takes a fighter off the board and marks it with an InvisibleTag. The expectation belongs to the
 * controller and not to a player. Performing adds the tag and then clears the fighter's place
 * through TakeOffBoardWithRAD; the undo method removes the tag again.
 */
namespace Orvane.Logic;

/// <summary>Makes a fighter vanish from the board; it comes back at the start of its player's turn.</summary>
public sealed class RemoveFighterFromBoardEAD(FighterID fighterID)
    : ExpectedActionData_core(LogicConsts_core.ControllerActionPlayerID)
{
    public FighterID FighterID { get; private set; } = fighterID;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        FighterID = f.Value(nameof(FighterID), FighterID);
    }
}

public sealed class RemoveFighterFromBoardPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    /// <summary>
    /// Both methods below use the fighter without a null check and rely on this one.
    /// </summary>
    internal ActionStatus_core isActionLegal_RemoveFighterFromBoardPAD(RemoveFighterFromBoardPAD pad) =>
        GetFighterOfId(Expected<RemoveFighterFromBoardEAD>(pad).FighterID) is null ? ActionStatus.WrongFighter : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_RemoveFighterFromBoardPAD(RemoveFighterFromBoardPAD pad)
    {
        var fighter = GetFighterOfId(Answered<RemoveFighterFromBoardEAD>().FighterID)!;
        fighter.AddComponent(new InvisibleTag());
        TakeOffBoardWithRAD(fighter);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// Deals with the tag alone and leaves the board position untouched. It finds the fighter
    /// through the same answered expectation, and expects the tag to be still there.
    /// </summary>
    internal ActionStatus_core undoPerformAction_RemoveFighterFromBoardPAD(RemoveFighterFromBoardPAD pad)
    {
        var fighter = GetFighterOfId(Answered<RemoveFighterFromBoardEAD>().FighterID)!;
        fighter.RemoveComponent(fighter.GetFirstComponentOfType<InvisibleTag>()!);
        return ActionStatus_core.Ok;
    }
}

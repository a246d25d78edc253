/*
 * Lets a player pick which fighter moves next inside an open movement. The update rule offers the
 * choice while no fighter is being moved, the legality rule checks the pick, and performing it
 * opens that fighter's own movement data and queues another ContinueMovementEAD. All of them work
 * on CurrentMovementData, which has to be set before a pick is performed or undone.
 */
namespace Orvane.Logic;

/// <summary>The fighter that moves next.</summary>
public sealed class SelectFighterToStartMoveEAD(IReadOnlyList<FighterID> fighters, int ownerId) : ExpectedActionData_core(ownerId)
{
    public IReadOnlyList<FighterID> Fighters { get; private set; } = fighters;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighters = f.List(nameof(Fighters), Fighters);
    }
}

public sealed class SelectFighterToStartMovePAD(FighterID fighter, int ownerId) : PerformedActionData_core(ownerId)
{
    public FighterID Fighter { get; private set; } = fighter;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter = f.Value(nameof(Fighter), Fighter);
    }
}

public sealed partial class GameModel
{
    internal bool updateExpectedActionsList_SelectFighterToStartMoveEAD(List<ExpectedActionData_core> list)
    {
        // The pattern fails both when no movement is open and when a fighter is already moving.
        // The last test keeps a repeated call from offering the choice twice.
        if (CurrentMovementData is not { CurrentFighterData: null } movement
            || !list.ListHasAnyEADOfType<ContinueMovementEAD>() || list.ListHasAnyEADOfType<SelectFighterToStartMoveEAD>())
        {
            return false;
        }

        list.Add(new SelectFighterToStartMoveEAD(movement.StillAvailableFighters, movement.PlayerID));
        return true;
    }

    internal ActionStatus_core isActionLegal_SelectFighterToStartMovePAD(SelectFighterToStartMovePAD pad)
    {
        // As uint a negative PlayerID turns huge, -1 into 4294967295, so one comparison covers
        // both ends before the fighter is looked up.
        if ((uint)pad.Fighter.PlayerID >= (uint)Players.Count)
            return ActionStatus_core.InvalidPlayerID;
        if (GetFighterOfId(pad.Fighter) is null)
            return ActionStatus.WrongFighter;
        return CurrentMovementData!.StillAvailableFighters.Contains(pad.Fighter) ? ActionStatus_core.Ok : ActionStatus.FighterNotInList;
    }

    internal ActionStatus_core performAction_SelectFighterToStartMovePAD(SelectFighterToStartMovePAD pad)
    {
        var movement = CurrentMovementData!;
        // With 3 move points and a boost of 2 the fighter gets 2 as its boost and 5 as its total.
        movement.CurrentFighterData = new SingleFighterMovementData(
            pad.Fighter, movement.CurrentBoostValue, movement.HowManyMovePoints.value + movement.CurrentBoostValue);
        // A new list is built because the offer was made with the old one, and undo puts that one
        // back.
        movement.StillAvailableFighters = [.. movement.StillAvailableFighters.Where(fighter => fighter != pad.Fighter)];
        Timeline.AddEAD(WithAbilitySource(new ContinueMovementEAD(pad.OwnerPlayerId), Timeline.CurrentAction!.EAD));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_SelectFighterToStartMovePAD(SelectFighterToStartMovePAD pad)
    {
        CurrentMovementData!.CurrentFighterData = null;
        CurrentMovementData.StillAvailableFighters = Answered<SelectFighterToStartMoveEAD>().Fighters;
        return ActionStatus_core.Ok;
    }
}

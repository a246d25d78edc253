/*
 * Opens a movement by turning the answered StartMovementEAD into CurrentMovementData, the state
 * that the later steps of the movement share. It then queues a ContinueMovementEAD, which the rule
 * for SelectFighterToStartMoveEAD needs in the list before it offers a fighter. When the movement
 * comes from a StartMovementTriggerEAD, the fighters have been worked out there and are taken here
 * as they come.
 */
namespace Orvane.Logic;

/// <summary>Opens a movement of fighters.</summary>
public sealed class StartMovementEAD(
    int howManyCardsCanBeUsedToBoost, HowManyFighters howManyFightersCanMakeMove, HowManyMovePoints howManyMovePoints,
    IReadOnlyList<FighterID> availableFightersIds, bool passThroughOpponent, bool canUseDoors, int ownerId)
    : ExpectedActionData_core(ownerId)
{
    public int HowManyCardsCanBeUsedToBoost { get; private set; } = howManyCardsCanBeUsedToBoost;
    public HowManyFighters HowManyFightersCanMakeMove { get; private set; } = howManyFightersCanMakeMove;
    public IReadOnlyList<FighterID> AvailableFightersIds { get; private set; } = availableFightersIds;
    public bool PassThroughOpponent { get; private set; } = passThroughOpponent;
    public bool CanUseDoors { get; private set; } = canUseDoors;
    public HowManyMovePoints HowManyMovePoints { get; private set; } = howManyMovePoints;

    /// <summary>
    /// Each property is handed to f under its name and set to what comes back. A new property needs
    /// its line here too, and renaming one changes the key it goes by.
    /// </summary>
    public override void Describe(StateFields f)
    {
        base.Describe(f);
        HowManyCardsCanBeUsedToBoost = f.Value(nameof(HowManyCardsCanBeUsedToBoost), HowManyCardsCanBeUsedToBoost);
        HowManyFightersCanMakeMove = f.Value(nameof(HowManyFightersCanMakeMove), HowManyFightersCanMakeMove);
        AvailableFightersIds = f.List(nameof(AvailableFightersIds), AvailableFightersIds);
        PassThroughOpponent = f.Value(nameof(PassThroughOpponent), PassThroughOpponent);
        CanUseDoors = f.Value(nameof(CanUseDoors), CanUseDoors);
        HowManyMovePoints = f.Value(nameof(HowManyMovePoints), HowManyMovePoints);
    }
}

public sealed class StartMovementPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_StartMovementPAD(StartMovementPAD pad)
    {
        var start = Answered<StartMovementEAD>();
        // MovementData takes these values in another order than StartMovementEAD does, so a change
        // to either constructor has to be matched argument by argument.
        CurrentMovementData = new MovementData(
            pad.OwnerPlayerId, start.HowManyMovePoints, start.AvailableFightersIds, start.HowManyFightersCanMakeMove,
            start.HowManyCardsCanBeUsedToBoost, start.PassThroughOpponent, start.CanUseDoors);
        Timeline.AddEAD(WithAbilitySource(new ContinueMovementEAD(pad.OwnerPlayerId), start));
        return ActionStatus_core.Ok;
    }

    internal ActionStatus_core undoPerformAction_StartMovementPAD(StartMovementPAD pad)
    {
        // Clears instead of restoring, which rests on no movement having been open before this one
        // started.
        CurrentMovementData = null;
        return ActionStatus_core.Ok;
    }
}

/*
 * Exchanges the places of the two fighters named in the answered SwapFightersEAD. Performing and
 * undoing both go through SwapAnswered, since a second exchange of the same pair restores the
 * first state. Both ids must find a fighter; the trigger that queues the swap checks that they are
 * alive.
 */
namespace Orvane.Logic;

/// <summary>Two fighters change places.</summary>
public sealed class SwapFightersEAD(FighterID fighter1, FighterID fighter2, int ownerId)
    : ExpectedActionData_core(ownerId, canBeSkipped: SkipStateType_core.CanBeSkipped)
{
    public FighterID Fighter1 { get; private set; } = fighter1;
    public FighterID Fighter2 { get; private set; } = fighter2;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Fighter1 = f.Value(nameof(Fighter1), Fighter1);
        Fighter2 = f.Value(nameof(Fighter2), Fighter2);
    }
}

public sealed class SwapFightersPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_SwapFightersPAD(SwapFightersPAD pad)
    {
        SwapAnswered();
        return ActionStatus_core.Ok;
    }

    /// <summary>The swap undoes itself.</summary>
    internal ActionStatus_core undoPerformAction_SwapFightersPAD(SwapFightersPAD pad)
    {
        SwapAnswered();
        return ActionStatus_core.Ok;
    }

    private void SwapAnswered()
    {
        var swap = Answered<SwapFightersEAD>();
        SwapFightersPositions(GetFighterOfId(swap.Fighter1)!, GetFighterOfId(swap.Fighter2)!);
    }

    private void SwapFightersPositions(Fighter first, Fighter second)
    {
        // Both places are noted before anything moves. With first on [4] and second on [7], first
        // goes to [], second to [4] and first to [7]. Taking first off the board leaves its place
        // free for second, so the two don't have to share one on the way.
        var (firstPlaces, secondPlaces) = (first.PlacesOnBoard, second.PlacesOnBoard);
        PlaceFighter(first, []);
        PlaceFighter(second, firstPlaces);
        PlaceFighter(first, secondPlaces);
    }
}

/*
 * Resolves a target to a player and adds one DrawCardEAD for each card he is to draw.
 */
namespace Orvane.Logic;

/// <summary>Lets a player draw some cards.</summary>
public sealed class DrawCardTriggerEAD(Target target, int howMany, int ownerId) : ExpectedActionData_core(ownerId)
{
    public Target Target { get; private set; } = target;
    public int HowMany { get; private set; } = howMany;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
        HowMany = f.Value(nameof(HowMany), HowMany);
    }
}

public sealed class DrawCardTriggerPAD(int ownerId) : PerformedActionData_core(ownerId);

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DrawCardTriggerPAD(DrawCardTriggerPAD pad)
    {
        var trigger = Answered<DrawCardTriggerEAD>();
        // No player found means no draws, and the action still succeeds.
        if (GetTargetPlayer(trigger.Target, pad.OwnerPlayerId) is { } player)
            AddDraws(player.Id, trigger.HowMany);
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// One action per card lets each draw meet an empty pile by itself: of 3 draws with 1 card left
    /// and no refill, one takes the card and the other two each bring exhaustion damage. Zero or
    /// less adds nothing.
    /// </summary>
    private void AddDraws(int playerID, int howMany)
    {
        for (var i = 0; i < howMany; i++)
            Timeline.AddEAD(new DrawCardEAD(playerID));
    }
}

/*
 * Turns a target into a player and adds a DiscardRandomCardEAD for him, which then does the
 * picking and the discard.
 */
namespace Orvane.Logic;

/// <summary>Works out who discards a random card.</summary>
public sealed class DiscardRandomCardTriggerEAD(int effectTargetPlayerID, Target target, CardHolderType from)
    : EffectEAD(effectTargetPlayerID)
{
    public Target Target { get; private set; } = target;
    public CardHolderType From { get; private set; } = from;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
        From = f.Value(nameof(From), From);
    }
}

public sealed class DiscardRandomCardTriggerPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core performAction_DiscardRandomCardTriggerPAD(DiscardRandomCardTriggerPAD pad)
    {
        var trigger = Answered<DiscardRandomCardTriggerEAD>();
        // With no player found the action fails with Unknown, unlike DrawCardTrigger, which then
        // simply adds no draws.
        if (GetTargetPlayer(trigger.Target, GetEffectTargetPlayerID(trigger)) is not { } player)
            return ActionStatus_core.Unknown;
        // An empty place adds nothing and still succeeds. From has to be the hand or the draw
        // pile, as the discard's own check accepts no other.
        if (player.GetStack(trigger.From).Count > 0)
            Timeline.AddEAD(new DiscardRandomCardEAD(player.Id, trigger.From));
        return ActionStatus_core.Ok;
    }
}

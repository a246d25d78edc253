/*
 * Turns a discard effect into a choice for one particular player. The legality check and the
 * handler both find that player through GetTargetOf. The handler then queues a
 * SelectCardToDiscardEAD owned by him, so he picks from his own pile himself, whoever caused the
 * effect.
 */
namespace Orvane.Logic;

/// <summary>Works out what a player has to discard.</summary>
public sealed class SelectCardToDiscardTriggerEAD(CardHolderType from, int howMany, Target target, int effectTargetPlayerID, bool maySkip)
    : EffectEAD(effectTargetPlayerID)
{
    public CardHolderType From { get; private set; } = from;
    public int HowMany { get; private set; } = howMany;
    public Target Target { get; private set; } = target;
    public bool MaySkip { get; private set; } = maySkip;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        From = f.Value(nameof(From), From);
        HowMany = f.Value(nameof(HowMany), HowMany);
        Target = f.Value(nameof(Target), Target);
        MaySkip = f.Value(nameof(MaySkip), MaySkip);
    }
}

public sealed class SelectCardToDiscardTriggerPAD : EffectPAD;

public sealed partial class GameModel
{
    /// <summary>
    /// Refuses a target that leads to no player, which is what lets the handler take the result of
    /// GetTargetOf as not null.
    /// </summary>
    internal ActionStatus_core isActionLegal_SelectCardToDiscardTriggerPAD(SelectCardToDiscardTriggerPAD pad) =>
        GetTargetOf(Expected<SelectCardToDiscardTriggerEAD>(pad)) is null ? ActionStatus.InvalidTargetValue : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_SelectCardToDiscardTriggerPAD(SelectCardToDiscardTriggerPAD pad)
    {
        var trigger = Answered<SelectCardToDiscardTriggerEAD>();
        var player = GetTargetOf(trigger)!;
        var cards = player.GetStack(trigger.From);
        // An empty pile or a defeated player ends the effect with Ok and without a choice.
        if (cards.Count > 0 && !isPlayerDefeated(player))
            Timeline.AddEAD(new SelectCardToDiscardEAD(cards, trigger.HowMany, trigger.From, player.Id, trigger.MaySkip));
        return ActionStatus_core.Ok;
    }

    /// <summary>
    /// The Target is read from the point of view of the player the effect belongs to, so his id is
    /// worked out first.
    /// </summary>
    private Player? GetTargetOf(SelectCardToDiscardTriggerEAD trigger) => GetTargetPlayer(trigger.Target, GetEffectTargetPlayerID(trigger));
}

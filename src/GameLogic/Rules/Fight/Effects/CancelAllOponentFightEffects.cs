/*
 * Stops the pending card effects of one player in a fight and marks that player's side as
 * cancelled. Expectations already queued are cancelled through CancelExpected and recorded, then
 * the side is remembered and changed. An effect with the CantBeCancelledTag goes on.
 */
namespace Orvane.Logic;

/// <summary>Cancels everything the opponent's card would still do.</summary>
public sealed class CancelAllOponentFightEffectsEAD(Target target, int effectTargetPlayerID) : EffectEAD(effectTargetPlayerID)
{
    public Target Target { get; private set; } = target;

    public override void Describe(StateFields f)
    {
        base.Describe(f);
        Target = f.Value(nameof(Target), Target);
    }
}

public sealed class CancelAllOponentFightEffectsPAD : EffectPAD;

public sealed partial class GameModel
{
    internal ActionStatus_core isActionLegal_CancelAllOponentFightEffectsPAD(CancelAllOponentFightEffectsPAD pad) =>
        CurrentFightInfo is null ? ActionStatus.CurrentFightNULL : ActionStatus_core.Ok;

    internal ActionStatus_core performAction_CancelAllOponentFightEffectsPAD(CancelAllOponentFightEffectsPAD pad)
    {
        var effect = Answered<CancelAllOponentFightEffectsEAD>();
        // With no target player the id becomes -1, and if no side is found for it the action ends
        // without effect.
        var opponent = GetTargetPlayer(effect.Target, GetEffectTargetPlayerID(effect))?.Id ?? -1;
        if (GetFightSideOf(opponent) is not { } side)
            return ActionStatus_core.Ok;

        // Undo takes exactly these marks off again.
        Timeline.AddRADToCurrentAction(new ExpectedActionsCancelledRAD(CancelExpected(expected =>
            GetEffectTargetPlayerID(expected) == opponent
            && expected.HasComponentOfType<CardEffectTag>() && !expected.HasComponentOfType<CantBeCancelledTag>())));
        // Comes before the two changes to the side, so that what is remembered is the state
        // without them.
        RememberSide(side);
        side.CardsEffectsCancelled = true;
        // King Arthur's extra card is an effect too.
        side.CombatValueChangers = [.. side.CombatValueChangers.Select(changer =>
            changer.SourceType == CombatValueChangerSourceType.KingsArthurAbility ? changer with { IsCancelled = true } : changer)];
        return ActionStatus_core.Ok;
    }
}

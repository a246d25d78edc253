namespace Orvane.Logic;

/// <summary>Carries an answer out on a copy of the game as far as its player can foresee it, and notes what his own side loses.</summary>
/// <param name="game">The copy.</param>
/// <param name="playerId">The player who answers.</param>
internal sealed class AnswerTrial(GameModel game, int playerId)
{
    private const int MostSteps = 200;

    private bool _hasSeenUnknownCard;

    /// <summary>How many cards an opponent makes the player draw.</summary>
    private int _forcedDraws;

    /// <summary>The player draws for himself, and damage that follows at once comes from his empty deck.</summary>
    private bool _isDrawing;

    public GameModel Game => game;

    /// <summary>Whether it also answers those questions of the player that have a single answer.</summary>
    public bool TakesOnlyAnswers { get; init; }

    public AnswerCost Cost { get; private set; }

    public bool TryGive(IReadOnlyList<PerformedActionData_core> steps)
    {
        for (var i = 0; i < steps.Count; i++)
        {
            if (!TryPerform(steps[i].GetCopy(), i == 0 ? PerformType_Core.Manually : PerformType_Core.Automatically))
                return false;
        }

        return true;
    }

    /// <summary>Puts effects in front of all that is expected.</summary>
    public void LineUp(IReadOnlyList<ExpectedActionData_core> effects)
    {
        game.Timeline.AddListOfEAD(effects);
        game.invalidateCachedExpectedActionList();
    }

    /// <summary>Gives the fight a result, with all the damage that the player's card can deal.</summary>
    public void EndFight(Card card, bool won)
    {
        if (game.CurrentFightInfo is not { } fight)
            return;
        fight.WinnerID = won ? playerId : LogicConsts_core.InvalidId;
        if (won && fight.PlayerID == playerId)
            fight.DealtDamage = GameModel.CalculateBattlePoints(fight.Attacker, card).TotalValue;
    }

    public void GoOn()
    {
        for (var steps = 0; steps < MostSteps && !_hasSeenUnknownCard && FindNextStep() is { } next; steps++)
        {
            if (!TryPerform(next, PerformType_Core.Automatically))
                return;
        }
    }

    private PerformedActionData_core? FindNextStep()
    {
        var owner = game.GetFirstExpectedOwnerId();
        switch (game.GetFirstExpected())
        {
            case FinishSchemeEAD:
            case DiscardRandomCardEAD discard when game.Players[GameModel.GetEffectTargetPlayerID(discard)].GetStack(discard.From).Any():
            case RevealCardsUsedToFightEAD when game.GetFightSideAgainst(playerId)?.SelectedCardID != CardID.Invalid:
                return null;
        }

        var expected = game.GenerateExpectedActionsList(owner);
        var step = new NextSteps(game, owner).FindAutomatic(expected)
            ?? (TakesOnlyAnswers && owner == playerId ? OfferedAnswers.OnlyAnswerTo(expected, game) : null);
        // Whether another player has a choice may depend on his hand.
        var isOthersChoice = owner != playerId && owner != LogicConsts_core.ControllerActionPlayerID
            && step is not null && ActionKinds.IsChoice(step);
        return isOthersChoice ? null : step;
    }

    private bool TryPerform(PerformedActionData_core step, PerformType_Core how)
    {
        var known = game.CardManager.GetCopy();
        var done = game.Timeline.DoneActions.Count;
        var status = game.PerformAction(step, how);
        if (status == ActionStatus_core.NotAllConditionWereFullfilled)
            status = game.PerformAction(new ConditionNotFullfilledPAD_Core(step.OwnerPlayerId), PerformType_Core.Automatically);
        for (; done < game.Timeline.DoneActions.Count; done++)
            Note(game.Timeline.DoneActions[done], known);
        return status == ActionStatus_core.Ok;
    }

    private void Note(TimelineElement_core step, CardManager known)
    {
        switch (step)
        {
            case { PAD: DealDamagePAD, EAD: DealDamageEAD { Damage: > 0 } damage } when damage.FighterID.PlayerID == playerId:
                if (FindCause(damage, damage.DamageSource, damage.FighterID) is not CostCause.None and var cause)
                    Cost = Cost with { Cause = cause, EarlierCause = Cost.Cause == cause ? Cost.EarlierCause : Cost.Cause };
                return;
            case { PAD: DefeatFighterPAD, EAD: DefeatFighterEAD defeat } when defeat.FighterToRemove.PlayerID == playerId:
                if (game.GetFighterOfId(defeat.FighterToRemove)?.Type == FighterType.Hero
                    && FindCause(defeat, defeat.DamageSource, defeat.FighterToRemove) is not CostCause.None and var reason)
                    Cost = Cost with { Cause = reason, DefeatsHero = true };
                return;
            // The fighters are hurt in turn.
            case { EAD: DealDamageEAD or DefeatFighterEAD or IncreaseRageEAD }:
                return;
            // Which card it is makes no difference to how many more have to be drawn.
            case { PAD: DrawCardPAD draw }:
                var isOwn = GameModel.GetEffectTargetPlayerID(draw) == playerId;
                _isDrawing = isOwn && _forcedDraws == 0;
                _forcedDraws -= isOwn && _forcedDraws > 0 ? 1 : 0;
                return;
            case { PAD: DrawCardTriggerPAD, EAD: DrawCardTriggerEAD forced } when forced.OwnerPlayerId != playerId
                && game.GetTargetPlayer(forced.Target, forced.OwnerPlayerId)?.Id == playerId:
                _forcedDraws += forced.HowMany;
                break;
        }

        _isDrawing = false;
        _hasSeenUnknownCard |= step.Results.Any(result => result is MarkAsSeenRAD seen
            ? seen.SeenBy.Contains(playerId)
            : result is CardMovedRAD moved && !known.WasSeenBy(moved.Card, playerId));
    }

    private CostCause FindCause(ExpectedActionData_core blow, DamageSource source, FighterID hurt) => source.Type switch
    {
        DamageSource.DamageSourceType.Game when source.FighterID == hurt => CostCause.Maneuver,
        DamageSource.DamageSourceType.Game when _isDrawing => CostCause.Exhaustion,
        DamageSource.DamageSourceType.ConcreteFighter when source.FighterID.PlayerID == playerId => CostCause.Effect,
        DamageSource.DamageSourceType.Invalid when GameModel.GetEffectTargetPlayerID(blow) == playerId => CostCause.Effect,
        _ => CostCause.None,
    };
}

namespace Orvane.Logic;

/// <summary>Why a player's fighters are hurt by what he does himself.</summary>
public enum CostCause
{
    None,

    /// <summary>He has to draw, and his deck is empty.</summary>
    Exhaustion,

    /// <summary>A maneuver hurts Mr. Hyde.</summary>
    Maneuver,

    /// <summary>His effect hits his own side too.</summary>
    Effect,
}

/// <summary>
/// What an answer costs the player's own fighters. A copy of the game takes the answer and goes on by itself, but no further than the
/// player can see: it stops before the next decision, before chance has a say, and once a card comes to light that he doesn't know.
/// What an opponent does to him is no cost of his answer.
/// </summary>
/// <param name="Cause">Of the last loss.</param>
/// <param name="DefeatsHero">The hero whom the player commands falls by it; a partner's doesn't count.</param>
/// <param name="IsAfterCombat">Read from his card: it comes after a fight whose result nobody knows yet.</param>
/// <param name="EarlierCause">Of a loss before the last: Mr. Hyde's maneuver also draws from his empty deck.</param>
public readonly record struct AnswerCost(CostCause Cause, bool DefeatsHero, bool IsAfterCombat = false,
    CostCause EarlierCause = CostCause.None)
{
    /// <param name="game">Stays as it is.</param>
    /// <param name="playerId">Whose fighters count.</param>
    /// <param name="steps">All for which one click stands. What the game refuses costs nothing.</param>
    public static AnswerCost Of(GameModel game, int playerId, params IReadOnlyList<PerformedActionData_core> steps)
    {
        var trial = new AnswerTrial(game.GetCopy(), playerId);
        if (steps.Count == 0 || !trial.TryGive(steps))
            return default;
        // From here on the card lies in the fight, and what it does afterwards asks nobody any more.
        var afterCombat = steps[^1] is ConfirmAttackerAndDefenderSelectionPAD or SelectCardForDefencePAD
            && trial.Game.GetFightSideOf(playerId) is { } side
                ? OfCard(trial.Game, side.SelectedCardID)
                : default;
        trial.GoOn();
        return Worse(trial.Cost, afterCombat);
    }

    /// <summary>The cost of effects that happen now.</summary>
    public static AnswerCost OfEffects(GameModel game, int playerId, IEnumerable<ExpectedActionData_core> effects)
    {
        var trial = new AnswerTrial(game.GetCopy(), playerId);
        trial.LineUp([.. effects]);
        trial.GoOn();
        return trial.Cost;
    }

    /// <summary>The cost of what a card says: of a scheme at once, of any other after combat, whether the fight is won or lost.</summary>
    public static AnswerCost OfCard(GameModel game, CardID id)
    {
        if (game.CardManager.GetCardWithIdOrNULL(id) is not { } card)
            return default;
        if (card.GetEffectsOfTimming(TimingType.Scheme) is { Count: > 0 } scheme)
            return OfEffects(game, id.PlayerID, scheme.Select(effect => effect.ExpectedToInvoke));
        var afterCombat = card.GetEffectsOfTimming(TimingType.FightAfter).ConvertAll(effect => effect.ExpectedToInvoke);
        return afterCombat.Count == 0 ? default : Worse(IfFightIs(won: true), IfFightIs(won: false)) with { IsAfterCombat = true };

        AnswerCost IfFightIs(bool won)
        {
            var trial = new AnswerTrial(game.GetCopy(), id.PlayerID);
            trial.EndFight(card, won);
            trial.LineUp(afterCombat);
            trial.GoOn();
            return trial.Cost;
        }
    }

    /// <summary>
    /// The scheme that waits to be carried out would end without a choice for anybody, and leave everything as it is. What the player
    /// can't foresee counts as a change.
    /// </summary>
    public static bool IsSchemeInVain(GameModel game)
    {
        if (game.GetFirstExpected() is not ProceedSchemeEAD { OwnerPlayerId: var owner })
            return false;
        var trial = new AnswerTrial(game.GetCopy(), owner) { TakesOnlyAnswers = true };
        var next = game.Timeline.ExpectedActions.Count - 1;
        if (!trial.TryGive([new ProceedSchemePAD(owner)]))
            return false;
        // The card itself has been shown to everybody by now.
        var before = Describe(trial.Game);
        trial.GoOn();
        return trial.Game.GetFirstExpected() is FinishSchemeEAD && trial.Game.Timeline.ExpectedActions.Count == next
            && Describe(trial.Game) == before;
    }

    /// <summary>
    /// Effects of the scheme that waits to be carried out that would do nothing, whatever its player decides on the way. Where it moves
    /// fighters first, nobody knows yet who will be hurt.
    /// </summary>
    public static IEnumerable<ExpectedActionData_core> FindPartsInVain(GameModel game)
    {
        if (game.GetFirstExpected() is not ProceedSchemeEAD { OwnerPlayerId: var owner }
            || game.CardManager.GetCardWithIdOrNULL(game.CurrentSchemeInfo!.CardID) is not { } card)
            return [];
        var effects = card.GetEffectsOfTimming(TimingType.Scheme).ConvertAll(effect => effect.ExpectedToInvoke);
        return effects.Where((effect, place) => effect.AllConditionFullfield(game) && !game.BringsSomething(effect, owner)
            && !(effect is DealDamageTriggerEAD && effects.Take(place).Any(earlier => earlier is StartMovementTriggerEAD)));
    }

    private static string Describe(GameModel game) =>
        string.Concat(game.Players.Select(StateText.Of).Append(StateText.Of(game.Board)).Append(StateText.Of(game.CardManager)));

    private static AnswerCost Worse(AnswerCost one, AnswerCost other) =>
        one.DefeatsHero || other.Cause == CostCause.None || (one.Cause != CostCause.None && !other.DefeatsHero) ? one : other;
}

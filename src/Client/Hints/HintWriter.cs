using static Client.HintHelper;

namespace Client;

/// <summary>
/// Puts into sentences what a game asks of one player, and what it does by itself. All that they say comes from the expected action:
/// what is to be done, by whom, to whom and how much. So a new card needs no words here.
/// </summary>
/// <param name="game">The game, or a copy of it on which something is tried out.</param>
/// <param name="reader">The player who reads it.</param>
/// <param name="waitFor">Tells him that somebody else is asked.</param>
internal sealed partial class HintWriter(GameModel game, int reader, Func<int, ExpectedActionData_core, Sentence> waitFor)
{
    /// <summary>An effect that has done so many steps and still reached nobody has nothing to tell.</summary>
    private const int MostSteps = 6;

    private FightData? Fight => game.CurrentFightInfo;
    private SchemeInfo? Scheme => game.CurrentSchemeInfo;

    /// <summary>Without sentences where there is nothing to say.</summary>
    public HintMessage Write(ExpectedActionData_core? action)
    {
        var hint = new HintMessage { Type = HintMessageType.NotFound, playerId = action is null ? -1 : OwnerOf(action) };
        if (action is not null && !WriteStep(action, hint) && CanTryOut(action))
            TryOut(hint);
        return hint;
    }

    private static int OwnerOf(ExpectedActionData_core action) => GameModel.GetEffectTargetPlayerID(action);

    /// <returns>Whether there are words for a step of this kind.</returns>
    private bool WriteStep(ExpectedActionData_core action, HintMessage hint)
    {
        if (Tell(action, hint) is { } told)
        {
            hint.Add(told);
            return true;
        }

        if (AutomaticAnswers.For(game, [action], action.OwnerPlayerId) is not null)
            return false;
        var owner = OwnerOf(action);
        if (owner != reader && game.GetPlayerWithId(owner) is not null)
        {
            hint.Wait(owner, waitFor(owner, action));
            return true;
        }

        foreach (var sentence in Ask(action, hint))
            hint.Add(sentence);
        return hint.Sentences.Count > 0;
    }

    private bool CanTryOut(ExpectedActionData_core action) => action == game.GetFirstExpected() && !game.IsTutorialMode
        && (action.HasComponentOfType<CardSource>() || action.HasComponentOfType<SpecialAbilitySourceTag>());

    /// <summary>
    /// Many effects first work out whom they reach. A copy of the game takes these steps, up to the first that can be told.
    /// </summary>
    private void TryOut(HintMessage hint)
    {
        var trial = game.GetCopy();
        var writer = new HintWriter(trial, reader, waitFor);
        var expectedLater = trial.Timeline.ExpectedActions.Select(step => step.Id).ToHashSet();
        for (var i = 0; i < MostSteps; i++)
        {
            var first = trial.GetFirstExpected()!;
            if (AutomaticAnswers.For(trial, [first], first.OwnerPlayerId) is not { } answer
                || trial.PerformAction(answer, PerformType_Core.Automatically) != ActionStatus_core.Ok
                || trial.GetFirstExpectedTimelineElement() is not { } next || expectedLater.Contains(next.Id)
                || writer.WriteStep(next.EAD, hint))
                return;
        }
    }

    private Named NameOf(int playerId) => LocalizationHelper.NameHero(game.GetPlayerWithId(playerId));

    private Named NameOf(FighterID fighter) => LocalizationHelper.NameFighter(fighter, game);
}

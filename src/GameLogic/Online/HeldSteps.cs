using System.Reflection;

namespace Orvane.Logic;

/// <summary>
/// The steps that a device keeps to itself, because they may still be taken back and nobody waits for them. Nobody gives them in its
/// player's place: what he has done since would no longer fit the game.
/// </summary>
public static class HeldSteps
{
    /// <summary>Only what a person does or meets with. Whoever answers for a computer player can take nothing back.</summary>
    /// <param name="game">The game right after the step.</param>
    /// <param name="step">Its place among the done steps.</param>
    public static bool CanStayBack(GameModel game, int step) =>
        game.Timeline.DoneActions[step] is { PAD: { } answer, EAD: var asked }
        && game.CanUndoLastDoneAction(answer.OwnerPlayerId, false) == ActionStatus_core.Ok
        && game.GetPlayerType(GameModel.GetEffectTargetPlayerID(asked)) == PlayerType.Human;

    /// <summary>
    /// Whether the next step may be done already on the device of the person whom it concerns: all that follows by itself stays back
    /// there, and then he has something to decide again.
    /// </summary>
    public static bool MayIncludeNextOf(GameModel game)
    {
        var person = GetNextPerson(game);
        if (game.GetPlayerType(person) != PlayerType.Human || Duties.GetAutomaticAnswer(game) is not { } answer)
            return false;
        game = game.GetCopy();
        for (var next = answer; next is not null; next = Duties.GetAutomaticAnswer(game) ?? Duties.GetAnswerWithoutChoice(game))
        {
            var step = game.Timeline.DoneActions.Count;
            if (game.PerformAction(next, PerformType_Core.Automatically) != ActionStatus_core.Ok || !CanStayBack(game, step)
                || GetNextPerson(game) != person)
                return false;
        }

        return !Duties.IsOver(game);
    }

    /// <summary>How many of the answers, from the first on, the game has among its steps from this place on.</summary>
    public static int CountKnown(GameModel game, int place, IReadOnlyList<PerformedActionData_core> answers)
    {
        var known = 0;
        foreach (var step in game.Timeline.DoneActions.Skip(place))
        {
            if (known < answers.Count && step.PAD is { } done && MoveData.AreEqual(done, answers[known]))
                known++;
        }

        return known;
    }

    /// <summary>
    /// Whether a player has chosen something with it. An answer that only goes on tells no more than whose it is, and so do these that
    /// decline, or accept what could be declined.
    /// </summary>
    public static bool IsChoice(PerformedActionData_core answer) =>
        answer is SkipPAD_Core or SwapFightersPAD or RemnantOfValorCardPAD
        || answer.GetType().GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).Length > 0;

    private static int GetNextPerson(GameModel game) => GameModel.GetEffectTargetPlayerID(game.GetFirstExpected());
}

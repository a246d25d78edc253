namespace Orvane.Logic;

/// <summary>
/// Tests that any game has to pass: it goes back to its start step by step, and it plays on from a copy or a saved state as it did.
/// Each throws a <see cref="GameFaultException"/> that names the first step that fails.
/// </summary>
public static class GameChecks
{
    /// <summary>At so many moments on its way a game that goes back is compared with the one that plays.</summary>
    private const int Comparisons = 4;

    /// <summary>Takes back the whole game and plays it again.</summary>
    /// <param name="start">The game as it was before its first answer.</param>
    public static void TakeBackAndReplay(GameRun run, GameModel start)
    {
        var game = run.Game;
        var end = StateText.HashOf(game);
        var distance = Math.Max(1, game.Timeline.DoneActions.Count / Comparisons);
        var onTheWay = new Dictionary<int, string>();
        game.UndoWhileFuncTrue(() =>
        {
            var steps = game.Timeline.DoneActions.Count;
            if (steps % distance == 0)
                onTheWay[steps] = StateText.HashOf(game);
            return steps > 0;
        });
        if (StateText.HashOf(game) != StateText.HashOf(start))
            throw new GameFaultException(FindStepThatUndoesBadly(run.Answers, start));
        foreach (var answer in run.Answers)
        {
            if (onTheWay.TryGetValue(game.Timeline.DoneActions.Count, out var hash) && hash != StateText.HashOf(game))
                throw new GameFaultException(FindStepThatUndoesBadly(run.Answers, start));
            Perform(game, answer);
        }

        if (StateText.HashOf(game) != end)
            throw new GameFaultException("Taken back and played again, the game ends differently.");
    }

    /// <summary>Gives an answer to a copy of the game and takes it back.</summary>
    /// <returns>What is not as it was before; none when all is.</returns>
    public static string? FindTraceOfTakenBack(GivenAnswer answer, GameModel game)
    {
        var (copy, before, done) = (game.GetCopy(), StateText.Of(game), game.Timeline.DoneActions.Count);
        Perform(copy, answer);
        copy.UndoWhileFuncTrue(() => copy.Timeline.DoneActions.Count > done);
        return StateText.Of(copy) is var after && after != before
            ? $"Taking back {NameOf(answer)} doesn't restore the game: {FirstDifference(before, after)}"
            : null;
    }

    /// <summary>Copies the game at some points on its way and plays each copy to the end.</summary>
    /// <inheritdoc cref="TakeBackAndReplay" path="/param"/>
    public static void PlayOnFromCopies(GameRun run, GameModel start) => PlayOnFrom(run, start, "copy", game => game.GetCopy());

    /// <summary>The same with saved games. A game that is saved again right after it was loaded gives the same data.</summary>
    /// <inheritdoc cref="TakeBackAndReplay" path="/param"/>
    public static void PlayOnFromSaves(GameRun run, GameModel start) => PlayOnFrom(run, start, "saved game", game =>
    {
        var data = game.Save();
        if (!GameModel.TryLoad(data, out var read, out var fault))
            throw new GameFaultException($"A saved game can't be read: {fault}");
        return read.Save().SequenceEqual(data) ? read : throw new GameFaultException("A loaded game is saved differently.");
    });

    private static void PlayOnFrom(GameRun run, GameModel start, string what, Func<GameModel, GameModel> copy)
    {
        // Left to chance, but the same ones when the game is repeated.
        var chance = new Random(run.Answers.Count);
        var points = Enumerable.Range(0, 4).Select(_ => chance.Next(run.Answers.Count)).ToHashSet();
        var end = StateText.HashOf(run.Game);
        var game = start.GetCopy();
        for (var i = 0; i < run.Answers.Count; i++)
        {
            if (points.Contains(i))
            {
                var second = copy(game);
                if (StateText.HashOf(second) != StateText.HashOf(game))
                    throw new GameFaultException($"The {what} before answer {i} ({NameOf(run.Answers[i])}) differs from the game.");
                Replay(second, run.Answers, i);
                if (StateText.HashOf(second) != end)
                    throw new GameFaultException(
                        $"Played on from the {what} before answer {i} ({NameOf(run.Answers[i])}), the game ends differently.");
            }

            Perform(game, run.Answers[i]);
        }

        if (StateText.HashOf(game) != end)
            throw new GameFaultException($"Playing on from a {what} changed the game that it came from.");
    }

    private static void Replay(GameModel game, IReadOnlyList<GivenAnswer> answers, int from)
    {
        for (var i = from; i < answers.Count; i++)
            Perform(game, answers[i]);
    }

    private static void Perform(GameModel game, GivenAnswer answer)
    {
        var status = game.PerformAction(answer.Action.GetCopy(), answer.How);
        if (status != ActionStatus_core.Ok)
            throw new GameFaultException($"{NameOf(answer)} was accepted the first time and has status {status.Name} now.");
    }

    private static string FindStepThatUndoesBadly(IReadOnlyList<GivenAnswer> answers, GameModel start)
    {
        var game = start.GetCopy();
        for (var i = 0; i < answers.Count; i++)
        {
            if (FindTraceOfTakenBack(answers[i], game) is { } trace)
                return $"Answer {i}: {trace}";
            Perform(game, answers[i]);
        }

        return "The game doesn't come back as it was, though each of its steps can be taken back alone.";
    }

    private static string FirstDifference(string before, string after)
    {
        var (was, isNow) = (before.Split('\n'), after.Split('\n'));
        for (var i = 0; i < Math.Min(was.Length, isNow.Length); i++)
        {
            if (was[i] != isNow[i])
                return $"line {i + 1} was \"{was[i].Trim()}\" and is \"{isNow[i].Trim()}\".";
        }

        return $"it had {was.Length} lines and has {isNow.Length}.";
    }

    private static string NameOf(GivenAnswer answer) => answer.Action.GetType().Name;
}

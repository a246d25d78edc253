namespace Orvane.AI;

/// <summary>At one question of a game: there is a root, it offers a move, and the rules refuse none of those that it offers.</summary>
internal sealed class RootCheck(GameModel game, AIGameStateFactory factory, Chance chance, SimulationTally tally)
{
    /// <summary>Gives the answers that need no search, up to the next question that does.</summary>
    public static void GoOn(GameRun run)
    {
        while (run.Result is null
            && (AkcjeAutomatyczne.AutomaticPAD(run.Game, run.Game.GetFirstExpectedOwnerId()) ?? PlainAnswers.For(run.Game)) is { } answer)
            run.Give(new GivenAnswer(answer, PerformType_Core.Automatically));
    }

    /// <summary>The ways to leave the doors after the move; one empty move where it sets none.</summary>
    public static AIMoveTypeSkirmora[] DoorMovesAfter(AIGameState state, AIMoveTypeSkirmora move)
    {
        if (move.Id != MoveId.Maneuver || move[0] < 0)
            return [default];
        var after = state.GetCopy();
        after.Performe(move);
        return after.Phases.CurrentGameState.GameState == GameState.Doors ? MovesOf(after) : [default];
    }

    /// <exception cref="GameFaultException">The root fails the check.</exception>
    public void Run()
    {
        tally.CountRoot();
        var state = factory.GenerateAIGameState(game);
        if (StateComparison.FindContradiction(state) is { } contradiction)
            throw new GameFaultException($"In the root {contradiction}.");

        // Moves that the game isn't told hide the choice behind them, so one of them is followed.
        for (List<AIMoveTypeSkirmora> before = []; TryEveryMove(state, before) is { Count: > 0 } unspoken;)
        {
            before.Add(unspoken[chance.Next(unspoken.Count)]);
            state.Performe(before[^1]);
        }
    }

    private static AIMoveTypeSkirmora[] MovesOf(AIGameState state) =>
        new SkirmoraPossibleMoveGenerator(state).GeneratePosibleMove().ToArray();

    /// <returns>The moves that gave no answer yet.</returns>
    private List<AIMoveTypeSkirmora> TryEveryMove(AIGameState state, List<AIMoveTypeSkirmora> before)
    {
        var moves = MovesOf(state);
        if (moves.Length == 0)
            throw new GameFaultException($"{state.Phases.CurrentGameState.GameState} offers no move.");
        var unspoken = new List<AIMoveTypeSkirmora>();
        foreach (var move in moves)
        {
            if (DoorMovesAfter(state, move).Sum(doors => CountAnswers(before, move, doors)) == 0)
                unspoken.Add(move);
        }

        return unspoken;
    }

    private int CountAnswers(List<AIMoveTypeSkirmora> before, AIMoveTypeSkirmora move, AIMoveTypeSkirmora doors)
    {
        tally.CountMove();
        var run = new GameRun(game.GetCopy(), []);
        var answers = new MoveAnswers(run.Game, factory, boostsLate: true);
        before.ForEach(unspoken => answers.For(unspoken));
        try
        {
            foreach (var answer in answers.For(move, doors)
                ?? throw new GameFaultException($"It doesn't answer {game.GetFirstExpected()?.GetType().Name}."))
            {
                run.Give(new GivenAnswer(answer, PerformType_Core.Manually));
                GoOn(run);
            }
        }
        catch (GameFaultException fault)
        {
            throw new GameFaultException($"The root offers {string.Join(", ", [.. before, move, doors])}. {fault.Message}");
        }

        return run.Answers.Count;
    }
}

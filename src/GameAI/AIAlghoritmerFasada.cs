namespace Orvane.AI;

/// <summary>How a move was found when the search gave none.</summary>
public enum Fallback { None, FixedLine, LastResort, NoMove }

/// <summary>The move of a computer player, and how it came about.</summary>
/// <param name="Steps">For each of its answers, how many steps of the game are done before it.</param>
/// <param name="Fault">What went wrong with the search, where a fallback answered.</param>
public sealed record ComputedMove(MoveInfo_core Move, IReadOnlyList<int> Steps, Fallback Fallback = Fallback.None, Exception? Fault = null);

/// <summary>
/// The way in to the computer opponent: one request for one move. It copies the game when it is made, so any thread may compute the
/// move afterwards. The same position, seed and strength give the same move.
/// </summary>
public sealed class AIAlghoritmerFasada(GameModel game)
{
    private readonly GameModel _game = game.GetCopy();

    /// <summary>In place of the preset for the player's strength.</summary>
    public AIStaticValues? Values { get; init; }

    /// <summary>Is shown each search when it is over, on the thread that computes.</summary>
    public Action<AIAlghoritmerSkirmora>? Searched { get; init; }

    /// <summary>Whatever goes wrong in the search, the game is to go on: first by the fixed line, then by the last resort.</summary>
    /// <exception cref="OperationCanceledException">The move is no longer wanted.</exception>
    public ComputedMove ComputeMove(int playerID, CancellationToken cancel = default)
    {
        try
        {
            return new AIMoveInfoGenerator(GetMove(playerID, cancel), playerID).GenerateMoveInfo();
        }
        catch (Exception fault) when (fault is not OperationCanceledException)
        {
            return FallBack(playerID) with { Fault = fault };
        }
    }

    private IAnswerer GetMove(int playerID, CancellationToken cancel) =>
        new AILogicAnswerer(_game.GetCopy(), playerID, Values ?? AIStaticValues.For(_game.GetPlayerType(playerID)), Searched, cancel);

    private ComputedMove FallBack(int playerID)
    {
        try
        {
            var generator = new AIMoveInfoGenerator(new DummyAnswerer(_game.GetCopy(), playerID), playerID);
            return generator.GenerateMoveInfo() with { Fallback = Fallback.FixedLine };
        }
        catch (Exception)
        {
            var move = new MoveInfo_core { PlayerID = playerID, MoveInfoType = MoveInfoType_core.AI };
            if (LastResort.AnswerFor(_game, playerID) is not { } answer)
                return new ComputedMove(move, [], Fallback.NoMove);
            move.Actions.Add(answer);
            return new ComputedMove(move, [_game.Timeline.DoneActions.Count], Fallback.LastResort);
        }
    }
}

namespace Server;

/// <summary>A move as it is stored; the server's own have no sender.</summary>
public sealed record StoredMove(string? SenderId, byte[] Data);

/// <summary>A game is its start and its moves.</summary>
public sealed record StoredGame(byte[] Start, IReadOnlyList<StoredMove> Moves)
{
    /// <summary>None for a game that the rules don't take.</summary>
    public GameModel? Replay()
    {
        if (!GameModel.TryLoad(Start, out var game, out _))
            return null;
        foreach (var move in Moves)
        {
            if (Referee.Replay(game, move.Data) is not { Verdict: Verdict.Taken } ruling)
                return null;
            game = ruling.Game;
        }

        return game;
    }
}

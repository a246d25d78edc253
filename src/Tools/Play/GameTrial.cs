namespace Tools;

/// <summary>Plays a game to its end and then puts it to the tests that the user asked for.</summary>
/// <param name="Undo">Takes the game back to its start and plays it again.</param>
/// <param name="Copy">Plays on from copies.</param>
/// <param name="Save">Plays on from saved games.</param>
public sealed record GameTrial(bool Undo, bool Copy, bool Save)
{
    public GameTrial(Arguments args) : this(args.Has("--undo"), args.Has("--copy"), args.Has("--save"))
    {
    }

    /// <summary>The options that ask for the same tests.</summary>
    public string Options => $"{(Undo ? " --undo" : "")}{(Copy ? " --copy" : "")}{(Save ? " --save" : "")}";

    /// <param name="watch">Called after each answer of the game.</param>
    /// <exception cref="GameFaultException">The game doesn't end or fails a test.</exception>
    public EndGameData Run(GameModel game, IReadOnlyList<IDecider> deciders, Action? watch = null)
    {
        var start = game.GetCopy();
        var run = new GameRun(game, deciders, watch);
        var result = run.PlayToEnd();
        if (Undo)
            GameChecks.TakeBackAndReplay(run, start);
        if (Copy)
            GameChecks.PlayOnFromCopies(run, start);
        if (Save)
            GameChecks.PlayOnFromSaves(run, start);
        return result;
    }
}

namespace Server;

/// <summary>
/// The time by which games are played, in milliseconds. It is the clock on the wall only in a new server: it stands still while nobody
/// can move, because the server is down, the machine sleeps or nothing can be stored, and nobody can set it.
/// </summary>
internal sealed class GameClock(Clock clock)
{
    /// <summary>After a standstill it starts that much later: players need a moment to come back.</summary>
    private const long Return = Clock.Minute;

    private long _now;
    private long _untilReturn;
    private long _steady;
    private long _wall;

    public long Now => Volatile.Read(ref _now);

    /// <summary>By the clock on the wall, for the players' eyes.</summary>
    public long Show(long time) => clock.Now + time - Now;

    /// <param name="noted">When the server was last known to run; none for a new one.</param>
    public void Start(long? noted)
    {
        _now = noted ?? clock.Now;
        _untilReturn = noted is null ? 0 : Return;
        (_steady, _wall) = (clock.Steady, clock.Now);
    }

    /// <summary>Counts the time since the last call, if players could move in it.</summary>
    /// <param name="longestPause">Who wasn't called for longer has slept, and all lines to players are broken.</param>
    public void Count(bool couldStore, long longestPause)
    {
        var (steady, wall) = (clock.Steady, clock.Now);
        var passed = steady - _steady;

        // Some machines stop the steady clock while they sleep, and others don't.
        var hasSlept = Math.Max(passed, Math.Abs(wall - _wall)) > longestPause;
        (_steady, _wall) = (steady, wall);
        if (hasSlept || !couldStore)
        {
            _untilReturn = Return;
            return;
        }

        var waited = Math.Min(passed, _untilReturn);
        _untilReturn -= waited;
        Volatile.Write(ref _now, _now + passed - waited);
    }
}

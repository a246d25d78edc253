/*
 * Does the server's periodic work, from a background loop with a second's wait between ticks or
 * when Tick is called directly. A tick checks the store, moves the game clock on, wakes the rooms
 * that are due by it and completes departures; at longer intervals it also drops idle rooms, notes
 * the time and prunes. GoOn belongs before the first tick, as it sets the game clock.
 */
using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>The one loop that does what falls due by the clock: it wakes rooms, notes the time and clears old things away.</summary>
internal sealed class Keeper(
    Clock clock, GameClock gameClock, Store store, Rooms rooms, Departures departures, Replies replies, ILogger<Keeper> log)
    : BackgroundService
{
    private const long NoteEvery = 10 * Clock.Second;

    private static readonly long LongestPause = (long)Protocol.DeadLine.TotalMilliseconds;

    private readonly SemaphoreSlim _ticking = new(1);
    private bool _couldStore = true;
    private long _nextNote;
    private long _nextPruning;

    /// <summary>Nobody loses on time while the server is down.</summary>
    public void GoOn() => gameClock.Start(store.GetNotedTime());

    /// <param name="longestPause">See <see cref="GameClock.Count"/>.</param>
    public async Task Tick(long longestPause)
    {
        // The loop and a direct caller can overlap; one tick at a time keeps the clock's count and
        // the fields here consistent.
        await _ticking.WaitAsync();
        await replies.To(async () =>
        {
            gameClock.Count(await CanStore(), longestPause);
            await Parallel.ForEachAsync(store.GetDueRooms(gameClock.Now), async (id, _) => await replies.To(() => rooms.Wake(id)));
            await replies.To(departures.Complete);
            // Steady time, so setting the wall clock shifts no interval. Both marks begin at 0, so
            // the first tick notes and prunes at once.
            var now = clock.Steady;
            if (now >= _nextNote)
            {
                _nextNote = now + NoteEvery;
                rooms.DropIdle();
                await store.NoteTime(gameClock.Now);
            }

            if (now >= _nextPruning)
            {
                _nextPruning = now + Clock.Day;
                await store.Prune(clock.Now);
            }
        });
        _ticking.Release();
    }

    public override async Task StopAsync(CancellationToken cancellationToken)
    {
        await base.StopAsync(cancellationToken);
        // Comes after the loop has been told to stop, so that the next start goes on from the
        // latest game time.
        await replies.To(() => store.NoteTime(gameClock.Now));
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        while (true)
        {
            await clock.Wait(Clock.Second, stoppingToken);
            await Tick(LongestPause);
        }
    }

    private async Task<bool> CanStore()
    {
        // The store is tried out only after a failure.
        var canStore = !store.HasFailed || await store.TryOut();
        if (canStore != _couldStore)
            log.StoringHasChanged(canStore ? "Moves can be stored again." : "No move can be stored. Until one can, nobody's time runs.");
        return _couldStore = canStore;
    }
}

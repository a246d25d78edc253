using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>The one loop that does what falls due by the clock: it wakes rooms, notes the time and clears old things away.</summary>
internal sealed class Keeper(Clock clock, Store store, Rooms rooms, Allowances allowances, Replies replies) : BackgroundService
{
    private const long NoteEvery = 10 * Clock.Second;

    private readonly SemaphoreSlim _ticking = new(1);
    private long _noted;
    private long _pruned;

    /// <summary>Nobody loses on time while the server is down.</summary>
    public Task MakeUpForDowntime() => store.PostponeDeadlines(clock.Now);

    public async Task Tick()
    {
        await _ticking.WaitAsync();
        await replies.To(async () =>
        {
            var now = clock.Now;
            await Parallel.ForEachAsync(store.GetDueRooms(now), async (id, _) => await replies.To(() => rooms.Wake(id)));
            if (now - _noted >= NoteEvery)
            {
                _noted = now;
                rooms.DropIdle();
                allowances.Prune();
                await store.NoteClock(now);
            }

            if (now - _pruned >= Clock.Day)
            {
                _pruned = now;
                await store.Prune(now);
            }
        });
        _ticking.Release();
    }

    public override async Task StopAsync(CancellationToken cancellationToken)
    {
        await base.StopAsync(cancellationToken);
        await replies.To(() => store.NoteClock(clock.Now));
    }

    protected override async Task ExecuteAsync(CancellationToken stoppingToken)
    {
        while (true)
        {
            await clock.Wait(Clock.Second, stoppingToken);
            await Tick();
        }
    }
}

/*
 * Runs work on rooms by id, so that one room does one thing at a time while different rooms run
 * side by side. With finds or makes the slot of an id, waits for its semaphore, loads the room on
 * first use and runs the work; Enter, Leave and Wake all go through it. DropIdle forgets unvisited
 * rooms, which a later call loads again. A slot's contents change only while its semaphore is
 * held.
 */
using System.Collections.Concurrent;

namespace Server;

/// <summary>The rooms that are in use. A room is loaded when it is first asked for, and does one thing at a time.</summary>
internal sealed class Rooms(RoomServices services)
{
    private const long IdleTime = 2 * Clock.Minute;

    private readonly ConcurrentDictionary<string, Slot> _slots = new();

    /// <summary>
    /// The work must not wait for With on the same id: the semaphore doesn't let its holder in
    /// twice, so both would wait forever.
    /// </summary>
    public async Task With(string? id, Func<Room, Task> work)
    {
        Refuse.Unless(Guid.TryParseExact(id, "D", out _), Refusal.NoSuchRoom);
        while (true)
        {
            var slot = _slots.GetOrAdd(id, _ => new Slot());
            await slot.Turn.WaitAsync();
            try
            {
                // The slot may have been dropped during the wait. The finally block still releases
                // it, and the next round gets a fresh one.
                if (slot.IsDropped)
                    continue;
                slot.Room ??= Room.Load(id, services) ?? throw new RefusedException(Refusal.NoSuchRoom);
                await work(slot.Room);
                return;
            }
            finally
            {
                slot.LastUse = services.GameClock.Now;
                // Room is null if loading failed, so ids without a room don't pile up.
                if (slot.Room is null or { IsDeleted: true })
                    Drop(id, slot);
                slot.Turn.Release();
            }
        }
    }

    /// <summary>A connection is in one room at most.</summary>
    public async Task Enter(Connection caller, string? id, string? password)
    {
        if (caller.RoomId != id)
            await Leave(caller, caller.RoomId);
        caller.RoomId = id;
        await With(id, room => room.Enter(caller, password ?? ""));
    }

    /// <summary>Never refused: leaving twice, or a room that is gone, is no fault.</summary>
    public Task Leave(Connection caller, string? id) =>
        id is not null && _slots.ContainsKey(id) ? services.Replies.To(() => With(id, room => room.Leave(caller))) : Task.CompletedTask;

    public Task Wake(string id) => With(id, room => room.Wake());

    public void DropIdle()
    {
        var now = services.GameClock.Now;
        foreach (var (id, slot) in _slots)
        {
            // Wait(0) skips a room that is busy instead of holding up the sweep.
            if (now - slot.LastUse < IdleTime || !slot.Turn.Wait(0))
                continue;
            if (slot.Room is { IsVisited: false })
                Drop(id, slot);
            slot.Turn.Release();
        }
    }

    private void Drop(string id, Slot slot)
    {
        slot.IsDropped = true;
        // Removes the id only if it still maps to this slot; a newer slot under the same id stays.
        _slots.TryRemove(KeyValuePair.Create(id, slot));
    }

    private sealed class Slot
    {
        public SemaphoreSlim Turn { get; } = new(1);
        public Room? Room { get; set; }
        public long LastUse { get; set; }
        public bool IsDropped { get; set; }
    }
}

/// <summary>What every room needs of the server.</summary>
internal sealed record RoomServices(
    Store Store, Clock Clock, GameClock GameClock, Limits Limits, Allowances Allowances, Passwords Passwords, RoomGames Games, News News,
    Replies Replies, Dice Dice, ILogger<Room> Log);

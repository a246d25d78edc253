namespace Server;

/// <summary>Gives up the seats of deleted accounts, so that no game waits for them, and cuts their lines.</summary>
internal sealed class Departures(Store store, Connections connections, Rooms rooms)
{
    public async Task Complete()
    {
        foreach (var userId in store.GetDeparted())
        {
            foreach (var connection in connections.Of(userId))
                connection.Cut();
            foreach (var roomId in store.GetRoomsHeldBy(userId))
                await rooms.With(roomId, room => room.Remove(userId, AbandonReason_core.AccountDeleted));
            await store.ForgetDeparted(userId);
        }
    }
}

/*
 * Cleans and stores each chat text before pushing it to one room or to everybody connected, so
 * that a text which somebody has received is in the history too.
 */
namespace Server;

/// <summary>The chat of each room, for those who are in it, and the chat of all.</summary>
internal sealed class Chat(Store store, Clock clock, Connections connections, Rooms rooms, Allowances allowances)
{
    public async Task Say(Connection caller, string? channel, string text)
    {
        // Comes before the allowance is taken, so a refused text costs none.
        text = Refuse.UnlessPlain(text, PlainText.LongestChatText, Refusal.BadText);
        allowances.Take(Rate.ChatTexts, caller.UserId);
        if (channel != Protocol.GlobalChat)
        {
            // GetActorOf runs before Keep, so if it throws, nothing is stored.
            await rooms.With(channel, async room => room.Push(RoomOpCode.CHAT, await Keep(room.Id, room.GetActorOf(caller).ActorId)));
            return;
        }

        var json = Wire.Write(await Keep(channel, actorId: -1));
        connections.GetAll().ForEach(connection => connection.Push(channel, RoomOpCode.CHAT, json));

        async Task<ChatRecord> Keep(string place, int actorId)
        {
            var record = new ChatRecord(caller.UserId, store.GetUser(caller.UserId).DisplayName, actorId, text, clock.Now);
            await store.AddChat(place, record);
            return record;
        }
    }

    public async Task<ChatHistory> GetHistory(Connection caller, string channel)
    {
        // The actor itself isn't needed: only an exception from here keeps the caller from the
        // history.
        if (channel != Protocol.GlobalChat)
            await rooms.With(channel, room => Task.FromResult(room.GetActorOf(caller)));
        return new ChatHistory(store.GetChat(channel));
    }
}

using Dapper;
using Microsoft.Data.Sqlite;

namespace Server;

/// <summary>A piece of news as it is stored. It gets its words when it is read, in the reader's language.</summary>
internal sealed class NewsItem
{
    public long Id { get; init; }
    public string UserId { get; init; } = "";
    public PushNotificationType Type { get; init; }
    public string RoomId { get; init; } = "";
    public string RoomName { get; init; } = "";

    /// <summary>The name of the player who has caused it, where the text tells it.</summary>
    public string Sender { get; init; } = "";
    public long Time { get; init; }
    public bool Seen { get; init; }
}

/// <summary>A form that a player has sent, with its fields as JSON.</summary>
internal sealed record FeedbackRow(long Id, long Time, string Form);

// Chat, news and feedback, and the clearing away of what is old.
public sealed partial class Store
{
    private const long NewsLife = 30 * Clock.Day;
    private const long FeedbackLife = 365 * Clock.Day;

    internal static List<FeedbackRow> ReadFeedback(ServerSettings settings)
    {
        using var db = OpenBeside(settings, SqliteOpenMode.ReadOnly);
        return db.Query<FeedbackRow>("SELECT id, time, form FROM feedback ORDER BY id").AsList();
    }

    /// <param name="most">The megabytes of all forms together.</param>
    internal async Task<long> AddFeedback(long time, string form, int most)
    {
        var id = 0L;
        await Write(db =>
        {
            id = db.ExecuteScalar<long>(
                "INSERT INTO feedback (time, form) VALUES (@time, @form); SELECT last_insert_rowid()", new { time, form });
            Refuse.If(db.ExecuteScalar<long>("SELECT sum(octet_length(form)) FROM feedback") > (long)most << 20, Refusal.Busy);
        });
        return id;
    }

    internal Task AddChat(string channel, ChatRecord record) => Write("""
        INSERT INTO chat (channel, userId, senderName, actorId, text, time) VALUES (@channel, @UserId, @SenderName, @ActorId, @Text, @Time)
        """, new { channel, record.UserId, record.SenderName, record.ActorId, record.Text, record.Time });

    internal List<ChatRecord> GetChat(string channel) =>
        Query<(string UserId, string Name, int ActorId, string Text, long Time)>("""
            SELECT userId, senderName, actorId, text, time
            FROM (SELECT * FROM chat WHERE channel = @channel ORDER BY id DESC LIMIT @Last) ORDER BY id
            """, new { channel, Last })
        .ConvertAll(row => new ChatRecord(row.UserId, row.Name, row.ActorId, row.Text, row.Time));

    internal List<NewsItem> GetNews(string userId) => Query<NewsItem>(
        "SELECT * FROM (SELECT * FROM notifications WHERE userId = @userId ORDER BY id DESC LIMIT @Last) ORDER BY id",
        new { userId, Last });

    internal Task MarkNewsAsSeen(string userId, IReadOnlyList<string> ids) => Write(
        "UPDATE notifications SET seen = 1 WHERE userId = @userId AND id IN (SELECT CAST(value AS INTEGER) FROM json_each(@ids))",
        new { userId, ids = Wire.Write(ids) });

    /// <summary>Whoever comes into a room sees for himself what there was to tell.</summary>
    internal Task MarkNewsOfRoomAsSeen(string userId, string roomId) =>
        Query<int>("SELECT 1 FROM notifications WHERE userId = @userId AND roomId = @roomId AND NOT seen LIMIT 1", new { userId, roomId })
            is []
            ? Task.CompletedTask
            : Write("UPDATE notifications SET seen = 1 WHERE userId = @userId AND roomId = @roomId", new { userId, roomId });

    internal Task Prune(long now) => Write("""
        DELETE FROM sessions WHERE expiry <= @now;
        DELETE FROM resets WHERE expiry <= @now;
        DELETE FROM confirmations WHERE expiry <= @now;
        DELETE FROM notifications WHERE time < @now - @NewsLife;
        DELETE FROM feedback WHERE time < @now - @FeedbackLife;
        DELETE FROM chat WHERE id IN (
            SELECT id FROM (SELECT id, row_number() OVER (PARTITION BY channel ORDER BY id DESC) AS place FROM chat) WHERE place > @Last)
        """, new { now, NewsLife, FeedbackLife, Last });
}

using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>Stands before the hub: lets in who has a session and our version, and clears up behind him.</summary>
internal sealed class Admission(
    Accounts accounts, Connections connections, People people, Rooms rooms, Replies replies, Limits limits, ILogger<Admission> log)
{
    public async Task Guard(HttpContext context, RequestDelegate next)
    {
        if (!context.Request.Path.StartsWithSegments(Protocol.HubPath, out var rest))
        {
            await next(context);
            return;
        }

        var reply = await replies.To(() =>
        {
            Refuse.If(rest.HasValue, Refusal.BadRequest);
            context.DemandOurVersion();
            var tokenHash = Secrets.Hash(context.GetToken());
            var userId = accounts.GetUserOfSession(tokenHash);
            return Serve(new Connection(userId, tokenHash, context.GetNetwork(), limits.WaitingPushes, context.Abort, log), context, next);
        });
        if (!reply.IsOk && !context.Response.HasStarted)
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
            context.Response.Headers[Protocol.RefusalHeader] = $"{reply.Code}";
        }
    }

    /// <summary>Lasts as long as the connection.</summary>
    private async Task Serve(Connection connection, HttpContext context, RequestDelegate hub)
    {
        var isFirst = connections.Add(connection);
        try
        {
            // A sign-out or a new password since the first look has not seen this connection, and so has not cut it.
            accounts.GetUserOfSession(connection.TokenHash);

            // Games can be looked at even while nothing can be written.
            await replies.To(() => accounts.NoteUse(connection));
            if (isFirst)
                people.TellFriends(connection.UserId);
            context.Items[typeof(Connection)] = connection;
            await hub(context);
        }
        finally
        {
            connection.MarkClosed();
            var wasLast = connections.Remove(connection);
            await rooms.Leave(connection, connection.RoomId);
            if (wasLast)
                people.TellFriends(connection.UserId);
        }
    }
}

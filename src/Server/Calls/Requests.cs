using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>What the server reads from a web request.</summary>
internal static class Requests
{
    private const string Bearer = "Bearer ";

    /// <summary>Whose calls are counted together: an address of the old kind, or the network that every home has of the new one.</summary>
    public static string GetNetwork(this HttpContext context)
    {
        const int NetworkBytes = 8;
        if (context.Connection.RemoteIpAddress is not { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false } ip)
            return $"{context.Connection.RemoteIpAddress?.MapToIPv4()}";
        var bytes = ip.GetAddressBytes();
        bytes.AsSpan(NetworkBytes).Clear();
        return $"{new IPAddress(bytes)}/64";
    }

    public static string GetToken(this HttpContext context) =>
        $"{context.Request.Headers.Authorization}" is var header && header.StartsWith(Bearer) ? header[Bearer.Length..] : "";

    /// <summary>Tells ours, too: only a game that knows both can say which is the older.</summary>
    public static void DemandOurVersion(this HttpContext context)
    {
        context.Response.Headers[Protocol.VersionHeader] = $"{Protocol.Version}";
        Refuse.Unless(context.Request.Headers[Protocol.VersionHeader] == $"{Protocol.Version}", Refusal.UpdateRequired);
    }

    public static void DemandServerKey(this HttpContext context, ServerSettings settings) =>
        Refuse.Unless(
            string.IsNullOrEmpty(settings.ServerKey) || Secrets.Fits(context.Request.Headers[Protocol.ServerKeyHeader], settings.ServerKey),
            Refusal.WrongServerKey);

    public static async Task<T> ReadJson<T>(this HttpContext context) where T : class
    {
        using var body = new StreamReader(context.Request.Body);
        return Refuse.UnlessRead<T>(await Whole(body.ReadToEndAsync));
    }

    public static Task<IFormCollection> ReadForm(this HttpContext context)
    {
        // Forms with files are not taken: the web server would put them on the disk.
        Refuse.Unless(context.Request.ContentType?.StartsWith("application/x-www-form-urlencoded") == true, Refusal.BadRequest);
        return Whole(() => context.Request.ReadFormAsync());
    }

    /// <summary>A body that is too large, cut off or malformed is the caller's fault.</summary>
    private static async Task<T> Whole<T>(Func<Task<T>> read)
    {
        try
        {
            return await read();
        }
        catch (Exception e) when (e is IOException or InvalidDataException or InvalidOperationException or OperationCanceledException)
        {
            throw new RefusedException(Refusal.BadRequest);
        }
    }
}

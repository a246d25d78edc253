using Microsoft.AspNetCore.Http;

namespace Server;

/// <summary>What the server reads from a web request.</summary>
internal static class Requests
{
    private const string Bearer = "Bearer ";

    public static string GetAddress(this HttpContext context) => $"{context.Connection.RemoteIpAddress}";

    public static string GetToken(this HttpContext context) =>
        $"{context.Request.Headers.Authorization}" is var header && header.StartsWith(Bearer) ? header[Bearer.Length..] : "";

    public static void DemandOurVersion(this HttpContext context) =>
        Refuse.Unless(context.Request.Headers[Protocol.VersionHeader] == $"{Protocol.Version}", Refusal.UpdateRequired);

    public static void DemandServerKey(this HttpContext context, ServerSettings settings) =>
        Refuse.Unless(
            settings.ServerKey == "" || Secrets.Fits(context.Request.Headers[Protocol.ServerKeyHeader], settings.ServerKey),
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

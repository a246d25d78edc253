using System.Text;

namespace Engine;

/// <summary>Asks servers. Answers arrive at the start of a frame.</summary>
public static class Web
{
    private static readonly HttpClient Client = new();

    /// <summary>Answers instead of the network: always used when it is set, and the only answer without a window.</summary>
    public static Func<WebRequest, WebAnswer>? Handler { get; set; }

    public static WebOperation Get(string url) => Ask(new WebRequest("GET", url, []), false);

    public static WebOperation GetPicture(string url) => Ask(new WebRequest("GET", url, []), true);

    /// <summary>Sends a form; the fields keep their order.</summary>
    public static WebOperation Post(string url, IReadOnlyList<(string Key, string Value)> fields) =>
        Ask(new WebRequest("POST", url, fields), false);

    internal static void Reset() => Handler = null;

    private static WebOperation Ask(WebRequest request, bool picture)
    {
        var operation = new WebOperation();
        if (!Uri.TryCreate(request.Url, UriKind.Absolute, out var address) || address.Scheme is not ("http" or "https"))
            MainThread.Post(() => operation.Finish(new WebAnswer(0, []) { Error = "This is no http or https address." }, picture));
        else if (Handler is { } handler)
            MainThread.Post(() => operation.Finish(Answer(handler, request), picture));
        else if (EngineHost.IsHeadless)
            MainThread.Post(() => operation.Finish(new WebAnswer(0, []) { Error = "There is no network here." }, picture));
        else
            _ = Task.Run(async () =>
            {
                var answer = await Send(address, request);
                MainThread.Post(() => operation.Finish(answer, picture));
            });
        return operation;
    }

    private static WebAnswer Answer(Func<WebRequest, WebAnswer> handler, WebRequest request)
    {
        try { return handler(request); }
        catch (Exception e) { return new WebAnswer(0, []) { Error = e.Message }; }
    }

    private static async Task<WebAnswer> Send(Uri address, WebRequest request)
    {
        try
        {
            using var message = new HttpRequestMessage(new HttpMethod(request.Method), address);
            if (request.Method == "POST")
                message.Content = new FormUrlEncodedContent(request.Fields.Select(f => KeyValuePair.Create(f.Key, f.Value)));
            using var response = await Client.SendAsync(message);
            return new WebAnswer((int)response.StatusCode, await response.Content.ReadAsByteArrayAsync());
        }
        catch (Exception e)
            when (e is HttpRequestException or IOException or OperationCanceledException or UriFormatException or InvalidOperationException)
        {
            return new WebAnswer(0, []) { Error = e.Message };
        }
    }
}

public sealed record WebRequest(string Method, string Url, IReadOnlyList<(string Key, string Value)> Fields);

/// <param name="Status">The server's status; 0 when no answer came.</param>
/// <param name="Body">What it sent.</param>
public sealed record WebAnswer(int Status, byte[] Body)
{
    public WebAnswer(int status, string text) : this(status, Encoding.UTF8.GetBytes(text)) { }

    /// <summary>Why there is no answer.</summary>
    public string? Error { get; init; }
}

/// <summary>A question to a server. Statuses from 400 on are errors, too.</summary>
public sealed class WebOperation : Operation
{
    public int Status { get; private set; }
    public string Text { get; private set; } = "";
    public Texture? Picture { get; private set; }

    internal void Finish(WebAnswer answer, bool picture)
    {
        Status = answer.Status;
        Error = answer.Error ?? (answer.Status >= 400 ? $"The server answered with status {answer.Status}." : null);
        if (!picture)
            Text = Encoding.UTF8.GetString(answer.Body);
        else if (Error is null && (Picture = Texture.FromBytes(answer.Body)) is null)
            Error = "The server sent no picture.";
        IsDone = true;
    }
}

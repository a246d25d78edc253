using System.Text;

namespace Engine;

/// <summary>Asks servers. Answers arrive at the start of a frame; one that is too slow or too large is an error.</summary>
public static class Web
{
    private const int MostBytes = 256 << 10, MostPictureBytes = 8 << 20, LongestPictureSide = 4096;

    private static readonly TimeSpan UsualPatience = TimeSpan.FromSeconds(30);
    private static readonly SocketsHttpHandler Network = new();

    /// <summary>Answers instead of the network, whenever it is set.</summary>
    public static Func<WebRequest, WebAnswer>? Handler { get; set; }

    /// <summary>What carries the requests to a server with a key of its own. Without a window no other is reached.</summary>
    public static Func<Uri, HttpMessageHandler?>? MessageHandlerFor { get; set; }

    /// <summary>The time that a whole answer may take.</summary>
    public static TimeSpan Patience { get; set; } = UsualPatience;

    public static bool IsAddress(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    public static WebOperation Get(string url, int mostBytes = MostBytes) => Ask(new WebRequest("GET", url, []), mostBytes, false);

    public static WebOperation GetPicture(string url) => Ask(new WebRequest("GET", url, []), MostPictureBytes, true);

    /// <summary>Sends a form; the fields keep their order.</summary>
    public static WebOperation Post(string url, IReadOnlyList<(string Key, string Value)> fields) =>
        Ask(new WebRequest("POST", url, fields), MostBytes, false);

    internal static void Reset()
    {
        Handler = null;
        MessageHandlerFor = null;
        Patience = UsualPatience;
    }

    private static WebOperation Ask(WebRequest request, int mostBytes, bool wantsPicture)
    {
        var operation = new WebOperation();
        if (!IsAddress(request.Url))
            Deliver(new WebAnswer(0, []) { Error = "This is no http or https address." });
        else if (Handler is { } handler)
            MainThread.Post(() => Read(Answer(handler, request), wantsPicture)(operation));
        else if ((MessageHandlerFor?.Invoke(new Uri(request.Url)) ?? (EngineHost.IsHeadless ? null : Network)) is { } network)
            _ = Task.Run(async () => Deliver(await Send(network, request, mostBytes)));
        else
            Deliver(new WebAnswer(0, []) { Error = "There is no network here." });
        return operation;

        void Deliver(WebAnswer answer)
        {
            var finish = Read(answer, wantsPicture);
            MainThread.Post(() => finish(operation));
        }
    }

    /// <summary>Does the decoding, and gives what is left to do on the thread of the frames.</summary>
    private static Action<WebOperation> Read(WebAnswer answer, bool wantsPicture)
    {
        var error = answer.Error ?? (answer.Status >= 400 ? $"The server answered with status {answer.Status}." : null);
        var text = wantsPicture ? "" : Encoding.UTF8.GetString(answer.Body);
        var picture = wantsPicture && error is null ? ReadPicture(answer.Body) : null;
        if (wantsPicture && picture is null)
            error ??= "The server sent no picture.";
        return operation => operation.Finish(answer, error, text, picture);
    }

    private static Texture? ReadPicture(byte[] file)
    {
        if (Texture.FromBytes(file) is not { Width: <= LongestPictureSide, Height: <= LongestPictureSide } sized)
            return null;
        try
        {
            using var picture = Platform.PictureFile.Decode(new MemoryStream(file));
            return Texture.FromPixels(sized.Width, sized.Height, picture.Bytes.ToArray());
        }
        catch (Exception) { return null; } // whatever a damaged file does to its reader
    }

    private static WebAnswer Answer(Func<WebRequest, WebAnswer> handler, WebRequest request)
    {
        try { return handler(request); }
        catch (Exception e) { return new WebAnswer(0, []) { Error = e.Message }; }
    }

    private static async Task<WebAnswer> Send(HttpMessageHandler network, WebRequest request, int mostBytes)
    {
        try
        {
            using var client = new HttpClient(network, disposeHandler: false)
            {
                Timeout = Patience,
                MaxResponseContentBufferSize = mostBytes
            };
            using var message = new HttpRequestMessage(new HttpMethod(request.Method), request.Url);
            if (request.Method == "POST")
                message.Content = new FormUrlEncodedContent(request.Fields.Select(f => KeyValuePair.Create(f.Key, f.Value)));
            using var response = await client.SendAsync(message);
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
    public byte[] Body { get; private set; } = [];

    internal void Finish(WebAnswer answer, string? error, string text, Texture? picture)
    {
        Status = answer.Status;
        Body = answer.Body;
        Error = error;
        Text = text;
        Picture = picture;
        IsDone = true;
    }
}

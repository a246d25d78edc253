/*
 * Answers the requests of games that aren't about playing. Map wraps each handler in ForGames,
 * which demands the server key, runs the handler and writes its string as plain text. Packs,
 * promotions and texts come from the operator's web folder if a file is there, else from the
 * shipped packs or a fixed default. CheckFiles reads the same files beforehand, so that a damaged
 * one is reported instead of sent.
 */
using System.Globalization;
using System.Text.Json;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>What a game asks beside playing: versions, texts, content packs, promotions and feedback.</summary>
internal sealed class WebServices(
    ServerSettings settings, ContentFolder content, Store store, Clock clock, Allowances allowances, Replies replies)
{
    private const string ShippedPacks = "Configuration Data/dlc.json";
    private const string DateFormat = "dd-MM-yyyy, HH:mm";

    /// <summary>By the numbers that games know.</summary>
    private enum VersionState { Unknown, Latest, Old, Unpublished, UpdateRequired }

    /// <summary>
    /// Looked up anew at each use, so a file that the operator adds or removes counts from the next
    /// request on.
    /// </summary>
    private string PacksFile => FindFile("dlc.json") ?? Path.Combine(content.Root, ShippedPacks);

    /// <exception cref="StartException">A file of the operator's can't be read, and games would be sent it all the same.</exception>
    public void CheckFiles()
    {
        Check("dlc.json", (_, text) => JsonDocument.Parse(text).Dispose());
        Check("promotions.json", (_, text) => JsonDocument.Parse(text).Dispose());
        Check("Localization.csv", new TextTable().Add);

        void Check(string name, Action<string, string> read)
        {
            // A missing file is no error, since each request has something to fall back on.
            if (FindFile(name) is not { } file)
                return;
            try
            {
                read(file, File.ReadAllText(file));
            }
            catch (Exception e) when (e is JsonException or ContentException)
            {
                throw new StartException($"{file} is damaged. Correct it, or delete it: games then keep what they have. {e.Message}");
            }
        }
    }

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.MapPost(WebPaths.Version, ForGames(async call => CheckVersion((await call.ReadForm())["clientVersion"])));
        routes.MapGet(WebPaths.Texts, ForGames(_ => Read(FindFile("Localization.csv"), byDefault: "")));
        routes.MapPost(WebPaths.PacksVersion, ForGames(_ =>
            Task.FromResult(File.GetLastWriteTimeUtc(PacksFile).ToString(DateFormat, CultureInfo.InvariantCulture))));
        routes.MapPost(WebPaths.Packs, ForGames(_ => File.ReadAllTextAsync(PacksFile)));
        routes.MapPost(WebPaths.Promotions, ForGames(_ => Read(FindFile("promotions.json"), byDefault: """{"PromotionsList":[]}""")));
        routes.MapPost(WebPaths.Feedback, ForGames(KeepFeedback));
    }

    private static Task<string> Read(string? file, string byDefault) =>
        file is null ? Task.FromResult(byDefault) : File.ReadAllTextAsync(file);

    private string? FindFile(string name) => Path.Combine(settings.Data, "web", name) is var path && File.Exists(path) ? path : null;

    /// <summary>
    /// The key is checked inside replies.To and before the handler, so a refused call does no work
    /// and is answered like any other refusal.
    /// </summary>
    private RequestDelegate ForGames(Func<HttpContext, Task<string>> answer) => async call =>
    {
        var reply = await replies.To(async () =>
        {
            call.DemandServerKey(settings);
            return new Reply(Refusal.None, await answer(call));
        });
        call.Response.StatusCode = Replies.StatusOf(reply.Code);
        call.Response.ContentType = "text/plain; charset=utf-8";
        await call.Response.WriteAsync(reply.Text);
    };

    /// <summary>
    /// The order of the cases matters. With LastCompatible 1.2.0 and Current 1.4.0, 1.1.9 gives
    /// UpdateRequired, 1.3.0 Old, 1.4.0 Latest and 1.5.0 Unpublished. A missing part counts as less
    /// than zero, so 1.4 is Old. Text that can't be parsed gives Unknown and is reported as 0.0.0.
    /// </summary>
    private string CheckVersion(string? asking)
    {
        var known = settings.Version;
        var state = !Version.TryParse(asking, out var version) ? VersionState.Unknown
            : version < known.LastCompatible ? VersionState.UpdateRequired
            : version < known.Current ? VersionState.Old
            : version > known.Current ? VersionState.Unpublished
            : VersionState.Latest;
        // The state is written as its number, such as 4 for UpdateRequired, so the order of
        // VersionState is part of the answer.
        return JsonSerializer.Serialize(new
        {
            CurrentVersion = $"{known.Current}",
            ClientVersion = $"{version ?? new Version(0, 0, 0)}",
            LastCompatibleVersion = $"{known.LastCompatible}",
            ClientVersionState = state,
            OnlineMultiplayerState = state == VersionState.UpdateRequired ? OnlineState.UpdateRequired : known.OnlineState,
        });
    }

    private async Task<string> KeepFeedback(HttpContext call)
    {
        allowances.Take(Rate.Feedback, call.GetNetwork());
        // Has to be set before the body is read; after that the limit can't be changed any more.
        call.Features.GetRequiredFeature<IHttpMaxRequestBodySizeFeature>().MaxRequestBodySize = Limits.FeedbackBytes;
        var form = await call.ReadForm();
        Refuse.Unless(form.ContainsKey("desc"), Refusal.BadRequest);
        // Several values under one name are joined by commas. FeedbackReport reads this text back
        // as a dictionary of strings and looks for the same desc.
        var text = Wire.Write(form.ToDictionary(field => field.Key, field => $"{field.Value}"));
        return $"{await store.AddFeedback(clock.Now, text, settings.Limits.FeedbackInAll)}";
    }
}

using System.Net;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Server;

/// <summary>The pages behind the <see cref="Links"/>, in the language that the link names.</summary>
internal sealed partial class LinkPages(Accounts accounts, Mailer mailer, Replies replies, TextTable texts)
{
    public void Map(IEndpointRouteBuilder routes)
    {
        Map(Links.ResetPath, "reset.html", "LKey_ResetDone",
            (form, network) => accounts.ResetPassword($"{form["token"]}", $"{form["password"]}", network));
        Map(Links.ConfirmPath, "confirm.html", "LKey_ConfirmDone", (form, network) => accounts.ConfirmMail($"{form["token"]}", network));

        void Map(string path, string page, string done, Func<IFormCollection, string, Task> use)
        {
            routes.MapGet(path, call => Show(call, page));
            routes.MapPost(path, async call =>
            {
                var reply = await replies.To(async () => await use(await call.ReadForm(), call.GetNetwork()));
                call.Response.StatusCode = Replies.StatusOf(reply.Code);
                await Show(call, "answer.html", reply.IsOk ? done : KeyOf(reply.Code));
            });
        }
    }

    /// <summary>Without mail, only the operator can make a new link.</summary>
    private string KeyOf(Refusal code) =>
        code == Refusal.BadResetLink && !mailer.IsConfigured ? "LKey_Ask For New Link" : Reply.KeyOf(code);

    /// <param name="answer">The key of the text that the page is for, if it has one.</param>
    private async Task Show(HttpContext call, string page, string answer = "")
    {
        // It may be that of an older link, or anything: what isn't known is answered in English.
        var language = $"{call.Request.Query[Links.Language]}";
        using var file = new StreamReader(typeof(LinkPages).Assembly.GetManifestResourceStream(page)!);
        call.Response.ContentType = "text/html; charset=utf-8";
        await call.Response.WriteAsync(Text().Replace(await file.ReadToEndAsync(), text =>
            WebUtility.HtmlEncode(texts.Find(text.Value == "{answer}" ? answer : text.Value[1..^1], language))!));
    }

    [GeneratedRegex(@"\{(LKey_[^}]+|answer)\}")]
    private static partial Regex Text();
}

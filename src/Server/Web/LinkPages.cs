/*
 * Serves the two pages that links in mails lead to, one for a new password and one for confirming
 * an address. A GET shows the page's form, and a POST hands the form's fields to the accounts and
 * shows the outcome. Both end in Show, which puts the content into the common page and then fills
 * in the texts.
 */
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

        void Map(string path, string file, string done, Func<IFormCollection, string, Task> use)
        {
            routes.MapGet(path, call => Show(call, Read(file)));
            routes.MapPost(path, async call =>
            {
                var reply = await replies.To(async () => await use(await call.ReadForm(), call.GetNetwork()));
                call.Response.StatusCode = Replies.StatusOf(reply.Code);
                // The tripled braces leave one literal pair around the key, as in
                // {LKey_ResetDone}, which Show then replaces. The status is set before, because it
                // can't change once the body is being written.
                await Show(call, $"<p>{{{(reply.IsOk ? done : KeyOf(reply.Code))}}}</p>");
            });
        }
    }

    private static string Read(string file)
    {
        using var reader = new StreamReader(typeof(LinkPages).Assembly.GetManifestResourceStream(file)!);
        return reader.ReadToEnd();
    }

    /// <summary>Without mail, only the operator can make a new link.</summary>
    private string KeyOf(Refusal code) =>
        code == Refusal.BadResetLink && !mailer.IsConfigured ? "LKey_Ask For New Link" : Reply.KeyOf(code);

    /// <param name="content">Has the keys of its texts in braces.</param>
    private Task Show(HttpContext call, string content)
    {
        // A language that isn't known is answered in English.
        var language = $"{call.Request.Query[Links.Language]}";
        call.Response.ContentType = "text/html; charset=utf-8";
        // The content goes in first, so that one pass finds its keys and the page's own. Only the
        // texts are encoded: content must be markup made here, not a visitor's input.
        return call.Response.WriteAsync(Key().Replace(
            Read("page.html").Replace("{content}", content), key => WebUtility.HtmlEncode(texts.Find(key.Groups[1].Value, language)!)));
    }

    [GeneratedRegex(@"\{(LKey_[^}]+)\}")]
    private static partial Regex Key();
}

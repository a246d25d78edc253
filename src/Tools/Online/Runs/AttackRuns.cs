using System.Diagnostics;
using System.Net;
using OnlineProtocol;
using Server;

namespace Tools;

/// <summary>Somebody with a whole network of addresses, and somebody who wants a server to send his mails to strangers.</summary>
public static class AttackRuns
{
    private const string Network = "2001:db8:1:1::";
    private const string Neighbour = "2001:db8:1:2::1";

    public static async Task<string> ManyAddresses()
    {
        const int Tries = 100;
        const int Megabytes = 3;
        var limits = new Limits();

        // The server takes the callers' addresses from a proxy that it trusts: this run.
        await using var server = await ServerInside.StartNew(TimeProvider.System, [
            "--Urls=http://127.0.0.1:0", "--TrustedProxies:0=127.0.0.1", .. LocalServer.UsualLimits,
            $"--Limits:{nameof(Limits.FeedbackInAll)}={Megabytes}"]);
        using var victim = await BarePlayer.Register(server.Address, "victim");
        using var proxy = new HttpClient(server.Address.CreateHandler()) { BaseAddress = new Uri(server.Address.Root) };
        proxy.DefaultRequestHeaders.Add(Protocol.VersionHeader, $"{Protocol.Version}");

        var running = Stopwatch.StartNew();
        var guesses = await Try(i => Post(Protocol.SignInPath, new SignInRequest("victim", $"guess {i}")), Refusal.WrongSignIn);
        var accounts = await Try(
            i => Post(Protocol.RegisterPath, new RegisterRequest($"n{i}@example.org", "guessed", $"n{i}")), Refusal.None);
        var forms = await Try(_ => Form(size: 10), Refusal.None);
        var minutes = running.Elapsed.TotalMinutes;
        Demand.That(guesses <= limits.WrongPasswordsAMinute * (1 + minutes) && accounts <= limits.RegistrationsAnHour * (1 + minutes)
            && forms <= limits.FeedbackAnHour * (1 + minutes), $"guesses {guesses}, accounts {accounts}, forms {forms}");

        // The neighbours are not held up. Even they together can't fill the disk.
        Demand.That(await Call(Neighbour, Post(Protocol.SignInPath, new SignInRequest("victim", BarePlayer.Password))) == Refusal.None,
            "the neighbour was refused");
        var kept = 0;
        for (var home = 3; home < 10; home++)
            kept += await Call($"2001:db8:1:{home}::1", Form(size: 1_000_000)) == Refusal.None ? 1 : 0;
        Demand.That(kept is > 0 and <= Megabytes, $"{kept} forms of 1 MB were kept");
        server.DemandNoError();
        return $"of {Tries} tries each from one network: guesses {guesses}, accounts {accounts}, forms {forms}; "
            + $"of 7 MB from seven networks {kept} MB were kept";

        async Task<int> Try(Func<int, HttpRequestMessage> make, Refusal taken)
        {
            var answers = await Task.WhenAll(Enumerable.Range(1, Tries).Select(i => Call($"{Network}{i:x}", make(i))));
            return answers.Count(answer => answer == taken);
        }

        async Task<Refusal> Call(string caller, HttpRequestMessage request)
        {
            request.Headers.Add("X-Forwarded-For", caller);
            using var answer = await proxy.SendAsync(request);
            return answer.IsSuccessStatusCode
                ? Wire.Read<Reply>(await answer.Content.ReadAsStringAsync())?.Code ?? Refusal.None
                : Refusal.TooFast;
        }

        static HttpRequestMessage Post(string path, object payload) =>
            new(HttpMethod.Post, path) { Content = new StringContent(Wire.Write(payload)) };

        static HttpRequestMessage Form(int size) =>
            new(HttpMethod.Post, WebPaths.Feedback) { Content = new FormUrlEncodedContent([new("desc", new string('x', size))]) };
    }

    public static async Task<string> MailToStrangers()
    {
        const string Advertisement = "Buy my goods";
        const string Page = "shop.example/now";
        const int Tries = 20;
        using var box = new MailBox();
        await using var server = await ServerInside.StartNew(TimeProvider.System, box.Settings);
        using var sender = await BarePlayer.Register(server.Address, "sender");
        using var stranger = await BarePlayer.Register(server.Address, "stranger");
        for (var i = 0; i < Tries; i++)
            await Invite(i);
        var before = await GetMails();
        Demand.That(before.Count <= new Limits().ConfirmationMailsADay && !before.Exists(mail => mail.Contains(Advertisement)),
            $"a stranger got {before.Count} mails: {string.Join('\n', before)}");

        // Whoever says yes gets them, but not without end.
        using var browser = new HttpClient(server.Address.CreateHandler()) { BaseAddress = new Uri(server.Address.Root) };
        var link = new Uri(before[0].Split().Single(word => word.StartsWith("https:")));
        Demand.That((await browser.GetStringAsync(link.AbsolutePath)).Contains("<form"), "there is no form to confirm with");
        var yes = new FormUrlEncodedContent([new("token", link.Fragment[1..])]);
        Demand.That((await browser.PostAsync(link.AbsolutePath, yes)).IsSuccessStatusCode, "the address can't be confirmed");
        for (var i = 0; i < Tries; i++)
            await Invite(i);
        var after = await GetMails();
        var news = after.Count - before.Count;
        Demand.That(news > 0 && news <= new Limits().MailsAnHour, $"a player got {news} mails with news");
        Demand.That(!after.Exists(mail => mail.Contains(Page)), "a user's name leads from the server's mail to a page");
        Demand.That(!box.Mails.Any(mail => mail.Subject?.Contains(Advertisement) == true), "a user's words stand in a subject");
        server.DemandNoError();
        return $"invitations {Tries}: a stranger got {before.Count} mails without a user's words, and after he had confirmed "
            + $"{news} of {Tries} more";

        async Task Invite(int number)
        {
            foreach (var isOn in (bool[])[false, true])
            {
                await stranger.Client.Rpc(Procedures.ChangeNotificationPlatforms,
                    new NotificationPlatformsChange($$$"""{"2":{"2":{{{(isOn ? "true" : "false")}}}}}""")).Ok();
            }

            var room = await sender.OpenRoom(new CreateMatchRequest($"{Advertisement} at https://{Page} {number}"));
            await sender.Client.Send(room, RoomOpCode.INVITE, new UserRequest(stranger.Id)).Ok();
            await sender.Client.Rpc(Procedures.DeleteMatch, new MatchRequest(room)).Ok();
        }

        // One mail is sent after the other, so what was asked for before the last one has arrived before it.
        async Task<List<string>> GetMails()
        {
            await Task.Delay(500);
            var known = box.Mails.Count(IsForSender);
            await sender.Client.Post(Protocol.RpcPath + Procedures.SendPasswordReset, new PasswordResetRequest("sender@example.org")).Ok();
            await Demand.Soon(() => box.Mails.Count(IsForSender) > known, "a mail");
            return [.. box.Mails.Where(mail => !IsForSender(mail)).Select(mail => $"{mail.Subject}\n{mail.TextBody}")];
        }

        static bool IsForSender(MimeKit.MimeMessage mail) => $"{mail.To}".Contains("sender@");
    }
}

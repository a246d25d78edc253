using System.Text.RegularExpressions;

namespace Server;

/// <summary>Tells users what has happened in their rooms: in the game and, if they wish, by mail.</summary>
internal sealed partial class News(Store store, Accounts accounts, Mailer mailer, Allowances allowances, TextTable texts)
{
    private const NotificationPlatformState Switches = NotificationPlatformState.GameNotificationsOn
        | NotificationPlatformState.GameMarketingNotificationsOn | NotificationPlatformState.OrvaneMarketingNotificationsOn;

    public NewsList GetLast(string userId)
    {
        var items = store.GetNews(userId);
        var language = items.Count == 0 ? "" : store.GetUser(userId).Language;
        return new NewsList(items.ConvertAll(item => Write(item, language, name => name)));
    }

    public Task MarkAsSeen(string userId, IReadOnlyList<string> ids) => store.MarkNewsAsSeen(userId, ids);

    public NotificationPlatforms GetPlatforms(string userId)
    {
        var state = NotificationPlatformState.Invalid;
        if (mailer.IsConfigured && store.GetUser(userId) is var user)
        {
            state = NotificationPlatformState.Configured | user.MailFlags
                | (user.MailConfirmed ? 0 : NotificationPlatformState.AwaitsConfirmation);
        }

        return new NotificationPlatforms(new() { [(int)NotificationPlatformType.Email] = state });
    }

    public async Task ChangePlatforms(string userId, NotificationPlatformsChange request)
    {
        var change = Refuse.UnlessRead<Dictionary<int, Dictionary<int, bool>?>>(request.Change);
        var flags = change.GetValueOrDefault((int)NotificationPlatformType.Email);
        Refuse.If(flags is null || flags.Keys.Any(flag => (flag & ~(int)Switches) != 0), Refusal.BadRequest);
        Refuse.Unless(mailer.IsConfigured, Refusal.NoMail);
        await store.SwitchMailFlags(userId, Sum(on: true), Sum(on: false));
        if (Sum(on: true) != 0)
            await accounts.AskForConfirmation(userId);

        int Sum(bool on) => flags.Where(flag => flag.Value == on).Aggregate(0, (sum, flag) => sum | flag.Key);
    }

    /// <summary>Mails news that is stored to those who want it.</summary>
    public void MailIfWanted(NewsItem item)
    {
        if (!mailer.IsConfigured || store.FindUser(item.UserId) is not { MailConfirmed: true } user
            || !user.MailFlags.HasFlag(NotificationPlatformState.GameNotificationsOn)
            || !allowances.TryTake(Rate.NewsMailsOfRoom, $"{item.UserId} {item.RoomId}")
            || !allowances.TryTake(Rate.NewsMails, item.UserId))
            return;
        var news = Write(item, user.Language, WithoutAddresses);
        mailer.SendNews(user.Email, news.Subject, news.Message);
    }

    /// <summary>A letter comes from the server, and a player's name could make it lead to a page of his.</summary>
    private static string WithoutAddresses(string name) => WebAddress().Replace(name, "…");

    /// <summary>With or without a scheme, as mail programs make links of them; some dots of other scripts count as well.</summary>
    [GeneratedRegex(@"\S*(?:://|[\p{L}\p{N}][.。．｡]\p{L}{2}|\d+\.\d+\.\d+\.\d)\S*")]
    private static partial Regex WebAddress();

    /// <param name="clean">For the names that players have chosen.</param>
    private NewsRecord Write(NewsItem item, string language, Func<string, string> clean)
    {
        // No word of a user stands in a subject: it is what a stranger would see of a mail.
        var message = new SentenceFormatter(texts, language).Fill(Find("Message"), clean(item.RoomName), Named.Player(clean(item.Sender)));
        return new NewsRecord($"{item.Id}", item.Type, Find("Subject"), message, item.RoomId, item.Time, item.Seen);

        string Find(string part) => texts.Find($"LKey_News_{item.Type}_{part}", language) ?? "";
    }
}

using System.Net.Mail;
using System.Security.Cryptography;

namespace Server;

/// <summary>Accounts, their sessions, and the way back to a forgotten password.</summary>
internal sealed class Accounts(
    ServerSettings settings, Store store, Clock clock, Passwords passwords, Allowances allowances, Connections connections, Mailer mailer,
    TextTable texts)
{
    public const string ResetPath = "/account/reset";

    private const long SessionLife = 30 * Clock.Day;
    private const long ResetLife = 30 * Clock.Minute;

    public async Task<Session> Register(RegisterRequest request, string network)
    {
        var email = request.Email.Trim();
        Refuse.Unless(IsEmail(email), Refusal.BadEmail);
        DemandGoodPassword(request.Password);
        var userName = ReadName(request.UserName);
        Refuse.If(userName.Contains('@'), Refusal.BadName); // signing in must tell a name from an address
        var displayName = request.DisplayName.Trim() == "" ? userName : ReadName(request.DisplayName);

        allowances.Take(Rate.Registrations, network);
        var user = new User
        {
            Id = Guid.NewGuid().ToString(),
            Email = email,
            UserName = userName,
            DisplayName = displayName,
            PasswordHash = await passwords.Hash(request.Password),
        };
        await store.AddUser(user);
        return await OpenSession(user);
    }

    public async Task<Session> SignIn(SignInRequest request, string network)
    {
        allowances.Take(Rate.SignIns, network);
        var name = request.Name.Contains('@') ? request.Name.Trim() : PlainText.Of(request.Name);
        Refuse.If(name.Length > PlainText.LongestEmail, Refusal.WrongSignIn);
        var user = store.FindUserByLogin(name);
        if (user is null && request.Create)
            return await Register(new RegisterRequest(name, request.Password, $"player{RandomNumberGenerator.GetHexString(10)}"), network);

        var fits = await passwords.Fits(request.Password, user?.PasswordHash, user?.Id ?? Store.Fold(name), network);
        return fits && user is not null ? await OpenSession(user) : throw new RefusedException(Refusal.WrongSignIn);
    }

    public async Task SignOut(string token)
    {
        var hash = Secrets.Hash(token);
        var userId = GetUserOfSession(hash);
        await store.EndSession(hash);
        foreach (var connection in connections.Of(userId).Where(connection => connection.TokenHash == hash))
            connection.Cut();
    }

    public string GetUserOfSession(string tokenHash) =>
        store.FindUserOfSession(tokenHash, clock.Now) ?? throw new RefusedException(Refusal.NotSignedIn);

    public Task NoteUse(Connection connection) =>
        store.NoteLogin(connection.UserId, connection.TokenHash, clock.Now, clock.Now + SessionLife);

    public AccountInfo GetInfo(string userId)
    {
        var user = store.GetUser(userId);
        return new AccountInfo(user.Id, user.UserName, user.DisplayName, user.Email, user.Language);
    }

    public Task SetDisplayName(string userId, string name) => store.SetDisplayName(userId, ReadName(name));

    public Task SetLanguage(string userId, string language)
    {
        Refuse.Unless(texts.Languages.Contains(language), Refusal.BadRequest);
        return store.SetLanguage(userId, language);
    }

    /// <summary>Answers the same whether or not the address has an account.</summary>
    public async Task SendResetLink(string email, string network)
    {
        Refuse.Unless(mailer.IsConfigured && settings.PublicAddress != "", Refusal.NoMail);
        Refuse.Unless(IsEmail(email.Trim()), Refusal.BadEmail);
        allowances.Take(Rate.Resets, network);
        if (store.FindUserByLogin(email.Trim()) is not { } user || !allowances.TryTake(Rate.ResetMails, user.Id))
            return;

        var token = Secrets.NewToken();
        await store.AddReset(Secrets.Hash(token), user.Id, clock.Now + ResetLife);

        // Behind the # the token stays out of the logs of every proxy on the way.
        var link = $"{new Uri(new Uri(settings.PublicAddress), ResetPath)}#{token}";
        mailer.Send(user.Email, texts.Find("LKey_ResetMail_Subject", user.Language)!,
            $"{texts.Find("LKey_ResetMail_Message", user.Language)}\n\n{link}\n");
    }

    /// <summary>Ends all sessions of the account: whoever knew the old password is out.</summary>
    public async Task ResetPassword(string token, string password, string network)
    {
        allowances.Take(Rate.SignIns, network);
        DemandGoodPassword(password);
        var userId = await store.UseReset(Secrets.Hash(token), await passwords.Hash(password), clock.Now);
        foreach (var connection in connections.Of(userId))
            connection.Cut();
    }

    private static string ReadName(string name) => Refuse.UnlessPlain(name, PlainText.LongestName, Refusal.BadName);

    private static void DemandGoodPassword(string password) =>
        Refuse.Unless(password.Length is >= PlainText.ShortestPassword and <= PlainText.LongestPassword, Refusal.BadPassword);

    private static bool IsEmail(string email) =>
        email.Length <= PlainText.LongestEmail && email == PlainText.Of(email) && !email.Contains(' ')
        && MailAddress.TryCreate(email, out var read) && read.Address == email;

    private async Task<Session> OpenSession(User user)
    {
        var token = Secrets.NewToken();
        await store.AddSession(Secrets.Hash(token), user, clock.Now + SessionLife);
        return new Session(token, user.Id, user.UserName);
    }
}

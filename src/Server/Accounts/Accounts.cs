using System.Net.Mail;
using System.Security.Cryptography;

namespace Server;

/// <summary>Accounts, their sessions, and the way back to a forgotten password.</summary>
internal sealed class Accounts(
    ServerSettings settings, Store store, Clock clock, Passwords passwords, Allowances allowances, Connections connections, Mailer mailer,
    TextTable texts, ILogger<Accounts> log)
{
    private const long SessionLife = 30 * Clock.Day;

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
        try
        {
            return await SignInUnlogged(request, network);
        }
        catch (RefusedException refused) when (allowances.TryTake(Rate.LoggedRefusals, network))
        {
            log.SignInRefused(network, refused.Code);
            throw;
        }
    }

    private async Task<Session> SignInUnlogged(SignInRequest request, string network)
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
        Refuse.Unless(mailer.IsConfigured, Refusal.NoMail);
        Refuse.Unless(IsEmail(email.Trim()), Refusal.BadEmail);
        allowances.Take(Rate.Resets, network);
        if (store.FindUserByLogin(email.Trim()) is not { } user || !allowances.TryTake(Rate.ResetMails, user.Id))
            return;

        var token = Secrets.NewToken();
        await store.AddReset(Secrets.Hash(token), user.Id, clock.Now + Links.ResetLife);
        SendLink(user, "LKey_ResetMail", Links.ResetPath, token);
    }

    /// <summary>Ends all other sessions of the account: whoever knew the old password is out.</summary>
    public async Task ChangePassword(Connection caller, PasswordChange request)
    {
        DemandGoodPassword(request.NewPassword);
        allowances.Take(Rate.SignIns, caller.Network);
        var user = store.GetUser(caller.UserId);
        Refuse.Unless(await passwords.Fits(request.OldPassword, user.PasswordHash, user.Id, caller.Network), Refusal.WrongOldPassword);
        await store.SetPassword(user.Id, await passwords.Hash(request.NewPassword), caller.TokenHash);
        foreach (var connection in connections.Of(user.Id).Where(connection => connection.TokenHash != caller.TokenHash))
            connection.Cut();
    }

    /// <summary>Asks the owner of the address whether he wants mail. Nobody else can be made to get any.</summary>
    public async Task AskForConfirmation(string userId)
    {
        var user = store.GetUser(userId);
        if (user.MailConfirmed || !allowances.TryTake(Rate.ConfirmationMails, Store.Fold(user.Email)))
            return;
        var token = Secrets.NewToken();
        await store.AddConfirmation(Secrets.Hash(token), user.Id, clock.Now + Links.ConfirmLife);
        SendLink(user, "LKey_ConfirmMail", Links.ConfirmPath, token);
    }

    public Task ConfirmMail(string token, string network)
    {
        allowances.Take(Rate.SignIns, network);
        return store.UseConfirmation(Secrets.Hash(token), clock.Now);
    }

    /// <summary>Ends all sessions of the account: whoever knew the old password is out.</summary>
    public async Task ResetPassword(string token, string password, string network)
    {
        allowances.Take(Rate.SignIns, network);
        DemandGoodPassword(password);

        // Anybody who finds the port can ask, and hashing is dear.
        var tokenHash = Secrets.Hash(token);
        Refuse.Unless(store.HasReset(tokenHash, clock.Now), Refusal.BadResetLink);
        var userId = await store.UseReset(tokenHash, await passwords.Hash(password), clock.Now);
        foreach (var connection in connections.Of(userId))
            connection.Cut();
    }

    /// <summary>Whose address it really is can't be known, so no word of a user stands in it.</summary>
    private void SendLink(User user, string text, string path, string token) => mailer.SendLink(
        user.Email, texts.Find($"{text}_Subject", user.Language)!,
        $"{texts.Find($"{text}_Message", user.Language)}\n\n{Links.Make(settings.PublicAddress, path, user.Language, token)}\n");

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

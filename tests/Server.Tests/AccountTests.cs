using System.Net;
using Dapper;

namespace Server.Tests;

public sealed class AccountTests : ServerTest
{
    private const string Password = BarePlayer.Password;

    [Fact]
    public async Task Addresses_and_names_are_checked_and_unique_in_any_case()
    {
        await Serve();
        var client = (await Player("Žofia")).Client;
        (RegisterRequest Request, Refusal Expected)[] cases =
        [
            (new("žofia@EXAMPLE.org", Password, "other"), Refusal.EmailTaken),
            (new("other@example.org", Password, "žOFIA\u200b"), Refusal.NameTaken),
            (new("other", Password, "other"), Refusal.BadEmail),
            (new("a@example.org\r\nBcc: b@example.org", Password, "other"), Refusal.BadEmail),
            (new("other@example.org", "short", "other"), Refusal.BadPassword),
            (new("other@example.org", Password, "who@example.org"), Refusal.BadName),
            (new("other@example.org", Password, "other", new string('x', 33)), Refusal.BadName),
            (new("other@example.org", Password, "\u3164"), Refusal.BadName),
            (new("other@example.org", Password, "other", "\u2800 \u0301"), Refusal.BadName),
            (new("other@example.org", Password, "other", "<b>Bold\u0007"), Refusal.None),
        ];
        foreach (var (request, expected) in cases)
            await Refused(expected, client.Post(Protocol.RegisterPath, request));

        var found = await client.Rpc(Procedures.GetUserByNameOrEmail, new UserSearch("OTHER@example.org")).Read<UserInfo>();
        Assert.Equal("‹b›Bold", found.DisplayName);
        Assert.Equal("Žofia", (await SignIn("ŽOFIA").Read<Session>()).UserName);
        Assert.Equal(await SignIn("nobody"), await SignIn("Žofia", "a wrong one"));
        await client.Post(Protocol.SignInPath, new SignInRequest("tester@example.org", Password, Create: true)).Ok();
        await SignIn("tester@example.org").Ok();
    }

    [Fact]
    public async Task A_session_lives_while_it_is_used_and_ends_alone()
    {
        await Serve();
        var first = await Player("ann");
        var (used, unused) = (await SignIn("ann").Read<Session>(), await SignIn("ann").Read<Session>());
        await Pass(TimeSpan.FromDays(29));
        var second = NewClient();
        await second.Connect(used.Token).Ok();

        await first.Client.Post(Protocol.SignOutPath, null, first.Session.Token).Ok();
        await Soon(() => !first.Client.IsConnected);
        await Refused(Refusal.NotSignedIn, first.Client.Connect(first.Session.Token));
        await second.Rpc(Procedures.GetAccount).Ok();

        await Pass(TimeSpan.FromDays(2));
        await Refused(Refusal.NotSignedIn, NewClient().Connect(unused.Token));
        await NewClient().Connect(used.Token).Ok();
    }

    [Fact]
    public async Task Guessing_and_hammering_are_held_up_until_time_has_passed()
    {
        await Serve("--Limits:CallsAtOnce=50", "--Limits:CallsASecond=1", "--Limits:ChatTextsAtOnce=5", "--Limits:ConnectionsOfUser=2",
            "--Limits:RoomsAMinute=1");
        var ann = await Player("ann");
        for (var i = 0; i < 5; i++)
        {
            await SignIn("ann").Ok();
            await Refused(Refusal.WrongSignIn, SignIn(i % 2 == 0 ? "ann" : "ann@example.org", "guessed"));
        }

        await Refused(Refusal.TooFast, SignIn("ann"));
        Assert.Contains(Host.Log, line => line.Contains("refused: WrongSignIn"));
        Host.DemandSecret("guessed");

        // Each password of a room is hashed, too.
        var locked = new CreateMatchRequest("den", true, "secret");
        await ann.Client.Rpc(Procedures.CreateMatch, locked).Ok();
        await Refused(Refusal.TooFast, ann.Client.Rpc(Procedures.CreateMatch, locked));

        // Whoever connects again has no new allowance.
        var again = NewClient();
        await again.Connect(ann.Session.Token).Ok();
        await Refused(Refusal.TooManyConnections, NewClient().Connect(ann.Session.Token));
        Assert.InRange(await CountTaken(10, () => Say(ann.Client)) + await CountTaken(10, () => Say(again)), 5, 15);
        while ((await Say(again)).Code == Refusal.TooFast)
            await Task.Delay(300);
        Assert.InRange(await CountTaken(50, () => again.Rpc(Procedures.GetAccount)), 0, 45);

        static Task<Reply> Say(GameServerClient client) => client.Send(Protocol.GlobalChat, RoomOpCode.CHAT, new ChatText("hello"));

        static async Task<int> CountTaken(int count, Func<Task<Reply>> call) =>
            (await Task.WhenAll(Enumerable.Range(0, count).Select(_ => call()))).Count(reply => reply.IsOk);
    }

    [Fact]
    public async Task A_mailed_link_sets_a_new_password_once_in_the_accounts_language_and_ends_all_sessions()
    {
        const string NewPassword = "a better password";
        var box = Keep(new MailBox());
        await Serve(box.Settings);
        var ann = await Player("ann");
        await ann.Client.Rpc(Procedures.SetUserLanguage, new LanguageRequest("German")).Ok();
        Assert.Equal(await AskForLink("nobody@example.org"), await AskForLink("ann@example.org"));
        await Soon(() => box.Mails.Count == 1);
        await Pass(TimeSpan.FromMinutes(31));
        await AskForLink("ann@example.org").Ok();
        await Soon(() => box.Mails.Count == 2);
        var links = box.Mails.Select(mail => new Uri(mail.TextBody!.Split().Single(word => word.StartsWith("https:")))).ToList();
        var tokens = links.ConvertAll(link => link.Fragment[1..]);
        Assert.Equal("play.example.org", links[1].Host);

        using var browser = new HttpClient(Host.Address.CreateHandler()) { BaseAddress = new Uri(Host.Address.Root) };
        Assert.Contains("<h1>Neues Passwort</h1>", await browser.GetStringAsync(links[1].PathAndQuery));
        Assert.Contains("fordere im Spiel einen neuen an", await Use(tokens[0]));
        Assert.Contains("Dein Passwort ist geändert", await Use(tokens[1]));
        Assert.Contains("fordere im Spiel einen neuen an", await Use(tokens[1]));
        await Soon(() => !ann.Client.IsConnected);
        await Refused(Refusal.NotSignedIn, ann.Client.Connect(ann.Session.Token));
        await Refused(Refusal.WrongSignIn, SignIn("ann"));
        var session = await SignIn("ann", NewPassword).Read<Session>();
        Host.DemandSecret([.. tokens, Password, NewPassword, session.Token]);

        async Task<string> Use(string token)
        {
            var form = new FormUrlEncodedContent([new("token", token), new("password", NewPassword)]);
            using var answer = await browser.PostAsync(links[1].PathAndQuery, form);
            return WebUtility.HtmlDecode(await answer.Content.ReadAsStringAsync());
        }

        Task<Reply> AskForLink(string email) =>
            NewClient().Post(Protocol.RpcPath + Procedures.SendPasswordReset, new PasswordResetRequest(email));
    }

    [Fact]
    public async Task However_much_news_goes_by_mail_a_forgotten_password_can_be_reset()
    {
        var box = Keep(new MailBox());
        await Serve([.. box.Settings, "--Limits:GamesOfUser=20", "--Limits:InvitationsOfUser=20", "--Limits:RoomsAMinute=20"]);
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        await Host.Running.Store.Write(db => db.Execute("UPDATE users SET mailConfirmed = 1"));
        await ann.Client.Rpc(Procedures.ChangeNotificationPlatforms, new NotificationPlatformsChange("""{"2":{"2":true}}""")).Ok();
        for (var i = 0; i < 12; i++)
        {
            var room = await bob.OpenRoom();
            await bob.Client.Send(room, RoomOpCode.INVITE, new UserRequest(ann.Id)).Ok();
        }

        await Soon(() => box.Mails.Count == new Limits().MailsAnHour);
        await NewClient().Post(Protocol.RpcPath + Procedures.SendPasswordReset, new PasswordResetRequest("ann@example.org")).Ok();
        await Soon(() => box.Mails.Count > new Limits().MailsAnHour);
        Assert.Contains("https://play.example.org/", box.Mails.Last().TextBody);
    }

    [Fact]
    public async Task Without_mail_a_password_is_changed_with_the_old_one_or_with_the_operators_link()
    {
        await Serve();
        var ann = await Player("ann");
        var other = NewClient();
        await other.Connect((await SignIn("ann").Read<Session>()).Token).Ok();
        await Refused(Refusal.WrongOldPassword, Change("guessed", "second password"));
        await Refused(Refusal.BadPassword, Change(Password, "short"));
        await Change(Password, "second password").Ok();
        await Soon(() => !other.IsConnected);
        await ann.Client.Rpc(Procedures.GetAccount).Ok();
        await Refused(Refusal.WrongSignIn, SignIn("ann"));
        await SignIn("ann", "second password").Ok();

        var printed = new StringWriter();
        Links.PrintReset(ServerSettings.Read($"--Data={Host.Folder}"), "ANN", Time, printed);
        var link = new Uri(printed.ToString().Split().Single(word => word.StartsWith("https:")));
        using var browser = new HttpClient((Host.Address with { Key = "" }).CreateHandler());
        var form = new FormUrlEncodedContent([new("token", link.Fragment[1..]), new("password", "third password")]);
        Assert.True((await browser.PostAsync(Host.Address.Root + link.AbsolutePath, form)).IsSuccessStatusCode);
        await SignIn("ann", "third password").Ok();
        var again = await browser.PostAsync(Host.Address.Root + link.AbsolutePath, form);
        Assert.Contains("Whoever runs the server can give you a new one", await again.Content.ReadAsStringAsync());
        Assert.Throws<StartException>(() => Links.PrintReset(ServerSettings.Read($"--Data={Host.Folder}"), "nobody", Time, printed));

        Task<Reply> Change(string from, string to) => ann.Client.Rpc(Procedures.ChangePassword, new PasswordChange(from, to));
    }

    [Fact]
    public async Task Whoever_finds_the_port_can_not_keep_the_server_busy_with_hashing()
    {
        await Serve("--PasswordRounds=2000000000"); // hashing once would take many minutes
        using var stranger = new HttpClient((Host.Address with { Key = "" }).CreateHandler()) { Timeout = TimeSpan.FromSeconds(60) };
        var form = new FormUrlEncodedContent([new("token", "guessed"), new("password", Password)]);
        Assert.Equal(HttpStatusCode.BadRequest, (await stranger.PostAsync(Host.Address.Root + Links.ResetPath, form)).StatusCode);
    }

    [Fact]
    public async Task The_operator_deletes_an_account_and_its_name_is_free_again()
    {
        await Serve();
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        await ann.Client.Send(Protocol.GlobalChat, RoomOpCode.CHAT, new ChatText("hello")).Ok();
        await bob.Client.Rpc(Procedures.SetRelation, new RelationRequest(ann.Id, RelationKind.Friend)).Ok();
        var printed = new StringWriter();
        var settings = ServerSettings.Read($"--Data={Host.Folder}");
        AccountRemoval.Run(settings, "ANN", printed);

        Assert.Contains("The account of ann (ann@example.org) is deleted", printed.ToString());
        await Refused(Refusal.WrongSignIn, SignIn("ann"));
        await Refused(Refusal.NotSignedIn, NewClient().Connect(ann.Session.Token));
        Assert.Empty((await bob.Client.Rpc(Procedures.GetRelations).Read<Relations>()).Friends);
        Assert.Empty((await bob.Client.Rpc(Procedures.GetChat, new ChatRequest(Protocol.GlobalChat)).Read<ChatHistory>()).Records);
        Assert.NotEqual(ann.Id, (await Player("ann")).Id);
        await NewClient().Post(Protocol.RegisterPath, new RegisterRequest("ben@example.org", BarePlayer.Password, "be n!<b>")).Ok();
        AccountRemoval.Run(settings, "be n!<b>", printed);
        Assert.Contains("The account of be n!‹b› (ben@example.org) is deleted", printed.ToString());
        Assert.Throws<StartException>(() => AccountRemoval.Run(settings, "nobody", printed));
    }

    /// <summary>He asks the operator for a link, or for the end of "his" account.</summary>
    [Fact]
    public async Task Who_shows_another_players_name_does_not_pass_for_him()
    {
        await Serve();
        var (ann, bob) = (await Player("ann"), await Player("bob"));
        var (settings, printed) = (ServerSettings.Read($"--Data={Host.Folder}"), new StringWriter());
        foreach (var shown in new[] { "Ann", "Anna" })
        {
            await bob.Client.Rpc(Procedures.SetDisplayName, new DisplayNameRequest(shown)).Ok();
            Assert.Contains("e-mail", Assert.Throws<StartException>(() => Links.PrintReset(settings, shown, Time, printed)).Message);
            Assert.Contains("e-mail", Assert.Throws<StartException>(() => AccountRemoval.Run(settings, shown, printed)).Message);
        }

        Assert.Equal("", printed.ToString());

        Links.PrintReset(settings, "ann@example.org", Time, printed);
        AccountRemoval.Run(settings, bob.Id, printed);
        Assert.Contains("ann (ann@example.org) can choose", printed.ToString());
        Assert.Contains("The account of bob", printed.ToString());
        await SignIn("ann").Ok();
    }

    [Fact]
    public async Task No_game_and_no_room_waits_for_a_deleted_account()
    {
        await Serve();
        var game = Keep(await BareGame.Start(Host.Address, "game", TimeLimit.NoLimit));
        await game.PlayToDecision(seat: 1);
        var (stays, goes) = (game.Players[0], game.Players[1]);
        var room = await goes.OpenRoom();
        await stays.SitDown(room, 1);
        AccountRemoval.Run(ServerSettings.Read($"--Data={Host.Folder}"), "gameb", TextWriter.Null);
        await Pass(TimeSpan.FromSeconds(1));

        await Soon(() => !goes.Client.IsConnected);
        Assert.Equal([PlayerType.Human, PlayerType.AIMedium], (await Host.Export(game.RoomId)).Actors.Select(actor => actor.PlayerType));
        Assert.Equal(["gamea"], (await Host.Export(room)).Actors.Select(actor => actor.Name));
        await stays.Client.Rpc(Procedures.DeleteMatch, new MatchRequest(room)).Ok(); // the room is hers now
    }

    [Fact]
    public Task A_deleted_player_has_not_surrendered_and_hears_no_more_of_it_once_he_has_signed_up_again() => WithDevices(async () =>
    {
        var (ann, bob) = (await NewDevice("ann"), await NewDevice("bob"));
        await Device.StartGame([ann, bob], places: 2);
        AccountRemoval.Run(ServerSettings.Read($"--Data={Host.Folder}"), "ann", TextWriter.Null);
        await ann.Do(() => _ = Pass(TimeSpan.FromSeconds(1)), "ReestablishFailed");
        Assert.Equal(Refusal.WrongSignIn, ann.Systems.RenewSessionSystem.Failure);
        await Soon(() => bob.Events.Contains("Abandoned:ann AccountDeleted"));
        await ann.SignUp("ann");
        Assert.Equal(Refusal.None, ann.Systems.RenewSessionSystem.Failure);
    });

    [Fact]
    public Task The_systems_sign_in_and_out_and_each_request_ends_in_one_event() => WithDevices(async () =>
    {
        var ann = await NewDevice("ann");
        var signIn = ann.Systems.AuthorizationSystem;
        var account = ann.Systems.AccountManagementSystem;
        account.OnDisplayNameChanged += () => ann.Events.Add($"Named:{account.GetLocalDisplayName()} {account.GetLocalEmail()}");
        account.OnSendAccountRecoveryEmailFailure += why => ann.Events.Add($"NoReset:{why}");
        await ann.Do(() => account.SendChangeDisplayNameRequest("Annie"), "Named");
        await ann.Do(() => account.SendPasswordResetRequest(""), "NoReset");
        Assert.False(account.IsNotificationPlatformConfigured(NotificationPlatformType.Email));

        await ann.Do(signIn.SignOut, "SignOut");
        Assert.Equal(("", "", false), (signIn.UserID, account.GetLocalEmail(), signIn.IsConnectedAndSignedIn));
        await ann.Do(() => signIn.SignIn("ann", "guessed"), "SignInFailed");
        await ann.Do(() => signIn.SignIn(AuthorizationProvider.Apple), "SignInFailed");
        await ann.Do(() => signIn.SignIn("", Password, "ann"), "SignIn");
        Assert.True(ann.Systems.ClientStateSystem.IsConnectedAndInLobby);
        ann.Systems.UseServer(null);
        await ann.Do(() => signIn.SignIn("ann", Password), "SignInFailed");

        string[] expected =
        [
            "CreateAccount", "Named:Annie ann@example.org", "NoReset:This server sends no e-mail.", "SignOut",
            "SignInFailed:The name or the password is wrong.", "SignInFailed:LKey_OnlineError_NoProvider", "SignIn",
            "SignInFailed:LKey_OnlineError_NoAddress",
        ];
        Assert.Equal(expected, ann.Events);
    });

    [Fact]
    public Task What_was_written_and_not_sent_stays_until_its_writer_signs_out_or_another_signs_in() => WithDevices(async () =>
    {
        await Player("bob");
        var device = Keep(new Device(Host.Address, PatientClock.Instance));
        var (signIn, chat) = (device.Systems.AuthorizationSystem, device.Systems.ChatSystem);
        await device.SignUp("ann");
        chat.SetDraft("", "mine");
        device.Systems.UseServer(device.Line.Address); // ends the session as a line does that is lost for good
        await device.Do(() => signIn.SignIn("ann", "guessed"), "SignInFailed");
        await device.Do(() => signIn.SignIn("ann", Password), "SignIn");
        Assert.Equal("mine", chat.GetDraft(""));
        await device.Do(() => signIn.SignIn("bob", Password), "SignIn");
        Assert.Equal("", chat.GetDraft(""));

        chat.SetDraft("", "his");
        await device.Do(signIn.SignOut, "SignOut");
        chat.SetDraft("", "came back too late");
        Assert.Equal("", chat.GetDraft(""));
    });

    private Task<Reply> SignIn(string name, string password = Password) =>
        NewClient().Post(Protocol.SignInPath, new SignInRequest(name, password));
}

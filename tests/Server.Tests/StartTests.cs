/*
 * Checks what a server accepts and refuses at its start: addresses, settings, its folder and the
 * files in it. Tests of refusals first call Serve to get a folder, then usually stop that server
 * and let WhyNot try another start on the same folder, comparing the message of the
 * StartException. The order matters, because a folder whose server still runs is refused for that
 * reason alone. Other tests look at what clients are told, at the texts and at the page for
 * operators.
 */
using Dapper;

namespace Server.Tests;

public sealed class StartTests : ServerTest
{
    [Fact]
    public void Every_refusal_and_every_kind_of_news_has_its_text()
    {
        var texts = TextTable.Load(ContentFolder.Find());
        // Enum.GetValues sorts by unsigned value, so a negative kind would come last and not
        // first; the range pattern keeps such kinds out wherever they stand.
        var news = Enum.GetValues<PushNotificationType>().Where(type => type is >= 0 and <= PushNotificationType.InviteToRoom);
        string[] keys =
        [
            .. Enum.GetValues<Refusal>().Skip(1).Select(Reply.KeyOf),
            .. news.SelectMany(type => new[] { $"LKey_News_{type}_Subject", $"LKey_News_{type}_Message" }),
        ];
        // A key that is missing becomes an empty text, so it fails like an empty one, and
        // Assert.All reports all failing keys together.
        Assert.All(keys, key => Assert.NotEmpty(texts.Find(key) ?? ""));
    }

    [Fact]
    public Task An_address_that_does_not_work_says_why() => WithDevices(async () =>
    {
        using var device = new Device(Host.Address);
        var address = Host.Address;
        (string Line, Refusal Expected)[] cases =
        [
            (address.Line, Refusal.None),
            ($" {address.Line["https://".Length..]}\n", Refusal.None),
            (address.Line.Insert(address.Line.Length - 5, " "), Refusal.None),
            ("my server", Refusal.BadAddress),
            ("http://play.example.org", Refusal.BadAddress),
            (address.Line[..^5], Refusal.CutAddress),
            ("https://127.0.0.1:1", Refusal.NoAnswer),
            ((address with { Pin = new string('A', 43) }).Line, Refusal.WrongKey),
            ((address with { Pin = "" }).Line, Refusal.CutAddress),
            ((address with { Key = "" }).Line, Refusal.WrongServerKey),
        ];
        // The line stands on both sides of the comparison only so that a failure shows which
        // address it was.
        foreach (var (line, expected) in cases)
            Assert.Equal((line, expected), (line, (await device.Systems.CheckAddress(line)).Code));

        // A client that gives its version as 0 is turned away on both paths, but told differently:
        // in the body of the hello and in a header of the hub. Both answers name the server's own
        // version.
        using var older = new HttpClient(address.CreateHandler()) { DefaultRequestHeaders = { { Protocol.VersionHeader, "0" } } };
        var hello = await older.PostAsync(address.Root + Protocol.HelloPath, null);
        Assert.Equal(Refusal.UpdateRequired, Wire.Read<Reply>(await hello.Content.ReadAsStringAsync())?.Code);
        Assert.Equal([$"{Protocol.Version}"], hello.Headers.GetValues(Protocol.VersionHeader));
        var hub = await older.GetAsync(address.Root + Protocol.HubPath);
        Assert.Equal([$"{Refusal.UpdateRequired}"], hub.Headers.GetValues(Protocol.RefusalHeader));
        Assert.Equal([$"{Protocol.Version}"], hub.Headers.GetValues(Protocol.VersionHeader));
    }, "--ServerKey=a key: with@signs");

    [Fact]
    public async Task The_address_holds_over_restarts_and_the_folder_is_one_servers_alone()
    {
        await Serve();
        var address = Host.Address;
        await Restart(TimeSpan.Zero);
        Assert.Equal(address, Host.Address);
        Assert.NotEmpty(address.Key);
        // Only the owner may read, write or enter the folder. Windows is left out because
        // GetUnixFileMode throws there.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute, File.GetUnixFileMode(Host.Folder));
        // This must run while the first server still holds the folder.
        Assert.Contains("Another server", await WhyNot());

        await Host.Running.Store.Write(db => db.Execute("PRAGMA user_version = 999"));
        // Were it still running, the next start would fail for that and not for the version 999.
        // DisposeAsync stops it once more, so Stop has to bear a second call.
        await Host.Stop();
        Assert.Contains("newer server", await WhyNot());
    }

    [Fact]
    public async Task Who_closes_the_servers_terminal_finds_everything_in_one_file()
    {
        if (OperatingSystem.IsWindows())
            return;
        await using var server = new ServerProcess();
        await server.Start();
        // SQLite keeps recent writes in this log beside the database and removes it when the last
        // connection closes in good order. That it is gone shows a proper close, but only because
        // it was seen to exist before.
        var recent = Path.Combine(server.Folder, "server.db-wal");
        Assert.True(File.Exists(recent));
        await server.CloseTerminal();
        Assert.False(File.Exists(recent));
        server.DemandNoError();
    }

    [Fact]
    public async Task A_setting_that_would_not_work_is_named_at_the_start()
    {
        // Started only to have a folder, and stopped so that a refusal comes from the setting
        // under test.
        await Serve();
        await Host.Stop();
        (string Named, string[] Settings)[] cases =
        [
            ("no TLS", ["--Urls=http://*:0"]),
            ("203.0.113.5", ["--Urls=https://203.0.113.5:7717"]),
            ("99999", ["--Urls=https://127.0.0.1:99999"]),
            ("GamesOfUser", ["--Limits:GamesOfUser=many"]),
            ("Limits:SignInsAMinute must be 1 or more", ["--Limits:SignInsAMinute=0"]),
            ("PasswordRounds", ["--PasswordRounds=-1"]),
            ("no setting Port, Smpt", ["--Port=7717", "--Smpt:Host=localhost"]),
            ("Limits has only Limits:GamesOfUser,", ["--Limits:GamesOfUsers=5"]),
            ("Kestrel has only Kestrel:Certificates:Default:Path,", ["--Kestrel:Limits:MaxConcurrentConnections=50"]),
            ("Set Smtp:Host, Smtp:Port", ["--Smtp=localhost"]),
            ("Set TrustedProxies:0", ["--TrustedProxies=127.0.0.1"]),
            ("TrustedProxies", ["--TrustedProxies:0=10.0.0.0/8"]),
            ("ServerKey", ["--ServerKey=ключ"]),
            ("PublicAddress", ["--Smtp:Host=localhost", "--Smtp:From=server@example.org"]),
            ("Smtp:From", ["--Smtp:Host=localhost", "--PublicAddress=https://play.example.org"]),
            ("nowhere.pfx", [$"--Kestrel:Certificates:Default:Path={Host.Folder}/nowhere.pfx"]),
        ];
        foreach (var (named, settings) in cases)
            Assert.Contains(named, await WhyNot(settings));
        // A limit that is too high is not refused as the cases above are: 2000000000 is read as
        // Limits.Highest.
        var high = ServerSettings.Read($"--Data={Host.Folder}", "--Limits:CallsASecond=2000000000");
        Assert.Equal(Limits.Highest, high.Limits.CallsASecond);
    }

    [Fact]
    public async Task A_setting_without_a_value_is_as_if_it_were_not_there()
    {
        var folder = Directory.CreateTempSubdirectory("settings").FullName;
        // Reflection finds the text settings, so one added later is tested without a change here.
        // Data is null in the file as well, but the command line gives it.
        var texts = typeof(ServerSettings).GetProperties().Where(setting => setting.PropertyType == typeof(string));
        var names = texts.Select(setting => $"\"{setting.Name}\": null");
        await File.WriteAllTextAsync(Path.Combine(folder, "appsettings.json"),
            $$"""{ {{string.Join(", ", names)}}, "Smtp": { "Host": null, "From": null }, "Limits": null, "TrustedProxies": [null] }""");
        var (read, usual) = (ServerSettings.Read($"--Data={folder}"), new ServerSettings { Data = folder });
        Directory.Delete(folder, recursive: true);
        // Both are compared as written text, which compares their contents and not their
        // references.
        Assert.Equal(Wire.Write(usual), Wire.Write(read));
    }

    [Fact]
    public void The_page_for_operators_lists_every_limit()
    {
        var page = File.ReadAllText(Path.Combine(ContentFolder.Find().Root, "..", "docs", "server.md"));
        // A limit counts as listed only if its exact name stands between backticks, so renaming a
        // property means changing the page too.
        Assert.All(typeof(Limits).GetProperties(), limit => Assert.Contains($"`{limit.Name}`", page));
    }

    [Fact]
    public async Task An_empty_or_damaged_file_is_refused_by_its_name()
    {
        await Serve();
        for (var i = 0; i < 20; i++)
            await Player($"player{i}");
        await Host.Stop();
        Directory.CreateDirectory(Path.Combine(Host.Folder, "web"));
        await File.WriteAllTextAsync(Path.Combine(Host.Folder, "appsettings.json"), """{"Limits":{"GamesOfUser":5}}""");
        await File.WriteAllTextAsync(Path.Combine(Host.Folder, "web", "promotions.json"), """{"PromotionsList":[]}""");
        await File.WriteAllTextAsync(Path.Combine(Host.Folder, "web", "dlc.json"), """{"DLCList":[]}""");
        // One start with all files whole shows that the three added by hand are accepted; without
        // it the refusals below could have another cause.
        await Host.Start();
        await Host.Stop();

        string[] files = ["server.key", "certificate.pfx", "server.db", "appsettings.json", "web/promotions.json", "web/dlc.json"];
        // GetFullPath also turns the slash in web/dlc.json into the platform's separator, so the
        // path can be found in the message.
        foreach (var file in files.Select(name => Path.GetFullPath(name, Host.Folder)))
        {
            var whole = await File.ReadAllBytesAsync(file);
            var noise = new byte[whole.Length];
            // The fixed seed gives the same noise on each run.
            new Random(1).NextBytes(noise);
            // Nothing, the first half, noise of full length, and a good first half that goes on as
            // noise. For a file of 101 bytes these are 0, 50, 101 and 50 + 51 bytes.
            byte[][] damages = [[], whole[..(whole.Length / 2)], noise, [.. whole[..(whole.Length / 2)], .. noise[(whole.Length / 2)..]]];
            foreach (var damage in damages)
            {
                await File.WriteAllBytesAsync(file, damage);
                Assert.Contains(file, await WhyNot());
            }

            // Put back before the next round, so that only one file is damaged at a time.
            await File.WriteAllBytesAsync(file, whole);
        }

        // The refused starts must have left the data as it was: all twenty players are still
        // there.
        await Host.Start();
        Assert.Equal(20, Host.Running.Store.Read(db => db.ExecuteScalar<int>("SELECT count(*) FROM users")));
    }

    [Fact]
    public async Task The_start_says_when_the_players_line_has_changed()
    {
        await Serve();
        Assert.False(Host.Running.HasNewLine);
        var old = Host.Address;
        await Host.Stop();
        File.Delete(Path.Combine(Host.Folder, "server.key")); // as a server leaves its data that knew no keys

        await WhyNot("--Urls=https://203.0.113.5:7717"); // prints no line, so the next one does
        await Host.Start();
        Assert.True(Host.Running.HasNewLine);
        Assert.NotEqual(old.Key, Host.Address.Key);
        // The line is news for one start only; the next start finds the same key and says nothing.
        await Restart(TimeSpan.Zero);
        Assert.False(Host.Running.HasNewLine);
    }

    [Theory]
    [InlineData("127.0.0.1", Refusal.WrongSignIn)]
    [InlineData("127.0.0.2", Refusal.TooFast)]
    public async Task Only_a_trusted_proxy_is_believed_whose_call_it_passes_on(string trusted, Refusal ofSecondCaller)
    {
        await Serve("--Urls=http://127.0.0.1:0", $"--TrustedProxies:0={trusted}", "--Limits:SignInsAMinute=1");
        Assert.Equal(Refusal.WrongSignIn, await SignInFrom("192.0.2.1"));
        Assert.Equal(ofSecondCaller, await SignInFrom("192.0.2.2"));

        async Task<Refusal?> SignInFrom(string caller)
        {
            using var proxy = new HttpClient(Host.Address.CreateHandler());
            proxy.DefaultRequestHeaders.Add(Protocol.VersionHeader, $"{Protocol.Version}");
            proxy.DefaultRequestHeaders.Add("X-Forwarded-For", caller);
            var request = new StringContent(Wire.Write(new SignInRequest("name", "password")));
            var answer = await proxy.PostAsync(Host.Address.Root + Protocol.SignInPath, request);
            return Wire.Read<Reply>(await answer.Content.ReadAsStringAsync())?.Code;
        }
    }

    /// <summary>
    /// Needs Host for the folder, so Serve comes first. The settings of the case follow the usual
    /// ones, so that its own Urls replaces the one given here. ThrowsAsync wants exactly a
    /// StartException: a start that works, or fails in another way, fails the test.
    /// </summary>
    private async Task<string> WhyNot(params string[] settings) => (await Assert.ThrowsAsync<StartException>(() =>
        GameServer.Start(ServerSettings.Read([$"--Data={Host.Folder}", "--Urls=https://127.0.0.1:0", .. settings]), Time))).Message;
}

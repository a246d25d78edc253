using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.HttpOverrides;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Server;

/// <summary>A running server: puts all parts together, and takes them apart again. Several can share a process.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>Windows lets a program run on for five seconds after its window was closed.</summary>
    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(2);

    private readonly DataFolder _folder;
    private readonly WebApplication _web;

    private GameServer(DataFolder folder, WebApplication web, IReadOnlyList<Reach> reaches)
    {
        _folder = folder;
        _web = web;
        Reaches = reaches;
    }

    /// <summary>First the one that most players need, and last the one for this machine.</summary>
    public IReadOnlyList<Reach> Reaches { get; }

    /// <inheritdoc cref="DataFolder.HasNewLine"/>
    public bool HasNewLine => _folder.HasNewLine;

    public Store Store => _web.Services.GetRequiredService<Store>();

    /// <param name="log">Takes the log in place of the console.</param>
    /// <param name="roll">Takes the place of true chance in new games. It is no setting: who knows it, knows every deck.</param>
    /// <exception cref="StartException">The settings or the data folder don't allow it.</exception>
    public static async Task<GameServer> Start(
        ServerSettings settings, TimeProvider clock, ILoggerProvider? log = null, Func<int, int>? roll = null)
    {
        var folder = new DataFolder(settings.Data);
        var own = settings.Kestrel.Certificates.Default.Path;
        WebApplication? web = null;
        try
        {
            Listening.Check(settings);
            settings.ServerKey ??= folder.GetOwnKey();
            var certificate = own == "" ? folder.GetOwnCertificate(clock) : null;
            web = Build(settings, new Clock(clock), new Dice(roll ?? RandomNumberGenerator.GetInt32), certificate, log);
            Route(web, settings);
            web.Services.GetRequiredService<Keeper>().GoOn();
            await web.StartAsync();
            var pin = certificate is null ? "" : ServerAddress.PinOf(certificate);
            return new GameServer(folder, web, Listening.GetReaches(web.Urls.Select(BindingAddress.Parse), settings, pin));
        }
        catch (Exception e)
        {
            if (web is not null)
            {
                await web.StopAsync();
                await web.DisposeAsync();
            }

            folder.TakeBackNewLine();
            folder.Dispose();
            if (e is SocketException or ArgumentOutOfRangeException)
                throw new StartException($"{settings.Urls}: {e.Message}");
            if (own != "" && e is CryptographicException or FileNotFoundException or ArgumentException or NotSupportedException)
                throw new StartException($"The certificate {own} can't be used: {e.Message}");
            if (e is SqliteException or CryptographicException or FormatException or InvalidOperationException or RefusedException)
                throw new StartException(e.Message);
            throw;
        }
    }

    /// <summary>Does now what has come due by the clock, however far that has run on: the server was awake all the time.</summary>
    public Task Tick() => _web.Services.GetRequiredService<Keeper>().Tick(longestPause: long.MaxValue);

    /// <summary>Ends when the process is told to stop, or the caller says so.</summary>
    public Task WaitForStop(CancellationToken stop) => _web.WaitForShutdownAsync(stop);

    public async ValueTask DisposeAsync()
    {
        await _web.StopAsync();
        await _web.DisposeAsync();
        _folder.Dispose();
    }

    private static WebApplication Build(ServerSettings settings, Clock clock, Dice dice, X509Certificate2? certificate,
        ILoggerProvider? log)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = settings.Data });
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().UseUrls(settings.Urls).ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = Limits.MessageBytes;
            kestrel.ConfigureEndpointDefaults(endpoint => endpoint.Protocols = HttpProtocols.Http1);
            kestrel.Configure(settings.ForKestrel, reloadOnChange: false);
            if (certificate is not null)
                kestrel.ConfigureHttpsDefaults(https => https.ServerCertificate = certificate);
        });

        // Below warnings the framework logs the arguments of calls, passwords among them.
        builder.Logging.AddFilter("Microsoft", LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.Critical);
        if (log is null)
            builder.Logging.AddSimpleConsole(console => console.TimestampFormat = "yyyy-MM-dd HH:mm:ss ");
        else
            builder.Logging.AddProvider(log);

        var services = builder.Services;

        // All that was answered is on the disk, so a caller who never ends his request need not hold up the stop.
        services.Configure<HostOptions>(host => host.ShutdownTimeout = LongestGoodbye);
        services.AddRoutingCore();
        services.AddSignalR(hub =>
        {
            hub.KeepAliveInterval = Protocol.KeepAlive;
            hub.ClientTimeoutInterval = Protocol.DeadLine;
            hub.MaximumReceiveMessageSize = settings.AllowRoomImport ? Limits.ImportBytes : Limits.MessageBytes;
        }).AddJsonProtocol(json => json.PayloadSerializerOptions.Encoder = Wire.Options.Encoder);

        var content = ContentFolder.Find();
        services.AddSingleton(settings).AddSingleton(settings.Limits).AddSingleton(clock).AddSingleton<GameClock>().AddSingleton(dice)
            .AddSingleton(content).AddSingleton(TextTable.Load(content)).AddSingleton<RoomGames>()
            .AddSingleton<Store>().AddSingleton<Allowances>().AddSingleton<Passwords>().AddSingleton<Connections>()
            .AddSingleton<Mailer>().AddSingleton<Accounts>().AddSingleton<People>().AddSingleton<Chat>().AddSingleton<News>()
            .AddSingleton<RoomServices>().AddSingleton<Rooms>().AddSingleton<Lobby>().AddSingleton<OperatorDesk>()
            .AddSingleton<Replies>().AddSingleton<Calls>().AddSingleton<Admission>().AddSingleton<Posts>().AddSingleton<WebServices>()
            .AddSingleton<LinkPages>().AddSingleton<Departures>().AddSingleton<Keeper>()
            .AddHostedService(parts => parts.GetRequiredService<Keeper>())
            .AddHostedService(parts => parts.GetRequiredService<Mailer>());
        return builder.Build();
    }

    private static void Route(WebApplication web, ServerSettings settings)
    {
        if (settings.TrustedProxies.Count > 0)
        {
            var forwarded = new ForwardedHeadersOptions { ForwardedHeaders = ForwardedHeaders.XForwardedFor };
            forwarded.KnownIPNetworks.Clear();
            forwarded.KnownProxies.Clear();
            settings.TrustedProxies.ForEach(proxy => forwarded.KnownProxies.Add(IPAddress.Parse(proxy)));
            web.UseForwardedHeaders(forwarded);
        }

        web.Use(web.Services.GetRequiredService<Admission>().Guard);
        web.MapHub<GameHub>(Protocol.HubPath, hub => hub.Transports = HttpTransportType.WebSockets);
        web.Services.GetRequiredService<Posts>().Map(web);
        var services = web.Services.GetRequiredService<WebServices>();
        services.CheckFiles();
        services.Map(web);
        web.Services.GetRequiredService<LinkPages>().Map(web);
    }
}

using Microsoft.Extensions.Configuration;

namespace Server;

/// <summary>What an operator may set. The server runs without any of it.</summary>
public sealed class ServerSettings
{
    private const string EnvironmentPrefix = "SKIRMORA_";

    public string Data { get; set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify),
        "SkirmoraServer");

    /// <summary>The addresses to listen at, separated by semicolons.</summary>
    public string Urls { get; set; } = "https://*:7717";

    /// <summary>Scheme, host and port by which the world reaches the server.</summary>
    public string PublicAddress { get; set; } = "";

    /// <summary>The IP addresses of reverse proxies, whose word on a caller's address is believed.</summary>
    public List<string> TrustedProxies { get; } = [];

    /// <summary>
    /// Stands in the players' lines, and is asked of all calls without a session. Without one the server makes its own; an empty one
    /// lets in whoever finds the port.
    /// </summary>
    public string? ServerKey { get; set; }

    /// <summary>The key that opens the operator's procedures.</summary>
    public string OperatorKey { get; set; } = "";
    public string DeveloperPhrase { get; set; } = "";
    public bool AllowRoomImport { get; set; }
    public int PasswordRounds { get; set; } = 220_000;
    public SmtpSettings Smtp { get; } = new();
    public VersionSettings Version { get; } = new();
    public Limits Limits { get; } = new();

    public KestrelSettings Kestrel { get; } = new();

    /// <summary>The same once more, as the web server itself reads them.</summary>
    internal IConfiguration ForKestrel { get; private set; } = new ConfigurationBuilder().Build();

    /// <summary>The command line holds over the environment, and that over appsettings.json in the data folder.</summary>
    /// <exception cref="StartException">A setting can't be read.</exception>
    public static ServerSettings Read(params string[] args)
    {
        try
        {
            var settings = new ServerSettings();
            var given = new ConfigurationBuilder().AddEnvironmentVariables(EnvironmentPrefix).AddCommandLine(args).Build();
            var data = Path.GetFullPath(given[nameof(Data)] ?? settings.Data);
            var all = new ConfigurationBuilder()
                .AddJsonFile(Path.Combine(data, "appsettings.json"), optional: true).AddConfiguration(given).Build();
            var faults = SettingNames.FindFaults(all).ToList();
            if (faults.Count > 0)
                throw new StartException(string.Join(' ', faults));

            // A setting without a value is not set, whatever the file says of it.
            all = new ConfigurationBuilder().AddInMemoryCollection(all.AsEnumerable().Where(entry => entry.Value is not null)).Build();
            all.Bind(settings);
            settings.Data = data;
            settings.ForKestrel = all.GetSection(nameof(Kestrel));
            SettingsCheck.Run(settings);
            return settings;
        }
        catch (InvalidDataException e)
        {
            throw new StartException($"{e.Message} Correct it, or delete it if you need no settings. {e.GetBaseException().Message}");
        }
        catch (Exception e) when (e is InvalidOperationException or FormatException or ArgumentException)
        {
            throw new StartException(e.Message);
        }
    }
}

/// <summary>The web server's own settings, of which only those for a certificate are open.</summary>
public sealed class KestrelSettings
{
    public CertificatesSettings Certificates { get; } = new();
}

/// <inheritdoc cref="KestrelSettings"/>
public sealed class CertificatesSettings
{
    public CertificateSettings Default { get; } = new();
}

/// <summary>A certificate of the operator's own.</summary>
public sealed class CertificateSettings
{
    public string Path { get; set; } = "";
    public string KeyPath { get; set; } = "";
    public string Password { get; set; } = "";
}

/// <summary>The mail server that sends our mail. It is spoken to with TLS, unless it is on this machine.</summary>
public sealed class SmtpSettings
{
    public string Host { get; set; } = "";
    public int Port { get; set; } = 587;
    public string User { get; set; } = "";
    public string Password { get; set; } = "";
    public string From { get; set; } = "";
}

/// <summary>What games are told when they ask whether they may play.</summary>
public sealed class VersionSettings
{
    private static readonly Version Own = Version.Parse(typeof(VersionSettings).Assembly.GetName().Version!.ToString(3));

    public Version Current { get; set; } = Own;

    /// <summary>All, unless the operator sets one: who can't play for his protocol is told so when he connects.</summary>
    public Version LastCompatible { get; set; } = new(0, 0, 0);
    public OnlineState OnlineState { get; set; } = OnlineState.Available;
}

/// <summary>Whether online play is open, by the numbers that games know.</summary>
public enum OnlineState { Available = 1, UpdateInProgress, Breakdown, UpdateRequired }

/// <summary>The server can't start; the message tells the operator why.</summary>
public sealed class StartException(string message) : Exception(message);

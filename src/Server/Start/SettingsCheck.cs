using System.Net;
using MimeKit;

namespace Server;

/// <summary>Finds values that could be read, and would break the server once players are on it.</summary>
internal static class SettingsCheck
{
    /// <exception cref="StartException">A setting has such a value.</exception>
    public static void Run(ServerSettings settings)
    {
        if (settings.PublicAddress != "" && ServerAddress.TryParse(settings.PublicAddress, out var known))
            settings.PublicAddress = known.Root;
        foreach (var limit in typeof(Limits).GetProperties().Where(limit => limit.GetValue(settings.Limits) is > Limits.Highest))
            limit.SetValue(settings.Limits, Limits.Highest);
        foreach (var (isSound, rule) in GetRules(settings).Concat(GetRules(settings.Smtp, settings)).Concat(GetRules(settings.Limits)))
        {
            if (!isSound)
                throw new StartException(rule);
        }
    }

    private static IEnumerable<(bool IsSound, string Rule)> GetRules(ServerSettings settings) =>
    [
        (Listening.GetPlaces(settings).Any(), "Urls must name a place to listen at, such as https://*:7717."),
        (settings.PublicAddress == "" || ServerAddress.TryParse(settings.PublicAddress, out _),
            "PublicAddress must have the form https://HOST:PORT."),
        (settings.TrustedProxies.TrueForAll(proxy => IPAddress.TryParse(proxy, out _)),
            "TrustedProxies must be IP addresses, such as 127.0.0.1."),
        (CanStandInHeader($"{settings.ServerKey}") && CanStandInHeader(settings.OperatorKey),
            "ServerKey and OperatorKey must have English letters, digits and signs only, and no blank at their ends."),
        (settings.PasswordRounds > 0, "PasswordRounds must be 1 or more."),
        (Enum.IsDefined(settings.Version.OnlineState),
            $"Version:OnlineState must be one of {string.Join(", ", Enum.GetNames<OnlineState>())}."),
    ];

    private static IEnumerable<(bool IsSound, string Rule)> GetRules(SmtpSettings smtp, ServerSettings settings) =>
    [
        (smtp.Host == "" || (smtp.From != "" && settings.PublicAddress != ""),
            "With Smtp:Host, set Smtp:From and PublicAddress, too: the sender of the mails, such as skirmora@example.org, and the address "
            + "for the links in them, such as https://play.example.org:7717."),
        (smtp.From == "" || (MailboxAddress.TryParse(smtp.From, out var from) && from.Address.Contains('@')),
            "Smtp:From must be an e-mail address."),
        (smtp.Port is > IPEndPoint.MinPort and <= IPEndPoint.MaxPort, $"Smtp:Port must be from 1 to {IPEndPoint.MaxPort}."),
    ];

    private static IEnumerable<(bool IsSound, string Rule)> GetRules(Limits limits) => typeof(Limits).GetProperties().Select(limit =>
        (limit.GetValue(limits) is >= 1, $"Limits:{limit.Name} must be 1 or more. {Limits.Highest} is as good as no limit; "
            + $"without the setting it is {limit.GetValue(new Limits())}."));

    /// <summary>The game sends the key in one, which loses blanks at its ends.</summary>
    private static bool CanStandInHeader(string key) => key == key.Trim() && key.All(c => c is >= ' ' and <= '~');
}

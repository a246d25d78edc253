using System.Globalization;

namespace Core;

/// <summary>Links out of the game and what comes back from the maker's web services. The addresses stand in the content folder.</summary>
public static class PlatformLinks
{
    private const string ServerDateFormat = "dd-MM-yyyy, HH:mm";

    /// <summary>A page that there is none of has an empty address.</summary>
    public sealed record Addresses(
        string Home = "", string CampaignContent = "", string Facebook = "", string Twitter = "", string Discord = "");

    public static Addresses Known => Resources.Data<Addresses>("Configuration Data/Links") ?? new();

    /// <summary>Tells the page which build the visitor comes from.</summary>
    public static string GetUTMLinkContent() =>
        $"utm_source=Crosspromo&utm_medium=app&utm_campaign={PlatformVerifier.PlatformName}&utm_content={Known.CampaignContent}";

    /// <summary>The maker's home page; empty while it has none.</summary>
    public static string GetOrvaneHomeURL() => Known.Home == "" ? "" : $"{Known.Home}?{GetUTMLinkContent()}";

    /// <exception cref="FormatException">The text is no such date.</exception>
    public static DateTime ServerDateStringToDateTime(string date) =>
        DateTime.ParseExact(date, ServerDateFormat, CultureInfo.InvariantCulture);
}

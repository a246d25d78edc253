using System.Globalization;

namespace Core;

/// <summary>Reads dates as the web services write them.</summary>
public static class PlatformUniversalParsers_Core
{
    private const string ServerDateFormat = "dd-MM-yyyy, HH:mm";

    /// <exception cref="FormatException">The text is no such date.</exception>
    public static DateTime ServerDateStringToDateTime(string date) =>
        DateTime.ParseExact(date, ServerDateFormat, CultureInfo.InvariantCulture);
}

namespace Core;

/// <summary>Constants that several parts share, the clock of all stored times, and short texts for spans of time.</summary>
public static class GlobalConsts_core
{
    public const float MusicDefaultVolume = 0.7f;
    public const float FxDefaultVolume = 0.95f;

    private static readonly (int Value, string Digits)[] RomanNumerals =
    [
        (1000, "M"), (900, "CM"), (500, "D"), (400, "CD"), (100, "C"), (90, "XC"), (50, "L"), (40, "XL"), (10, "X"), (9, "IX"), (5, "V"),
        (4, "IV"), (1, "I"),
    ];

    /// <summary>Milliseconds since the start of 1970, UTC.</summary>
    public static long NowTimeInMilliseconds => DateTimeOffset.UtcNow.ToUnixTimeMilliseconds();

    /// <summary>How long ago a time of that clock was.</summary>
    public static TimeSpan GetTimeSpan(long time) => TimeSpan.FromMilliseconds(GetTimeLeftFromTimeInMiliseconds(time));

    /// <inheritdoc cref="GetTimeSpan"/>
    public static TimeSpan GetTimeLeftFromTime(long time) => GetTimeSpan(time);

    public static long GetTimeLeftFromTimeInMiliseconds(long time) => NowTimeInMilliseconds - time;

    public static long GetTimeLeftFromTimeInMinutes(long time) => GetTimeLeftFromTimeInMiliseconds(time) / 60_000;

    /// <summary>"42s", "5m", "3h 20m", "2d 4h".</summary>
    public static string GetTimeString(TimeSpan span) => span switch
    {
        { TotalMinutes: < 1 } => $"{span.Seconds}s",
        { TotalHours: < 1 } => $"{span.Minutes}m",
        { TotalDays: < 1 } => $"{span.Hours}h " + (span.Minutes == 0 ? "" : $"{span.Minutes}m"),
        _ => $"{span.Days}d " + (span.Hours == 0 ? "" : $"{span.Hours}h"),
    };

    public static string GetTimeString(long milliseconds) => GetTimeString(TimeSpan.FromMilliseconds(milliseconds));

    /// <summary>How long ago that was, for the player.</summary>
    public static string GetTimeLeftString(long time)
    {
        var span = time == 0 ? TimeSpan.Zero : GetTimeSpan(time);
        return span.TotalMinutes < 1 ? LanguageManager.GetLocalized("LKey_LessThanMinuteKey") : GetTimeString(span);
    }

    public static string ConvertToRomanNumeral(int number)
    {
        if (number == 0)
            return "Nulla";
        var text = "";
        foreach (var (value, digits) in RomanNumerals)
            for (; number >= value; number -= value)
                text += digits;
        return text;
    }
}

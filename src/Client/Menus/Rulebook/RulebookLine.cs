namespace Client;

/// <summary>A line of the rulebook that names a fact and gives its value in bold.</summary>
internal static class RulebookLine
{
    public static string Number(string formatKey, int value) =>
        LocalizationHelper_core.GetLocalizedStringWithFormatParams(formatKey, value);

    public static string Words(string nameKey, params string[] valueKeys) =>
        $"{LanguageManager.GetLocalized(nameKey)} "
        + $"<b>{LocalizationHelper_core.JoinNames(valueKeys.Select(LanguageManager.GetLocalized))}</b>";
}

namespace Client;

/// <summary>The words for the moment of an effect stand in the color of the card's type.</summary>
internal static class CardTypeWords
{
    private static readonly TimingType[] Timings = [TimingType.FightStart, TimingType.FightDurning, TimingType.FightAfter];

    /// <param name="type">None: bold, in the color of the text.</param>
    public static string MarkHeader(string text, CardType? type)
    {
        foreach (var timing in Timings)
        {
            var header = CardDescriptionBuilder.GetCombatPhaseLocalization(timing, LanguageManager.GetLocalized).ToUpperInvariant();
            if (header.Length > 0 && text.StartsWith(header, StringComparison.Ordinal))
                return (type is null ? $"<b>{header}</b>" : $"<color=#{GetColor(type.Value)}><b>{header}</b></color>")
                    + text[header.Length..];
        }

        return text;
    }

    /// <summary>Lighter than the type itself, so that it can be read on the dark card.</summary>
    private static string GetColor(CardType type) => type switch
    {
        CardType.Attack => "FF8A7A",
        CardType.Defense => "8FC3EE",
        CardType.Scheme => "F1B568",
        _ => "CFA8DE",
    };
}

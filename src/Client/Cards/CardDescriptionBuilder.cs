using System.Text.RegularExpressions;

namespace Client;

/// <summary>Puts the rule text of a card together from its localised parts.</summary>
public static partial class CardDescriptionBuilder
{
    private static readonly TimingType[] Timings =
        [TimingType.Scheme, TimingType.FightStart, TimingType.FightDurning, TimingType.FightAfter];

    /// <summary>The whole text, part by part, each with its moment in front.</summary>
    /// <param name="localize">Gives the text of a key.</param>
    public static CardDescriptionData GetCardDescriptions(int deckId, int cardIndex, Func<string, string> localize)
    {
        var description = new CardDescriptionData();
        foreach (var timing in Timings)
        {
            var ofTiming = Build(deckId, cardIndex, timing, withHeaders: true, localize);
            // A text for any moment comes up at each of them, but is shown once.
            if (ofTiming.CardDescriptionElements is [var first, ..]
                && (description.CardDescriptionElements.Count == 0 || description.CardDescriptionElements[0].Text != first.Text))
                description.AddElements(ofTiming);
        }

        return description;
    }

    /// <summary>The text of one moment in lines; <see cref="TimingType.Invalid"/> stands for all moments.</summary>
    public static string GetCardDescription(int deckId, int cardIndex, TimingType timing, bool withHeaders,
        Func<string, string> localize) =>
        string.Join('\n', Build(deckId, cardIndex, timing, withHeaders, localize).CardDescriptionElements.Select(element => element.Text));

    /// <summary>The words that introduce a moment.</summary>
    public static string GetCombatPhaseLocalization(TimingType timing, Func<string, string> localize)
    {
        var key = timing switch
        {
            TimingType.Scheme or TimingType.FightStart => "LKey_IMMEDIATELY",
            TimingType.FightDurning => "LKey_DURING COMBAT",
            TimingType.FightAfter => "LKey_AFTER COMBAT",
            _ => null,
        };
        return key is null ? "" : localize("LKey_CombatPhase").Replace("{0}", localize(key));
    }

    private static CardDescriptionData Build(int deckId, int cardIndex, TimingType timing, bool withHeaders, Func<string, string> localize)
    {
        var description = new CardDescriptionData();
        // The parts are whole sentences, and not every language puts a blank between them.
        var gap = SentenceFormatter.FindGap(localize(SentenceFormatter.SentencesKey));
        foreach (var part in CardTexts.Find(deckId, cardIndex))
        {
            if (!part.IsShownAt(timing))
                continue;
            var header = part.Header == CardTextHeader.Always || withHeaders && part.Header == CardTextHeader.WhenAsked
                ? GetCombatPhaseLocalization(part.Timing, localize).ToUpperInvariant() + " "
                : "";
            var text = Key().Replace(part.Text.Replace("} ", "}" + gap), key => localize(GetFullKey(key.Groups[1].Value)));
            description.AddElement(text.Length == 0 ? text : header + text, part.Kind == 0 ? ToKind(timing) | part.Symbol : part.Kind);
        }

        return description;
    }

    /// <summary>Effect texts are written by deck, card and part alone.</summary>
    private static string GetFullKey(string key) => char.IsDigit(key[0]) ? $"LKey_CardEffect_{key}" : $"LKey_{key}";

    private static DescriptionElementType ToKind(TimingType timing) => timing switch
    {
        TimingType.FightStart => DescriptionElementType.FightStart,
        TimingType.FightDurning => DescriptionElementType.FightDurning,
        TimingType.FightAfter => DescriptionElementType.FightAfter,
        _ => DescriptionElementType.None,
    };

    [GeneratedRegex(@"\{([^}]+)\}")]
    private static partial Regex Key();
}

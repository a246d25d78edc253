namespace Client;

/// <summary>A sentence before it is written: the key of its text, and the names and numbers that stand in it.</summary>
public sealed class Sentence(string key, params object[] parts)
{
    /// <summary>Ends the key of the words for the reader who does it himself, and for the one to whom it is done.</summary>
    public const string You = " (you)", ToYou = " (to you)";

    /// <summary>Ends the key of the words for a number of sidekicks.</summary>
    public const string Several = " (several)";

    public string Key => key;
    public IReadOnlyList<object> Parts => parts;

    /// <summary>In the language of the game.</summary>
    public override string ToString() => LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, parts);
}

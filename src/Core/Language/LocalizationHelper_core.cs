/*
 * Builds texts from keys that LanguageManager looks up. Button types are mapped to keys first,
 * sentences with values go on to LocalizationTable.Fill, and lists are joined with a separator
 * taken from a localized pattern. Nothing is stored here, so each call asks for its text anew.
 */
namespace Core;

/// <summary>Captions of the buttons that confirm, and texts with parts that change.</summary>
public static class LocalizationHelper_core
{
    public const string ConfirmLocalizationKey = "LKey_Confirm";
    public const string CreateRoomLocalizationKey = "LKey_CreateRoomKey";
    /// <summary>
    /// The three dots are part of the key.
    /// </summary>
    public const string LoadingLocalizationKey = "LKey_Loading...";
    public const string CancelLocalizationKey = "LKey_Cancel";

    public enum ConfirmButtonTextType
    {
        /// <summary>
        /// NoType has no caption: like a number outside the list, it ends in RefuseUnknownType.
        /// </summary>
        NoType = 0, Confirm = 1, Buy = 2, BuyMoreInfo = 3, Next = 4, Continue = 5, Create = 6, StartGame = 7, CreateRoom = 8,
        NewGame = 9, LoadGame = 10, SeeResults = 11, Join = 12,
    }

    /// <summary>The caption itself, in the current language.</summary>
    public static string GetConfirmButtonLocalizationKey(ConfirmButtonTextType type) => LanguageManager.GetLocalized(type switch
    {
        ConfirmButtonTextType.Confirm => ConfirmLocalizationKey,
        ConfirmButtonTextType.Buy => "LKey_See in Google Play",
        ConfirmButtonTextType.BuyMoreInfo => "LKey_SeeMoreAbout",
        ConfirmButtonTextType.Next => "LKey_Next",
        ConfirmButtonTextType.Continue => "LKey_Continue",
        ConfirmButtonTextType.Create => "LKey_Create",
        ConfirmButtonTextType.StartGame => "LKey_Start Game",
        ConfirmButtonTextType.CreateRoom => CreateRoomLocalizationKey,
        ConfirmButtonTextType.NewGame => "LKey_New Game",
        ConfirmButtonTextType.LoadGame => "LKey_Load Game",
        ConfirmButtonTextType.SeeResults => "LKey_SeeResults",
        ConfirmButtonTextType.Join => "LKey_JoinKey",
        _ => RefuseUnknownType(),
    });

    /// <summary>
    /// The sentence with its names, numbers and other texts. One with faulty braces, perhaps downloaded, comes as it stands.
    /// </summary>
    public static string GetLocalizedStringWithFormatParams(string basicKey, params object[] values)
    {
        // A null or blank key is noted in the log and gives an empty text, without a lookup.
        if (string.IsNullOrWhiteSpace(basicKey))
        {
            EngineLog.Write(LogKind.Note, "NullParam");
            return "";
        }

        // Without values the text is returned before Fill sees it, so its braces stay as written
        // and faulty ones are not reported.
        var text = LanguageManager.GetLocalized(basicKey);
        if (values.Length == 0)
            return text;
        // Only a FormatException is caught here; the player then sees the unfilled text, and the
        // log names its key. Other exceptions reach the caller.
        try
        {
            return LocalizationTable.Fill(text, values);
        }
        catch (FormatException)
        {
            EngineLog.Write(LogKind.Warning, $"The text of \"{basicKey}\" has faulty braces: {text}");
            return text;
        }
    }

    /// <summary>As the current language writes sentences one after the other.</summary>
    public static string JoinSentences(params IEnumerable<string> sentences) => Join(SentenceFormatter.SentencesKey, sentences);

    /// <summary>As the current language lists names.</summary>
    public static string JoinNames(params IEnumerable<string> names) => Join(SentenceFormatter.NamesKey, names);

    /// <summary>
    /// The localized pattern serves only to show what stands between two parts; FindGap extracts
    /// that. If the gap were ", ", the parts A, B and C would give "A, B, C". One part comes back
    /// without a gap, and no parts give an empty text.
    /// </summary>
    private static string Join(string patternKey, IEnumerable<string> parts) =>
        string.Join(SentenceFormatter.FindGap(LanguageManager.GetLocalized(patternKey)), parts);

    /// <summary>
    /// Stands as an arm of the switch, so it must return a string: the empty one becomes the key
    /// that is passed to GetLocalized.
    /// </summary>
    private static string RefuseUnknownType()
    {
        EngineLog.Write(LogKind.Error, "Nieznany typ tekstu.");
        return "";
    }
}

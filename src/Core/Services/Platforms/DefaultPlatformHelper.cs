/*
 * Answers with fixed values: no parental control, each word legal, and text returned unchanged
 * with 0 masked words.
 */
namespace Core;

/// <summary>The desktop: it allows everything and changes no text.</summary>
public class DefaultPlatformHelper : PlatformHelperBase_core
{
    public override bool IsParentalControlEnabled() => false;

    /// <summary>
    /// One assignment sets the out value and the success result.
    /// </summary>
    protected override bool CheckWord(out bool isWordLegal, string wordToCheck, Language currentLanguage) =>
        isWordLegal = true;

    protected override bool MaskWords(out string result, out int maskedWordsCount, string textToCheck, Language currentLanguage)
    {
        result = textToCheck;
        maskedWordsCount = 0;
        return true;
    }
}

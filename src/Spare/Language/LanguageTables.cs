namespace Spare;

/// <summary>What the tables of texts hold, whatever the player's language is.</summary>
public static class LanguageTables
{
    extension(LanguageManager)
    {
        /// <summary>The number of languages that the tables have a column for.</summary>
        public static int LaguagesCount => LocalizationTable.Languages.Count;

        /// <summary>The text in the first language, which has them all.</summary>
        public static string GetDefaultLanguageTranlationForKey(string? key) => LanguageManager.GetLocalizedWithLangugeIndex(key, 0);
    }

    extension(Localize label)
    {
        public string GetKey() => label.key;
    }
}

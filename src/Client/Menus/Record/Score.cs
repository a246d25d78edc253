namespace Client;

/// <summary>So many games won of so many played, and the words for it.</summary>
internal readonly record struct Score(int Wins, int Games)
{
    public int Percent => Games <= 0 ? 0 : (int)(Wins * 100L / Games);
    public string RateText => Counted("LKey_Percentages", Percent);
    public string WinsText => Counted("LKey_Wins", Wins);
    public string GamesText => Counted("LKey_Games", Games);

    public static string Counted(string key, int count) => LocalizationHelper_core.GetLocalizedStringWithFormatParams(key, count);
}

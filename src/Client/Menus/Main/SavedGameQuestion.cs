using System.Globalization;

namespace Client;

/// <summary>Which game goes on, when several are saved: windows have played on, each in its own way, or versions of the game.</summary>
internal static class SavedGameQuestion
{
    /// <summary>When the game was saved last; without the day if that is today.</summary>
    public static string GetTime(SavedGameData_core game)
    {
        var saved = DateTimeOffset.FromUnixTimeMilliseconds(game.LastSavedDate).ToLocalTime();
        return PlainText.Of(saved.ToString(saved.Date == DateTime.Today ? "HH:mm" : "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
    }

    /// <param name="slots">Asked one after the other, until one goes on or none is left.</param>
    public static void Ask(int[] slots)
    {
        if (slots is not [var slot, .. var others])
            return;
        var game = (SavedGameData)SavedGamesManager_core.Instance.GetLocalSavedGameData(slot);
        var question = LocalizationHelper_core.GetLocalizedStringWithFormatParams("LKey_Which Saved Game",
            PlainText.Of(LanguageManager.GetLocalized($"LKey_MapName_{game.SaveMap}")), GetTime(game));
        PopUpWindowWithMessage.Instance.Show(question, Answer, new()
        {
            ConfirmKey = PopUpWindow.DefaultContinueLocalizationKey,
            CancelKey = others.Length > 0 ? "LKey_Other Saved Game" : PopUpWindow.DefaultCancelLocalizationKey,
        });

        void Answer(bool continues)
        {
            if (continues)
                SceneLoader_core.Instance.LoadSavedGame(slot, OnlineManager_core.Instance);
            else
                Ask(others);
        }
    }
}

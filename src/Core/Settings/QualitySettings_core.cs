namespace Core;

public enum QualitySetting_core { INVALID, LOW, MEDIUM, HIGH }

/// <summary>How rich the picture is: as the player chose it, else as the machine can take it.</summary>
public static class QualitySettings_core
{
    private const string PreferenceKey = "qs";

    public static QualitySetting_core QualitySetting => (QualitySetting_core)(App.Quality + 1);

    /// <summary>What the player has chosen; invalid while the machine decides.</summary>
    public static QualitySetting_core ChosenSetting => App.IsQualityChosen ? QualitySetting : QualitySetting_core.INVALID;

    /// <summary>Takes up the stored quality at the start of the program.</summary>
    public static void SetSavedQualitySetting()
    {
        if (Prefs.GetInt(PreferenceKey) is >= (int)QualitySetting_core.LOW and <= (int)QualitySetting_core.HIGH and var saved)
            App.Quality = (Quality)(saved - 1);
    }

    public static void SetQualitySetting(QualitySetting_core quality)
    {
        if (quality == QualitySetting_core.INVALID)
            return;
        Prefs.Set(PreferenceKey, (int)quality);
        SetSavedQualitySetting();
    }

    /// <summary>Follows the machine again, also after the next start.</summary>
    public static void ResetQualitySetting()
    {
        Prefs.Set(PreferenceKey, 0);
        App.FollowMachine();
    }
}

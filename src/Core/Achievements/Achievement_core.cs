using System.Globalization;

namespace Core;

/// <summary>A goal of the game: how it is stored, and for some the counter that reaches it.</summary>
/// <param name="KeyName">The key under which it is stored.</param>
/// <param name="StatKeyName">The counter that it depends on; empty when an event of the game unlocks it.</param>
/// <param name="Threshold">What the counter must reach.</param>
public sealed record Achievement_core(string KeyName, string StatKeyName = "", int Threshold = -1)
{
    private const string DateSuffix = "_DATE";

    /// <summary>Its place in the list.</summary>
    public int AchievementID { get; internal set; }

    /// <summary>On the clock of <see cref="GlobalConsts_core"/>; -1 while it is locked.</summary>
    public long UnlockDate =>
        long.TryParse(Prefs.GetText(KeyName + DateSuffix), NumberStyles.Integer, CultureInfo.InvariantCulture, out var date) ? date : -1;

    /// <summary>A date that was written by hand doesn't count.</summary>
    public bool IsUnlocked => UnlockDate != -1 && RecordHash.Fits(KeyName, Prefs.GetText(KeyName));

    private string Number => AchievementID.ToString("00", CultureInfo.InvariantCulture);

    public string GetLocalizedTitle() => LanguageManager.GetLocalized($"Achievement Title {Number}");

    public string GetLocalizedDescription() => LanguageManager.GetLocalized($"Achievement Description {Number}");

    public Sprite? GetUnlockedSprite() => SpritesManager_core.GetAchievementSprite(Number, locked: false);

    public Sprite? GetLockedSprite() => SpritesManager_core.GetAchievementSprite(Number, locked: true);

    internal void Store(long unlockDate)
    {
        Prefs.Set(KeyName, RecordHash.Of(KeyName));
        Prefs.Set(KeyName + DateSuffix, unlockDate.ToString(CultureInfo.InvariantCulture));
    }
}

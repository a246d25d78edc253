using System.Globalization;

namespace Core;

/// <summary>A goal of the game: how it is stored, and for some the counter that reaches it.</summary>
/// <param name="AchievementKeyName">The key under which it is stored.</param>
/// <param name="RelatedStatKeyName">The counter that it depends on; empty when an event of the game unlocks it.</param>
/// <param name="UpperStatTreshold">What the counter must reach.</param>
public sealed record Achievement_core(string AchievementKeyName, string RelatedStatKeyName = "", float UpperStatTreshold = -1)
{
    public enum AchievementStatusType { Invalid, Unlocked, Locked }

    /// <summary>Its place in the list.</summary>
    public int AchievementID { get; internal set; }

    public bool IsStatBased => RelatedStatKeyName != "";

    /// <summary>On the clock of <see cref="GlobalConsts_core"/>; -1 while it is locked.</summary>
    public long UnlockDate => GlobalPrefs_core.Instance.GetAchievementUnlockTime(AchievementKeyName);

    /// <summary>As it is stored now, by its date alone.</summary>
    public AchievementStatusType AchievementStatus => UnlockDate == -1 ? AchievementStatusType.Locked : AchievementStatusType.Unlocked;

    /// <summary>A date that was written by hand doesn't count.</summary>
    public bool IsUnlocked => GlobalPrefs_core.Instance.IsAchievementUnlocked(AchievementKeyName);

    private string Number => AchievementID.ToString("00", CultureInfo.InvariantCulture);

    public string GetLocalizedTitle() => LanguageManager.GetLocalized($"LKey_Achievement Title {Number}");

    public string GetLocalizedDescription() => LanguageManager.GetLocalized($"LKey_Achievement Description {Number}");

    public Sprite? GetUnlockedSprite() => SpritesManager_core.GetAchievementSprite(Number, locked: false);

    public Sprite? GetLockedSprite() => SpritesManager_core.GetAchievementSprite(Number, locked: true);
}

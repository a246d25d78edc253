/*
 * Loads the achievement definitions once and finds them by key or by index, while dates and
 * unlocked states are read from and written to GlobalPrefs_core. Unlocking by ID is turned into
 * unlocking by key, which refuses unknown or already unlocked achievements, stores the change and
 * then raises OnAchievementUnlocked. SetAchievement writes to the store without that event.
 */
namespace Core;

/// <summary>The achievements of the game, and the way to unlock them.</summary>
public sealed class AchievementController_core
{
    private const string DefinitionsPath = "Scriptables/Achievements/AchievementsCollection";

    public AchievementController_core()
    {
        // Without definitions the list is empty, so each lookup finds nothing instead of failing.
        AchievementsList = Resources.Data<Achievement_core[]>(DefinitionsPath) ?? [];
        // The ID must equal the index, since lookups by ID index the list. Titles, descriptions
        // and sprites are numbered by it too: ID 3 becomes "03". Reordering the definitions
        // therefore changes both.
        for (var id = 0; id < AchievementsList.Count; id++)
            AchievementsList[id].AchievementID = id;
    }

    public event Action<Achievement_core>? OnAchievementUnlocked;

    public IReadOnlyList<Achievement_core> AchievementsList { get; }

    /// <summary>
    /// Compares keys exactly; of two achievements with the same key the first one wins.
    /// </summary>
    public Achievement_core? GetAchievementByKeyName(string achievementKeyName) =>
        AchievementsList.FirstOrDefault(a => a.AchievementKeyName == achievementKeyName);

    /// <summary>
    /// IsStatBased keeps out achievements unlocked by an event, whose counter name is empty and
    /// would match an empty key.
    /// </summary>
    public List<Achievement_core> GetAchievementsBasedOnStatName(string statKeyName) =>
        [.. AchievementsList.Where(a => a.IsStatBased && a.RelatedStatKeyName == statKeyName)];

    public bool DoesAchievementWithIDExists(int achievementID) => achievementID >= 0 && achievementID < AchievementsList.Count;

    public bool DoesAchievementWithKeyExists(string achievementKeyName) => GetAchievementByKeyName(achievementKeyName) is not null;

    /// <summary>Empty for a number that no achievement has.</summary>
    public string GetAchievementKeyName(int achievementID)
    {
        // Gives null for a negative number as well as for one past the end.
        if (AchievementsList.ElementAtOrDefault(achievementID) is { } achievement)
            return achievement.AchievementKeyName;
        EngineLog.Write(LogKind.Warning, "Achievement with given ID does not exists!");
        return "";
    }

    /// <summary>-1 while it is locked.</summary>
    public long GetAchievementUnlockDate(string achievementKeyName) => GetAchievementByKeyName(achievementKeyName)?.UnlockDate ?? -1;

    /// <summary>
    /// The pattern fails on null too, so an unknown key counts as locked.
    /// </summary>
    public bool IsAchievementUnlockedInData(string achievementKeyName) =>
        GetAchievementByKeyName(achievementKeyName) is { IsUnlocked: true };

    /// <summary>
    /// An unknown ID ends here with false and no warning, because the check comes before
    /// FindOrWarn.
    /// </summary>
    public bool UnlockAchievementWithID(int achievementID) =>
        DoesAchievementWithIDExists(achievementID) && UnlockAchievementWithKeyName(AchievementsList[achievementID].AchievementKeyName);

    /// <summary>False when there is no such achievement or the player has it already.</summary>
    public bool UnlockAchievementWithKeyName(string achievementKeyName)
    {
        if (FindOrWarn(achievementKeyName) is not { } achievement)
            return false;

        if (achievement.IsUnlocked)
        {
            EngineLog.Write(LogKind.Warning, "Achievement already unlocked!");
            return false;
        }

        GlobalPrefs_core.Instance.UnlockAchievement(achievementKeyName);
        // Raised after the store is written, so that a listener who reads the achievement doesn't
        // come before the change.
        OnAchievementUnlocked?.Invoke(achievement);
        return true;
    }

    /// <summary>Writes either state and tells nobody. False when there is no such achievement.</summary>
    public bool SetAchievement(string achievementKeyName, bool unlocked, long unlockDate)
    {
        if (FindOrWarn(achievementKeyName) is null)
            return false;
        // When locking, the given date is ignored and -1 is stored, which AchievementStatus reads
        // as locked.
        GlobalPrefs_core.SetAchievement(achievementKeyName, unlocked ? unlockDate : -1);
        return true;
    }

    private Achievement_core? FindOrWarn(string achievementKeyName)
    {
        var achievement = GetAchievementByKeyName(achievementKeyName);
        if (achievement is null)
            EngineLog.Write(LogKind.Warning, "Achievement does not exist!");
        return achievement;
    }
}

namespace Core;

/// <summary>The achievements of the game, and the way to unlock them.</summary>
public sealed class AchievementController_core
{
    private const string DefinitionsPath = "Scriptables/Achievements/AchievementsCollection";

    public AchievementController_core()
    {
        AchievementsList = Resources.Data<Achievement_core[]>(DefinitionsPath) ?? [];
        for (var id = 0; id < AchievementsList.Count; id++)
            AchievementsList[id].AchievementID = id;
    }

    public event Action<Achievement_core>? OnAchievementUnlocked;

    public IReadOnlyList<Achievement_core> AchievementsList { get; }

    public Achievement_core? GetAchievementByKeyName(string achievementKeyName) =>
        AchievementsList.FirstOrDefault(a => a.KeyName == achievementKeyName);

    public bool DoesAchievementWithKeyExists(string achievementKeyName) => GetAchievementByKeyName(achievementKeyName) is not null;

    /// <summary>Empty for a number that no achievement has.</summary>
    public string GetAchievementKeyName(int achievementID)
    {
        if (AchievementsList.ElementAtOrDefault(achievementID) is { } achievement)
            return achievement.KeyName;
        EngineLog.Write(LogKind.Warning, "Achievement with given ID does not exists!");
        return "";
    }

    public bool IsAchievementUnlockedInData(string achievementKeyName) =>
        GetAchievementByKeyName(achievementKeyName) is { IsUnlocked: true };

    /// <summary>False when there is no such achievement or the player has it already.</summary>
    public bool UnlockAchievementWithKeyName(string achievementKeyName)
    {
        if (GetAchievementByKeyName(achievementKeyName) is not { } achievement)
        {
            EngineLog.Write(LogKind.Warning, "Achievement does not exist!");
            return false;
        }

        if (achievement.IsUnlocked)
        {
            EngineLog.Write(LogKind.Warning, "Achievement already unlocked!");
            return false;
        }

        achievement.Unlock();
        OnAchievementUnlocked?.Invoke(achievement);
        return true;
    }
}

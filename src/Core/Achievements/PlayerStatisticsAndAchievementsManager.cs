using Core;

namespace Orvane.Managers;

/// <summary>Statistics and achievements of the player: a counter that reaches a threshold unlocks its achievements.</summary>
public sealed class PlayerStatisticsAndAchievementsManager : Component
{
    private static PlayerStatisticsAndAchievementsManager? _instance;

    public event Action<Achievement_core>? OnAchievementUnlockedEvent;

    public static PlayerStatisticsAndAchievementsManager Instance =>
        SingleInstance.GetForWholeRun(ref _instance, nameof(PlayerStatisticsAndAchievementsManager));

    /// <summary>Ask this before leaving an event at the end of the program, so that no manager is made for it.</summary>
    public static bool IsPlayerStatisticsAndAchievementManagerInstanceActive => Objects.Exists(_instance);

    public StatisticsController_core StatisticsController { get; } = new();
    public AchievementController_core AchievementsController { get; } = new();

    protected override void Created()
    {
        StatisticsController.OnStatValueChanged += UnlockWhatIsReached;
        AchievementsController.OnAchievementUnlocked += achievement => OnAchievementUnlockedEvent?.Invoke(achievement);
    }

    private void UnlockWhatIsReached(string statKeyName)
    {
        foreach (var achievement in AchievementsController.GetAchievementsBasedOnStatName(statKeyName))
        {
            var result = StatisticsController.HasStatReachedCertainValue(statKeyName, achievement.UpperStatTreshold,
                StatisticsController.GetStatBaseValueType(statKeyName), EvaluatingCondition.EqualOrHigher);
            if (result == ConditionCheckResult.ConditionsFullfiled && !achievement.IsUnlocked)
                AchievementsController.UnlockAchievementWithKeyName(achievement.AchievementKeyName);
        }
    }
}

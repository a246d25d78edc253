using Orvane.Managers;

namespace Core.Tests;

public sealed class AchievementTests : ContentTest
{
    private readonly List<int> _unlocked = [];

    public AchievementTests()
    {
        Content.Add("Scriptables/Statistics/StatisticsCollection.json", """["WINS", "LOSSES"]""")
            .Add("Scriptables/Achievements/AchievementsCollection.json", """
                [{ "keyName": "FIRST" }, { "keyName": "TWO_WINS", "statKeyName": "WINS", "threshold": 2 }]
                """);
        PlayerStatisticsAndAchievementsManager.Instance.OnAchievementUnlockedEvent += a => _unlocked.Add(a.AchievementID);
    }

    private static StatisticsController_core Statistics => PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;
    private static AchievementController_core Achievements => PlayerStatisticsAndAchievementsManager.Instance.AchievementsController;

    [Fact]
    public void Counter_that_reaches_a_threshold_unlocks_its_achievement_once()
    {
        Assert.Equal(-1, Statistics.GetIntStatValue(0));
        Statistics.IncreaseStatValue("WINS", 1);
        Assert.Empty(_unlocked);
        Statistics.IncreaseStatValue("WINS", 1);
        Statistics.IncreaseStatValue("WINS", 1);
        Assert.Equal([1], _unlocked);
        Assert.Equal(3, Statistics.GetIntStatValue("WINS"));
        Assert.False(Statistics.IncreaseStatValue("LOSSES", 0));
        Assert.False(Statistics.IncreaseStatValue("UNKNOWN", 1));
    }

    [Fact]
    public void Achievement_is_unlocked_once_and_remembers_when()
    {
        ExpectFault("already unlocked", "does not exist");
        Assert.True(Achievements.UnlockAchievementWithKeyName("FIRST"));
        Assert.False(Achievements.UnlockAchievementWithKeyName("FIRST"));
        Assert.False(Achievements.UnlockAchievementWithKeyName("UNKNOWN"));
        Assert.Equal([0], _unlocked);
        Assert.InRange(GlobalConsts_core.GetTimeSpan(Achievements.AchievementsList[0].UnlockDate).TotalSeconds, 0, 60);
        Assert.False(Achievements.AchievementsList[1].IsUnlocked);
    }

    [Fact]
    public void Values_that_are_set_count_and_are_told_to_nobody()
    {
        Assert.True(Statistics.SetStatValue("WINS", 5));
        Assert.True(Achievements.SetAchievement("FIRST", unlocked: true, 1234));

        Assert.Empty(_unlocked);
        Assert.Equal(1234, Achievements.AchievementsList[0].UnlockDate);
        Assert.Equal(ConditionCheckResult.ConditionsFullfiled,
            Statistics.HasStatReachedCertainValue("WINS", 4, EvaluatingCondition.EqualOrHigher));
        Assert.Equal(ConditionCheckResult.ConditionsNotFullfiled,
            Statistics.HasStatReachedCertainValue("WINS", 4, EvaluatingCondition.ExactValue));

        Achievements.SetAchievement("FIRST", unlocked: false, 1234);
        Assert.False(Achievements.IsAchievementUnlockedInData("FIRST"));
    }

    [Fact]
    public void Values_changed_by_hand_do_not_count()
    {
        Statistics.IncreaseStatValue("WINS", 1);
        Prefs.Set("WINS", 1000);
        Assert.Equal(-1, Statistics.GetIntStatValue("WINS"));
        Statistics.IncreaseStatValue("WINS", 1);
        Assert.Equal(1, Statistics.GetIntStatValue("WINS"));
        Prefs.Set("FIRST_DATE", "1700000000000");
        Assert.False(Achievements.IsAchievementUnlockedInData("FIRST"));
    }
}

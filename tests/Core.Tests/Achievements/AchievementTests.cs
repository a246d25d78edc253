/*
 * Tests statistics and the achievements that hang on them, through the controllers of
 * PlayerStatisticsAndAchievementsManager. The constructor lays down two small collections as
 * content and then listens for unlocked achievements, so each test starts with three locked
 * achievements and an empty list. Raising a statistic can unlock the achievement related to it and
 * raise the event, while setting a value directly raises none. The last tests write to Prefs
 * themselves to show which stored records are accepted.
 */
using Orvane.Logic;
using Orvane.Managers;

namespace Core.Tests;

public sealed class AchievementTests : ContentTest
{
    /// <summary>
    /// The ids in the order in which the event told of them, so an achievement told twice would
    /// appear twice.
    /// </summary>
    private readonly List<int> _unlocked = [];

    public AchievementTests()
    {
        // Ids follow the order of the lists: WINS, LOSSES and HOURS are statistics 0, 1 and 2, and
        // FIRST, TWO_WINS and EVENING are achievements 0, 1 and 2. Moving an entry changes the
        // numbers that the tests use.
        Content.Add("Scriptables/Statistics/StatisticsCollection.json", """
                [{ "statKeyName": "WINS" }, { "statKeyName": "LOSSES" }, { "statKeyName": "HOURS", "valueBaseType": "Float" }]
                """)
            .Add("Scriptables/Achievements/AchievementsCollection.json", """
                [{ "achievementKeyName": "FIRST" },
                 { "achievementKeyName": "TWO_WINS", "relatedStatKeyName": "WINS", "upperStatTreshold": 2 },
                 { "achievementKeyName": "EVENING", "relatedStatKeyName": "HOURS", "upperStatTreshold": 1.5 }]
                """);
        PlayerStatisticsAndAchievementsManager.Instance.OnAchievementUnlockedEvent += a => _unlocked.Add(a.AchievementID);
    }

    private static StatisticsController_core Statistics => PlayerStatisticsAndAchievementsManager.Instance.StatisticsController;
    private static AchievementController_core Achievements => PlayerStatisticsAndAchievementsManager.Instance.AchievementsController;

    [Fact]
    public void Counter_that_reaches_a_threshold_unlocks_its_achievement_once()
    {
        // A statistic without a record reads as -1, yet counting starts from zero: three raises by
        // 1 give 3 below.
        Assert.Equal(-1, Statistics.GetIntStatValue(0));
        Statistics.IncreaseStatValue("WINS", 1);
        Assert.Empty(_unlocked);
        Statistics.IncreaseStatValue("WINS", 1);
        Statistics.IncreaseStatValue("WINS", 1);
        // The threshold is 2. The first raise stays below it, the second reaches it and unlocks id
        // 1, and the third goes past it without a second event.
        Assert.Equal([1], _unlocked);
        Assert.Equal(3, Statistics.GetIntStatValue("WINS"));
        Assert.False(Statistics.IncreaseStatValue("LOSSES", 0));
        Assert.False(Statistics.IncreaseStatValue("UNKNOWN", 1));
    }

    [Fact]
    public void Achievement_is_unlocked_once_and_remembers_when()
    {
        ExpectFault("already unlocked", "does not exist");
        Assert.True(Achievements.UnlockAchievementWithID(0));
        Assert.False(Achievements.UnlockAchievementWithID(3));
        Assert.False(Achievements.UnlockAchievementWithKeyName("FIRST"));
        Assert.False(Achievements.UnlockAchievementWithKeyName("UNKNOWN"));
        Assert.Equal([0], _unlocked);
        // The span counts from the unlock to now, so it must be under a minute for something
        // unlocked in this test.
        Assert.InRange(GlobalConsts_core.GetTimeSpan(Achievements.AchievementsList[0].UnlockDate).TotalSeconds, 0, 60);
        Assert.Equal(Achievement_core.AchievementStatusType.Locked, Achievements.AchievementsList[1].AchievementStatus);
        Assert.False(Achievements.DoesAchievementWithKeyExists("UNKNOWN"));
    }

    [Fact]
    public void Values_that_are_set_count_and_are_told_to_nobody()
    {
        Assert.True(Statistics.SetStatValue("WINS", 5));
        Assert.True(Achievements.SetAchievement("FIRST", unlocked: true, 1234));

        // WINS was set to 5, beyond the threshold of 2, and FIRST was set to unlocked, but neither
        // raised the event.
        Assert.Empty(_unlocked);
        Assert.Equal(1234, Achievements.GetAchievementUnlockDate("FIRST"));
        Assert.Equal(ConditionCheckResult.ConditionsFullfiled,
            Statistics.HasStatReachedCertainValue("WINS", 4, ValueBaseType_core.Int, EvaluatingCondition.EqualOrHigher));
        // The stored 5 satisfies "4 or higher" above but not "exactly 4".
        Assert.Equal(ConditionCheckResult.ConditionsNotFullfiled,
            Statistics.HasStatReachedCertainValue("WINS", 4, ValueBaseType_core.Int, EvaluatingCondition.ExactValue));

        Achievements.SetAchievement("FIRST", unlocked: false, 1234);
        Assert.False(Achievements.IsAchievementUnlockedInData("FIRST"));
    }

    [Fact]
    public void Each_counter_keeps_its_kind_of_number()
    {
        Statistics.IncreaseStatValue(2, 1.25f, ValueBaseType_core.Float);
        Assert.Empty(_unlocked);
        // 1.25 + 0.25 is exactly 1.5 in binary too, so the threshold is met without a rounding
        // error.
        Statistics.IncreaseStatValue(2, 0.25f, ValueBaseType_core.Float);
        Assert.Equal([2], _unlocked);
        // HOURS is declared as Float, so a raise as Int is refused and the value stays 1.5; read
        // as Int it gives -1, like a missing record.
        Assert.False(Statistics.IncreaseStatValue("HOURS", 1, ValueBaseType_core.Int));
        Assert.Equal((1.5f, -1), (Statistics.GetFloatStatValue(2), Statistics.GetIntStatValue(2)));

        GlobalPrefs_core.Instance.increaseAchievementCounterByValue(1, "LOSSES");
        // LOSSES holds whole numbers. 1 + 2.7 would be 3.7 and not equal 3.9, so the check passes
        // because both the raise and the compared value are turned into whole numbers.
        Statistics.IncreaseStatValue("LOSSES", 2.7f);
        Assert.Equal(ConditionCheckResult.ConditionsFullfiled,
            Statistics.HasStatReachedCertainValue(1, 3.9f, ValueBaseType_core.Int, EvaluatingCondition.ExactValue));
    }

    [Fact]
    public void Records_of_earlier_versions_still_count()
    {
        // A statistic is stored under its key, with a check text under the key plus "Check"; an
        // achievement has its text under the key and its date under the key plus "_DATE". These
        // texts are fixed here, so a change to how they are computed or named fails this test and
        // would cost players their records.
        Prefs.Set("WINS", 7);
        Prefs.Set("WINSCheck", "335f14af7638a99b148978b744139fb7");
        Prefs.Set("FIRST", "D55DE49DA9C86C3AB92BD14CF460E85F");
        Prefs.Set("FIRST_DATE", "1700000000000");

        Assert.Equal(7, Statistics.GetIntStatValue("WINS"));
        Assert.True(Achievements.IsAchievementUnlockedInData("FIRST"));
    }

    [Fact]
    public void Values_changed_by_hand_do_not_count()
    {
        Statistics.IncreaseStatValue("WINS", 1);
        // The check text still belongs to the value 1, so the 1000 reads as no record at all.
        Prefs.Set("WINS", 1000);
        Assert.Equal(-1, Statistics.GetIntStatValue("WINS"));
        Statistics.IncreaseStatValue("WINS", 1);
        // The rejected value is not built upon: the raise starts afresh and gives 1, not 1001 or
        // 2.
        Assert.Equal(1, Statistics.GetIntStatValue("WINS"));
        Prefs.Set("FIRST_DATE", "1700000000000");
        // A date without the text under FIRST itself does not make the achievement unlocked.
        Assert.False(Achievements.IsAchievementUnlockedInData("FIRST"));
    }
}

/*
 * Reads the collections of statistics and achievements and holds them against each other and
 * against the texts. The place of an entry in its array is its id, and both the statistic keys and
 * the achievement text keys contain that number. A collection that can't be read counts as empty
 * here, since the report has already noted the fault.
 */
using Core;

namespace Tools;

/// <summary>
/// Statistics and achievements are stored under keys of their own, depend on each other as they say, and have their texts.
/// </summary>
public sealed class AchievementCheck : IContentCheck
{
    private const string StatisticsFile = "Scriptables/Statistics/StatisticsCollection.json";
    private const string AchievementsFile = "Scriptables/Achievements/AchievementsCollection.json";

    public void Check(ContentReport report)
    {
        var definitions = report.Read(StatisticsFile, report.Content.ReadJson<StatisticStruct[]>) ?? [];
        var statistics = Array.ConvertAll(definitions, definition => definition.StatKeyName);
        var achievements = report.Read(AchievementsFile, report.Content.ReadJson<Achievement_core[]>) ?? [];
        // Both lists are joined before counting, so a statistic and an achievement that share one
        // key are caught too.
        foreach (var twice in statistics.Concat(achievements.Select(a => a.AchievementKeyName)).CountBy(key => key)
            .Where(key => key.Value > 1))
            report.Fault(AchievementsFile, twice.Key, "the key stands twice");
        // The key repeats the place in two digits: the entry at place 7 must start with "S_07_".
        // An entry inserted in the middle therefore puts the later ones at fault.
        for (var id = 0; id < statistics.Length; id++)
            if (!statistics[id].StartsWith($"S_{id:00}_"))
                report.Fault(StatisticsFile, statistics[id], $"it stands at place {id}");

        var texts = report.Texts;
        for (var id = 0; id < achievements.Length; id++)
        {
            var achievement = achievements[id];
            // A threshold of zero or less is refused as well as an unknown statistic; achievements
            // that aren't based on a statistic skip both tests.
            if (achievement.IsStatBased && (!statistics.Contains(achievement.RelatedStatKeyName) || achievement.UpperStatTreshold <= 0))
                report.Fault(AchievementsFile, achievement.AchievementKeyName, "no statistic can reach it");
            if (texts.Find($"LKey_Achievement Title {id:00}") is null || texts.Find($"LKey_Achievement Description {id:00}") is null)
                report.Fault(AchievementsFile, achievement.AchievementKeyName, "its title or description is missing");
        }
    }
}

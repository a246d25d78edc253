/*
 * Groups the achievements by whether they are unlocked and gives every group a heading and a grid
 * of three columns.
 */
namespace Client;

/// <summary>All achievements on one sheet: first those that the player has, then the others.</summary>
public static class AchievementsInfoView
{
    public static void SetupAchievementsInfoView(SceneObject page) => Ui.Sheet(page, sheet => Ui.Scroll(sheet, column =>
    {
        var achievements = PlayerStatisticsAndAchievementsManager.Instance.AchievementsController.AchievementsList;
        // True sorts above false, so descending order puts the unlocked first. A group without
        // members does not arise, and so leaves no empty heading.
        foreach (var section in achievements.GroupBy(achievement => achievement.IsUnlocked).OrderByDescending(section => section.Key))
        {
            Ui.SectionHead(column, section.Key ? "LKey_Unlocked" : "LKey_Locked");
            Ui.Grid(column, 3, new Vector2(564, 120), new Vector2(12), grid =>
            {
                foreach (var achievement in section)
                    AchievementContainerView.Build(grid, achievement, section.Key);
            });
        }
    }), padding: 26).Box(64, 128, 1792, 808);
}

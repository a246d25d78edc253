namespace Client;

/// <summary>All achievements on one sheet: first those that the player has, then the others.</summary>
public static class AchievementsInfoView
{
    public static void Build(SceneObject page) => Ui.Sheet(page, sheet => Ui.Scroll(sheet, column =>
    {
        var achievements = PlayerStatisticsAndAchievementsManager.Instance.AchievementsController.AchievementsList;
        foreach (var section in achievements.GroupBy(achievement => achievement.IsUnlocked).OrderByDescending(section => section.Key))
        {
            Ui.SectionHead(column, section.Key ? "LKey_Unlocked" : "LKey_Locked");
            Ui.Grid(column, 3, new Vector2(564, 120), new Vector2(12), grid =>
            {
                foreach (var achievement in section)
                    BuildEntry(grid, achievement, section.Key);
            });
        }
    }), padding: 26).Box(64, 128, 1792, 808);

    /// <summary>An entry takes the focus, so that the gamepad can leaf through the list.</summary>
    private static void BuildEntry(SceneObject grid, Achievement_core achievement, bool isUnlocked) =>
        SceneObject.New($"Achievement {achievement.AchievementID}", grid, row =>
        {
            row.Add<SelectableComponentUI>(focus => focus.selectableComponentGraphics = row.Add<FocusCorners>());
            Ui.Picture(row, "Ground", "plate", Theme.RowGround);
            if (isUnlocked)
                Ui.Picture(row, "Frame", "frame", Theme.Gold.WithAlpha(0.6f));
            Ui.Picture(row, "Medal", isUnlocked ? achievement.GetUnlockedSprite() : achievement.GetLockedSprite()).Box(12, 12, 96, 96);
            Ui.Text(row, achievement.GetLocalizedTitle(), isUnlocked ? TextStyle.SectionHead : TextStyle.Name).Box(124, 8, 426, 44);
            Ui.Text(row, achievement.GetLocalizedDescription(), TextStyle.Fact with { Align = Align.UpperLeft, Color = Theme.Quiet })
                .Box(124, 52, 426, 62);
        });
}

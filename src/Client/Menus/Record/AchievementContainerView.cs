/*
 * Draws one cell of the achievements' grid from the flag that the caller passes: an unlocked one
 * gets a gold frame, its unlocked medal and a stronger title style.
 */
namespace Client;

/// <summary>One achievement with its medal. It takes the focus, so that the gamepad can leaf through the list.</summary>
internal static class AchievementContainerView
{
    public static void Build(SceneObject grid, Achievement_core achievement, bool isUnlocked) =>
        SceneObject.New($"Achievement {achievement.AchievementID}", grid, row =>
        {
            row.Add<SelectableComponentUI>(focus => focus.selectableComponentGraphics = row.Add<FocusCorners>());
            Ui.Picture(row, "Ground", "plate", Theme.RowGround);
            if (isUnlocked)
                Ui.Picture(row, "Frame", "frame", Theme.Gold.WithAlpha(0.6f));
            // The boxes fit the grid's cell of 564 by 120: the medal ends at 108, the texts run
            // from 124 to 550.
            Ui.Picture(row, "Medal", isUnlocked ? achievement.GetUnlockedSprite() : achievement.GetLockedSprite()).Box(12, 12, 96, 96);
            Ui.Text(row, achievement.GetLocalizedTitle(), isUnlocked ? TextStyle.SectionHead : TextStyle.Name).Box(124, 8, 426, 44);
            Ui.Text(row, achievement.GetLocalizedDescription(), TextStyle.Fact with { Align = Align.UpperLeft, Color = Theme.Quiet })
                .Box(124, 52, 426, 62);
        });
}

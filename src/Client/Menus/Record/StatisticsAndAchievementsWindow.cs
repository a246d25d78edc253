/*
 * Shows one of two pages under a pair of tabs. A tab's click and every activation of the window
 * both go through Show, which removes the old page and builds the chosen one from current data.
 */
namespace Client;

/// <summary>The player's record: what he has played and won, and which achievements he has. Both are read anew at every opening.</summary>
public sealed class StatisticsAndAchievementsWindow : MainMenuWindowTemplate_core
{
    private SceneObject _content = null!;
    /// <summary>
    /// Outlives a closing, so the window opens again on the tab last shown.
    /// </summary>
    private bool _showsAchievements;

    public static StatisticsAndAchievementsWindow Build(SceneObject parent) =>
        Ui.MenuWindow<StatisticsAndAchievementsWindow>(parent, "LKey_Your Record", (window, page) =>
        {
            page.Add<WindowSky>(sky => sky.Brightness = 0.6f);
            Ui.Tabs(page, ["LKey_Statistics", "LKey_Achievements"], tab => window.Show(achievements: tab == 1), width: 256).At(960, 64);
            window._content = Ui.Area(page, "Content");
        });

    protected override void BecameActive()
    {
        Show(_showsAchievements);
        base.BecameActive();
    }

    private void Show(bool achievements)
    {
        _showsAchievements = achievements;
        // The children are copied to a list first, since destroying them may change the collection
        // during the loop.
        foreach (var old in _content.Children.ToList())
            Objects.Destroy(old.Hidden());
        Ui.Area(_content, "Tab",
            achievements ? AchievementsInfoView.SetupAchievementsInfoView : StatisticsInfoView.SetupStatisticsInfoView);
    }
}

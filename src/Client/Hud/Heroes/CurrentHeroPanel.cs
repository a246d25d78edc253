namespace Client;

/// <summary>The local player's panel in the lower left corner, with his hero's large portrait.</summary>
public sealed class CurrentHeroPanel : SingleHeroPanel
{
    private const float FadeTime = 0.4f, PartnersTurnAlpha = 0.45f;

    /// <param name="parent">As large as the screen.</param>
    /// <param name="actions">They stand beside the confirm button, and stay there when the panel slides away.</param>
    /// <param name="views">Where it finds the flights of cards.</param>
    public static CurrentHeroPanel Build(SceneObject parent, ActionIndicatorsController actions, ViewControllersManager views) =>
        LowerCorner.Build(parent, "Own Panel", HudUi.BottomLeft).Add<CurrentHeroPanel>(panel =>
        {
            panel.actionBar = actions;
            panel.Hold(HeroPanelBarController.BuildOwn(panel.Object), views);
        });

    /// <summary>The hero stands back while his partner has the turn.</summary>
    public void FadeOutHeroAvatar(bool visible)
    {
        var face = HeroPanelBarController.Portrait.Face;
        Tweens.KillAll(face);
        Tweens.Alpha(face, visible ? 1 : PartnersTurnAlpha, FadeTime).Ease(Ease.Linear);
    }
}

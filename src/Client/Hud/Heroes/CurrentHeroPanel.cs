namespace Client;

/// <summary>The local player's panel in the lower left corner, with his hero's large portrait.</summary>
public sealed class CurrentHeroPanel : SingleHeroPanel
{
    private LivingPortrait Portrait => HeroPanelBarController.Portrait.Living!;

    /// <param name="parent">As large as the screen.</param>
    /// <param name="actions">They stand beside the confirm button, and stay there when the panel slides away.</param>
    /// <param name="views">Where it finds the flights of cards.</param>
    public static CurrentHeroPanel Build(SceneObject parent, ActionIndicatorsController actions, ViewControllersManager views) =>
        LowerCorner.Build(parent, "Own Panel", HudUi.BottomLeft).Add<CurrentHeroPanel>(panel =>
        {
            panel._actionBar = actions;
            panel.Hold(HeroPanelBarController.BuildOwn(panel.Object), views);
        });

    /// <summary>The hero is seen only dimly while his partner has the turn.</summary>
    public void FadeOutHeroAvatar(bool visible) => Portrait.FadeTo(visible);

    /// <summary>The hero flinches when he is hurt.</summary>
    internal void ShowHurt(FighterController hurt)
    {
        if (hurt.FighterType == FighterType.Hero && hurt.FighterModel.fighterID.PlayerID == player?.Id)
            Portrait.PlayHurt();
    }

    /// <summary>The hero makes a gesture when his ability is announced.</summary>
    internal void ShowAbility(PlayerCharacterType hero)
    {
        if (hero == player?.PlayerCharacterType)
            Portrait.PlayAbility();
    }
}

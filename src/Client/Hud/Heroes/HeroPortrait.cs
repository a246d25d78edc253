namespace Client;

/// <summary>A hero's portrait in a panel, with rays while he has the turn.</summary>
internal sealed class HeroPortrait : Component
{
    private Portrait _portrait = null!;
    private OpacityGroup _rays = null!;

    /// <summary>Only the player's own hero has one.</summary>
    public LivingPortrait? Living { get; private set; }

    public static HeroPortrait Build(SceneObject parent, float size, bool lives = false) =>
        SceneObject.New<HeroPortrait>("Hero", parent, view =>
        {
            view._rays = HudUi.Group(view.Object, "Turn").FadedOut();
            HudUi.Rays(view._rays.Object, 1.55f * size, HudUi.Gold);
            view._portrait = Ui.Portrait(view.Object, size);
            if (lives)
                view.Living = LivingPortrait.Build(view._portrait.Picture);
        });

    /// <summary>The ring is that of his pieces on the board.</summary>
    public void Setup(PlayerCharacterType hero, bool isFoe)
    {
        var poses = Living is null ? null : SpritesManager.GetPoses(hero);
        _portrait.Show(poses?.Ground ?? SpritesManager.GetHeroRegularAvatarSprite(hero, HeroSelectionType.NoType),
            Sides.ColorOf(isFoe));
        if (poses is not null)
            Living!.Setup(poses);
    }

    /// <summary>Lays the rays below everything else in the parent, so that they cross no text.</summary>
    public void SendRaysBack()
    {
        _rays.Object.SetParent(Object.Parent, keepWorld: false);
        _rays.Rect!.CopyFrom(Rect!);
        _rays.Object.ToFirst();
    }

    public void SetTurn(bool hasTurn) => _rays.FadeActive(hasTurn, Theme.Move);
}

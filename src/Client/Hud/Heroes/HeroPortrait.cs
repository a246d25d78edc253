namespace Client;

/// <summary>A hero's portrait in a panel, with rays while he has the turn.</summary>
internal sealed class HeroPortrait : Component
{
    private Portrait _portrait = null!;
    private Image _shade = null!;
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
            view._shade = Ui.Picture(view._portrait.Object, "Fallen", "disc-large", Theme.Ink.WithAlpha(0.7f))
                .Pin(width: size * 0.9f, height: size * 0.9f).Hidden();
        });

    /// <summary>The ring is that of his pieces on the board.</summary>
    public void Setup(PlayerCharacterType hero, bool isFoe)
    {
        var poses = Living is null ? null : SpritesManager.GetPoses(hero);
        _portrait.Show(poses?.Ground ?? SpritesManager.GetPlayedHeroAvatarSprite(hero),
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

    /// <summary>A defeated hero lies in the dark.</summary>
    public void SetFallen(bool isFallen) => _shade.Object.SetActive(isFallen);

    public void SetTurn(bool hasTurn) => _rays.FadeActive(hasTurn, Theme.Move);
}

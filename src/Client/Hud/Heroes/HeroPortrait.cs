namespace Client;

/// <summary>A hero's portrait in a panel, with rays while he has the turn.</summary>
internal sealed class HeroPortrait : Component
{
    private Portrait _portrait = null!;
    private OpacityGroup _rays = null!;

    public Image Face => _portrait.Picture;

    public static HeroPortrait Build(SceneObject parent, float size) => SceneObject.New<HeroPortrait>("Hero", parent, view =>
    {
        view._rays = HudUi.Group(view.Object, "Turn").FadedOut();
        HudUi.Rays(view._rays.Object, 1.55f * size, HudUi.Gold);
        view._portrait = Ui.Portrait(view.Object, size);
    });

    public void Setup(PlayerCharacterType hero) =>
        _portrait.Show(SpritesManager.GetHeroRegularAvatarSprite(hero, HeroSelectionType.NoType), Colors.GetHeroColor(hero));

    /// <summary>Lays the rays below everything else in the parent, so that they cross no text.</summary>
    public void SendRaysBack()
    {
        _rays.Object.SetParent(Object.Parent, keepWorld: false);
        _rays.Rect!.CopyFrom(Rect!);
        _rays.Object.ToFirst();
    }

    public void SetTurn(bool hasTurn) => _rays.FadeActive(hasTurn, Theme.Move);
}

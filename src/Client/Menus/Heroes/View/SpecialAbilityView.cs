namespace Client;

/// <summary>The sign of a hero's special ability, and its text at the right.</summary>
public sealed class SpecialAbilityView : Component
{
    private Image _icon = null!;
    private Label _description = null!;

    public static SpecialAbilityView Build(SceneObject parent, float iconSize, Align align) =>
        SceneObject.New<SpecialAbilityView>("Ability", parent, view =>
        {
            view._icon = Ui.Picture(view.Object, "Icon", null).Box(0, 4, iconSize, iconSize);
            view._description =
                Ui.IconText(view.Object, "", TextStyle.Body with { Align = align }).Named("Text").Pin(iconSize + 20, 0, 0, 0);
        });

    public void SetupAbilityView(PlayerCharacterType hero)
    {
        _icon.Sprite = SpritesManager.GetHeroAbilitySprite(hero, active: false);
        _description.Say(MenuLook.AbilityKey(hero));
    }
}

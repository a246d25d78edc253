namespace Client;

/// <summary>The sign of a hero's ability.</summary>
public sealed class HeroSpecialAbilityIcon : Component
{
    public static HeroSpecialAbilityIcon Build(SceneObject parent, float size) =>
        SceneObject.New<HeroSpecialAbilityIcon>("Ability", parent, icon => icon.Rect!.SizeDelta = new Vector2(size));
    public void Setup(Player? player) { }
    public void Setup(PlayerCharacterType hero, bool active) { }
    public void ForceSetPlayerAbilityIconWithAnimation(Sprite? sprite, PlayerCharacterType hero) { }
    public void SetKingsArthurSpecialAbilityIconIfNeeded(Player? player, bool forceShow) { }
    public void StartBeowulfRageAnimation(Player? player) { }
}

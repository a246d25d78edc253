namespace Client;

/// <summary>Names and counts of a player.</summary>
public sealed class HeroPanelBarController : Component
{
    public void ForceSetPlayerAbilityIconWithAnimation(Sprite? sprite, PlayerCharacterType hero) { }
    public void ForceShowKingsArthursSpecialAbilityIcon() { }
}

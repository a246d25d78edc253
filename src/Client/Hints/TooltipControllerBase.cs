namespace Client;

/// <summary>What stands beside a hint.</summary>
public abstract class TooltipControllerBase : Component
{
    public void ShowCharacerAbilityIcon(PlayerCharacterType hero, bool visible, bool active) { }
    public void ShowCharacerAbilityIconWithAnimation(PlayerCharacterType hero, bool active, Vector3 from, Vector2 size) { }
    public void ShowWaitAnimation() { }

    /// <summary>Puts the places of the ability icon and of the hourglass into a row, before its text.</summary>
    protected void BuildSigns(SceneObject row) { }

    protected void HideSigns() { }
}

namespace Client;

/// <summary>The panel of the local player.</summary>
public sealed class CurrentHeroPanel : SingleHeroPanel
{
    public void FadeOutHeroAvatar(bool visible) { }
}

namespace Client;

/// <summary>The panels of all players.</summary>
public sealed class HeroesPanelController : Component
{
    public bool IsVisible { get; private set; } = true;
    public bool IsAnimating { get; private set; }
    public CurrentHeroPanel CurrentHeroPanel { get; } = new();
    public SingleHeroPanel EnemyHeroPanel { get; } = new();
    public SingleHeroPanel? GetHeroPanelOfPlayer(int playerId) => null;
    public void Refresh() { }
    public void Show(bool animated) { }
    public void Hide(bool animated) { }
    public void ShrinkOnSmallScreenInFight() { }
    public void ExpandOnSmallScreenAfterFight() { }
    public void KillAllCoroutines() { }
}

namespace Client;

/// <summary>The panel of one player.</summary>
public class SingleHeroPanel : Component
{
    public HeroPanelBarController HeroPanelBarController { get; } = new();
    public CardView? GetCardViewOfId(CardID card) => null;
    public void AnimatePlayCard(CardID card, bool showCard, Action? done) => done?.Invoke();
    public void AnimateToDiscard(CardID card, Action? next, Action? done) => done?.Invoke();
    public void AnimateRangeChange(Player player) { }
}

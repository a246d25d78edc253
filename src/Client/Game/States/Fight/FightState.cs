namespace Client;

/// <summary>A question for which the fight window is the main view. The window stays from one such state to the next.</summary>
public abstract class FightState : GameplayControllerState
{
    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? FightWindow : null;

    protected override void onEnter() => AllowPuttingFightAside();

    /// <summary>Opens the window on the revealed cards.</summary>
    protected void ShowRevealedFight(bool animated = false)
    {
        refreshFightViewsAfterCardsRevealed(animated);
        MarkOnlyFighters();
        CenterCameraOnFighters(true);
        HintBar.FightTooltipController.RefreshFightPhase(null);
        refreshCardEffectsHoverAvailability();
        Hide(Bar);
        Show(FightWindow);
    }
}

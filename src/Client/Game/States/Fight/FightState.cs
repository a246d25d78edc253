namespace Client;

/// <summary>A question for which the fight window is the main view. The window stays from one such state to the next.</summary>
public abstract class FightState : GameplayControllerState
{
    public override ViewController? WhichViewControllerShouldBeActiveNow() => IsDuringFight ? FightWindow : null;

    protected override void OnEnter() => AllowPuttingFightAside();

    /// <summary>Opens the window on the revealed cards.</summary>
    protected void ShowRevealedFight(bool animated = false)
    {
        RefreshFightViewsAfterCardsRevealed(animated);
        MarkOnlyFighters();
        CenterCameraOnFighters(true);
        HintBar.FightTooltipController.RefreshFightPhase(null);
        RefreshCardEffectsHoverAvailability();
        Hide(Bar);
        Show(FightWindow);
    }
}

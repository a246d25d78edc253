namespace Client;

/// <summary>The hint bar.</summary>
public sealed class UpperTooltipsController : TooltipControllerBase
{
    public ReplayAnimationController ReplayAnimationController { get; } = SceneObject.New<ReplayAnimationController>("Replay");
    public FightTooltipController FightTooltipController { get; } = FightTooltipController.Build(Ui.Canvas("Strip", 40, _ => { }));
    public string GetText() => "";
    public void SetupTooltip(string? text, int playerId, bool animated) { }
    public void SetupTooltipDelayed(string? text, float delay, int playerId) { }
    public void SetupTooltipUsingEAD(ExpectedActionData_core? action, bool iconVisible) { }
    public void Hide() { }
    public void ForceHideAndRestart() { }
    public void RefreshTooltipMode(Action? done) => done?.Invoke();
    public void SetPositionForReplayAnimationWindow(Component? fightWindow = null) { }
}

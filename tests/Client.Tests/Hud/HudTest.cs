namespace Client.Tests.Hud;

/// <summary>A game screen, and the few words in which its tests speak.</summary>
public abstract class HudTest : ClientFixture
{
    protected static ViewControllersManager Views => GameplayHelper.Instance!.Views!;
    protected static GameModel Game => GameplayHelper.Instance!.GameModel;
    protected static PlayersPanelRightButtonsContent Buttons => Views.PlayersPanelController.PlayersPanelButtonContent;

    protected static void Pass(float seconds) => EngineHost.Step((int)MathF.Ceiling(seconds * 60));

    protected static void Click(Component control) => ScriptedInput.Click(control.Object);

    /// <summary>The real game, from a moment at which it asks the person.</summary>
    protected static void PlayOnFrom(GameMoment moment)
    {
        Scenes.Register("moment", () => StillGame.PlayOnFrom(moment));
        Open("moment");
        UntilAsked();
    }

    protected static void UntilAsked()
    {
        EngineHost.Step(2);
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForPlayer == true);
        Pass(0.6f);
    }
}

namespace Client.Tests.Online;

/// <summary>The player can do nothing until somebody at another device goes on, which may take days.</summary>
public sealed class WaitingTests : ClientFixture
{
    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;
    private static ViewControllersManager Views => Controller.viewControllersManager;

    [Theory]
    [InlineData("online game result", "Combat")]
    [InlineData("online game result of a friend", "Combat")]
    [InlineData("online game choice after combat", "Combat")]
    [InlineData("online game attack of a friend", "Combat")]
    public void He_looks_at_the_board_and_at_a_deck_and_comes_back_to_the_fight(string scene, string bar)
    {
        Open(scene);
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForOtherDevice == true);
        var fight = Views.FightPhaseWindowController;
        Use("View board");
        Until(() => fight.State == ViewState.CLOSED && SceneQuery.WithText(bar) is not null);

        EngineHost.Step(60);
        var height = Views.CameraController.Place.Position.Y;
        ScriptedInput.MoveTo(new Vector2(640, 400));
        ScriptedInput.Wheel(3);
        EngineHost.Step(60);
        Assert.NotEqual(height, Views.CameraController.Place.Position.Y);

        ScriptedInput.Click(Views.HeroesPanelController.EnemyHeroPanel.HeroPanelBarController.DeckButton.Object);
        Until(() => Views.InfoAboutHeroWindow is { State: ViewState.OPENED, IsAnimating: false });
        ScriptedInput.Click(Views.InfoAboutHeroWindow.view!.closeButton!.Object);
        Use(bar);
        Until(() => fight is { State: ViewState.OPENED, IsAnimating: false } && SceneQuery.WithText("View board") is not null);
    }

    private void Use(string caption)
    {
        Until(() => SceneQuery.WithText(caption) is { Parent: { } button } && SceneQuery.CanClick(button));
        ScriptedInput.Click(SceneQuery.WithText(caption)!.Parent!);
    }
}

/*
 * Checks what a player can still do while a fight waits for an answer from another device. Both
 * tests open a prepared scene, wait until the controller says that it is waiting, and leave the
 * fight with "View board". One then tries the camera and the enemy's deck and returns with the
 * "Combat" button; the other returns with the back command of a mouse, a keyboard or a gamepad.
 * Use does the clicking by caption, and Until lets frames pass until a window has settled.
 */
namespace Client.Tests.Online;

/// <summary>The player can do nothing until somebody at another device goes on, which may take days.</summary>
public sealed class WaitingTests : ClientFixture
{
    private const string Bar = "Combat";

    /// <summary>
    /// Looked up at every use and taken as present, so a test has to wait for the scene first, with
    /// the null-tolerant check that follows Open.
    /// </summary>
    private static GameplayController Controller => GameplayHelper.Instance!.Controller!;
    private static ViewControllersManager Views => Controller.viewControllersManager;

    [Theory]
    [InlineData("online game result")]
    [InlineData("online game result of a friend")]
    [InlineData("online game choice after combat")]
    [InlineData("online game attack of a friend")]
    public void He_looks_at_the_board_and_at_a_deck_and_comes_back_to_the_fight(string scene)
    {
        Open(scene);
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForOtherDevice == true);
        var fight = Views.FightPhaseWindowController;
        // A WinnerID of -1 means an undecided fight. For a decided one the summary is put up at
        // once, without animation or close button, before the state is decided again.
        if (Controller.gameModel.CurrentFightInfo is { WinnerID: not -1 } decided)
        {
            // Who was there when the fight was decided has its result before him, also while somebody still owes a choice.
            fight.CombatSummaryView.ShowWinnerOf(decided, animateAll: false);
            fight.CombatSummaryView.SetCloseButtonVisible(false);
            Controller.decideCurrentState();
        }

        Use("View board");
        Until(() => fight.State == ViewState.CLOSED && SceneQuery.WithText(Bar) is not null);

        EngineHost.Step(60);
        // Looking at the board must not let him confirm anything, while the camera below still has
        // to obey the wheel.
        Assert.False(Views.PlayersPanelController.PlayersPanelButtonContent.ConfirmButton.CustomInteractable);
        var height = Views.CameraController.Place.Position.Y;
        ScriptedInput.MoveTo(new Vector2(640, 400));
        ScriptedInput.Wheel(3);
        EngineHost.Step(60);
        Assert.NotEqual(height, Views.CameraController.Place.Position.Y);

        ScriptedInput.Click(Views.HeroesPanelController.EnemyHeroPanel.HeroPanelBarController.DeckButton.Object);
        Until(() => Views.InfoAboutHeroWindow is { State: ViewState.OPENED, IsAnimating: false });
        ScriptedInput.Click(Views.InfoAboutHeroWindow.view!.closeButton!.Object);
        Use(Bar);
        Until(() => fight is { State: ViewState.OPENED, IsAnimating: false } && SceneQuery.WithText("View board") is not null);
    }

    [Theory]
    [InlineData("mouse")]
    [InlineData("gamepad")]
    [InlineData("keyboard")]
    public void Back_brings_the_fight_back(string device)
    {
        Open("online game attack of a friend");
        Until(() => GameplayHelper.Instance?.Controller?.IsWaitingForOtherDevice == true);
        var fight = Views.FightPhaseWindowController;
        Use("View board");
        Until(() => fight.State == ViewState.CLOSED && SceneQuery.WithText(Bar) is not null);
        EngineHost.Step(60);
        var back = Views.PlayersPanelController.PlayersPanelLeftContent.BackButton;
        Assert.True(back.CustomInteractable);
        if (device == "mouse")
            ScriptedInput.Click(back.Object);
        else if (device == "keyboard")
            ScriptedInput.Key(Key.Backspace);
        else
            ScriptedInput.Pad(PadButton.LeftStick);
        // The gamepad takes two presses, LeftStick and then B, where the mouse and the keyboard
        // need one.
        if (device == "gamepad")
            ScriptedInput.Pad(PadButton.B);
        Until(() => fight is { State: ViewState.OPENED, IsAnimating: false });
    }

    private void Use(string caption)
    {
        // The caption is only the text; its parent is the button. Waiting until that can be
        // clicked keeps the click from being lost on a button that is still covered or moving.
        Until(() => SceneQuery.WithText(caption) is { Parent: { } button } && SceneQuery.CanClick(button));
        ScriptedInput.Click(SceneQuery.WithText(caption)!.Parent!);
    }
}

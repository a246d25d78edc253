/*
 * Builds a defeat screen whose two buttons only raise events; ConfirmSurrenderOrSpectateState
 * shows the window, names the hero and decides what each click leads to.
 */
namespace Client;

/// <summary>A player is out while his partner plays on: he may give up, or watch.</summary>
public sealed class Defeat2vs2Window : ViewController
{
    private ScoringScreenVariant _screenVariant = null!;

    public event Action? OnSurrenderClicked, OnContinueClicked;

    public static Defeat2vs2Window Build(SceneObject canvas) => Ui.Window<Defeat2vs2Window>(canvas, (window, body) =>
    {
        window.view!.ClosedScale = 1;
        window._screenVariant = ScoringScreenVariant.Build(body, row =>
        {
            Ui.Button(row, "LKey_Surrender Button", icon: "exit-door", clicked: window.surrender, style: TextStyle.WindowTitle)
                .Size(height: 64).MinWidth(320);
            window.defaultSelectable = Ui.Button(row, "LKey_Spectate Button", ButtonKind.Main, "eye-target", window.continueToSpectateGame,
                TextStyle.WindowTitle).MinWidth(320).Focus();
            Ui.Text(row, "LKey_Partner Plays On", TextStyle.Hint).Pin(y: 76, width: 900, height: 40);
        });
    }, shade: 0);

    /// <summary>
    /// The shared screen takes a list of heroes, so the one who is out goes in as a list of one.
    /// </summary>
    public void SetupDefeat2vs2Screen(PlayerCharacterType playerCharacterType) =>
        _screenVariant.SetupScoringScreen([playerCharacterType], FinalScreenWindow.GameResult.Defeat);

    /// <summary>
    /// Ends nothing by itself: the listening state asks for confirmation first, and without a
    /// listener the click has no effect.
    /// </summary>
    public void surrender() => OnSurrenderClicked?.Invoke();

    public void continueToSpectateGame() => OnContinueClicked?.Invoke();

    /// <summary>
    /// Nothing to redraw here, as the hero is set through SetupDefeat2vs2Screen.
    /// </summary>
    public override void Refresh(bool animating = true) { }
}

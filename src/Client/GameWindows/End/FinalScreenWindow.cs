#pragma warning disable CS0067
namespace Client;

/// <summary>The end of a game.</summary>
public sealed class FinalScreenWindow : ViewController
{
    public event Action? OnExitToMenuClicked;
    public enum GameResult { Invalid, Victory, Defeat }
    public void SetupFinalScreen(IReadOnlyList<PlayerCharacterType>? heroes, GameResult gameResult, bool isOnlineGame,
        bool tutorialGame)
    { }
    public override void Refresh(bool animating = true) { }
}

#pragma warning disable CS0067
namespace Client;

/// <summary>Surrender or watch.</summary>
public sealed class Defeat2vs2Window : ViewController
{
    public event Action? OnSurrenderClicked;
    public event Action? OnContinueClicked;
    public void SetupDefeat2vs2Screen(PlayerCharacterType hero) { }
    public override void Refresh(bool animating = true) { }
}

namespace Client;

/// <summary>Hides all dialogs and arrows while the player looks through cards in a window that the lesson has not opened.</summary>
internal sealed class GuideCurtain : Component
{
    private OpacityGroup _guides = null!;
    private ViewController _window = null!;

    public static void AddTo(SceneObject guides, ViewController window) => guides.Add<GuideCurtain>(curtain =>
    {
        curtain._guides = guides.Add<OpacityGroup>();
        curtain._window = window;
    });

    protected override void EveryFrame()
    {
        var areShown = _window.State != ViewState.OPENED || GameModel.Instance?.GetFirstExpected() is TutorialCloseHeroInfoEAD;
        _guides.BlocksPointer = areShown;
        _guides.Alpha = Math.Clamp(_guides.Alpha + (areShown ? Time.Delta : -Time.Delta) / Theme.Move, 0, 1);
    }
}

/*
 * Setup builds one view for each fighter, and ShowTooltip finds a view by its FighterController,
 * so nothing can be shown before Setup has run. A view's click event and the board's click event
 * both end in Hide. Hide deactivates the bubble's object at once, without a fade.
 */
namespace Client;

/// <summary>The speech bubbles beside the figures. A click anywhere on the board closes them all, a press on one that one.</summary>
public sealed class FighterTooltipController : Component
{
    private readonly List<FighterTooltipView> _fighterTooltips = [];
    private BoardController? _board;

    public static FighterTooltipController Build(SceneObject canvas) =>
        SceneObject.New<FighterTooltipController>("Fighter Tooltips", canvas, tooltips => tooltips.Rect!.Stretch());

    public void Setup(IEnumerable<FighterController> fighters, PerspectiveCameraController camera, ViewControllersManager views)
    {
        _fighterTooltips.ForEach(old => Objects.Destroy(old.Object));
        _fighterTooltips.Clear();
        _fighterTooltips.AddRange(fighters.Select(fighter => FighterTooltipView.Build(Object, fighter, camera.MainCamera)));
        _fighterTooltips.ForEach(tooltip => tooltip.OnTooltipClicked += Hide);
        // The handler leaves the old board before the new one gets it; otherwise a second Setup
        // would leave it attached twice or to a former board.
        _board?.OnBoardClicked -= ClearAllTooltips;
        _board = views.BoardController;
        _board.OnBoardClicked += ClearAllTooltips;
    }

    public void ShowTooltip(FighterController? fighter, string? text)
    {
        // A null text leaves the bubble as it is.
        if (text is not null)
            _fighterTooltips.Find(tooltip => tooltip.FighterController == fighter)?.Activate(text);
    }

    public void ClearAllTooltips() => _fighterTooltips.ForEach(Hide);

    private static void Hide(FighterTooltipView tooltip) => tooltip.Object.SetActive(false);
}

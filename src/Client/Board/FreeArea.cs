namespace Client;

/// <summary>
/// The part of the screen on which no view rests. The camera fits the board into it, so that no space lies under the hand.
/// </summary>
public sealed class FreeArea : Component
{
    private const float Side = 16, Top = 84, BusyTop = 140, CrowdedTop = 220, Bottom = 204, BottomWithBar = 268, Narrow = 1600;

    /// <summary>None where the board is shown alone.</summary>
    public ViewControllersManager? Views { get; set; }

    public static FreeArea Build() => Ui.GameCanvas("Free Area Canvas", CanvasOrder.Vignettes, area =>
        SceneObject.New<FreeArea>("Free Area", area, free => free.Rect!.Stretch(Side, Bottom, Side, Top))).GetInChildren<FreeArea>()!;

    protected override void AfterUpdates()
    {
        if (Views is not { } views)
            return;
        var playedCard = views.PlayerCardsPanel.PlayedCardWidth;
        var isNarrow = Object.Parent!.Rect!.Size.X < Narrow;
        var areFour = GameModel.Instance?.Players.Count > 2;
        var isBusy = areFour || isNarrow || playedCard > 0 || views.UpperTooltipsController.FightTooltipController.IsOpen;
        var top = areFour && isNarrow ? CrowdedTop : isBusy ? BusyTop : Top;
        var hasBar = views.MaximizeOtherWindow.State == ViewState.OPENED || views.OverviewAndSelectCardsWindow.IsBarShown;
        var bottom = hasBar ? BottomWithBar : Bottom;
        Rect!.OffsetMin = new Vector2(playedCard > 0 ? playedCard + 2 * Side : Side, bottom);
        Rect.OffsetMax = new Vector2(-Side, -top);
    }
}

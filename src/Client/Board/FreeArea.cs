namespace Client;

/// <summary>
/// The part of the screen on which no view rests. The camera fits the board into it, so that no space lies under the hand.
/// </summary>
public sealed class FreeArea : Component
{
    private const float Side = 16, Top = 84, BusyTop = 140, Bottom = 204, BottomWithBar = 268, Narrow = 1600;

    private bool _areFour;

    /// <summary>None where the board is shown alone.</summary>
    public ViewControllersManager? Views { get; set; }

    public static FreeArea Build() => Ui.GameCanvas("Free Area Canvas", CanvasOrder.Vignettes, area =>
        SceneObject.New<FreeArea>("Free Area", area, free => free.Rect!.Stretch(Side, Bottom, Side, Top))).GetInChildren<FreeArea>()!;

    /// <summary>All that the upper panels ever cover, in pixels, so that the board stands still while they open and close.</summary>
    public IReadOnlyList<Box> GetOverhangs()
    {
        if (Views is null)
            return [];
        var unit = Place.WorldScale.X;
        var (left, right) = HeroesPanelController.GetReach(_areFour);
        return
        [
            .. left.Select(reach => Box.Between(0, Screen.Height - reach.Y * unit, reach.X * unit, Screen.Height)),
            .. right.Select(reach =>
                Box.Between(Screen.Width - reach.X * unit, Screen.Height - reach.Y * unit, Screen.Width, Screen.Height)),
        ];
    }

    protected override void AfterUpdates()
    {
        if (Views is not { } views)
            return;
        var playedCard = views.PlayerCardsPanel.PlayedCardWidth;
        var isNarrow = Object.Parent!.Rect!.Size.X < Narrow;
        _areFour = GameModel.Instance?.Players.Count > 2;
        var isBusy = _areFour || isNarrow || playedCard > 0 || views.UpperTooltipsController.FightTooltipController.IsOpen;
        var top = isBusy ? BusyTop : Top;
        var hasBar = views.MaximizeOtherWindow.State != ViewState.CLOSED || views.OverviewAndSelectCardsWindow.IsBarShown;
        var bottom = hasBar ? BottomWithBar : Bottom;
        Rect!.OffsetMin = new Vector2(playedCard > 0 ? playedCard + 2 * Side : Side, bottom);
        Rect.OffsetMax = new Vector2(-Side, -top);
    }
}

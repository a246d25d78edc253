namespace Client;

// A night band across the screen, and the bar that stands for it while it is put aside.
public sealed partial class OverviewAndSelectCardsWindow
{
    private const float BandHeight = 580, BandRise = 88, RowMargin = 48, RowHeight = 360;

    private PlayerCardsPanel playerCardsPanel = null!;
    private PlayerCardsScroll standardCardsScroll = null!;
    private bool _showsSources;

    public static OverviewAndSelectCardsWindow Build(SceneObject canvas, PlayerCardsPanel hand) =>
        SceneObject.New<OverviewAndSelectCardsWindow>("Cards Window", canvas, window =>
        {
            window.Rect!.Stretch();
            window.playerCardsPanel = hand;
            var band = Ui.Picture(window.Object, "Band", "", Theme.Night).Object;
            band.Rect!.AnchorMin = new Vector2(0, 0.5f);
            band.Rect.AnchorMax = new Vector2(1, 0.5f);
            band.Rect.AnchoredPosition = new Vector2(0, BandRise);
            band.Rect.SizeDelta = new Vector2(0, BandHeight);
            var rows = SceneObject.New("Rows", band,
                o => o.Rect!.Stretch(RowMargin, (BandHeight - RowHeight) / 2, RowMargin, (BandHeight - RowHeight) / 2));
            var lift = SceneObject.New("Under the Pointer", band, o => o.Rect!.Stretch()).Rect!;
            window.CardsScroll = window.standardCardsScroll = PlayerCardsScroll.Build(rows, CardRowStyle.Window, lift);
            window.ChangeableOrderCardsScroll = PlayerCardsScrollChangeableOrder.Build(rows, lift);
            window.view = window.Object.Add<BaseMinimizedView>(v => v.overlayAnimatedLayout = window.Object.Add<AnimatedLayout>());
            window.standardCardsScroll.OnCardLMBClicked += window.onCardClicked;
            window.Object.SetActive(false);
        });

    private void ShowRow(PlayerCardsScroll row) => CardsScroll = row;

    private void ShowCaption(bool shown) => _showsSources &= shown;

    private void ShowSource(CardView card) => card.ShowTopInfo(_showsSources);

    private void setMinimizedViewStyle(MinimizedViewStyle style, IReadOnlyList<CardID> cards) => Object.Name = $"{style}{cards.Count}";
}

using MinimizedViewStyle = Client.OverviewAndSelectCardsWindow.MinimizedViewStyle;

namespace Client;

/// <summary>The two cards that go back to the deck. Dragging one onto or past the other exchanges them, and so does the gamepad.</summary>
public sealed class PlayerCardsScrollChangeableOrder : PlayerCardsScroll
{
    private const float CaptionWidth = 250, CaptionHeight = 30;

    private readonly List<(Label Main, Label Additional)> _captions = [];
    private Label _hint = null!;
    private string _hintKey = "";

    public static PlayerCardsScrollChangeableOrder Build(SceneObject parent, Rectangle lift)
    {
        var row = Build<PlayerCardsScrollChangeableOrder>(parent, CardRowStyle.Window, lift);
        row.OnDraggedCardReleased += row.Drop;
        row._hint = Ui.Text(row.Object, "", TextStyle.Bubble.Centred with { Color = Theme.Quiet })
            .Pin(top: -50, width: 900, height: CaptionHeight);
        for (var i = 0; i < 2; i++)
        {
            var main = Ui.Text(row.Object, "", TextStyle.PanelName).Pin(bottom: -48, width: CaptionWidth, height: CaptionHeight);
            var additional = Ui.Text(main.Object, "", TextStyle.PlayerName.Centred).Pin(0, 0, top: CaptionHeight, height: CaptionHeight);
            row._captions.Add((main, additional));
        }

        return row;
    }

    /// <summary>The left card ends outermost: on top of the deck, or at its very bottom.</summary>
    public void Setup(MinimizedViewStyle style)
    {
        var goesUnder = style == MinimizedViewStyle.CalmingReseach;
        var (top, bottom) = goesUnder ? (_captions[1], _captions[0]) : (_captions[0], _captions[1]);
        top.Main.Say("LKey_Top");
        top.Additional.Say(goesUnder ? "LKey_10_00_Help_1" : "LKey_1_08_Help_2");
        bottom.Main.Say("LKey_Bottom");
        bottom.Additional.Say(goesUnder ? "LKey_10_00_Help_2" : "LKey_1_08_Help_3");
    }

    protected override void AfterUpdates()
    {
        _hint.Object.SetActive(CardsViews.Count > 1);
        var hint = OrvaneInputManager.Instance.CurrentControllType == ControllType.MOUSE_OR_TOUCH
            ? "LKey_Order by Drag"
            : "LKey_Order by Button";
        if (hint != _hintKey)
            _hint.Say(_hintKey = hint);
        for (var i = 0; i < _captions.Count; i++)
        {
            var caption = _captions[i].Main.Rect!;
            caption.Object.SetActive(i < CardsViews.Count);
            caption.AnchoredPosition = caption.AnchoredPosition with { X = GetCardTransformData(i, CardsViews.Count).XAnchoredPos };
        }
    }

    private protected override void Confirm(CardContainer slot)
    {
        if (CardsViews.Count < 2)
            return;
        Exchange(0, 1);
        slot.SlideIn();
        slot.SlideOut();
    }

    private void Drop(CardContainer dragged)
    {
        var from = GetAllCardIDs().IndexOf(dragged.CardView.CardID);
        var x = Place.ToLocal(dragged.CardTransform.Position).X;
        for (var to = 0; to < CardsViews.Count; to++)
        {
            var isPassed = (x - CardsViews[to].Place.LocalPosition.X) * (to - from) > 0;
            if (to == from || !(isPassed || CardsViews[to].IsPointerInside))
                continue;
            Exchange(from, to);
            break;
        }

        ReturnDraggedCardBackToHand();
    }
}

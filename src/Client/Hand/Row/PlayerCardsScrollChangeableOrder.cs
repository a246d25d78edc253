using MinimizedViewStyle = Client.OverviewAndSelectCardsWindow.MinimizedViewStyle;

namespace Client;

/// <summary>The two cards that go back to the deck. One that is dragged past the other changes places with it.</summary>
public sealed class PlayerCardsScrollChangeableOrder : PlayerCardsScroll
{
    private const float CaptionWidth = 250, CaptionHeight = 30, CaptionGap = 24, Scale = 0.87f;

    private readonly List<(Label Main, Label Additional)> _captions = [];

    /// <summary>Dashed cards where the player has still to put one.</summary>
    private readonly List<SceneObject> _places = [];
    private Label _hint = null!;
    private string _hintKey = "";

    public static PlayerCardsScrollChangeableOrder Build(SceneObject parent, Rectangle lift)
    {
        var row = Build<PlayerCardsScrollChangeableOrder>(parent, CardRowStyle.Window, lift);
        row.LargestScale = Scale;
        row.OnDraggedCardReleased += row.Drop;
        row._hint = Ui.Text(row.Object, "", TextStyle.Bubble.Centred with { Color = Theme.Quiet })
            .Pin(bottom: -10, width: 900, height: CaptionHeight);
        row.AddPlace("LKey_First Card", Align.MiddleRight);
        row.AddPlace("LKey_Second Card", Align.MiddleLeft);
        return row;
    }

    /// <summary>The left card ends outermost: on top of the deck, or at its very bottom.</summary>
    /// <param name="style">What the cards are put in order for.</param>
    /// <param name="places">How many the player is to choose; 0 where they all lie here from the start.</param>
    public void Setup(MinimizedViewStyle style, int places)
    {
        Places = places;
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
        var count = Math.Max(Places, CardsViews.Count);
        for (var i = 0; i < _captions.Count; i++)
        {
            var x = GetCardTransformData(i, count).XAnchoredPos;
            _places[i].SetActive(i >= CardsViews.Count && i < Places);
            _places[i].Rect!.AnchoredPosition = new Vector2(x, 0);
            _places[i].Place.LocalScale = new Vector3(CardScale);
            ShowCaption(_captions[i].Main.Rect!, i < count, x, i == 0 ? -1 : 1);
        }
    }

    /// <summary>Beside the card, towards the nearer edge of the screen.</summary>
    private void ShowCaption(Rectangle caption, bool visible, float cardX, int side)
    {
        caption.Object.SetActive(visible);
        var inner = cardX + side * (CardView.DefaultCardWidth * CardScale / 2 + CaptionGap);
        var width = Math.Min(CaptionWidth, Rect!.Size.X / 2 - Math.Abs(inner));
        caption.SetSize(Axis.X, width);
        caption.AnchoredPosition = caption.AnchoredPosition with { X = inner + side * width / 2 };
    }

    private void AddPlace(string name, Align towardsCard)
    {
        var place = CardParts.Part(Object, "Place", "place", Theme.FrameGrey)
            .Pin(width: CardView.DefaultCardWidth, height: CardView.DefaultCardHeight);
        Ui.Text(place.Object, name, TextStyle.Title.Centred with { Color = Theme.FrameGrey, Outline = 0 });
        _places.Add(place.Object);
        var main = Ui.Text(Object, "", TextStyle.PanelName with { Align = towardsCard })
            .Pin(y: 20, width: CaptionWidth, height: CaptionHeight);
        var additional = Ui.Text(main.Object, "", TextStyle.Bubble with { Align = Above(towardsCard), Color = Theme.Cream })
            .Pin(0, 0, top: CaptionHeight, height: 3 * CaptionHeight);
        _captions.Add((main, additional));
    }

    private static Align Above(Align align) => align == Align.MiddleRight ? Align.UpperRight : Align.UpperLeft;

    private protected override void Confirm(CardContainer slot)
    {
        if (CardsViews.Count < 2 || PressJudge.Repeats(this))
            return;
        Exchange(0, 1);
        slot.SlideIn();
        slot.SlideOut();
    }

    // Past the middle between the two is enough. A quick hand is there before the card.
    private void Drop(CardContainer dragged)
    {
        var x = Place.ToLocal(GoalOfDrag()).X;
        if (CardsViews.Count == 2 && x > 0 != (dragged == CardsViews[1]))
            Exchange(0, 1);
        ReturnDraggedCardBackToHand();
    }
}

namespace Client;

/// <summary>Fills a grid with the cards of a pile, one a frame, and keeps its card views from fill to fill.</summary>
public sealed class CardContentCreator : Component
{
    private const float Scale = 0.75f, Gap = 24, RowGap = 44;

    private readonly List<CardView> _views = [];
    private int _fill;

    /// <summary>Which cards, or which labels of the hand, the local player gets to see.</summary>
    public enum HideType { Invalid, ShowAll, HideHidden, HideAll }

    /// <summary>In the order of the grid; those beyond the last fill are switched off.</summary>
    public IReadOnlyList<CardView> CardViews => _views;

    /// <summary>Makes a grid that is as high as its cards, for a column or the content of a list that scrolls.</summary>
    public static CardContentCreator Build(SceneObject parent) => SceneObject.New<CardContentCreator>("Cards", parent, filler =>
        filler.Object.Add<GridGroup>(grid =>
        {
            grid.CellSize = CardView.DefaultCardSize * Scale;
            grid.Spacing = new Vector2(Gap, RowGap);
            grid.Padding = new Padding(0, 0, Gap, RowGap);
            grid.Align = Align.UpperCentre;
        }));

    /// <summary>A routine for the caller to start. A later fill ends it.</summary>
    public Routine _FillContainerWithCards(IReadOnlyList<CardID> cards, HideType respectHiddenCards,
        IReadOnlyList<CardID>? cardsWithDiscardLabel = null, IReadOnlyList<CardID>? cardsWithHandLabel = null,
        HideType handLabelVisibility = HideType.ShowAll, Action? afterFilled = null)
    {
        var fill = ++_fill;
        foreach (var view in _views)
            view.Object.Parent!.SetActive(false);
        var discarded = cardsWithDiscardLabel ?? [];
        var inHand = cardsWithHandLabel?.Where(card => MaySee(card, handLabelVisibility)).Except(discarded).ToList() ?? [];
        for (var i = 0; i < cards.Count && fill == _fill && Objects.Exists(this); i++)
        {
            if (GameModel.Instance?.CardManager.GetCardWithIdOrNULL(cards[i]) is not { } card)
                continue;
            while (_views.Count <= i)
                _views.Add(AddView());
            var view = _views[i];
            if (MaySee(card.ID, respectHiddenCards))
                view.Setup(card);
            else
                view.SetupHidden(card);
            var label = LabelOf(card.ID, cards, discarded, inHand);
            view.GrayOutCard(label != CardView.CardLabelType.Invalid, label);
            view.ShowTopInfo(false);
            view.Object.Parent!.SetActive(true);
            yield return Wait.NextFrame;
        }

        if (fill == _fill)
            afterFilled?.Invoke();
    }

    /// <summary>The first card lies on top of its pile.</summary>
    public void ShowInfoAboutTopCard() => _views.FirstOrDefault()?.ShowTopInfo(true);

    private static bool MaySee(CardID card, HideType hide) => hide switch
    {
        HideType.HideAll => false,
        HideType.HideHidden => CardSecrets.WasSeen(card),
        _ => true,
    };

    /// <summary>
    /// Copies look alike, so the labels go to the last ones: first those of the discard pile, before them those of the hand.
    /// </summary>
    private static CardView.CardLabelType LabelOf(CardID card, IReadOnlyList<CardID> shown, IReadOnlyList<CardID> discarded,
        IReadOnlyList<CardID> inHand)
    {
        var later = shown.Count(other => IsCopy(other) && other.IndexOfCopy > card.IndexOfCopy);
        var gone = discarded.Count(IsCopy);
        return later < gone ? CardView.CardLabelType.Discard
            : later < gone + inHand.Count(IsCopy) ? CardView.CardLabelType.Hand
            : CardView.CardLabelType.Invalid;

        bool IsCopy(CardID other) => other.PlayerID == card.PlayerID && other.IndexAtDeck == card.IndexAtDeck;
    }

    private CardView AddView()
    {
        var view = CardView.Build(SceneObject.New("Cell", Object, cell => cell.SetActive(false)));
        view.Place.LocalScale = new Vector3(Scale);
        return view;
    }
}

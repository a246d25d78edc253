namespace Client;

/// <summary>
/// Fills a grid with the cards of a pile. What lies there already stays as it is; other cards come one a frame.
/// </summary>
public sealed class CardContentCreator : Component
{
    private const float Scale = 0.75f, Gap = 24, RowGap = 44;

    private readonly List<CardView> _views = [];

    /// <summary>What each view shows: a card, and which side of it.</summary>
    private readonly List<(CardID Card, bool IsOpen)> _contents = [];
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
        HideType handLabelVisibility = HideType.ShowAll, IReadOnlyList<CardID>? cardsInCombat = null, Action? afterFilled = null)
    {
        var fill = ++_fill;
        var discarded = cardsWithDiscardLabel ?? [];
        var inHand = cardsWithHandLabel?.Where(card => MaySee(card, handLabelVisibility)).Except(discarded).ToList() ?? [];
        var wanted = cards.Where(card => GameModel.Instance?.CardManager.GetCardWithIdOrNULL(card) is not null)
            .Select(card => (Card: card, IsOpen: MaySee(card, respectHiddenCards))).ToList();
        for (var i = 0; i < _views.Count; i++)
            _views[i].Object.Parent!.SetActive(_views[i].Object.Parent!.ActiveSelf && wanted.Contains(_contents[i]));
        for (var i = 0; i < wanted.Count && fill == _fill && Objects.Exists(this); i++)
        {
            var isNew = !TakeView(i, wanted[i]);
            var view = _views[i];
            var label = LabelOf(wanted[i].Card, cards, discarded, inHand, cardsInCombat ?? []);
            view.GrayOutCard(label != CardView.CardLabelType.Invalid, label);
            view.ShowTopInfo(false);
            if (isNew)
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
    /// Copies look alike, so the labels go to the last ones: first those of the discard pile, before them those of the hand, and
    /// before these the ones that lie in a fight.
    /// </summary>
    private static CardView.CardLabelType LabelOf(CardID card, IReadOnlyList<CardID> shown, IReadOnlyList<CardID> discarded,
        IReadOnlyList<CardID> inHand, IReadOnlyList<CardID> inCombat)
    {
        var later = shown.Count(other => IsCopy(other) && other.IndexOfCopy > card.IndexOfCopy);
        var gone = discarded.Count(IsCopy);
        var held = gone + inHand.Count(IsCopy);
        return later < gone ? CardView.CardLabelType.Discard
            : later < held ? CardView.CardLabelType.Hand
            : later < held + inCombat.Count(IsCopy) ? CardView.CardLabelType.Combat
            : CardView.CardLabelType.Invalid;

        bool IsCopy(CardID other) => other.PlayerID == card.PlayerID && other.IndexAtDeck == card.IndexAtDeck;
    }

    /// <summary>Empties the grid at once, for a pile of another hero.</summary>
    public void Clear()
    {
        _fill++;
        foreach (var view in _views)
            view.Object.Parent!.SetActive(false);
    }

    /// <summary>Puts the view of a card at its place in the grid; false when no view showed that card.</summary>
    private bool TakeView(int place, (CardID Card, bool IsOpen) content)
    {
        var from = _contents.FindIndex(place, shown => shown == content);
        var isShown = from >= 0 && _views[from].Object.Parent!.ActiveSelf;
        if (!isShown)
            from = _views.FindIndex(place, view => !view.Object.Parent!.ActiveSelf);
        if (from < 0)
        {
            from = _views.Count;
            _views.Add(AddView());
            _contents.Add(content);
        }

        var view = _views[from];
        _views.RemoveAt(from);
        _contents.RemoveAt(from);
        _views.Insert(place, view);
        _contents.Insert(place, content);
        view.Object.Parent!.SiblingIndex = place;
        if (isShown)
            return true;
        var card = GameModel.Instance?.CardManager.GetCardWithIdOrNULL(content.Card);
        if (content.IsOpen)
            view.Setup(card);
        else
            view.SetupHidden(card);
        view.Object.Parent.SetActive(true);
        return false;
    }

    private CardView AddView()
    {
        var view = CardView.Build(SceneObject.New("Cell", Object, cell => cell.SetActive(false)));
        view.Place.LocalScale = new Vector3(Scale);
        return view;
    }
}

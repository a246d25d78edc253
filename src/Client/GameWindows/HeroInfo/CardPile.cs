using HideType = Client.CardContentCreator.HideType;

namespace Client;

/// <summary>A page of the hero window that shows cards. It is filled when it is looked at, and only when its cards have changed.</summary>
internal sealed class CardPile : Component
{
    private CardContentCreator _grid = null!;
    private ScrollView _scroll = null!;
    private Label _empty = null!;
    private Func<Routine>? _fill;
    private string _wanted = "", _shown = "";

    public static CardPile Build(SceneObject panel, string name, string emptyText) => SceneObject.New<CardPile>(name, panel, pile =>
    {
        pile.Stretch(8).Hidden();
        pile._scroll = Ui.Scroll(pile.Object, column => pile._grid = CardContentCreator.Build(column)).Stretch();
        pile._empty = Ui.Text(pile.Object, emptyText, TextStyle.Hint).Stretch(Theme.WideGap).Hidden();
    });

    /// <param name="cards">In the order of the grid.</param>
    /// <param name="hide">Which of them lie face down.</param>
    /// <param name="discarded">They are greyed and labeled.</param>
    /// <param name="inHand">So are these, as far as <paramref name="handHide"/> lets the player know.</param>
    /// <param name="handHide">What the player may know of the hand.</param>
    /// <param name="inCombat">And these.</param>
    /// <param name="marksTop">The first card is labeled as the top of its pile.</param>
    public void Setup(List<CardID> cards, HideType hide, List<CardID>? discarded = null, List<CardID>? inHand = null,
        HideType handHide = HideType.HideAll, List<CardID>? inCombat = null, bool marksTop = false)
    {
        _empty.Object.SetActive(cards.Count == 0);
        _fill = () => _grid._FillContainerWithCards(cards, hide, discarded, inHand, handHide, inCombat,
            marksTop && cards.Count > 0 ? _grid.ShowInfoAboutTopCard : null);
        _wanted = $"{hide} {handHide} {Describe(cards)}/{Describe(discarded)}/{Describe(inHand)}/{Describe(inCombat)}";

        static string Describe(List<CardID>? list) => string.Join(' ', list?.Select(card => (card, CardSecrets.WasSeen(card))) ?? []);
    }

    /// <summary>The cards of the hero who was shown before are not to be seen until those of the next one are there.</summary>
    public void Clear()
    {
        _grid.Clear();
        _shown = "";
        _scroll.Normalized = Vector2.UnitY;
    }

    protected override void BecameActive() => _scroll.Normalized = Vector2.UnitY;

    /// <summary>A fill that was cut short must not count as done.</summary>
    protected override void BecameInactive() => _shown = "";

    protected override void EveryFrame()
    {
        if (_fill is not null && _wanted != _shown)
        {
            _shown = _wanted;
            Start(_fill());
        }
    }
}

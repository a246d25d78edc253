namespace Client;

/// <summary>The cards of a deck, five in a row. It scrolls down and is cut at the table's edge.</summary>
public sealed class HeroDecklistView : Component
{
    private const float CardWidth = 332, Scale = CardWidth / CardView.DefaultCardWidth;

    private readonly List<CardView> _cards = [];
    private SceneObject _grid = null!;

    public static HeroDecklistView Build(SceneObject page) => SceneObject.New<HeroDecklistView>("Deck", page, view =>
        Ui.Scroll(view.Stretch().Object, column =>
        {
            Ui.Space(column, 12);
            view._grid = Ui.Grid(column, 5, CardView.DefaultCardSize * Scale, new Vector2(16), _ => { });
            Ui.Space(column, 20);
        }, gap: 0).Box(64, 116, 1792, 842));

    public void Setup(PlayerCharacterType hero)
    {
        var deck = HeroDecklistWindow.GetDesigns(hero).ToList();
        while (_cards.Count < deck.Count)
            _cards.Add(BuildCard());
        foreach (var (index, view) in _cards.Index())
        {
            view.Object.Parent!.SetActive(index < deck.Count);
            if (index < deck.Count)
                view.Setup(deck[index]);
        }

        Object.GetInChildren<ScrollView>(inactive: true)!.Normalized = Vector2.UnitY;
    }

    /// <summary>A card takes the focus, so that the gamepad can leaf through the deck.</summary>
    private CardView BuildCard() => SceneObject.New("Place", _grid, place =>
    {
        place.Add<SelectableComponentUI>(focus => focus.selectableComponentGraphics = place.Add<FocusCorners>());
        CardView.Build(place).Place.LocalScale = new Vector3(Scale);
    }).GetInChildren<CardView>(inactive: true)!;
}

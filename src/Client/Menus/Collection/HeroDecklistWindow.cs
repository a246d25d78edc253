using System.Collections;

namespace Client;

/// <summary>Every card of a hero's deck, each design once.</summary>
public sealed class HeroDecklistWindow : MainMenuWindowTemplate_core
{
    public const string HeroParamKey = "PlayerCharacterType";

    private const float CardWidth = 332, Scale = CardWidth / CardView.DefaultCardWidth;

    private readonly List<CardView> _cards = [];
    private ScrollView _list = null!;
    private SceneObject _grid = null!;
    private PlayerCharacterType _hero = PlayerCharacterType.AlicePlayer;

    public static HeroDecklistWindow Build(SceneObject parent) =>
        Ui.MenuWindow<HeroDecklistWindow>(parent, "LKey_Decklist", (window, page) =>
    {
        page.Add<WindowSky>(sky => sky.Brightness = 0.3f);
        window._list = Ui.Scroll(page, column =>
        {
            Ui.Space(column, 12);
            window._grid = Ui.Grid(column, 5, CardView.DefaultCardSize * Scale, new Vector2(16), _ => { });
            Ui.Space(column, 20);
        }, gap: 0).Box(64, 116, 1792, 842);
    });

    /// <summary>The designs of a deck, one copy each. Outside a game cards carry the number of their deck.</summary>
    public static IEnumerable<Card> GetDesigns(PlayerCharacterType hero) =>
        new StandardDeckLoader(new ContentFolder(App.ContentFolder)).LoadCardsForPlayersInGame([hero])[0].SelectMany(copies => copies)
            .DistinctBy(card => card.ID.IndexAtDeck)
            .OrderBy(card => card.ID.IndexAtDeck)
            .Select(card => new Card(card.Effects, new CardID(hero.ToDeckID(), card.ID.IndexAtDeck, CardViewElement.SampleCopy),
                card.GetFirstComponentOfType<CardTypeComponentBase>()!,
                card.FighterType, card.PrintedValue, card.PrintedBoostValue, card.Name, card.NumberOfCopies,
                card.GetComponentsOfType<FixedComponent_core>().Where(tag => tag is not CardTypeComponentBase)));

    /// <summary>None when the parameters name no hero.</summary>
    internal static PlayerCharacterType? ReadHero(Hashtable? parameters)
    {
        if (parameters?[HeroParamKey] is not (null or PlayerCharacterType))
            DebugLogger_core.LogWarning("Wrong format of playerCharacterType! Required PlayerCharacterType!");
        return parameters?[HeroParamKey] is PlayerCharacterType hero and not PlayerCharacterType.Invalid ? hero : null;
    }

    protected override void BecameActive()
    {
        _hero = ReadHero(showParameters) ?? _hero;
        Object.Find("Page/Title")!.Get<Label>()!.SayAsItIs(
            $"{LanguageManager.GetLocalized("Decklist")} - {LocalizationHelper.GetHeroName(_hero)}");
        var deck = GetDesigns(_hero).ToList();
        while (_cards.Count < deck.Count)
            _cards.Add(BuildCard());
        foreach (var (index, view) in _cards.Index())
        {
            view.Object.Parent!.SetActive(index < deck.Count);
            if (index < deck.Count)
                view.Setup(deck[index]);
        }

        _list.Normalized = Vector2.UnitY;
        base.BecameActive();
    }

    /// <summary>A card takes the focus, so that the gamepad can leaf through the deck.</summary>
    private CardView BuildCard() => SceneObject.New("Place", _grid, place =>
    {
        place.Add<SelectableComponentUI>(focus => focus.selectableComponentGraphics = place.Add<FocusCorners>());
        CardView.Build(place).Place.LocalScale = new Vector3(Scale);
    }).GetInChildren<CardView>(inactive: true)!;
}

namespace Client;

/// <summary>The collection: a shelf of all heroes, each of which opens his overview, and a carousel of all boards.</summary>
public sealed class ExpansionsWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? heroOverviewWindow;

    private MyHeroesCollectionView _heroes = null!;
    private MapCarousel _maps = null!;

    public override SelectableComponent? DefaultSelectableComponent => _heroes.Object.ActiveSelf ? _heroes.Focus : _maps.Focus;

    public static ExpansionsWindow Build(SceneObject parent) => Ui.MenuWindow<ExpansionsWindow>(parent, "LKey_Collection", (window, page) =>
    {
        window._heroes = MyHeroesCollectionView.Build(page);
        window._heroes.OnHeroSelected += window.Open;
        window._maps = MapCarousel.Build(page, window, turnsByShoulders: false).Hidden();
        Ui.Tabs(page, ["LKey_Heroes", "LKey_Boards"], tab => window.ShowTab(ofMaps: tab == 1), width: 220).At(960, 64);
    });

    protected override void OnEscape()
    {
        if (!_maps.TryCloseNote())
            base.OnEscape();
    }

    private void Open(PlayerCharacterType hero) => SwitchToWindow(heroOverviewWindow, new HeroToShow(hero));

    private void ShowTab(bool ofMaps)
    {
        _heroes.Object.SetActive(!ofMaps);
        _maps.Object.SetActive(ofMaps);
        // The newest pack comes first.
        if (ofMaps)
            _maps.Fill([.. MapDataHelper.MapList.OrderByDescending(map => map.DLC)
                .Select(map => new MapSlotData(map.MapType, MapSelectionType.NotRandom))]);
        SelectDefaultSelectable();
    }
}

using System.Collections;

namespace Client;

/// <summary>The collection: a shelf of all heroes, each of which opens his overview, and a carousel of all boards.</summary>
public sealed class ExpansionsWindow : MainMenuWindowTemplate_core
{
    public MainMenuWindowTemplate_core? heroDescriptionWindow;

    private SceneObject _heroes = null!;
    private MapCarousel _maps = null!;

    public override SelectableComponent? DefaultSelectableComponent =>
        _heroes.ActiveSelf ? _heroes.GetInChildren<SelectableComponent>() : _maps.Focus;

    public static ExpansionsWindow Build(SceneObject parent) => Ui.MenuWindow<ExpansionsWindow>(parent, "LKey_Collection", (window, page) =>
    {
        window._heroes = Ui.Grid(page, 6, new Vector2(264, 352), new Vector2(20, 24), window.BuildHeroes).Named("Heroes").At(960, 516);
        window._heroes.Add<WindowSky>(sky => sky.Brightness = 0.3f);
        window._maps = MapCarousel.Build(page, window, turnsByShoulders: false).Hidden();
        Ui.Tabs(page, ["LKey_Heroes", "LKey_Boards"], tab => window.ShowTab(ofMaps: tab == 1), width: 220).At(960, 64);
    });

    private void BuildHeroes(SceneObject grid)
    {
        foreach (var hero in HeroDataHelper.GetAllHeroesSortedByNameAndAvailability().Select(data => data.HeroType))
        {
            Ui.Pressable(grid, $"{hero}", () => Open(hero), button =>
            {
                var body = Ui.Area(button.Object, "Body");
                HeroSelectionList.Portrait(body, hero);
                Ui.Picture(body, "Shade", "fade-down", Theme.Ink.WithAlpha(0.85f)).Pin(9, 9, bottom: 9, height: 96).Mirror = Mirror.Y;
                Ui.Text(body, MenuLook.NameKey(hero), TextStyle.Banner with { Size = 32 }).Pin(16, 16, bottom: 14, height: 44);
                button.Object.Add<GrowsWhenPointed>(grows => grows.Target = body.Place);
            });
        }
    }

    private void Open(PlayerCharacterType hero)
    {
        SetLastSelectableComponent(Hub.CurrentSelectedComponent);
        switchToWindow(heroDescriptionWindow, new Hashtable { [HeroChoice.initialySelectedHeroParamKey] = hero });
    }

    private void ShowTab(bool ofMaps)
    {
        _heroes.SetActive(!ofMaps);
        _maps.Object.SetActive(ofMaps);
        // The newest pack comes first.
        if (ofMaps)
            _maps.Fill([.. MapDataHelper.MapList.OrderByDescending(map => map.DLC)
                .Select(map => new MapSlotData(map.MapType, MapSelectionType.NotRandom))]);
        SetLastSelectableComponent(null);
        SelectDefaultSelectable();
    }
}

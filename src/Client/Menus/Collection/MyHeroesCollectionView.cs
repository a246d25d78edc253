namespace Client;

/// <summary>The shelf of all heroes. It is sorted anew whenever it is shown, for a pack may have become playable.</summary>
public sealed class MyHeroesCollectionView : Component
{
    private readonly List<ExpansionsHeroInteractibleSlot> _slots = [];

    public event Action<PlayerCharacterType>? OnHeroSelected;

    public SelectableComponent Focus => _slots[0].Object.Get<SelectableComponent>()!;

    public static MyHeroesCollectionView Build(SceneObject page)
    {
        var grid = Ui.Grid(page, 6, new Vector2(264, 352), new Vector2(20, 24), _ => { }).Named("Heroes").At(960, 516);
        grid.Add<WindowSky>(sky => sky.Brightness = 0.3f);
        return grid.Add<MyHeroesCollectionView>(view =>
        {
            view._slots.AddRange(HeroDataHelper.HeroesList.Select(_ => ExpansionsHeroInteractibleSlot.Build(grid)));
            view._slots.ForEach(slot => slot.OnHeroSlotClicked += hero => view.OnHeroSelected?.Invoke(hero));
        });
    }

    public void Refresh()
    {
        foreach (var (slot, hero) in _slots.Zip(HeroDataHelper.GetAllHeroesSortedByNameAndAvailability()))
            slot.SetupHeroInfo(hero.HeroType);
    }

    protected override void BecameActive() => Refresh();
}

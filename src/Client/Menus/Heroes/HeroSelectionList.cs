using System.Diagnostics.CodeAnalysis;

namespace Client;

/// <summary>The tiles of all heroes, under a bar for the random one. One is marked; the shoulder buttons step through them.</summary>
public sealed class HeroSelectionList : HubListener
{
    private const float Left = 64, Width = 420;

    private readonly List<ChooseHeroInteractiveSlot> _tiles = [];
    private ChooseHeroInteractiveSlot _random = null!;
    private SceneObject _grid = null!;

    /// <summary>The player has picked a hero.</summary>
    public event Action<HeroViewSetupData>? OnHeroChoosen;

    /// <summary>In the order of their tiles.</summary>
    public IEnumerable<PlayerCharacterType> Heroes => _tiles.Select(tile => tile.HeldHeroViewData.PlayerCharacterType);

    public SelectableComponent? MarkedFocus => Shown.Find(entry => entry.Toggle.IsOn)?.Toggle.Focus();

    private List<ChooseHeroInteractiveSlot> Shown => [.. _tiles.Prepend(_random).Where(entry => entry.Object.ActiveSelf)];

    /// <param name="page">The window's.</param>
    /// <param name="top">Where the tiles begin.</param>
    public static HeroSelectionList Build(SceneObject page, float top) => SceneObject.New<HeroSelectionList>("Heroes", page, list =>
    {
        var o = list.Stretch().Object;
        list._random = ChooseHeroInteractiveSlot.BuildRandomBar(o, o.Add<ToggleGroup>()).Box(Left, 128, Width, Theme.ControlHeight);
        list._random.OnHeroSlotSelected += list.Report;
        list._grid = Ui.Grid(o, 3, new Vector2(132, 176), new Vector2(12, 10), _ => { }).Box(Left, top, Width);
        GamepadButtonIcon.Build(o, ActionType.PrevTab).At(32, 156);
        GamepadButtonIcon.Build(o, ActionType.NextTab).At(32, top + 712);
    });

    /// <summary>Those that can be played now come first; those that are taken are veiled.</summary>
    public void PopulateHeroesList(bool withRandom, IReadOnlyList<PlayerCharacterType> taken)
    {
        _random.Object.SetActive(withRandom);
        foreach (var (index, hero) in HeroDataHelper.GetAllHeroesSortedByNameAndAvailability().Select(data => data.HeroType).Index())
            (_tiles.ElementAtOrDefault(index) ?? AddTile()).SetupHeroInfo(new(hero), taken.Contains(hero));
    }

    public void SetSelected(HeroViewSetupData data) =>
        Shown.Find(entry => entry.HeldHeroViewData.PlayerCharacterType == data.PlayerCharacterType)?.SetSelected();

    public bool GetPrevHeroData([NotNullWhen(true)] out ChooseHeroInteractiveSlot? slot) => (slot = Neighbour(-1)) is not null;

    public bool GetNextHeroData([NotNullWhen(true)] out ChooseHeroInteractiveSlot? slot) => (slot = Neighbour(1)) is not null;

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        if (buttonType == ActionType.PrevTab && GetPrevHeroData(out var slot)
            || buttonType == ActionType.NextTab && GetNextHeroData(out slot))
        {
            slot.Toggle.Submit();
            slot.Toggle.Focus().Enter(NavigationDirection.INVALID);
        }
    }

    private ChooseHeroInteractiveSlot? Neighbour(int step) => Shown.ElementAtOrDefault(Shown.FindIndex(entry => entry.Toggle.IsOn) + step);

    private ChooseHeroInteractiveSlot AddTile()
    {
        var tile = ChooseHeroInteractiveSlot.BuildTile(_grid, Object.Get<ToggleGroup>()!);
        tile.OnHeroSlotSelected += Report;
        _tiles.Add(tile);
        return tile;
    }

    private void Report(HeroViewSetupData data) => OnHeroChoosen?.Invoke(data);
}

namespace Client;

/// <summary>The tiles of a hero's skins in the foot of a window. One of them is marked.</summary>
public abstract class SkinSelectionWindow : HubListener
{
    protected const float Pitch = 108, SlotDefaultSize = 72, SlotSelectedSize = 84;

    private readonly Dictionary<SkinType, CustomInteractabilityToggle_core> _slots = [];

    /// <summary>The player has picked a skin.</summary>
    public event Action<SkinType>? OnSelectedSkinChanged;

    protected List<SkinType> Offered { get; private set; } = [];

    /// <summary>Without a hero there are no tiles.</summary>
    public void SetupOptionsForHero(PlayerCharacterType hero)
    {
        Offered = hero == PlayerCharacterType.Invalid ? [] : AvailableSkinsProvider.GetAvailableSkins(hero);
        foreach (var (skin, slot) in _slots)
        {
            slot.Object.SetActive(Offered.Contains(skin));
            slot.Object.Find("Body/Picture")!.Get<Image>()!.Sprite = SpritesManager.GetSkinSprite(hero, skin);
        }
    }

    public void SetSlotSelected(SkinType selected)
    {
        _slots[selected].SetQuietly(true);
        Arrange([.. Offered.Select(skin => _slots[skin])], Offered.IndexOf(selected));
    }

    protected abstract void Arrange(List<CustomInteractabilityToggle_core> slots, int selected);

    protected void Pick(SkinType skin) => OnSelectedSkinChanged?.Invoke(skin);

    protected void BuildSlots(SceneObject parent)
    {
        var group = Object.Add<ToggleGroup>();
        foreach (var skin in Enum.GetValues<SkinType>().Where(skin => skin != SkinType.Invalid))
            _slots[skin] = ChosenMark.Tile(parent, $"{skin}", group, () => Pick(skin), tile => Ui.Picture(tile, "Picture", null));
    }
}

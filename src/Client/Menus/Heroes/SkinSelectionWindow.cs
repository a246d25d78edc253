namespace Client;

/// <summary>The row of a hero's skins in the foot of a window. The chosen one is a little larger.</summary>
public sealed class SkinSelectionWindow : Component
{
    private const float Pitch = 108, SlotDefaultSize = 72, SlotSelectedSize = 84;

    private readonly Dictionary<SkinType, CustomInteractabilityToggle_core> _slots = [];

    /// <summary>By the player.</summary>
    public event Action<SkinType>? OnSelectedSkinChanged;

    public static SkinSelectionWindow Build(SceneObject page) => SceneObject.New<SkinSelectionWindow>("Skins", page, row =>
    {
        var group = row.At(960, 1020, 0, 0).Object.Add<ToggleGroup>();
        foreach (var skin in Enum.GetValues<SkinType>().Where(skin => skin != SkinType.Invalid))
        {
            row._slots[skin] = ChosenMark.Tile(row.Object, $"{skin}", group, () => row.OnSelectedSkinChanged?.Invoke(skin),
                tile => Ui.Picture(tile, "Picture", null));
        }
    });

    /// <summary>Without a hero the row is empty.</summary>
    public void Show(PlayerCharacterType hero, SkinType selected)
    {
        var offered = hero == PlayerCharacterType.Invalid ? [] : HeroDataHelper.GetAvailableSkins(hero);
        foreach (var (skin, slot) in _slots)
        {
            var size = skin == selected ? SlotSelectedSize : SlotDefaultSize;
            slot.Object.SetActive(offered.Contains(skin));
            slot.Pin(width: size, height: size, x: (offered.IndexOf(skin) - (offered.Count - 1) / 2f) * Pitch);
            slot.Object.Find("Body/Picture")!.Get<Image>()!.Sprite = SpritesManager.GetSkinSprite(hero, skin);
        }

        _slots[selected].SetQuietly(true);
    }
}

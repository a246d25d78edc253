namespace Client;

/// <summary>An entry of the list of heroes: a hero's tile, or the bar of the random one.</summary>
public sealed class ChooseHeroInteractiveSlot : Component
{
    private HeroTilePicture? _portrait;

    /// <summary>The player has picked this hero.</summary>
    public event Action<HeroViewSetupData>? OnHeroSlotSelected;

    public HeroViewSetupData HeldHeroViewData { get; private set; }
    public CustomInteractabilityToggle_core Toggle => Object.Get<CustomInteractabilityToggle_core>()!;

    public static ChooseHeroInteractiveSlot BuildTile(SceneObject grid, ToggleGroup group)
    {
        var tile = ChosenMark.Tile(grid, "Hero", group, chosen: null, body => HeroTilePicture.Build(body).Picture);
        return Attach(tile, tile.Object.GetInChildren<HeroTilePicture>(inactive: true));
    }

    public static ChooseHeroInteractiveSlot BuildRandomBar(SceneObject parent, ToggleGroup group) =>
        Attach(Ui.Choice(parent, "Random", group, (bar, looks) =>
        {
            Ui.Arrange(bar, Axis.X);
            looks.Add(Ui.Icon(bar, "perspective-dice-six-faces-random", 30), Theme.Cream, Theme.Ink);
            looks.Add(Ui.Text(bar, "LKey_HeroName_Random", TextStyle.Button with { Outline = 0 }), Theme.Cream, Theme.Ink);
        }, null), portrait: null);

    public void SetupHeroInfo(HeroViewSetupData data, bool isTaken)
    {
        HeldHeroViewData = data;
        Object.Name = $"{data.PlayerCharacterType}";
        _portrait?.Show(data.PlayerCharacterType, isTaken);
    }

    public void SetSelected() => Toggle.SetQuietly(true);

    private static ChooseHeroInteractiveSlot Attach(Toggle toggle, HeroTilePicture? portrait) =>
        toggle.Object.Add<ChooseHeroInteractiveSlot>(slot =>
        {
            slot._portrait = portrait;
            toggle.Changed += slot.OnToggled;
        });

    private void OnToggled(bool isOn)
    {
        if (isOn)
            OnHeroSlotSelected?.Invoke(HeldHeroViewData);
    }
}

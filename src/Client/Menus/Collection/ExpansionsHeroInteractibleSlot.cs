namespace Client;

/// <summary>A hero's tile on the shelf of the collection, with his name.</summary>
public sealed class ExpansionsHeroInteractibleSlot : Component
{
    private HeroTilePicture _portrait = null!;
    private Label _name = null!;

    public event Action<PlayerCharacterType>? OnHeroSlotClicked;

    public PlayerCharacterType HeldPlayerCharacterType { get; private set; }

    public static ExpansionsHeroInteractibleSlot Build(SceneObject grid)
    {
        var button = Ui.Pressable(grid, "Hero", null, _ => { });
        return button.Object.Add<ExpansionsHeroInteractibleSlot>(slot =>
        {
            var body = Ui.Area(button.Object, "Body");
            slot._portrait = HeroTilePicture.Build(body);
            Ui.Picture(body, "Shade", "fade-down", Theme.Ink.WithAlpha(0.85f)).Pin(9, 9, bottom: 9, height: 96).Mirror = Mirror.Y;
            slot._name = Ui.Text(body, "", TextStyle.Banner with { Size = 32 }).Pin(16, 16, bottom: 14, height: 44);
            button.Object.Add<GrowsWhenPointed>(grows => grows.Target = body.Place);
            button.Clicked += () => slot.OnHeroSlotClicked?.Invoke(slot.HeldPlayerCharacterType);
        });
    }

    public void SetupHeroInfo(PlayerCharacterType hero)
    {
        HeldPlayerCharacterType = hero;
        Object.Name = $"{hero}";
        _portrait.Show(hero);
        _name.Say(MenuLook.NameKey(hero));
    }
}

/*
 * Builds one pressable flag and turns its clicks into events for the window that owns it. Build
 * creates the button first and adds the slot to it, which then draws the flag and listens to the
 * button. The slot keeps no state of being chosen or forbidden: its owner sets both looks from
 * outside, and a dimmed slot goes on raising events.
 */
namespace Spare;

/// <summary>A hero's flag in the grid of heroes: his figure and sidekicks before his colors. No hero stands for the random one.</summary>
public sealed class ChooseHeroSlot : Component
{
    public static readonly Vector2 Size = new(220, 290);

    private const float DoubleClickSeconds = 0.3f, Foot = 222, Veil = 0.4f;

    /// <summary>
    /// The pictures that are dimmed together when the slot may not be selected. The pattern, the
    /// glow and the name are not among them and keep their colors.
    /// </summary>
    private readonly List<Image> _pictures = [];
    private SceneObject _selectionGlow = null!;
    /// <summary>
    /// Infinitely long ago, so that a first click can't pass for the second of a pair.
    /// </summary>
    private double _lastClick = double.NegativeInfinity;

    public event Action<ChooseHeroSlot>? OnHeroChoosen, onDoubleClicked;

    public PlayerCharacterType Hero { get; private set; }
    public SelectableComponent Focus => Object.Get<SelectableComponent>()!;

    public static ChooseHeroSlot Build(SceneObject parent, PlayerCharacterType hero)
    {
        // The button gets an empty handler, because the slot that handles its clicks is added to
        // it afterwards.
        var button = Ui.Pressable(parent, hero == PlayerCharacterType.Invalid ? "Random" : $"{hero}", null, _ => { }).Size(Size.X, Size.Y);
        return button.Object.Add<ChooseHeroSlot>(slot =>
        {
            // The hero must be known before the flag is built, which takes its colors and pictures
            // from him.
            slot.Hero = hero;
            slot.BuildFlag(Ui.Area(button.Object, "Body"));
            button.Clicked += slot.Click;
        });
    }

    public void SetSelected(bool selected) => _selectionGlow.SetActive(selected);

    public void SetSlotSelectable(bool selectable) => _pictures.ForEach(picture => picture.Tint = MenuLook.Grey(selectable ? 1 : Veil));

    private void BuildFlag(SceneObject body)
    {
        Object.Add<GrowsWhenPointed>(grows => grows.Target = body.Place);
        _selectionGlow = Ui.Area(body, "Chosen", mark =>
        {
            Ui.Picture(mark, "Glow", "glow", Theme.Chosen.WithAlpha(0.7f)).Stretch(-Theme.ShadowMargin - 6);
            Ui.Picture(mark, "Frame", "chosen", Theme.Chosen).Stretch(-7);
        }).Hidden();
        _pictures.Add(Ui.Picture(body, "Cloth", "plate", MenuLook.ColorOf(Hero)).Stretch());
        if (Hero != PlayerCharacterType.Invalid)
        {
            var pattern = Ui.Picture(body, "Pattern", "", Theme.Ink.WithAlpha(0.5f)).Stretch(6);
            pattern.Sprite = SpritesManager.GetHeroCombatIntroPatternSprite(Hero);
            pattern.Kind = ImageKind.Tiled;
        }

        _pictures.Add(Ui.Picture(body, "Halo", "halo", MenuLook.HaloColor).At(Size.X / 2, 112, 200, 200));
        if (Hero == PlayerCharacterType.Invalid)
            _pictures.Add(Ui.Picture(body, "Die", MenuLook.Part("die")).At(Size.X / 2, 104, 96, 96));
        var hasSidekicks = new HeroViewSetupData(Hero).SidekicksCount > 0;
        if (hasSidekicks)
            _pictures.Add(Ui.Picture(body, "Sidekicks", MenuLook.Sidekicks(Hero)).At(58, Foot - 48, 120, 112));
        // Sidekicks stand on the left, so the figure moves 24 to the right to make room for them,
        // from 110 to 134.
        var figure = MenuFigure.Build(body, Size.X / 2 + (hasSidekicks ? 24 : 0), Foot, 0.27f);
        figure.Show(Hero);
        _pictures.Add(figure.Picture);
        Ui.Text(body, MenuLook.NameKey(Hero), TextStyle.Banner with { Size = 28 }).Named("Name").Pin(8, 8, bottom: 8, height: 40);
    }

    private void Click()
    {
        // The time is forgotten after a double click, so a third quick click starts a new pair: of
        // clicks at 10.0, 10.2 and 10.4 seconds the second alone is double. Other kinds of control
        // give single clicks however fast they come.
        var isDouble = Time.Now - _lastClick <= DoubleClickSeconds
            && OrvaneInputManager.Instance.CurrentControllType == ControllType.MOUSE_OR_TOUCH;
        _lastClick = isDouble ? double.NegativeInfinity : Time.Now;
        // Raised for both clicks of a pair and before the double click, so that a listener has
        // made its choice when it is told to confirm.
        OnHeroChoosen?.Invoke(this);
        if (isDouble)
            onDoubleClicked?.Invoke(this);
    }
}

namespace Client;

/// <summary>Two card backs of a hero as a button. The upper one rocks while the pointer or the focus is on it.</summary>
public sealed class HeroInfoIconElement : Component
{
    private const float Swing = 15, Period = 2;

    private Control elementButton = null!;
    private Image heroIcon = null!, heroIconBack = null!;
    private float _time, _strength;

    public PlayerCharacterType characterType { get; private set; }

    public static HeroInfoIconElement Build(SceneObject row, Action<PlayerCharacterType> clicked) =>
        Ui.Pressable(row, "Deck", null, button =>
        button.Size(42, 55).Object.Add<HeroInfoIconElement>(icon =>
        {
            icon.elementButton = button;
            icon.heroIconBack = Ui.Picture(button.Object, "Back", null);
            icon.heroIconBack.Place.Turn(-6);
            icon.heroIcon = Ui.Picture(button.Object, "Front", null);
            button.TargetGraphic = Ui.Picture(icon.heroIcon.Object, "Light", null).Stretch(3);
            button.Clicked += () => clicked(icon.characterType);
        })).Object.Get<HeroInfoIconElement>()!;

    public void Setup(PlayerCharacterType character)
    {
        if (character == characterType)
            return;
        characterType = character;
        Object.Name = $"Deck of {character}";
        heroIcon.Sprite = SpritesManager.GetHeroDeckIconToTopPanel(character);
        heroIconBack.Sprite = SpritesManager.GetHeroDeckIconBackToTopPanel(character);
        elementButton.Tooltip(LocalizationHelper.GetHeroName(character), Pivot.Bottom);
    }

    protected override void EveryFrame()
    {
        var isPointedAt = elementButton.State == SelectionState.Highlighted
            || (elementButton.State == SelectionState.Selected
                && OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER);
        _strength = Math.Clamp(_strength + (isPointedAt ? 1 : -1) * Time.Delta / Theme.Move, 0, 1);
        _time = _strength > 0 ? _time + Time.Delta : 0;
        heroIcon.Place.Turn(Swing * _strength * MathF.Sin(_time * MathF.Tau / Period));
    }
}

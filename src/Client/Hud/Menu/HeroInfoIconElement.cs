/*
 * Shows a player's deck as two card backs on a button that reports its hero when clicked. Build
 * makes the parts once and Setup gives them a hero. That hero may change later, so the click
 * handler reads characterType at the moment of the click. EveryFrame decides whether the button is
 * in use and carries the rocking on through _strength and _time.
 */
namespace Client;

/// <summary>
/// Two card backs of a hero as a button. The upper one rocks while the pointer or the focus is on it. In a tutorial it is in use only while
/// that asks for this hero.
/// </summary>
public sealed class HeroInfoIconElement : Component
{
    private const float Swing = 15, Period = 2;

    private CustomInteractabilityButton_core _elementButton = null!;
    private Image _heroIcon = null!, _heroIconBack = null!;
    private float _time, _strength;

    public PlayerCharacterType characterType { get; private set; }

    /// <summary>
    /// With no game, or outside a tutorial, the first test is already true; the expected action is
    /// looked up only in a tutorial.
    /// </summary>
    private bool IsInUse => GameModel.Instance is not { IsTutorialMode: true } tutorial
        || (tutorial.GetFirstExpected() is TutorialClickHeroInfoEAD asked && asked.playerCharacterType == characterType);

    public static HeroInfoIconElement Build(SceneObject row, Action<PlayerCharacterType> clicked) =>
        Ui.Pressable(row, "Deck", null, button =>
        button.Size(42, 55).Object.Add<HeroInfoIconElement>(icon =>
        {
            icon._elementButton = button;
            icon._heroIconBack = Ui.Picture(button.Object, "Back", null);
            icon._heroIconBack.Place.Turn(-6);
            icon._heroIcon = Ui.Picture(button.Object, "Front", null);
            button.TargetGraphic = Ui.Picture(icon._heroIcon.Object, "Light", null).Stretch(3);
            button.Clicked += () => clicked(icon.characterType);
        })).Object.Get<HeroInfoIconElement>()!;

    public void Setup(PlayerCharacterType character)
    {
        if (character == characterType)
            return;
        characterType = character;
        Object.Name = $"Deck of {character}";
        _heroIcon.Sprite = SpritesManager.GetHeroDeckIconToTopPanel(character);
        _heroIconBack.Sprite = SpritesManager.GetHeroDeckIconBackToTopPanel(character);
        _elementButton.Tooltip(LocalizationHelper.GetHeroName(character), Pivot.Bottom);
    }

    protected override void EveryFrame()
    {
        _elementButton.CustomInteractable = IsInUse;
        var isPointedAt = _elementButton.CustomInteractable && (_elementButton.State == SelectionState.Highlighted
            || (_elementButton.State == SelectionState.Selected
                && OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER));
        // Strength takes Theme.Move seconds from 0 to 1 or back, so the swing grows and dies away
        // without a jump.
        _strength = Math.Clamp(_strength + (isPointedAt ? 1 : -1) * Time.Delta / Theme.Move, 0, 1);
        // The clock returns to 0 only at rest, so the next rocking starts upright. At full
        // strength the card stands at 15 degrees after 0.5 s and at 0 after 1 s.
        _time = _strength > 0 ? _time + Time.Delta : 0;
        _heroIcon.Place.Turn(Swing * _strength * MathF.Sin(_time * MathF.Tau / Period));
    }
}

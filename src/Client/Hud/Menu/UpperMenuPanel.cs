namespace Client;

/// <summary>The pause button, and an icon for each hero that opens his deck.</summary>
public sealed class UpperMenuPanel : Component
{
    private const float IconsLeft = 85;

    /// <summary>On a screen below this width the chat button stands in the second row.</summary>
    private const float Narrow = 1600;

    private ViewControllersManager _viewControllersManager = null!;
    private HeroInfoIconsListPanel _icons = null!;
    private Vector2 _chatCorner;

    public event Action<PlayerCharacterType>? OnHeroInfoClicked;

    public Button MenuButton { get; private set; } = null!;
    public HeroInfoIconsListPanel Icons => _icons;

    /// <summary>How far its first row reaches from the left, with the gap behind it.</summary>
    internal float RowEnd => IconsLeft + _icons.Rect!.Size.X + Theme.Gap;

    /// <summary>Follows the hero icons, and holds the button of the chat.</summary>
    internal SceneObject ChatPlace { get; private set; } = null!;

    /// <summary>Shows the gamepad's way here.</summary>
    internal SceneObject GamepadSign { get; private set; } = null!;
    internal SelectableComponent FirstSelectable => Object.Get<FocusArea>()!;

    public static UpperMenuPanel Build(SceneObject canvas, ViewControllersManager views) =>
        SceneObject.New<UpperMenuPanel>("Upper Menu", canvas, panel =>
        {
            var o = panel.Stretch().Object;
            o.Add<FocusArea>(area => area.interactableWhenOnKeyboard = false);
            panel._viewControllersManager = views;
            panel.MenuButton = Ui.Button(o, "", icon: "pause-button", clicked: PauseMenuControler.Show, style: TextStyle.WindowTitle)
                .Named("Pause").Pin(left: 16, top: 14, width: 56, height: 56);
            panel._icons = HeroInfoIconsListPanel.Build(o).Pin(left: IconsLeft, top: 14);
            panel._icons.OnHeroDeckInfoClick += panel.ShowDeck;
            panel.ChatPlace = Ui.Area(o, "Chat Place").Pin(left: IconsLeft, top: 14, width: 56, height: 56);
            panel.GamepadSign = HudUi.Glyph(o, ActionType.NavigationUp, HudUi.TopLeft, 72, 68);
        });

    public void Refresh() => _icons.Refresh();

    /// <summary>On a narrow screen the hint needs the first row. In the second, a partner's panel has the corner.</summary>
    protected override void AfterUpdates()
    {
        var place = Rect!.Size.X >= Narrow
            ? new Vector2(RowEnd, 14)
            : new(_viewControllersManager.HeroesPanelController.PartnerEnd, 92);
        if (place == _chatCorner)
            return;
        _chatCorner = place;
        ChatPlace.Pin(left: place.X, top: place.Y);
    }

    private void ShowDeck(PlayerCharacterType hero)
    {
        if (GameplayHelper.Instance?.IsDuringTutorial() == false)
        {
            _viewControllersManager.InfoAboutHeroWindow
                .RequestOpenInfoAboutHero(hero, InfoAboutHeroWindowController.HeroInformationContentType.Decklist, true);
        }

        OnHeroInfoClicked?.Invoke(hero);
    }
}

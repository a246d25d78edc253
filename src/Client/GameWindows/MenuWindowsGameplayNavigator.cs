/*
 * Keeps the menus' windows on a layer of their own over the game. Show looks the window up, fades
 * the layer in and hands over to the navigator it inherits from; Close undoes this and raises
 * OnClosed, by which the pause menu learns that it may return. The layer takes input only between
 * the two.
 */
namespace Client;

/// <summary>Opens windows of the menus over the running game: settings, help, feedback and rulebook.</summary>
public sealed class MenuWindowsGameplayNavigator : MainMenuNavigator
{
    private const float FadeTime = 0.2f;

    private OpacityGroup _layer = null!;

    /// <summary>The game has the screen again.</summary>
    public event Action? OnClosed;

    public static MenuWindowsGameplayNavigator Build(SceneObject canvas) =>
        Ui.Area(canvas, "Menu Windows").Add<MenuWindowsGameplayNavigator>(navigator =>
        {
            var layer = navigator.Object;
            navigator.menuContext = MenuContext.Gameplay;
            navigator._layer = layer.Add<OpacityGroup>();
            MenuGround.Build(layer, navigator);
            CommonWindows.Build(layer, navigator);
        });

    /// <summary>
    /// Gives null for a window that cannot be opened here, and also when its field is not filled;
    /// Show answers both with a message.
    /// </summary>
    public MainMenuWindowTemplate_core? GetWindowObject(WindowToLoad window) => window switch
    {
        WindowToLoad.Settings => settingsWindow,
        WindowToLoad.Help => helpWindow,
        WindowToLoad.Feedback => feedbackWindow,
        WindowToLoad.Rulebook => rulebookWindow,
        WindowToLoad.Promotion => promotionWindow,
        _ => null,
    };

    public void Show(WindowToLoad window, WindowParameters? parameters = null) => Show((int)window, parameters);

    /// <summary>Opens the rulebook at the page with this key.</summary>
    public void ShowRule(string key) => Show(WindowToLoad.Rulebook, new RuleToShow(key));

    public void Show(int window, WindowParameters? parameters = null)
    {
        // Checked before the layer is touched, so an unknown number leaves the game playable under
        // the message.
        if (GetWindowObject((WindowToLoad)window) is not { } found)
        {
            PopUpWindowWithMessage_core.ShowNotFeatureImpelementedPopUp();
            return;
        }

        FadeLayer(true);
        SwitchFromDefaultScreenToWindow(found, parameters);
    }

    /// <summary>
    /// Over a running game the default screen is the game itself, so going back means closing,
    /// whichever window asks.
    /// </summary>
    public override void SwitchToDefaultScreenFromWindow(MainMenuWindowTemplate_core? window = null) => Close();

    public void Close()
    {
        CloseCurrentlyOpenedWindow();
        FadeLayer(false);
        ShowOrHideMenuOverlay(false, FadeTime);
        // Raised last, when the window is closed and the layer no longer takes input, though the
        // fade has only begun. A listener may therefore open something else at once.
        OnClosed?.Invoke();
    }

    /// <summary>
    /// Input switches at once and only the opacity takes time, so a vanishing layer does not catch
    /// presses meant for the game. Older fades are stopped first, or a quick close after opening
    /// would have two of them pulling at the same value.
    /// </summary>
    private void FadeLayer(bool visible)
    {
        _layer.Interactable = visible;
        _layer.BlocksPointer = visible;
        Tweens.KillAll(_layer);
        Tweens.Fade(_layer, visible ? 1 : 0, FadeTime).Ease(Ease.Linear);
    }
}

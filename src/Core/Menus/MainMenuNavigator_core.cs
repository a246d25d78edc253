/*
 * Runs the changes between menu windows as routines: hide the old window, fade the ground behind,
 * raise the event, show the new one. The public Switch, Back and Refresh methods only check their
 * windows and set the way back, then start MakeTransitionBetweenWindows. Changes may overlap, so
 * they share a counter and the currently opened window, by which a newer change stops an older
 * one. Derived classes decide in switchToWindow which route a target takes.
 */
namespace Core;

/// <summary>The numbers by which menu windows are asked for across a change of scene.</summary>
public enum WindowToLoad
{
    /// <summary>
    /// SwitchToWindow receives these as plain integers and casts them back, so changing a number
    /// changes which window its callers get.
    /// </summary>
    MainMenu = 0, Settings = 1, Help = 2, Lobby = 3, Feedback = 4, Achievements = 5, SaveLoadMap = 6, SingleGameBasicSettings = 7,
    AccountSettings = 8, OnlineRoomWindow = 9, Credits = 10, Rulebook = 11, Promotion = 12,
}

public enum MenuContext { NoType = 0, MainMenu = 1, Gameplay = 2 }

/// <summary>Keeps one menu window open and leads from it to the next. Of overlapping changes the last one counts.</summary>
public abstract class MainMenuNavigator_core : Component
{
    private const float MainMenuOverlayTargetAlpha = 0.3f;

    public MainMenuWindowTemplate_core? mainMenu, settingsWindow, accountSettingsWindow, signInWindow, helpWindow, feedbackWindow;
    public MainMenuWindowTemplate_core? creditsWindow, promotionWindow, resetPasswordWindow, selectLanguageWindow;
    public MainMenuWindowTemplate_core? resolutionSettingsWindow, lobbyWindow, tutorialWindow;

    /// <summary>The ground behind every window but the main menu; it fades as a whole.</summary>
    public AnimatedLayout? mainMenuOverlay;
    /// <summary>
    /// Counts only above zero; otherwise MainMenuOverlayTargetAlpha is used.
    /// </summary>
    public float customMenuOverlayTargetAlpha;
    public MenuContext menuContext;

    /// <summary>
    /// Number of the newest change. A routine keeps its own number and gives up if this one has
    /// moved on while it waited.
    /// </summary>
    private int _latestTransition;

    /// <summary>After the old window is hidden, before the new one is shown.</summary>
    public event Action? OnTransitionBetweenWindows;

    /// <summary>
    /// Set as soon as a transition begins, so it already names the target while the old window is
    /// still being hidden. Null after CloseCurrentlyOpenedWindow.
    /// </summary>
    public MainMenuWindowTemplate_core? currentlyOpenedWindow { get; protected set; }

    public virtual MenuContext GetContext() => menuContext;

    /// <summary>
    /// The null check keeps a missing main menu from matching when no window is open.
    /// </summary>
    public bool IsMainMenuCurrentlyOpened() => mainMenu is not null && mainMenu == currentlyOpenedWindow;

    public bool isCertainWindowCurrenltyOpened(MainMenuWindowTemplate_core? window) => IsGiven(window) && window == currentlyOpenedWindow;

    public virtual void SwitchFromWindowToWindow(MainMenuWindowTemplate_core? source, MainMenuWindowTemplate_core? target,
        WindowParameters? parameters = null)
    {
        if (!IsGiven(target))
            return;
        target.SetPreviousWindow(source);
        Start(MakeTransitionBetweenWindows(source, target, parameters));
    }

    public virtual void SwitchFromDefaultScreenToWindow(MainMenuWindowTemplate_core? window, WindowParameters? parameters = null)
    {
        if (!IsGiven(window))
            return;
        window.SetPreviousWindow(null);
        Start(MakeTransitionBetweenWindows(mainMenu, window, parameters));
    }

    /// <summary>
    /// Without an argument it leaves whichever window is open. As the target is the main menu, the
    /// overlay fades out too.
    /// </summary>
    public virtual void SwitchToDefaultScreenFromWindow(MainMenuWindowTemplate_core? window = null) =>
        Start(MakeTransitionBetweenWindows(window ?? currentlyOpenedWindow, mainMenu, null));

    /// <summary>The target keeps its own way back.</summary>
    public virtual void BackFromWindowToWindow(MainMenuWindowTemplate_core? source, MainMenuWindowTemplate_core? target)
    {
        if (IsGiven(target))
            Start(MakeTransitionBetweenWindows(source, target, null));
    }

    public virtual void RefreshCurrentlyOpenWindow(MainMenuWindowTemplate_core? window, WindowParameters? parameters = null)
    {
        // Source and target are the same window, so it is hidden and shown again with the new
        // parameters; a window that is not the open one is left alone.
        if (isCertainWindowCurrenltyOpened(window))
            Start(MakeTransitionBetweenWindows(window, window, parameters));
    }

    public void CloseCurrentlyOpenedWindow()
    {
        // Makes a transition that is still waiting for its hide end there, or it would show its
        // target after this close.
        _latestTransition++;
        Start(MainMenuWindowTemplate_core.HideWindow(currentlyOpenedWindow));
        currentlyOpenedWindow = null;
    }

    public virtual void SwitchToWindow(int window, MainMenuWindowTemplate_core? source = null, WindowParameters? parameters = null) =>
        EngineLog.Write(LogKind.Error, "Niezaimplementowana metoda SwitchToWindow");

    public abstract void switchToWindow(MainMenuWindowTemplate_core? target, MainMenuWindowTemplate_core? source,
        WindowParameters? parameters = null);

    public void SwitchToMainMenu(MainMenuWindowTemplate_core? source = null) => switchToWindow(mainMenu, source);

    public void SwitchToHelp(MainMenuWindowTemplate_core? source = null, RuleToShow? rule = null) =>
        switchToWindow(helpWindow, source, rule);

    protected virtual Routine MakeTransitionBetweenWindows(MainMenuWindowTemplate_core? source, MainMenuWindowTemplate_core? target,
        WindowParameters? parameters)
    {
        // Number and open window are taken together before the first wait. If change 1 is still
        // hiding its source when change 2 begins, it wakes to find 2 here, and only change 2 goes
        // on to show a window.
        var (transition, open) = (++_latestTransition, currentlyOpenedWindow);
        currentlyOpenedWindow = target;
        // The open window may be neither source nor target: with the lobby open, a switch to help
        // without a source has the main menu as source. The lobby is then hidden alongside,
        // without being waited for.
        if (open != source && open != target && IsUp(open))
            Start(MainMenuWindowTemplate_core.HideWindow(open));
        yield return Wait.Inner(MainMenuWindowTemplate_core.HideWindow(source));
        if (transition != _latestTransition)
            yield break;
        ShowOrHideMenuOverlay(target is not null && target != mainMenu, AnimationsConsts_core.MainMenuWindowFadeAnimationDuration);
        OnTransitionBetweenWindows?.Invoke();
        yield return Wait.Inner(MainMenuWindowTemplate_core.ShowWindow(target, parameters));
    }

    protected virtual void ShowOrHideMenuOverlay(bool visible, float duration)
    {
        if (mainMenuOverlay is not { } overlay)
            return;
        // Hidden gives 0; visible gives the custom value if above zero, so 0.5 stays 0.5 and 0
        // becomes 0.3.
        var alpha = !visible ? 0 : customMenuOverlayTargetAlpha > 0 ? customMenuOverlayTargetAlpha : MainMenuOverlayTargetAlpha;
        // An inactive overlay may hold an old alpha; starting from 0 lets it fade in.
        if (!overlay.Object.ActiveSelf)
            overlay.GroupAlpha = 0;
        if (visible)
            overlay.Object.SetActive(true);
        // When hiding, the object is switched off only in the last callback, since doing so
        // beforehand would cut the fade short.
        overlay.Animate(duration, () => overlay.GroupAlpha = alpha, () => overlay.Object.SetActive(visible));
    }

    private static bool IsUp(MainMenuWindowTemplate_core? window) => window is { Object.ActiveSelf: true };

    private static bool IsGiven([NotNullWhen(true)] MainMenuWindowTemplate_core? window)
    {
        // A missing window is logged here, so callers can simply return.
        if (window is null)
            EngineLog.Write(LogKind.Error, "NullParam");
        return window is not null;
    }
}

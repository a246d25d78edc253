namespace Core;

/// <summary>A window that fills the screen: its standard buttons, its way back, Escape, and the gamepad.</summary>
public abstract class MainMenuWindowTemplate_core : HubListener
{
    public CustomInteractabilityButton_core? confirmButton, settingsButton, backButton, helpButton;
    public ConfirmButtonSetup? confirmButtonSetup;
    public string viewSpecificRuleLocalizationKey = "";
    public SelectableComponent? defaultSelectableComponent;

    /// <summary>Without it the settings button is hidden.</summary>
    public MainMenuWindowTemplate_core? settingsWindow;

    protected MainMenuWindowTemplate_core? _previousWindow;

    private WindowParameters? _showParameters;

    private int _latestChange;
    private bool _isBecomingActive;

    public MainMenuNavigator_core? mainMenuNavigator
    {
        get => field ??= Objects.First<MainMenuNavigator_core>();
        set;
    }

    public virtual SelectableComponent? DefaultSelectableComponent => defaultSelectableComponent;
    public virtual SelectableComponent? LastSelectableComponent => LastFocus;

    protected internal override bool IsCover => true;
    protected internal override bool KeepsFocus => _isBecomingActive || WindowCanvasGroup is not { Interactable: false };
    protected OpacityGroup? WindowCanvasGroup => Object.Get<OpacityGroup>();

    /// <summary>Where a form has its caret when it opens.</summary>
    protected virtual InputField? BeginsIn => null;

    public static Routine ShowWindow(MainMenuWindowTemplate_core? window, WindowParameters? parameters = null)
    {
        if (!Objects.Exists(window))
            yield break;
        var change = ++window._latestChange;
        window._showParameters = parameters;
        window._isBecomingActive = true;
        window.Object.SetActive(true);
        window._isBecomingActive = false;
        // It may have led on to another window at once.
        if (change != window._latestChange)
            yield break;
        window.Unlock(true);
        window.ShowStart(AnimationsConsts_core.MainMenuWindowFadeAnimationDuration);
        yield return Wait.Inner(window.Fade(1));
    }

    public static Routine HideWindow(MainMenuWindowTemplate_core? window)
    {
        if (!Objects.Exists(window))
            yield break;
        var change = ++window._latestChange;
        window.HideStart();
        window.Unlock(false);
        // One that is left while it opens finishes opening first, or it would undo what it has not yet done.
        if (window._isBecomingActive)
            yield return Wait.NextFrame;
        yield return Wait.Inner(window.Fade(0));
        if (change == window._latestChange)
            window.Object.SetActive(false);
    }

    public virtual bool SelectDefaultSelectable() =>
        Hub.CurrentControllType != ControllType.MOUSE_OR_TOUCH
        && (TryEnter(DefaultSelectableComponent) || TryEnter(Object.GetInChildren<FocusArea>()));

    public override void TakeFocus() => SelectDefaultSelectable();

    public virtual void HideStart() { }

    public virtual void ShowStart(float fadeTime) { }

    /// <summary>Whoever goes back to a window finds the focus where he left it. One that is opened this way begins anew.</summary>
    public virtual void SetPreviousWindow(MainMenuWindowTemplate_core? window)
    {
        _previousWindow = window;
        SetLastSelectableComponent(null);
        // Whoever is quick writes before the form has opened. An open chat must not get that: it closes when it is asked for the caret.
        if (BeginsIn is { } field)
            Hub.HoldsBack(field.Object);
    }

    public virtual void SetLastSelectableComponent(SelectableComponent? selectable) => LastFocus = selectable;

    public virtual void BackToPreviousWindow()
    {
        if (_previousWindow is null)
            BackToMainMenu();
        else
            BackToWindow(_previousWindow);
    }

    public void SwitchToHelpWindowWithDefaultKey() => mainMenuNavigator?.SwitchToHelp(this,
        string.IsNullOrWhiteSpace(viewSpecificRuleLocalizationKey)
            ? null
            : new RuleToShow(viewSpecificRuleLocalizationKey));

    public virtual void OnSettingsButtonClicked()
    {
        if (settingsWindow is not null)
            SwitchToWindow(settingsWindow);
    }

    public virtual void OnConfirmButtonClicked() { }

    public virtual void OnHelpButtonClicked() => SwitchToHelpWindowWithDefaultKey();

    public virtual void OnBackButtonClicked() => BackToPreviousWindow();

    /// <summary>What it was last shown with, if anything; there before it becomes active.</summary>
    protected T? GetParameters<T>() where T : WindowParameters
    {
        if (_showParameters is not (null or T))
            EngineLog.Write(LogKind.Error, $"{Object.Name} needs a {typeof(T).Name} and was given a {_showParameters.GetType().Name}.");
        return _showParameters as T;
    }

    protected static void ForceToClickOnButton(Button? button)
    {
        if (button?.IsInteractable() == true)
            button.Click();
    }

    /// <summary>For pages on which one of several is chosen. The main button's key takes the one that has the frame.</summary>
    protected static void ChooseFramed()
    {
        if (Hub.ShouldShowSelection)
            Hub.CurrentSelectedComponent?.Object.Get<Toggle>()?.IsOn = true;
    }

    protected static Routine AutofocusOnInputField(InputField? inputField)
    {
        yield return Wait.EndOfFrame;
        if (Objects.Exists(inputField) && PlatformVerifier.IsStandalonePlatform)
            inputField.Edit();
    }

    /// <summary>Two windows never lead back to each other.</summary>
    protected virtual void SwitchToWindow(MainMenuWindowTemplate_core? window, WindowParameters? parameters = null)
    {
        if (window == _previousWindow)
            _previousWindow = null;
        mainMenuNavigator?.SwitchFromWindowToWindow(this, window, parameters);
    }

    protected virtual void BackToWindow(MainMenuWindowTemplate_core? window) => mainMenuNavigator?.BackFromWindowToWindow(this, window);

    protected virtual void BackToMainMenu() => mainMenuNavigator?.SwitchToDefaultScreenFromWindow(this);

    /// <summary>Escape was pressed, and there was no pop-up, list or field for it to close.</summary>
    protected virtual void OnEscape() => ForceToClickOnButton(backButton);

    protected override void OnControllerButtonDown(ActionType buttonType)
    {
        (buttonType switch
        {
            ActionType.Next => confirmButton,
            ActionType.Help => helpButton,
            ActionType.Back => backButton,
            _ => null,
        }).Submit();
    }

    protected override void Created()
    {
        backButton?.Clicked += OnBackButtonClicked;
        confirmButton?.Clicked += OnConfirmButtonClicked;
        helpButton?.Clicked += OnHelpButtonClicked;
        settingsButton?.Clicked += OnSettingsButtonClicked;
        settingsButton?.Object.SetActive(settingsWindow is not null);
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        AnalyticsHelper_core.Instance.LogMainMenuWindowEnter(Object.Name, _showParameters?.Reported);
        if (BeginsIn is { } field)
            Start(AutofocusOnInputField(field));
    }

    protected override void EveryFrame()
    {
        if (Input.Down(Key.Escape) && !Hub.IsLocked)
            Escape();
    }

    private static bool TryEnter(SelectableComponent? selectable) => Objects.Exists(selectable)
        && selectable.Enter(selectable is SelectableComponentContainer ? NavigationDirection.INVALID : NavigationDirection.RIGHT);

    private void Escape()
    {
        if (PopUpWindow.TakeEscape() || Hub.IsCovered(Object))
            return;
        if (Hub.CurrentSelectedComponent is SelectableDropdownListElement line)
            line.CloseList();
        else if (EventSystem.Field is not null)
            Hub.LeaveField();
        else if (WindowCanvasGroup is not { Interactable: false })
            OnEscape();
    }

    private void Unlock(bool usable)
    {
        WindowCanvasGroup?.Interactable = usable;
        WindowCanvasGroup?.BlocksPointer = usable;
    }

    private Routine Fade(float alpha)
    {
        if (WindowCanvasGroup is not { } group)
            yield break;
        Tweens.KillAll(group);
        if (!Object.ActiveInHierarchy || group.Alpha == alpha)
        {
            group.Alpha = alpha;
            yield break;
        }

        var fade = Tweens.Fade(group, alpha, AnimationsConsts_core.MainMenuWindowFadeAnimationDuration).Ease(Ease.Linear);
        yield return Wait.While(() => fade.IsActive);
    }
}

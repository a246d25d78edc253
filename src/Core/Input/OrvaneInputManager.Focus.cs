namespace Core;

/// <summary>The focus of gamepad and keyboard, and how it is seen.</summary>
public sealed partial class OrvaneInputManager
{
    public event Action? OnCurrentSelectableComponentChanged;

    public SelectableComponent? CurrentSelectedComponent
    {
        get => field = Objects.Exists(field) ? field : null; // a destroyed one must not keep its scene in memory
        private set;
    }

    /// <summary>The gamepad's cursor on the board; none outside a game.</summary>
    public GamepadMapCursorController_core? GamepadMapCursorController
    {
        get => field = Objects.Exists(field) ? field : null;
        internal set;
    }

    /// <summary>The player sees where the focus is: with a gamepad, and with the keyboard from the first key that asks for it.</summary>
    public bool ShouldShowSelection { get; private set; }

    /// <summary>Whose gamepad the glyphs show; unknown leaves the choice to them.</summary>
    public PlatformVerifier.PlatformType ForcedPlatformTypeForGamepadIcons { get; private set; }

    /// <summary>Who held the focus when the direction that is being told was chosen.</summary>
    public SelectableComponent? FocusBeforeDirection { get; private set; }

    /// <summary>The focus, if the player knows where it is: its frame shows, or a caret.</summary>
    private SelectableComponent? SeenFocus =>
        ShouldShowSelection || EventSystem.Field?.Object is { } edited && edited == CurrentSelectedComponent?.Object
            ? CurrentSelectedComponent
            : null;

    public static bool CursorCanBeVisible() => PlatformVerifier.IsStandalonePlatform;

    public void SetForcedPlatformTypeForGamepadIcons(PlatformVerifier.PlatformType type) => ForcedPlatformTypeForGamepadIcons = type;

    public void SetCurrentSelected(SelectableComponent? selectable)
    {
        var left = CurrentSelectedComponent;
        if (left != selectable)
            left?.Exit();
        CurrentSelectedComponent = selectable;
        if (selectable is not null)
            Remember(selectable);
        else if (FocusCover is null && (Cover is null || left == LastBeneath)) // a question may wait beneath a card that is read
            LastBeneath = null;
        OnCurrentSelectableComponentChanged?.Invoke();
    }

    internal void ShowFocus()
    {
        if (ShouldShowSelection)
            return;
        ShouldShowSelection = true;
        CurrentSelectedComponent?.Light();
    }

    /// <summary>
    /// A text field that is seen in focus takes what is typed, whatever has brought the focus there. One that could not be used yet does so
    /// as soon as it can.
    /// </summary>
    internal void TypeIntoFocus()
    {
        if (!ShouldShowSelection || CurrentSelectedComponent?.Object.Get<InputField>() is not { } field)
            return;
        // Who passes by with an arrow must not empty it with the next key. But nobody goes on with a text that he can't see.
        if (FocusBeforeDirection is not null && field.ContentType != ContentType.Password)
            field.Resume();
        else
            field.Edit();
    }

    /// <summary>Puts the caret away, and the frame with it. The next key or button that needs the focus shows it again.</summary>
    internal void LeaveField()
    {
        HideFocus();
        EventSystem.Select(null);
    }

    /// <summary>Tab leads through a form in the order in which it is read, and with Shift back again.</summary>
    private void GoOn(bool onlyShowsFocus)
    {
        if (CurrentSelectedComponent is not { IsLedByKeys: true } focus || focus.Object.GetInParents<FocusArea>() is not { } area
            || area.Object.GetInChildren<InputField>() is null || IsFocusCovered(area.Object))
            return;
        var next = onlyShowsFocus ? focus : area.After(focus, isBackwards: Input.Held(Key.LeftShift) || Input.Held(Key.RightShift));
        next?.Enter(NavigationDirection.DOWN);
        if (next?.Object.Get<InputField>() is { } field)
            field.Edit();
        else
            ShowFocus(); // no caret tells where it is
    }

    private void HideFocus()
    {
        ShouldShowSelection = false;
        CurrentSelectedComponent?.Unlight();
    }

    /// <summary>Keys go on from what was clicked last.</summary>
    private void TakeFocusAlong()
    {
        if (Input.Down(MouseButton.Left) && EventSystem.MousePointer.Pressed?.GetInParents<SelectableComponent>() is { } pressed
            && pressed is not SelectableComponentContainer && pressed != CurrentSelectedComponent && pressed.IsLedByKeys
            && pressed.Object.Get<Control>()?.IsInteractable() != false)
            pressed.Enter(NavigationDirection.INVALID);
    }
}

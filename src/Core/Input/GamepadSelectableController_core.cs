namespace Core;

/// <summary>Connects the gamepad to the game screen, and presses confirm or skip once their button has been held long enough.</summary>
public abstract class GamepadSelectableController_core : Component
{
    protected Button? _pauseButton, _skipButton, _confirmButton;
    protected HoldRing? _confirmRing, _skipRing;
    protected SelectableComponent? _upperPanelSelectableComponent, _lastSelectableComponent;

    /// <summary>What the game asks is answered on the board.</summary>
    public bool ActionOnMap { get; protected set; }

    protected static bool IsGamepadUsed => OrvaneInputManager.Instance.CurrentControllType == ControllType.CONTROLLER;

    /// <param name="saveLastState">Remembers where the focus was.</param>
    /// <param name="actionOnMap">What the game asks is answered on the board.</param>
    /// <param name="allowWindowArea">Also takes the focus from a window.</param>
    public abstract void FocusAtMap(bool saveLastState, bool actionOnMap, bool allowWindowArea);

    /// <summary>Takes the focus from the board.</summary>
    /// <param name="loadLastState">It goes back to where it was.</param>
    /// <param name="actionOnMap">Nothing is asked on the board any more.</param>
    public abstract void ResetSelection(bool loadLastState, bool actionOnMap);

    public abstract void SelectDefaultSelectable();

    public abstract bool IsFocusedOnMap();

    public void ShowGamepadConfrimButtonPressedImage() => _confirmRing?.Object.SetActive(true);

    public void HideGamepadConfrimButtonPressedImage() => _confirmRing?.Object.SetActive(false);

    protected override void BecameActive()
    {
        var input = OrvaneInputManager.Instance;
        input.OnButtonDown += OnControllerButtonDown;
        input.OnButtonPressed += OnControllerButtonPressed;
        input.OnButtonUp += OnControllerButtonUp;
        input.OnDirectionSelected += OnDirectionSelected;
        input.OnControllTypeChanged += OnControlTypeChanged;
    }

    protected override void BecameInactive()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        var input = OrvaneInputManager.Instance;
        input.OnButtonDown -= OnControllerButtonDown;
        input.OnButtonPressed -= OnControllerButtonPressed;
        input.OnButtonUp -= OnControllerButtonUp;
        input.OnDirectionSelected -= OnDirectionSelected;
        input.OnControllTypeChanged -= OnControlTypeChanged;
    }

    protected abstract void OnControllerButtonDown(ActionType buttonType);

    protected abstract void OnControllerButtonPressed(ActionType buttonType);

    protected abstract void OnControllerButtonUp(ActionType buttonType);

    protected abstract void OnDirectionSelected(NavigationDirection navigationDirection);

    protected abstract void OnControlTypeChanged(ControllType newControlType);

    /// <summary>Counts one frame in which the button is held.</summary>
    /// <returns>Whether that has pressed it.</returns>
    protected bool ProcessConfirmTurn() => Hold(_confirmRing, _confirmButton);

    /// <inheritdoc cref="ProcessConfirmTurn"/>
    protected bool ProcessSkipTurn() => Hold(_skipRing, _skipButton);

    protected void ResetTimer()
    {
        _confirmRing?.Empty();
        _skipRing?.Empty();
    }

    private static bool Hold(HoldRing? ring, Button? button)
    {
        if (ring?.Hold() != true)
            return false;
        button.Submit();
        return true;
    }
}

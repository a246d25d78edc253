namespace Core;

/// <summary>Connects the gamepad to the game screen, and presses confirm or skip once their button has been held long enough.</summary>
public abstract class GamepadSelectableController_core : Component
{
    private const float TimeToAction = 1, ReleaseTime = 0.05f;

    protected Button? _pauseButton, _skipButton, _confirmButton;
    protected HoldRing? _confirmRing, _skipRing;
    protected SelectableComponent? _upperPanelSelectableComponent, _lastSelectableComponent;

    private float _currentPressedTime;
    private double _heldUntil;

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

    protected override void AfterUpdates()
    {
        if (Time.Now > _heldUntil)
            ResetTimer();
    }

    protected abstract void OnControllerButtonDown(ActionType buttonType);

    protected abstract void OnControllerButtonPressed(ActionType buttonType);

    protected abstract void OnControllerButtonUp(ActionType buttonType);

    protected abstract void OnDirectionSelected(NavigationDirection navigationDirection);

    protected abstract void OnControlTypeChanged(ControllType newControlType);

    /// <summary>Counts one frame in which the button is held.</summary>
    protected void ProcessConfirmTurn() => Hold(_confirmRing, _confirmButton);

    /// <inheritdoc cref="ProcessConfirmTurn"/>
    protected void ProcessSkipTurn() => Hold(_skipRing, _skipButton);

    protected void ResetTimer()
    {
        _currentPressedTime = 0;
        _confirmRing?.Fill = 0;
        _skipRing?.Fill = 0;
    }

    /// <summary>A frame later, so that the full ring is seen.</summary>
    private static Routine PressSoon(Button? button)
    {
        yield return Wait.NextFrame;
        button.Submit();
    }

    private void Hold(HoldRing? ring, Button? button)
    {
        _heldUntil = Time.Now + ReleaseTime;
        _currentPressedTime += Time.Delta;
        ring?.Fill = Math.Min(1, _currentPressedTime / TimeToAction);
        if (_currentPressedTime < TimeToAction)
            return;
        _currentPressedTime = 0;
        Start(PressSoon(button));
    }
}

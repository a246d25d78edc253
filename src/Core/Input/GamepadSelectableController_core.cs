namespace Core;

/// <summary>Connects the gamepad to the game screen, and presses confirm or skip once their button has been held long enough.</summary>
public abstract class GamepadSelectableController_core : Component
{
    private const float timeToAction = 1, ReleaseTime = 0.05f;

    protected Button? pauseButton, skipButton, confirmButton;
    protected HoldRing? confirmRing, skipRing;
    protected SelectableComponent? upperPanelSelectableComponent, lastSelectableComponent;

    private float currentPressedTime;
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

    public void ShowGamepadConfrimButtonPressedImage() => confirmRing?.Object.SetActive(true);

    public void HideGamepadConfrimButtonPressedImage() => confirmRing?.Object.SetActive(false);

    protected override void BecameActive()
    {
        var input = OrvaneInputManager.Instance;
        input.OnButtonDown += onControllerButtonDown;
        input.OnButtonPressed += onControllerButtonPressed;
        input.OnButtonUp += onControllerButtonUp;
        input.OnDirectionSelected += onDirectionSelected;
        input.OnControllTypeChanged += onControllTypeChanged;
    }

    protected override void BecameInactive()
    {
        if (!OrvaneInputManager.IsInputManagerInstanceActive)
            return;
        var input = OrvaneInputManager.Instance;
        input.OnButtonDown -= onControllerButtonDown;
        input.OnButtonPressed -= onControllerButtonPressed;
        input.OnButtonUp -= onControllerButtonUp;
        input.OnDirectionSelected -= onDirectionSelected;
        input.OnControllTypeChanged -= onControllTypeChanged;
    }

    protected override void AfterUpdates()
    {
        if (Time.Now > _heldUntil)
            resetTimer();
    }

    protected abstract void onControllerButtonDown(ActionType buttonType);

    protected abstract void onControllerButtonPressed(ActionType buttonType);

    protected abstract void onControllerButtonUp(ActionType buttonType);

    protected abstract void onDirectionSelected(NavigationDirection navigationDirection);

    protected abstract void onControllTypeChanged(ControllType newControllType);

    /// <summary>Counts one frame in which the button is held.</summary>
    protected void processConfirmTurn() => Hold(confirmRing, confirmButton);

    /// <inheritdoc cref="processConfirmTurn"/>
    protected void processSkipTurn() => Hold(skipRing, skipButton);

    protected void resetTimer()
    {
        currentPressedTime = 0;
        confirmRing?.Fill = 0;
        skipRing?.Fill = 0;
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
        currentPressedTime += Time.Delta;
        ring?.Fill = Math.Min(1, currentPressedTime / timeToAction);
        if (currentPressedTime < timeToAction)
            return;
        currentPressedTime = 0;
        Start(PressSoon(button));
    }
}

/*
 * Turns the raw calls of a collider into click, drag, enter, hover and exit events by way of one
 * state. A release counts as a click only while the state is still PRESSED; once the pointer has
 * moved too far, EveryFrame sets it to NORMAL and reports a drag, so the release then raises only
 * OnPointerUp. Entering starts a short wait, and a hover is reported if the state is still ENTERED
 * at its end.
 */
namespace Client;

/// <summary>The ground between the spaces: tells a click from a drag, and a short pass from a hover.</summary>
public class BoardButton : Component, IColliderPointer
{
    public enum ButtonState { PRESSED, NORMAL, ENTERED, HOVERED }

    /// <summary>
    /// The distance is measured from the point of the press, in the units of Input.Mouse: 10 is
    /// still a click, 10.5 is a drag. The delay is in seconds.
    /// </summary>
    private const float DragThreshold = 10, HoverDelay = 0.1f;

    private ButtonState _buttonState = ButtonState.NORMAL;
    private Vector2 _pointerDownPosition;
    private RoutineHandle _waitForHoveredCoroutine;

    public event Action<BoardButton>? OnClick, OnPointerUp, OnPointerDown, OnPointerEnter, OnPointerExit, OnPointerDragged,
        OnPointerHovered;

    /// <summary>Clicks are passed on.</summary>
    public bool Interactible { get; set; } = true;

    /// <summary>A finger neither enters nor leaves: it presses and lets go.</summary>
    public static bool IsMobileTouch => Input.Touches.Count > 0;

    public void OnColliderDown()
    {
        _buttonState = ButtonState.PRESSED;
        StopWaitForHoverCoroutine();
        _pointerDownPosition = Input.Mouse;
        OnPointerDown?.Invoke(this);
    }

    public void OnColliderUp()
    {
        // A release over the GUI is handled as leaving, so neither OnClick nor OnPointerUp is
        // raised.
        if (CameraControllerBase_core.IsPointerOverGUI())
        {
            OnColliderExit();
            return;
        }

        // The state is reset before the events go out, so the press has to be remembered here.
        // OnClick comes before OnPointerUp.
        var wasPressed = _buttonState == ButtonState.PRESSED;
        _buttonState = ButtonState.NORMAL;
        StopWaitForHoverCoroutine();
        if (wasPressed)
            HandleClick();
        OnPointerUp?.Invoke(this);
    }

    public void OnColliderExit()
    {
        if (IsMobileTouch)
            return;
        _buttonState = ButtonState.NORMAL;
        StopWaitForHoverCoroutine();
        OnPointerExit?.Invoke(this);
    }

    public void OnColliderEnter()
    {
        if (IsMobileTouch || PlatformVerifier.IsMobilePlatform || CameraControllerBase_core.IsPointerOverGUI())
            return;
        _buttonState = ButtonState.ENTERED;
        StopWaitForHoverCoroutine();
        _waitForHoveredCoroutine = Start(WaitForHover());
        OnPointerEnter?.Invoke(this);
    }

    /// <summary>
    /// Interactible holds back only OnClick; the other events are raised regardless.
    /// </summary>
    protected virtual void HandleClick()
    {
        if (Interactible)
            OnClick?.Invoke(this);
    }

    protected override void EveryFrame()
    {
        if (_buttonState == ButtonState.NORMAL)
            return;
        if (CameraControllerBase_core.IsPointerOverGUI())
        {
            OnColliderExit();
            return;
        }

        if (_buttonState != ButtonState.PRESSED || Vector2.Distance(Input.Mouse, _pointerDownPosition) <= DragThreshold)
            return;
        // Leaving PRESSED here makes one press report at most one drag.
        _buttonState = ButtonState.NORMAL;
        OnPointerDragged?.Invoke(this);
    }

    protected void StopWaitForHoverCoroutine() => Stop(_waitForHoveredCoroutine);

    private Routine WaitForHover()
    {
        yield return Wait.Seconds(HoverDelay);
        if (_buttonState != ButtonState.ENTERED)
            yield break;
        _buttonState = ButtonState.HOVERED;
        OnPointerHovered?.Invoke(this);
    }
}

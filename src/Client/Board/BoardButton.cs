namespace Client;

/// <summary>The ground between the spaces: tells a click from a drag, and a short pass from a hover.</summary>
public class BoardButton : Component, IColliderPointer
{
    public enum ButtonState { PRESSED, NORMAL, ENTERED, HOVERED }

    private const float dragThreshold = 10, hoverDelay = 0.1f;

    private ButtonState buttonState = ButtonState.NORMAL;
    private Vector2 pointerDownPosition;
    private RoutineHandle waitForHoveredCoroutine;

    public event Action<BoardButton>? OnClick, OnPointerUp, OnPointerDown, OnPointerEnter, OnPointerExit, OnPointerDragged,
        OnPointerHovered;

    /// <summary>Clicks are passed on.</summary>
    public bool Interactible { get; set; } = true;

    /// <summary>A finger neither enters nor leaves: it presses and lets go.</summary>
    public static bool IsMobileTouch => Input.Touches.Count > 0;

    public void OnColliderDown()
    {
        buttonState = ButtonState.PRESSED;
        stopWaitForHoverCoroutine();
        pointerDownPosition = Input.Mouse;
        OnPointerDown?.Invoke(this);
    }

    public void OnColliderUp()
    {
        if (CameraControllerBase_core.IsPointerOverGUI())
        {
            OnColliderExit();
            return;
        }

        var wasPressed = buttonState == ButtonState.PRESSED;
        buttonState = ButtonState.NORMAL;
        stopWaitForHoverCoroutine();
        if (wasPressed)
            onClick();
        OnPointerUp?.Invoke(this);
    }

    public void OnColliderExit()
    {
        if (IsMobileTouch)
            return;
        buttonState = ButtonState.NORMAL;
        stopWaitForHoverCoroutine();
        OnPointerExit?.Invoke(this);
    }

    public void OnColliderEnter()
    {
        if (IsMobileTouch || PlatformVerifier.IsMobilePlatform || CameraControllerBase_core.IsPointerOverGUI())
            return;
        buttonState = ButtonState.ENTERED;
        stopWaitForHoverCoroutine();
        waitForHoveredCoroutine = Start(WaitForHover());
        OnPointerEnter?.Invoke(this);
    }

    protected virtual void onClick()
    {
        if (Interactible)
            OnClick?.Invoke(this);
    }

    protected override void EveryFrame()
    {
        if (buttonState == ButtonState.NORMAL)
            return;
        if (CameraControllerBase_core.IsPointerOverGUI())
        {
            OnColliderExit();
            return;
        }

        if (buttonState != ButtonState.PRESSED || Vector2.Distance(Input.Mouse, pointerDownPosition) <= dragThreshold)
            return;
        buttonState = ButtonState.NORMAL;
        OnPointerDragged?.Invoke(this);
    }

    protected void stopWaitForHoverCoroutine() => Stop(waitForHoveredCoroutine);

    private Routine WaitForHover()
    {
        yield return Wait.Seconds(hoverDelay);
        if (buttonState != ButtonState.ENTERED)
            yield break;
        buttonState = ButtonState.HOVERED;
        OnPointerHovered?.Invoke(this);
    }
}

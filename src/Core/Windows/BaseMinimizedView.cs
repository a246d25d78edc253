/*
 * Open, Close and Minimise record the wanted ViewState and hand it to proceedChangeState, which
 * calls ChangeState at once or at the end of the frame. ChangeState pairs a step that sets the
 * geometry with one that completes the change, and Change runs the pair animated or directly. The
 * completing steps raise the events and may switch the object off. Clicks change nothing here:
 * they raise OnViewChangeStateRequested, and a listener decides what follows.
 */
namespace Core;

/// <summary>Moves a window between its opened, closed and minimised places, and reports clicks on its close and help buttons.</summary>
public class BaseMinimizedView : Component
{
    public Button? helpButton;
    public AnimatedLayout? mainWindowAnimatedLayout, overlayAnimatedLayout;
    public AnimatedLayout? openedWindowTargetAnimatedLayout, closedWindowTargetAnimatedLayout, minimisedWindowTargetAnimatedLayout;
    public Button? windowBackground;
    public CloseOrMinimizeButton? closeButton;
    /// <summary>
    /// Whether the object is switched off once it has closed or minimised.
    /// </summary>
    public bool deactivateObject = true;

    public event Action<BaseMinimizedView>? OnViewOpened, OnHelpRequested, OnViewChangeStateRequested;

    /// <summary>It has finished closing or minimising.</summary>
    public event Action<BaseMinimizedView>? OnViewClosed;

    /// <summary>The size from which the window grows when it opens.</summary>
    public float ClosedScale { get; set; } = 0.25f;

    public float MinimisedScale { get; set; } = 0.25f;

    /// <summary>The close button showed its minimise look when it was clicked.</summary>
    public bool requestedMinimise { get; set; }

    /// <summary>What was asked for last; the geometry may still be on its way.</summary>
    public ViewState ViewState { get; set; }

    public virtual bool IsViewAnimating => mainWindowAnimatedLayout?.IsAnimating ?? false;

    public void Open(bool animating = true) => Become(ViewState.OPENED, animating);

    public void Close(bool animating = true) => Become(ViewState.CLOSED, animating);

    public void Minimise(bool animating = true) => Become(ViewState.MINIMISED, animating);

    /// <summary>An active view changes at the end of the frame, when its layout is done.</summary>
    public void proceedChangeState(ViewState newState, bool animating)
    {
        if (!Object.ActiveInHierarchy)
        {
            // An inactive object does not wait for the end of the frame; for OPENED, ChangeState
            // switches it on first.
            ChangeState(newState, animating);
            return;
        }

        // An end that is reached in this frame would switch the object off, and the request with it.
        if (newState == ViewState.OPENED)
            mainWindowAnimatedLayout?.Cancel();
        Scheduler.Run(AtEndOfFrame(), Object);

        Routine AtEndOfFrame()
        {
            yield return Wait.EndOfFrame;
            ChangeState(newState, animating);
        }
    }

    /// <summary>
    /// This decides more than the icon: RequestChange reads the button's state to tell minimising
    /// from closing.
    /// </summary>
    public void SetMinimizedIcon(bool minimise)
    {
        if (minimise)
            closeButton?.SetAsMinimize();
        else
            closeButton?.SetAsClose();
    }

    public void ClickOnCloseButton() => closeButton?.Button.Submit();

    public void InvokeOnViewClosed() => OnViewClosed?.Invoke(this);

    /// <summary>
    /// Sets only the geometry and the overlay; ViewState stays as it is and no event is raised.
    /// </summary>
    protected override void Created() => SetClosedState();

    protected override void FirstFrame()
    {
        closeButton?.Button?.Clicked += RequestChange;
        // A click on the background counts as one on the close button, and so follows its current
        // look.
        windowBackground?.Clicked += RequestChange;
        helpButton?.Clicked += () => OnHelpRequested?.Invoke(this);
        requestedMinimise = false;
    }

    protected virtual void ChangeState(ViewState newState, bool animating)
    {
        mainWindowAnimatedLayout?.Cancel();
        switch (newState)
        {
            case ViewState.OPENED:
                // Comes before the change, so that the window is active while it grows. Closing
                // and minimising switch the object off only in their completing step.
                Object.SetActive(true);
                Change(SetOpenedState, OnOpenedCompleted, animating);
                break;
            case ViewState.MINIMISED:
                Change(SetMinimisedState, OnMinimisedCompleted, animating);
                break;
            case ViewState.CLOSED:
                Change(SetClosedState, OnClosedCompleted, animating);
                break;
        }
    }

    protected virtual void SetOpenedState()
    {
        if (overlayAnimatedLayout is null)
            return;
        // Set apart from MoveTo, which leaves the scale alone when there is no target.
        mainWindowAnimatedLayout?.Scale1(1);
        MoveTo(openedWindowTargetAnimatedLayout, 1);
        ShowOverlay(true);
    }

    protected virtual void SetClosedState()
    {
        MoveTo(closedWindowTargetAnimatedLayout, ClosedScale);
        ShowOverlay(false);
    }

    protected virtual void SetMinimisedState()
    {
        MoveTo(minimisedWindowTargetAnimatedLayout, MinimisedScale);
        ShowOverlay(false);
    }

    protected virtual void OnOpenedCompleted()
    {
        Object.SetActive(true);
        OnViewOpened?.Invoke(this);
    }

    protected virtual void OnClosedCompleted()
    {
        // Listeners are told while the object is still active, and ViewState is read only after
        // they have run.
        InvokeOnViewClosed();
        // A listener may have opened it again.
        if (deactivateObject && ViewState != ViewState.OPENED)
            Object.SetActive(false);
    }

    protected virtual void OnMinimisedCompleted()
    {
        if (deactivateObject)
            Object.SetActive(false);
        // Here the object goes inactive before the event, so a listener that unsubscribes on
        // deactivation would miss it. requestedMinimise is cleared last and can still be read by
        // listeners.
        InvokeOnViewClosed();
        requestedMinimise = false;
    }

    private void Become(ViewState state, bool animating)
    {
        // Set before any movement, so that whoever asks in the same frame sees the new state;
        // OnClosedCompleted relies on this to notice a reopening.
        ViewState = state;
        proceedChangeState(state, animating);
    }

    private void Change(Action set, Action completed, bool animating)
    {
        if (animating)
        {
            overlayAnimatedLayout?.Animate(AnimationsConsts_core.WindowChangeStateAnimationDuration, set, completed);
            return;
        }

        set();
        // Without animation both steps run inside this call, so the events are raised before it
        // returns.
        completed();
    }

    private void MoveTo(AnimatedLayout? target, float scale)
    {
        if (overlayAnimatedLayout?.Rect is not { } space || mainWindowAnimatedLayout is not { } window || target is null)
            return;
        // The target's centre is taken in the overlay's space, the same in which the window is
        // placed. If the overlay, window or target is missing, neither place nor scale changes.
        window.SetCentreIn(space, target.CentreIn(space));
        window.Scale1(scale);
    }

    private void ShowOverlay(bool shown)
    {
        if (overlayAnimatedLayout?.Group is not { } group)
            return;
        overlayAnimatedLayout.GroupAlpha = shown ? 1 : 0;
        // A hidden overlay must also let the pointer through, or it would still catch clicks at
        // zero opacity.
        group.BlocksPointer = shown;
        group.Interactable = shown;
    }

    private void RequestChange()
    {
        if (closeButton is null)
            return;
        // Stored before the event, because ViewController reads it there to choose between
        // minimising and closing. Without a close button no request is raised, not even by the
        // background.
        requestedMinimise = closeButton.buttonState == CloseOrMinimizeButton.CloseOrMinimizeButtonState.Minimize;
        OnViewChangeStateRequested?.Invoke(this);
    }
}

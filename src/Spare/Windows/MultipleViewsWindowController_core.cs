/*
 * Swaps between two views of one window when the screen size type changes.
 * OnScreenBreakpointChanged carries the current state to the view that fits and closes the other.
 * The events of a view reach the base class only while that view is the one in use, so closing the
 * other does not count as closing the window.
 */
namespace Spare;

/// <summary>A window with one view for small and one for regular screens, which keeps its state when they change places.</summary>
public class MultipleViewsWindowController_core : ViewController, IOnScreenBreakpointChanged
{
    public BaseMinimizedView? smallScreensWindowView, bigScreensWindowView;

    protected MainCanvasManager? _mainCanvasManager;

    /// <summary>
    /// The view in use is usually one of the other two, and Distinct keeps it from being listed
    /// twice.
    /// </summary>
    protected override IEnumerable<BaseMinimizedView?> Views => new[] { smallScreensWindowView, bigScreensWindowView, view }.Distinct();

    public ViewState GetSmallScreenViewState() => smallScreensWindowView?.ViewState ?? ViewState.CLOSED;

    public ViewState GetBigScreenViewState() => bigScreensWindowView?.ViewState ?? ViewState.CLOSED;

    public override void Refresh(bool animating = true) { }

    public virtual void OnScreenBreakpointChanged(ScreenSizeType screenDeviceType)
    {
        var next = screenDeviceType.Choose(smallScreensWindowView, bigScreensWindowView);
        // A missing view for this size leaves the present one in use.
        if (next is null || next == view)
            return;
        // Read before the view is replaced, so that the window's state so far is carried over.
        var state = State;
        view = next;
        next.ViewState = state;
        next.proceedChangeState(state, animating: true);
        // The arguments are swapped against the call above, which picks the view not in use. It
        // closes after the change of view, so IfInUse drops its closing event.
        screenDeviceType.Choose(bigScreensWindowView, smallScreensWindowView)?.Close(animating: false);
    }

    protected override void Created()
    {
        // A view assigned beforehand is kept; otherwise the window starts with the one for big
        // screens.
        view ??= bigScreensWindowView;
        base.Created();
        _mainCanvasManager = Object.GetInParents<MainCanvasManager>();
        if (_mainCanvasManager is null)
            return;
        _mainCanvasManager.OnScreenBreakpointChanged += OnScreenBreakpointChanged;
        // The event tells only of later changes, so the present size is applied once by hand.
        OnScreenBreakpointChanged(_mainCanvasManager.CurrentScreenSizeType);
    }

    protected override void OnHelpInfoRequested(BaseMinimizedView sender) => IfInUse(sender, base.OnHelpInfoRequested);

    protected override void OnViewOpened(BaseMinimizedView sender) => IfInUse(sender, base.OnViewOpened);

    protected override void OnViewClosed(BaseMinimizedView sender) => IfInUse(sender, base.OnViewClosed);

    protected override void OnViewChangeStateRequested(BaseMinimizedView sender) => IfInUse(sender, base.OnViewChangeStateRequested);

    /// <summary>
    /// Compares with the view at the time of the event, so the same sender may be heard before a
    /// swap and ignored after it.
    /// </summary>
    private void IfInUse(BaseMinimizedView sender, Action<BaseMinimizedView> handle)
    {
        if (sender == view)
            handle(sender);
    }
}

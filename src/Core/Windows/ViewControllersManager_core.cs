/*
 * Subscribes to the requests of the listed windows while active, carries them out on the windows
 * and passes them on to outside listeners. A request to open first makes the current window give
 * way. A request to close or minimise ends in a search for a window to bring back, and that one
 * takes the same path as a requested one. The current window is noted when a window reports that
 * it started opening, not when the request arrives.
 */
namespace Core;

/// <summary>Keeps at most one window of the game screen open, and brings back the one that the game needs.</summary>
public class ViewControllersManager_core : Component
{
    /// <summary>Filled before the manager becomes active.</summary>
    public List<ViewController> viewControllers = [];

    public event Action<ViewController>? OnViewControllerOpenedRequested, OnViewControllerCloseRequested, OnViewControllerMinimiseRequested;
    public event Action<string>? OnOpenHelpWindowRequested;
    public event Func<ViewController?>? GetViewControllerThatShouldBeActiveNow;

    /// <summary>The window that began to open last; it may be closed by now.</summary>
    public ViewController? CurrentActiveViewController { get; set; }

    /// <summary>
    /// Evaluated anew at each enumeration, so a window destroyed in the meantime drops out without
    /// any change to the list.
    /// </summary>
    private IEnumerable<ViewController> Present => viewControllers.Where(controller => Objects.Exists(controller));

    /// <summary>
    /// List order decides when several windows fit. T may be an interface or base type; null means
    /// that no existing window fits.
    /// </summary>
    public T? GetControllerOfType<T>() where T : class
    {
        foreach (var controller in viewControllers)
            if (controller is T found && Objects.Exists(controller))
                return found;
        return null;
    }

    public virtual void KillAllCoroutines()
    {
        StopAll();
        foreach (var controller in Present)
            controller.StopAll();
    }

    protected override void BecameActive()
    {
        // A lower count means that an entry is null or destroyed. That is logged, and the
        // remaining windows are still connected.
        if (Present.Count() < viewControllers.Count)
            DebugLogger_core.LogError("Brak podpiętej referencji do okna");
        foreach (var controller in Present)
        {
            controller.OpenedRequested += HandleOpenRequest;
            controller.ClosedRequested += HandleCloseRequest;
            controller.MinimisedRequested += HandleMinimiseRequest;
            controller.OnOpenHelpWindowRequested += OnViewControllerOpenHelpWindowRequested;
            controller.OnStartedOpening += OnViewControllerStartedOpening;
            controller.OnStartedClosing += OnViewControllerStartedClosing;
            controller.GetViewControllerThatShouldBeActiveNow += NeededWindow;
        }
    }

    protected override void BecameInactive()
    {
        // Mirrors BecameActive handler by handler. A subscription left here would be doubled at
        // the next activation, and its request would then run twice.
        foreach (var controller in Present)
        {
            controller.OpenedRequested -= HandleOpenRequest;
            controller.ClosedRequested -= HandleCloseRequest;
            controller.MinimisedRequested -= HandleMinimiseRequest;
            controller.OnOpenHelpWindowRequested -= OnViewControllerOpenHelpWindowRequested;
            controller.OnStartedOpening -= OnViewControllerStartedOpening;
            controller.OnStartedClosing -= OnViewControllerStartedClosing;
            controller.GetViewControllerThatShouldBeActiveNow -= NeededWindow;
        }
    }

    protected virtual void HandleOpenRequest(ViewController controller)
    {
        // The state is checked because the property keeps its window after closing. With no
        // current window the pattern fails and nothing has to give way.
        if (CurrentActiveViewController is { State: ViewState.OPENED } current)
        {
            // A window that the game needs, or that comes back by itself, is minimised by force so
            // that BringBackAfter can find it later; another one is closed. Asking again for the
            // open window doesn't close it.
            if (current == NeededWindow() || (current.ComesBack && current != controller))
                current.Minimise(forceMinimised: true);
            else if (current != controller)
                current.Close();
            OnViewControllerMinimiseRequested?.Invoke(current);
        }

        controller.Open();
        OnViewControllerOpenedRequested?.Invoke(controller);
    }

    protected virtual void HandleCloseRequest(ViewController controller)
    {
        controller.Close();
        OnViewControllerCloseRequested?.Invoke(controller);
        BringBackAfter(controller);
    }

    protected virtual void HandleMinimiseRequest(ViewController controller)
    {
        // False marks the player's own wish: BringBackAfter reopens windows whose forceMinimised
        // is true.
        controller.Minimise(forceMinimised: false);
        OnViewControllerMinimiseRequested?.Invoke(controller);
        BringBackAfter(controller);
    }

    protected virtual void OnViewControllerOpenHelpWindowRequested(string localizationKey) =>
        OnOpenHelpWindowRequested?.Invoke(localizationKey);

    protected virtual void OnViewControllerStartedClosing(ViewController controller) { }

    protected virtual void OnViewControllerStartedOpening(ViewController controller) => CurrentActiveViewController = controller;

    /// <summary>
    /// Null when nobody has subscribed; with several subscribers the answer of the last one counts.
    /// </summary>
    private ViewController? NeededWindow() => GetViewControllerThatShouldBeActiveNow?.Invoke();

    private void BringBackAfter(ViewController gone)
    {
        // Windows pushed aside come first, in list order, and the needed window is the fallback.
        // With A closed and both B and C minimised by force, the one earlier in the list returns.
        var next = Present.FirstOrDefault(window => window is { ComesBack: true, forceMinimised: true, State: ViewState.MINIMISED })
            ?? NeededWindow();
        // The fallback hasn't been tested for forceMinimised yet, so it is tested here. Excluding
        // the window just left keeps it from reopening at once.
        if (next is { forceMinimised: true } && next != gone)
            HandleOpenRequest(next);
    }
}

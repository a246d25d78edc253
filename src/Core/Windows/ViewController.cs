namespace Core;

/// <summary>A window of the game screen: it asks its manager for a change of state and drives its view through it.</summary>
public abstract class ViewController : HubListener
{
    /// <summary>The view on the same object is taken when none is set.</summary>
    public BaseMinimizedView? view;
    public SelectableComponent? defaultSelectable;
    public string viewSpecificRuleLocalizationKey = "";

    public event Action<ViewController>? OpenedRequested, ClosedRequested, MinimisedRequested;
    public event Action<ViewController>? OnStartedOpening, OnStartedClosing, OnOpened;

    /// <summary>The view has finished closing or minimising.</summary>
    public event Action<ViewController>? OnClosed;
    public event Action<string>? OnOpenHelpWindowRequested;
    public event Func<ViewController?>? GetViewControllerThatShouldBeActiveNow;

    /// <summary>It was pushed aside by another window, not put aside by the player, and so comes back by itself.</summary>
    public bool forceMinimised { get; protected set; }

    public virtual bool IsAnimating => IsChangingState;
    public bool IsChangingState => OwnView?.IsViewAnimating ?? false;
    public virtual ViewState State => OwnView?.ViewState ?? ViewState.CLOSED;

    /// <summary>Whether it comes back after a window that was opened over it, though the game does not need it.</summary>
    public virtual bool ComesBack => false;

    /// <summary>The views whose events are heard.</summary>
    protected virtual IEnumerable<BaseMinimizedView?> Views => [view];

    /// <summary>Windows that ask leave hand and main buttons free. One that lies above these has the buttons to itself.</summary>
    protected internal override bool IsCover => Canvas.OrderOf(Object) > CanvasOrder.Buttons;

    // A window that is placed inactive is asked before its creation.
    private BaseMinimizedView? OwnView => view ??= Object.Get<BaseMinimizedView>();

    public virtual void RequestOpening(bool animating = true) => OpenedRequested?.Invoke(this);

    public virtual void RequestClosing(bool animating = true) => ClosedRequested?.Invoke(this);

    public virtual void RequestMinimising(bool animating = true) => MinimisedRequested?.Invoke(this);

    public virtual void SelectDefaultSelectable() => defaultSelectable?.Enter(NavigationDirection.RIGHT);

    public virtual void Open(bool animating = true)
    {
        Object.SetActive(true);
        if (GetViewControllerThatShouldBeActiveNow is { } ask)
            OwnView?.SetMinimizedIcon(ask() == this);
        if (State != ViewState.OPENED && OnStartedOpening is { } started)
        {
            FxSingleton_core.Instance.PlayWindowOpenFx();
            started(this);
        }

        OwnView?.Open(animating);
        SelectDefaultSelectable();
    }

    public virtual void Close(bool animating = true)
    {
        StartClosing();
        OwnView?.Close(animating);
    }

    public virtual void Minimise(bool forceMinimised, bool animating = true)
    {
        this.forceMinimised = forceMinimised;
        StartClosing();
        OwnView?.Minimise(animating);
    }

    /// <summary>Draws the content anew from the state of the game.</summary>
    public abstract void Refresh(bool animating = true);

    public void CallOnOpenHelpWindowRequestedEvent(string localizationKey) => OnOpenHelpWindowRequested?.Invoke(localizationKey);

    protected override void Created()
    {
        if (OwnView is null)
            EngineLog.Write(LogKind.Error, $"Uwaga w obiekcie {Object.Name} brakuje skryptu BaseMinimizedWindo");
    }

    protected override void BecameActive()
    {
        base.BecameActive();
        foreach (var heard in Views.OfType<BaseMinimizedView>())
        {
            // The end of minimising is told after the object went inactive, so this one stays while the window lives.
            heard.OnViewClosed -= OnViewClosed;
            heard.OnViewClosed += OnViewClosed;
            heard.OnViewOpened += OnViewOpened;
            heard.OnHelpRequested += OnHelpInfoRequested;
            heard.OnViewChangeStateRequested += OnViewChangeStateRequested;
        }
    }

    protected override void BecameInactive()
    {
        base.BecameInactive();
        foreach (var heard in Views.OfType<BaseMinimizedView>())
        {
            heard.OnViewOpened -= OnViewOpened;
            heard.OnHelpRequested -= OnHelpInfoRequested;
            heard.OnViewChangeStateRequested -= OnViewChangeStateRequested;
        }
    }

    protected virtual void OnHelpInfoRequested(BaseMinimizedView sender) =>
        CallOnOpenHelpWindowRequestedEvent(viewSpecificRuleLocalizationKey);

    protected virtual void OnViewOpened(BaseMinimizedView sender) => OnOpened?.Invoke(this);

    protected virtual void OnViewClosed(BaseMinimizedView sender) => OnClosed?.Invoke(this);

    protected virtual void OnViewChangeStateRequested(BaseMinimizedView sender)
    {
        if (State != ViewState.OPENED)
            RequestOpening();
        else if (sender.requestedMinimise)
            RequestMinimising();
        else
            RequestClosing();
    }

    public override void TakeFocus() => SelectDefaultSelectable();

    private void StartClosing()
    {
        if (State != ViewState.OPENED || OnStartedClosing is not { } started)
            return;
        FxSingleton_core.Instance.PlayWindowCloseFx();
        started(this);
    }
}

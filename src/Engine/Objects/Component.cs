namespace Engine;

/// <summary>Behaviour of a scene object. A subclass overrides the steps that it needs.</summary>
public abstract class Component : IOnObject
{
    private bool _enabled = true;
    private bool _hadCreated;
    private bool _hadDestroyed;

    internal int EveryFrameSlot = -1;
    internal int AfterUpdatesSlot = -1;
    internal bool HadFirstFrame;

    /// <summary>Its first-frame step is still to come, so no other step of the frame may run.</summary>
    internal bool AwaitsFirstFrame;
    internal bool IsDestroyed;

    public SceneObject Object { get; internal set; } = null!;
    public Place Place => Object.Place;
    public Rectangle? Rect => Object.Rect;

    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value || IsDestroyed)
                return;
            _enabled = value;
            if (!value)
                TurnOff();
            else if (_hadCreated && Object.ActiveInHierarchy)
                TurnOn();
        }
    }

    /// <summary>Enabled, and active in the hierarchy.</summary>
    public bool IsOn => _enabled && !IsDestroyed && Object.ActiveInHierarchy;

    /// <summary>Between <see cref="BecameActive"/> and <see cref="BecameInactive"/>.</summary>
    internal bool IsRunning { get; private set; }

    /// <summary>Graphics and other flat things need a rectangle; their object gets one when it has none.</summary>
    internal virtual bool NeedsRectangle => false;

    /// <summary>Once, when the object is active for the first time; also when disabled.</summary>
    protected virtual void Created() { }

    protected virtual void BecameActive() { }

    /// <summary>Once, before the first <see cref="EveryFrame"/>.</summary>
    protected virtual void FirstFrame() { }

    protected virtual void EveryFrame() { }

    protected virtual void AfterUpdates() { }

    /// <summary>The size of the object's rectangle has changed.</summary>
    protected virtual void RectangleChanged() { }

    protected virtual void BecameInactive() { }

    protected virtual void Destroyed() { }

    protected virtual void AppPaused(bool paused) { }

    protected virtual void AppQuitting() { }

    /// <summary>
    /// Before <see cref="BecameActive"/>. For the engine's own components, whose work goes on when the game overrides their steps.
    /// </summary>
    internal virtual void SwitchedOn() { }

    /// <summary>After <see cref="BecameInactive"/>, also on the way to destruction.</summary>
    internal virtual void SwitchedOff() { }

    /// <summary>Before <see cref="Destroyed"/>, also when the component was never created.</summary>
    internal virtual void Removed() { }

    /// <summary>Starts a routine that ends when the object becomes inactive. Its first slice runs inside the call.</summary>
    public RoutineHandle Start(Routine routine) => Scheduler.Start(routine, this);

    public void Stop(RoutineHandle handle) => Scheduler.Stop(handle);

    /// <summary>Ends every routine that was started on this component.</summary>
    public void StopAll() => Scheduler.StopAll(this);

    internal void RunCreated()
    {
        if (_hadCreated || _hadDestroyed)
            return;
        _hadCreated = true;
        try { Created(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void TurnOn()
    {
        if (IsRunning || _hadDestroyed || !_enabled || !_hadCreated)
            return;
        IsRunning = true;
        Steps.Join(this);
        try
        {
            SwitchedOn();
            BecameActive();
        }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void TurnOff()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Steps.Leave(this);
        try { BecameInactive(); }
        catch (Exception e) { EngineHost.Report(e, this); }
        try { SwitchedOff(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void RunFirstFrame()
    {
        if (HadFirstFrame || !IsRunning)
            return; // it comes again when it is switched on
        HadFirstFrame = true;
        AwaitsFirstFrame = false;
        try { FirstFrame(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void RunEveryFrame()
    {
        try { EveryFrame(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void RunAfterUpdates()
    {
        if (AwaitsFirstFrame)
            return;
        try { AfterUpdates(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    /// <summary>Only what was created is told of its end.</summary>
    internal void RunDestroyed()
    {
        if (_hadDestroyed)
            return;
        _hadDestroyed = true;
        TurnOff(); // a step that destroys may come before this one was told
        try
        {
            Removed();
            if (_hadCreated)
                Destroyed();
        }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void TellRectangleChanged()
    {
        try { RectangleChanged(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void RunAppPaused(bool paused)
    {
        try { AppPaused(paused); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }

    internal void RunAppQuitting()
    {
        try { AppQuitting(); }
        catch (Exception e) { EngineHost.Report(e, this); }
    }
}

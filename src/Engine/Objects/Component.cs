namespace Engine;

/// <summary>Behaviour of a scene object. A subclass overrides the steps that it needs.</summary>
public abstract class Component
{
    public SceneObject Object { get; internal set; } = null!;
    public Place Place => Object.Place;
    public Rectangle? Rect => Object.Rect;

    public bool Enabled { get; set; } = true;

    /// <summary>Enabled, and active in the hierarchy.</summary>
    public bool IsOn => Enabled && Object.ActiveInHierarchy;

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

    /// <summary>Starts a routine that ends when the object becomes inactive. Its first slice runs inside the call.</summary>
    public RoutineHandle Start(Routine routine) => default;

    public void Stop(RoutineHandle handle) { }

    /// <summary>Ends every routine that was started on this component.</summary>
    public void StopAll() { }

    /// <summary>For the layout pass.</summary>
    internal void TellRectangleChanged() => RectangleChanged();
}

namespace Workbench;

/// <summary>Gives the focus a home in a scene that has no window to do so.</summary>
public sealed class KeepsFocus : Component
{
    public SelectableComponent? Home { get; set; }

    protected override void EveryFrame()
    {
        var hub = OrvaneInputManager.Instance;
        if (hub.CurrentSelectedComponent is not { Object.ActiveInHierarchy: true } && !hub.IsCovered(Object))
            Home?.Enter(NavigationDirection.DOWN);
    }
}

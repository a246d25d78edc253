namespace Workbench;

/// <summary>Gives the focus a home in a scene that has no window to do so.</summary>
public sealed class KeepsFocus : Component
{
    public SelectableComponent? Home { get; set; }

    protected override void EveryFrame()
    {
        if (OrvaneInputManager.Instance.CurrentSelectedComponent is not { Object.ActiveInHierarchy: true }
            && !PopUpWindow.IsAnyPopupInstanceVisible())
            Home?.Enter(NavigationDirection.DOWN);
    }
}

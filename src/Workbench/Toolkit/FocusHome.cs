namespace Workbench;

/// <summary>Gives the focus its first control in a scene that has no window to do so.</summary>
public sealed class FocusHome : HubListener
{
    public SelectableComponent? First { get; set; }

    protected override bool IsCover => true;

    public override void TakeFocus() => First?.Enter(NavigationDirection.DOWN);
}

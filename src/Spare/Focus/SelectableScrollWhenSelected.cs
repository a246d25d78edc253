namespace Spare;

/// <summary>Lets the right stick move the list on its object only while one chosen control holds the focus.</summary>
[Cloneable]
public sealed class SelectableScrollWhenSelected : SelectableScroll
{
    [Configured] public SelectableComponent? selectableComponentToScroll;

    protected override bool Follows(SelectableComponent? focus, Rectangle content) =>
        focus is not null && focus == selectableComponentToScroll;
}

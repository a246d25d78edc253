namespace Engine;

public enum EventKind
{
    PointerEnter, PointerExit, PointerDown, PointerUp, PointerClick, PotentialDrag, BeginDrag, Drag, EndDrag, Scroll,
    Select, Deselect, UpdateSelected, Submit, Cancel,
}

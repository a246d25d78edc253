/*
 * Gathers several draggables into one drag. The controller subscribes to each draggable below it;
 * a drag start puts that one into _collectedDraggables, and pointer entries reported by the
 * detectors add others while the list is not empty. The end of the drag shows them again, raises
 * OnObjectsDropped and clears the list, so an empty list means that nothing is being collected.
 */
namespace Spare;

/// <summary>Tells when the pointer passes over a draggable that can be collected.</summary>
public class DraggableUIElementCollectExtension_core : Component, IPointerEnter, IPointerExit
{
    public event Action<DraggableUIElement_core>? OnPointerEntered;

    public DraggableUIElement_core Draggable => field ??= Object.Get<DraggableUIElement_core>()!;
    public bool IsPointerInside { get; private set; }

    public virtual void OnPointerEnter(PointerArgs e)
    {
        IsPointerInside = true;
        OnPointerEntered?.Invoke(Draggable);
    }

    public virtual void OnPointerExit(PointerArgs e) => IsPointerInside = false;
}

/// <summary>While one of the draggables below it is dragged, passing over others collects them; all are dropped together.</summary>
public sealed class DragAndCollectController_core : Component
{
    private readonly List<DraggableUIElement_core> _collectedDraggables = [];

    /// <summary>The dragged one comes first.</summary>
    public event Action<IReadOnlyList<DraggableUIElement_core>>? OnObjectsDropped;
    public event Action<DraggableUIElement_core>? OnObjectCollected;

    /// <summary>
    /// The children are searched once, inactive ones included; draggables added later are not
    /// watched.
    /// </summary>
    protected override void Created()
    {
        var draggables = new List<DraggableUIElement_core>();
        Object.GetAllInChildren(draggables, inactive: true);
        foreach (var draggable in draggables)
        {
            draggable.OnDraggingStarted += (dragged, _) => _collectedDraggables.Add(dragged);
            draggable.OnDraggingEnded += (_, _) => DropAll();
            // A draggable without a detector can still start a collection but cannot be collected,
            // so this is logged and the setup goes on.
            if (draggable.Object.Get<DraggableUIElementCollectExtension_core>() is { } detector)
            {
                detector.OnPointerEntered += Collect;
                continue;
            }

            DebugLogger_core.LogError($"{draggable.Object.Name} jest pod kontrolą DragAndCollectController_core a nie ma komponentu typu "
                + "DraggableUIElementCollectExtension_core");
        }
    }

    private void Collect(DraggableUIElement_core draggable)
    {
        // Turns away entries outside a drag, and also the dragged one itself, which is already in
        // the list.
        if (_collectedDraggables.Count == 0 || _collectedDraggables.Contains(draggable))
            return;
        _collectedDraggables.Add(draggable);
        draggable.SetVisualRepresentationActive(false);
        // Index 0 is the dragged one, and its copy shows a count that includes it: the first one
        // collected gives 2.
        _collectedDraggables[0].DraggedObjectView?.RefreshDraggable(_collectedDraggables.Count);
        OnObjectCollected?.Invoke(draggable);
    }

    /// <summary>
    /// The list is empty if the drag ended before its threshold, and receivers then get an empty
    /// list.
    /// </summary>
    private void DropAll()
    {
        _collectedDraggables.ForEach(draggable => draggable.SetVisualRepresentationActive(true));
        // Receivers get a new list, so the Clear below does not empty what they keep.
        OnObjectsDropped?.Invoke([.. _collectedDraggables]);
        _collectedDraggables.Clear();
    }
}

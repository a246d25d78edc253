/*
 * Drags a copy while the source stays in place. OnBeginDrag records the pointer's start and
 * offset; OnDrag waits for the threshold, then clones the source and raises OnDraggingStarted.
 * EveryFrame moves the copy until OnEndDrag destroys it. The return animation works on a copy of
 * its own, destroyed on arrival. Making a copy also sets _originalPosition, the place the
 * animation returns to.
 */
namespace Spare;

/// <summary>A view on a dragged copy that shows how many things it carries.</summary>
public interface IDraggableUIElementView_core
{
    void RefreshDraggable(int count);
}

/// <summary>Lets a copy of something follow the pointer once it is dragged far enough; on release the copy is gone.</summary>
public class DraggableUIElement_core : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag
{
    public Rectangle? objectToCloneForDragging;
    public SceneObject? visualRepresentation;
    public Place? positionMarkerToSpawnObjectAt, transformToParentCloneTo;
    public DragTriggerType dragTriggerType;
    public float dragThresholdDefault = 10, chaseDuration = 0.4f, proximityRadius = 5, scaleChangeMultiplier = 1,
        scaleChangeDuration = 0.3f;
    public bool keepMouseOffset = true, initialChase = true, changeScaleOnBeginDrag = true;

    private Rectangle? _draggedRectTransform;
    private Vector2 _mousePositionOnBeginDrag, _offsetToMouse;
    private Vector3 _originalPosition, _originalLocalScale = Vector3.One;
    private bool _hasCaughtUpToPointerAlready;

    public event Action<DraggableUIElement_core, PointerArgs>? OnDraggingStarted, OnDraggingEnded;

    public enum DragTriggerType { FreeDrag = 0, VerticalOnly = 1, HorizontalOnly = 2 }

    public bool IsDragging { get; set; }
    public bool ShouldDoDrag { get; set; } = true;
    public IDraggableUIElementView_core? DraggedObjectView { get; private set; }

    /// <summary>
    /// Without a threshold or initialChase the copy sits at the pointer from the first frame, and
    /// only then does keepMouseOffset count.
    /// </summary>
    private bool Chases => dragThresholdDefault > 0 && initialChase;

    public static void SetPivotWithoutChangingPositionOnScreen(Rectangle? rect, Vector2 pivot)
    {
        if (rect is null)
            return;
        var centre = rect.WorldCentre;
        rect.Pivot = pivot;
        // Changing the pivot shifts the rectangle around its position, so the shift is added back:
        // a centre that went from x 100 to x 80 moves the position by 20.
        rect.Position += centre - rect.WorldCentre;
    }

    public Vector3 getTargetLocalScale() => _originalLocalScale * scaleChangeMultiplier;

    /// <summary>
    /// Once OnEndDrag has cleared the copy, this falls back to the target scale, so a return
    /// animation starts at the dragged size.
    /// </summary>
    public Vector3 GetCurrentDraggedObjectLocalScale() => _draggedRectTransform?.LocalScale ?? getTargetLocalScale();

    public void SetVisualRepresentationActive(bool active) => visualRepresentation?.SetActive(active);

    /// <summary>
    /// Switches off the event system's own threshold, leaving the decision to IsFarEnough.
    /// </summary>
    public virtual void OnPotentialDrag(PointerArgs e) => e.UseThreshold = false;

    public virtual void OnBeginDrag(PointerArgs e)
    {
        _mousePositionOnBeginDrag = e.Position;
        // Measured from the centre, because the copy's pivot is its centre.
        _offsetToMouse = e.Position - (objectToCloneForDragging ?? Rect!).WorldCentre.AsVector2();
    }

    public virtual void OnDrag(PointerArgs e)
    {
        if (!ShouldDoDrag || IsDragging || !IsFarEnough(Vector2.Abs(e.Position - _mousePositionOnBeginDrag)))
            return;
        IsDragging = true;
        _hasCaughtUpToPointerAlready = !Chases;
        // IsDragging is already true, so a failed clone is not retried on each move; no start is
        // reported either.
        if ((_draggedRectTransform = GetTransformForDragging()) is not { } copy)
            return;
        if (changeScaleOnBeginDrag)
            Tweens.Scale(copy, getTargetLocalScale(), scaleChangeDuration);
        OnDraggingStarted?.Invoke(this, e);
    }

    /// <summary>
    /// Also runs for a drag that never passed the threshold, so OnDraggingEnded can come without
    /// OnDraggingStarted.
    /// </summary>
    public virtual void OnEndDrag(PointerArgs e)
    {
        if (!ShouldDoDrag)
            return;
        IsDragging = false;
        Objects.Destroy(_draggedRectTransform);
        _draggedRectTransform = null;
        OnDraggingEnded?.Invoke(this, e);
    }

    /// <summary>
    /// The order of arguments matters: they are evaluated left to right, so GetTransformForDragging
    /// sets _originalPosition before it is read as the end point.
    /// </summary>
    public virtual void AnimateReturnFromMouseToOriginalPosition(float duration, Action? onComplete = null) =>
        AnimateFromPointToPoint(GetTransformForDragging(), new Vector3(Input.Mouse, 0), _originalPosition, duration, _originalLocalScale,
            onComplete);

    /// <summary>
    /// Takes over the copy and destroys it on arrival. If none is given and none can be made, it
    /// returns without calling onComplete.
    /// </summary>
    public void AnimateFromPointToPoint(Rectangle? copy, Vector3 start, Vector3 end, float duration, Vector3 endLocalScale,
        Action? onComplete = null)
    {
        copy ??= GetTransformForDragging();
        if (copy is null)
            return;
        copy.Position = start;
        copy.LocalScale = GetCurrentDraggedObjectLocalScale();
        // The delay makes the scaling end together with the move: a move of 1 s with 0.3 s of
        // scaling starts scaling at 0.7 s. For a shorter move than the scaling it starts at once.
        Tweens.Scale(copy, endLocalScale, scaleChangeDuration).Delay(Math.Max(0, duration - scaleChangeDuration));
        Tweens.Position(copy, end, duration).Ease(Ease.InOutQuad).OnComplete(() =>
        {
            onComplete?.Invoke();
            Objects.Destroy(copy);
        });
    }

    protected override void Created()
    {
        _originalLocalScale = objectToCloneForDragging?.LocalScale ?? Vector3.One;
        if (Object.GetInParents<Canvas>() is null)
            DebugLogger_core.LogWarning(
                $"Nie znaleziono Canvas na parencie obiektu {Object.Name}, który ma na sobie komponent DraggableUIElement_core");
    }

    protected override void EveryFrame()
    {
        if (_draggedRectTransform is not { } copy)
            return;
        var pointer = new Vector3(Input.Mouse - (!Chases && keepMouseOffset ? _offsetToMouse : default), 0);
        // Once within proximityRadius the copy stays on the pointer, even if a fast move opens a
        // wider gap later.
        _hasCaughtUpToPointerAlready |= Vector3.Distance(copy.Position, pointer) <= proximityRadius;
        // Each frame closes a share of the remaining gap: 0.02 s of a 0.4 s chase gives OutExpo at
        // 0.05, about 0.29.
        copy.Position = _hasCaughtUpToPointerAlready
            ? pointer
            : Vector3.Lerp(copy.Position, pointer, Ease.OutExpo.At(Time.Delta / chaseDuration));
    }

    /// <summary>
    /// The limits are strict, and the single-axis types also need their axis to lead. With
    /// VerticalOnly and a threshold of 10, a move of (4, 12) starts a drag, but (15, 12) does not.
    /// </summary>
    private bool IsFarEnough(Vector2 way) => dragTriggerType switch
    {
        DragTriggerType.VerticalOnly => way.Y > way.X && way.Y > dragThresholdDefault,
        DragTriggerType.HorizontalOnly => way.X > way.Y && way.X > dragThresholdDefault,
        _ => way.Length() > dragThresholdDefault,
    };

    private Rectangle? GetTransformForDragging()
    {
        if (objectToCloneForDragging is not { } source || Object.GetInParents<Canvas>() is not { } canvas)
            return null;
        var copy = Objects.Clone(source.Object, transformToParentCloneTo?.Object ?? canvas.Object).Rect!;
        // With both anchors at one point, SizeDelta is the size itself, so the source's size can
        // be assigned next; the centred pivot makes Position place the centre.
        copy.AnchorMin = copy.AnchorMax = copy.Pivot = new Vector2(0.5f);
        copy.SizeDelta = source.Size;
        copy.Position = _originalPosition = positionMarkerToSpawnObjectAt?.Position ?? source.WorldCentre;
        // The copy lies under the pointer and would otherwise keep enter events from the objects
        // below, which collecting depends on.
        copy.Object.AllGraphics().ForEach(graphic => graphic.CatchesPointer = false);
        DraggedObjectView = copy.Object.Get<IDraggableUIElementView_core>();
        DraggedObjectView?.RefreshDraggable(0);
        return copy;
    }
}

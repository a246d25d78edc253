namespace Engine;

/// <summary>One mouse button on its way from press to release, with the drag in between.</summary>
internal sealed class Press(MouseButton button)
{
    private const double DoubleClick = 0.4;

    private SceneObject? _pressed, _clicked, _dragged;
    private SceneObject? _lastPressed;
    private double _lastTime = double.NegativeInfinity;
    private float _travelled;
    private bool _dragging;

    internal MouseButton Button { get; } = button;

    internal PointerArgs Args { get; } = new() { Button = button };

    /// <summary>True from the press until the release.</summary>
    internal bool IsHeld { get; private set; }

    internal void Follow(Vector2 position, Vector2 moved, SceneObject? hit, IReadOnlyList<SceneObject> hovered)
    {
        Args.Position = position;
        Args.Delta = moved;
        Args.Scroll = default;
        Args.Hit = hit;
        Args.Hovered = hovered;
    }

    internal void Begin(SceneObject? hit)
    {
        IsHeld = true;
        _dragging = false;
        _travelled = 0;
        Args.Dragging = false;
        Args.UseThreshold = true;
        Args.PressPosition = Args.Position;

        _clicked = Delivery.Nearest(hit, EventKind.PointerClick);
        _pressed = Delivery.Nearest(hit, EventKind.PointerDown) ?? _clicked;
        _dragged = Button == MouseButton.Left ? Delivery.Nearest(hit, EventKind.Drag) : null;
        var again = _pressed is not null && _pressed == _lastPressed && Time.Real - _lastTime < DoubleClick;
        Args.ClickCount = again ? Args.ClickCount + 1 : 1;
        _lastPressed = _pressed;
        _lastTime = Time.Real;
        Args.Pressed = _pressed;
        Args.Dragged = _dragged;

        // Who writes and clicks on nothing goes on writing.
        if (Selectable(hit) is var selected && (selected is not null || EventSystem.Field is null))
            EventSystem.Select(selected);
        Delivery.Tell(_pressed, EventKind.PointerDown, Args);
        Delivery.Tell(_dragged, EventKind.PotentialDrag, Args);
    }

    internal void Drag()
    {
        if (!IsHeld || _dragged is null)
            return;
        _travelled = Math.Max(_travelled, Vector2.Distance(Args.Position, Args.PressPosition));
        if (!_dragging)
        {
            if (Args.UseThreshold && _travelled <= EventSystem.DragThreshold)
                return;
            _dragging = Args.Dragging = true;
            // A drag that something else takes over ends the press.
            if (_pressed != _dragged)
                Release();
            Delivery.Tell(_dragged, EventKind.BeginDrag, Args);
        }
        Delivery.Tell(_dragged, EventKind.Drag, Args);
    }

    internal void End(SceneObject? hit)
    {
        if (!IsHeld)
            return;
        IsHeld = false;
        Release();
        var isDrag = _dragging && _travelled > EventSystem.DragThreshold;
        if (_clicked is not null && !isDrag && Delivery.Nearest(hit, EventKind.PointerClick) == _clicked)
            Delivery.Tell(_clicked, EventKind.PointerClick, Args);
        EndDrag();
    }

    /// <summary>Ends the press as if the pointer had gone elsewhere.</summary>
    internal void Cancel()
    {
        IsHeld = false;
        Release();
        EndDrag();
    }

    internal void Scroll(SceneObject? hit, Vector2 notches)
    {
        Args.Scroll = notches;
        Delivery.Tell(Delivery.Nearest(hit, EventKind.Scroll), EventKind.Scroll, Args);
    }

    internal void Forget(SceneObject o)
    {
        if (_pressed == o)
            Args.Pressed = _pressed = null;
        if (_clicked == o)
            _clicked = null;
        if (_lastPressed == o)
            _lastPressed = null;
        if (_dragged != o)
            return;
        Args.Dragged = _dragged = null;
        Args.Dragging = _dragging = false;
    }

    internal void Reset()
    {
        IsHeld = _dragging = false;
        _pressed = _clicked = _dragged = _lastPressed = null;
        _lastTime = double.NegativeInfinity;
        Args.Hit = Args.Pressed = Args.Dragged = null;
    }

    private void Release()
    {
        var pressed = _pressed;
        _pressed = null;
        Delivery.Tell(pressed, EventKind.PointerUp, Args);
        Args.Pressed = null;
    }

    private void EndDrag()
    {
        var dragged = _dragging ? _dragged : null;
        _dragging = Args.Dragging = false;
        _dragged = null;
        Delivery.Tell(dragged, EventKind.EndDrag, Args);
        Args.Dragged = null;
    }

    /// <summary>What a press on an object selects: nothing when the nearest candidate is out of use.</summary>
    private static SceneObject? Selectable(SceneObject? hit)
    {
        var nearest = Delivery.Nearest(hit, EventKind.Select);
        return nearest?.Get<Control>() is { } control && !control.IsInteractable() ? null : nearest;
    }
}

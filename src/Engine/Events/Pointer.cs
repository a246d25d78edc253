namespace Engine;

/// <summary>The mouse over the user interface: moves, presses, drags, clicks and the wheel, in this order each frame.</summary>
internal sealed class Pointer
{
    private static readonly Vector2 Nowhere = new(float.NaN);

    private readonly Press[] _presses = [new(MouseButton.Left), new(MouseButton.Right), new(MouseButton.Middle)];

    // The hit object first, then all above it.
    private readonly List<SceneObject> _hovered = [];
    private readonly List<SceneObject> _next = [];
    private readonly List<UiHit> _asked = [];

    /// <summary>What was under the pointer when the events of the frame began, topmost first.</summary>
    internal List<UiHit> Hits { get; } = [];

    internal Vector2 Position { get; private set; } = Nowhere;

    internal PointerArgs LeftButton => _presses[0].Args;

    /// <summary>False for a press of the left button that was meant for what lay here before.</summary>
    internal bool TakesPress { get; private set; } = true;

    internal void Step()
    {
        var moved = Position == Input.Mouse || float.IsNaN(Position.X) ? default : Input.Mouse - Position;
        Position = Input.Mouse;
        Hits.Clear();
        if (Input.IsMousePointing)
            Canvas.Hits(Position, Hits);
        var hit = Hits.Count > 0 ? Hits[0].Object : null;

        foreach (var press in _presses)
            press.Follow(Position, moved, hit, _hovered);
        Move(hit);
        TakesPress = hit is null || IsAimed(hit);
        foreach (var press in _presses)
            if (Input.Down(press.Button) && (TakesPress || press.Button != MouseButton.Left))
                press.Begin(hit);
        if (moved != default)
            _presses[0].Drag();
        foreach (var press in _presses)
            if (Input.Up(press.Button))
                press.End(hit);
            else if (press.IsHeld && !Input.Held(press.Button))
                press.Cancel(); // the window has lost the focus
        if (Input.Wheel != default)
            _presses[0].Scroll(hit, Input.Wheel);
    }

    internal bool IsHit(Vector2 point)
    {
        _asked.Clear();
        Canvas.Hits(point, _asked);
        return _asked.Count > 0;
    }

    internal void Forget(SceneObject o)
    {
        _hovered.Remove(o);
        foreach (var press in _presses)
            press.Forget(o);
    }

    internal void Reset()
    {
        Position = Nowhere;
        Hits.Clear();
        _hovered.Clear();
        foreach (var press in _presses)
            press.Reset();
    }

    private bool IsAimed(SceneObject hit)
    {
        var thing = ClickedBy(hit);
        if (!PressJudge.Knows(thing))
            PressJudge.Look(thing, Input.MouseDelta == default || WasUnderPointer(thing));
        return !Input.Down(MouseButton.Left) || PressJudge.Takes(thing);
    }

    /// <summary>Asks what lies now where the pointer was in the last frame.</summary>
    private bool WasUnderPointer(SceneObject thing)
    {
        _asked.Clear();
        Canvas.Hits(Input.Before.Mouse, _asked);
        return _asked.Count > 0 && ClickedBy(_asked[0].Object) == thing;
    }

    private static SceneObject ClickedBy(SceneObject hit) => Delivery.Nearest(hit, EventKind.PointerClick) ?? hit;

    private void Move(SceneObject? hit)
    {
        _next.Clear();
        for (var o = hit; o is not null; o = o.Parent)
            _next.Add(o);
        if (Same(_hovered, _next))
            return;

        var args = _presses[0].Args;
        // From the innermost that is left outwards; then from the outermost that is entered inwards.
        // Handlers may switch objects off, which takes them out of the list.
        for (var i = 0; i < _hovered.Count;)
        {
            var left = _hovered[i];
            if (_next.Contains(left))
            {
                i++;
                continue;
            }
            _hovered.RemoveAt(i);
            Delivery.Tell(left, EventKind.PointerExit, args);
        }
        for (var i = _next.Count - 1; i >= 0; i--)
        {
            var entered = _next[i];
            if (_hovered.Contains(entered) || !Objects.Exists(entered) || !entered.ActiveInHierarchy)
                continue;
            _hovered.Insert(0, entered);
            Delivery.Tell(entered, EventKind.PointerEnter, args);
        }
    }

    private static bool Same(List<SceneObject> a, List<SceneObject> b)
    {
        if (a.Count != b.Count)
            return false;
        for (var i = 0; i < a.Count; i++)
            if (a[i] != b[i])
                return false;
        return true;
    }
}

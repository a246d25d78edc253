namespace Engine;

/// <summary>Brings pointer, drag, scroll and selection to the components under them.</summary>
public static class EventSystem
{
    private static readonly SelectArgs SelectArgs = new();
    private static readonly Pointer Pointer = new();
    private static readonly ColliderPointer ColliderPointer = new(Pointer);
    private static bool? _exists;

    /// <summary>False only before the first scene, unless it is set.</summary>
    public static bool Exists
    {
        get => _exists ?? Scenes.Current.Length > 0;
        set => _exists = value;
    }

    public static SceneObject? Selected { get; private set; }

    /// <summary>The text field in focus. It takes what is typed, and the keys that it has a use for.</summary>
    public static InputField? Field => Selected?.Get<InputField>() is { IsOn: true } edited ? edited : null;

    /// <summary>
    /// Asked before something comes into focus. Whoever says true holds it back, as a message does with what lies behind it, and brings it
    /// into focus later.
    /// </summary>
    public static Predicate<SceneObject>? HoldsBack { get; set; }

    /// <summary>Pixels that a press may move before it is a drag.</summary>
    public static float DragThreshold => Math.Max(5, 10 * Screen.Height / 1080f);

    /// <summary>What the events of the mouse and its left button tell in this frame.</summary>
    public static PointerArgs MousePointer => Pointer.LeftButton;

    /// <summary>Where a finger is and how far it has moved; none while it is not on the screen.</summary>
    public static PointerArgs? FingerPointer(int finger) => Input.Touches.Where(touch => touch.Finger == finger)
        .Select(touch => new PointerArgs { Position = touch.Position, Delta = touch.Delta }).FirstOrDefault();

    /// <summary>Tells the old object that it is left, then the new one that it is selected.</summary>
    public static void Select(SceneObject? o)
    {
        if (!Objects.Exists(o) || !o.ActiveInHierarchy)
            o = null;
        if (o == Selected || o is not null && HoldsBack?.Invoke(o) == true)
            return;
        var old = Selected;
        Selected = null;
        Delivery.Tell(old, EventKind.Deselect, SelectArgs);
        // A handler of the old one may have selected something else: that is newer.
        if (Selected is not null || !Objects.Exists(o) || !o.ActiveInHierarchy)
            return;
        Selected = o;
        Delivery.Tell(o, EventKind.Select, SelectArgs);
    }

    /// <summary>Was anything flat under the pointer, or under a finger, when this frame's events began?</summary>
    public static bool PointerOverUi(int finger = -1)
    {
        if (finger < 0)
            return Pointer.Hits.Count > 0;
        foreach (var touch in Input.Touches)
            if (touch.Finger == finger)
                return Pointer.IsHit(touch.Position);
        return false;
    }

    /// <summary>
    /// Adds the graphics under a point of the window, topmost first. Under the pointer the answer holds for the whole frame.
    /// </summary>
    public static void Hits(Vector2 screen, List<UiHit> into)
    {
        if (screen == Pointer.Position)
            into.AddRange(Pointer.Hits);
        else
            Canvas.Hits(screen, into);
    }

    /// <summary>Brings an event to all its handlers on one object, as if the player had caused it.</summary>
    public static void Send<TArgs>(SceneObject target, EventKind kind, TArgs args) where TArgs : class => Delivery.Tell(target, kind, args);

    internal static void Step()
    {
        PressJudge.FollowPointer();
        PressJudge.Tell(PressJudge.PointerBegan, static pointer => pointer.Step(), Pointer);
        Delivery.Tell(Selected, EventKind.UpdateSelected, SelectArgs);
        PressJudge.Tell(PressJudge.PointerBegan, static pointer => pointer.Step(), ColliderPointer);
    }

    /// <summary>An object that went away or inactive is forgotten without a notice.</summary>
    internal static void Forget(SceneObject o)
    {
        if (Selected == o)
            Selected = null;
        PressJudge.Forget(o);
        Pointer.Forget(o);
    }

    internal static void Reset()
    {
        _exists = null;
        Selected = null;
        HoldsBack = null;
        PressJudge.Reset();
        Pointer.Reset();
        ColliderPointer.Reset();
    }
}

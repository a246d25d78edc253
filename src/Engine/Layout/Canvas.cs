namespace Engine;

/// <summary>Shows the rectangles below it on the screen and scales them to the window.</summary>
public class Canvas : Component, ICopyState
{
    /// <summary>The layer of everything on a canvas that is not given another one.</summary>
    public const int ScreenLayer = 5;

    private static readonly List<Canvas> All = [], Shown = [];
    private static bool _unsorted;
    private static int _latest;

    private int _order;
    private bool _ownOrder;
    private Vector2 _reference;
    private float _match;
    private int _turn; // which one came on last: on top among equal orders

    public int Order { get => _order; set { _order = value; _unsorted = true; } }

    /// <summary>Below another canvas: drawn and hit at its own order, outside the masks above, instead of in its place.</summary>
    public bool OwnOrder { get => _ownOrder; set { _ownOrder = value; _unsorted = true; } }

    /// <summary>The window size for which one unit is one pixel; (0, 0) = always.</summary>
    public Vector2 ReferenceResolution
    {
        get => _reference;
        set { _reference = value; FollowWindow(); }
    }

    /// <summary>0: one unit follows the window's width, 1: its height.</summary>
    public float Match
    {
        get => _match;
        set { _match = value; FollowWindow(); }
    }

    /// <summary>Window pixels for one unit of this canvas.</summary>
    public float Factor
    {
        get
        {
            if (Root is { } root && root != this)
                return root.Factor;
            if (_reference.X <= 0 || _reference.Y <= 0)
                return 1;
            float wide = Screen.Width / _reference.X, high = Screen.Height / _reference.Y;
            return Math.Max(0.001f, wide + (high - wide) * _match);
        }
    }

    public Box PixelBox => new(0, 0, Screen.Width, Screen.Height);

    internal override bool NeedsRectangle => true;

    internal bool IsRoot => Root == this;

    /// <summary>The uppermost canvas of the tree.</summary>
    private Canvas? Root
    {
        get
        {
            Canvas? root = null;
            for (var o = Object; o is not null; o = o.Parent)
                root = o.Get<Canvas>() ?? root;
            return root;
        }
    }

    /// <summary>At which order an object is painted. What stands on no canvas lies below all that do.</summary>
    public static int OrderOf(SceneObject o)
    {
        var order = int.MinValue;
        for (var above = o; above is not null; above = above.Parent)
        {
            if (above.Get<Canvas>() is not { } canvas)
                continue;
            order = canvas._order;
            if (canvas._ownOrder)
                break;
        }

        return order;
    }

    /// <summary>Adds every graphic that the pointer can reach at a point of the window, topmost first, over all canvases.</summary>
    public static void Hits(Vector2 screen, List<UiHit> into)
    {
        var from = into.Count;
        foreach (var canvas in InOrder())
            FlatWalk.Hits(canvas, screen, into);
        into.Reverse(from, into.Count - from);
    }

    /// <summary>The canvases that are drawn at an order of their own, lowest first.</summary>
    internal static List<Canvas> InOrder()
    {
        if (_unsorted)
        {
            Shown.Clear();
            foreach (var canvas in All)
            {
                if (canvas._ownOrder || canvas.IsRoot)
                    Shown.Add(canvas);
            }

            Shown.Sort(static (a, b) => a._order != b._order ? a._order.CompareTo(b._order) : a._turn.CompareTo(b._turn));
            _unsorted = false;
        }

        return Shown;
    }

    internal static void WindowResized()
    {
        foreach (var canvas in All)
            canvas.FollowWindow();
    }

    internal static void TreeChanged() => _unsorted = true;

    internal static void Reset()
    {
        All.Clear();
        Shown.Clear();
        _latest = 0;
    }

    internal override void SwitchedOn()
    {
        All.Add(this);
        _turn = ++_latest;
        _unsorted = true;
        Rect!.Flat.Canvas = this;
        Rect.Flat.IsHidden = false;
        FollowWindow();
    }

    internal override void SwitchedOff()
    {
        All.Remove(this);
        _unsorted = true;
        if (Rect is { } rect)
        {
            rect.Flat.Canvas = null;
            rect.Flat.IsHidden = Object.ActiveInHierarchy;
        }
    }

    internal override void Removed()
    {
        if (Rect is { } rect)
            rect.Flat.IsHidden = false;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (Canvas)copy;
        c._order = _order;
        c._ownOrder = _ownOrder;
        c._reference = _reference;
        c._match = _match;
    }

    // A root canvas covers the window: one unit is as many pixels as the factor says.
    private void FollowWindow()
    {
        if (Object is null || Rect is not { } rect || !IsRoot)
            return;
        var factor = Factor;
        var window = new Vector2(Screen.Width, Screen.Height);
        rect.Pivot = rect.AnchorMin = rect.AnchorMax = new Vector2(0.5f);
        rect.SizeDelta = window / factor;
        rect.LocalScale = new Vector3(factor);
        rect.LocalPosition = new Vector3(window / 2, 0);
    }
}

/// <summary>A graphic under a point of the window.</summary>
public readonly record struct UiHit(Graphic Graphic, Canvas Canvas)
{
    public SceneObject Object => Graphic.Object;
}

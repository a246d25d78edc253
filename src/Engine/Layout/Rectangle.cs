namespace Engine;

/// <summary>The place of something flat: a size, anchored to the parent's rectangle.</summary>
/// <remarks>With P the parent's size: size = (anchor max - anchor min) P + size delta. The pivot stands at
/// (anchor min + (anchor max - anchor min) pivot) P + anchored position, counted from the parent's lower-left corner.</remarks>
public class Rectangle : Place
{
    private Vector2 _anchorMin = new(0.5f), _anchorMax = new(0.5f), _pivot = new(0.5f);
    private Vector2 _anchored, _sizeDelta = new(100);
    private float _depth;
    private bool _hasWidth, _hasHeight;

    // Kept by the layout pass.
    internal Vector2 ToldSize = new(float.NaN);
    internal Vector2 GivenSize = new(float.NaN), ArrangedSize = new(float.NaN);
    internal Rectangle? LayoutParent;
    internal bool WaitsForSize, WaitsForLayout;
    internal LayoutSizes MeasuredX, MeasuredY;
    internal int MeasuredInX, MeasuredInY;

    /// <summary>What is drawn and decided at this place; found here so that the drawing pass need not search.</summary>
    internal FlatParts Flat;

    public Vector2 AnchorMin { get => _anchorMin; set => Write(ref _anchorMin, value, true); }
    public Vector2 AnchorMax { get => _anchorMax; set => Write(ref _anchorMax, value, true); }
    public Vector2 Pivot { get => _pivot; set => Write(ref _pivot, value, false); }
    public Vector2 AnchoredPosition { get => _anchored; set => Write(ref _anchored, value, false); }

    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set
        {
            _hasWidth = _hasHeight = true;
            Write(ref _sizeDelta, value, true);
        }
    }

    /// <summary>From the lower-left anchor to the lower-left corner.</summary>
    public Vector2 OffsetMin
    {
        get => _anchored - _sizeDelta * _pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper-right anchor to the upper-right corner.</summary>
    public Vector2 OffsetMax
    {
        get => _anchored + _sizeDelta * (Vector2.One - _pivot);
        set => SetOffsets(OffsetMin, value);
    }

    public Vector2 Size => _anchorMin == _anchorMax ? _sizeDelta : (_anchorMax - _anchorMin) * ParentSize + _sizeDelta;

    /// <summary>The edges around the pivot.</summary>
    public Box Local
    {
        get
        {
            var size = Size;
            return new Box(-size.X * _pivot.X, -size.Y * _pivot.Y, size.X, size.Y);
        }
    }

    public Vector3 WorldCentre
    {
        get
        {
            var centre = Local.Centre;
            return ToWorld(new Vector3(centre, 0));
        }
    }

    private Rectangle? ParentRect => Object?.Parent?.Rect;

    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    /// <summary>Whether anybody has given it a size along this axis. Until then it has one that means nothing.</summary>
    public bool HasGivenSize(Axis axis) => axis == Axis.X ? _hasWidth : _hasHeight;

    /// <summary>Gives it a size along one axis only.</summary>
    public void SetSizeDelta(Axis axis, float delta)
    {
        if (axis == Axis.X)
            _hasWidth = true;
        else
            _hasHeight = true;
        Write(ref _sizeDelta, axis == Axis.X ? _sizeDelta with { X = delta } : _sizeDelta with { Y = delta }, true);
    }

    /// <summary>Keeps the anchors.</summary>
    public void SetSize(Axis axis, float size)
    {
        var stretch = (_anchorMax - _anchorMin) * ParentSize;
        SetSizeDelta(axis, size - (axis == Axis.X ? stretch.X : stretch.Y));
    }

    /// <summary>Keeps the anchors.</summary>
    public void SetSize(Vector2 size) => SizeDelta = size - (_anchorMax - _anchorMin) * ParentSize;

    /// <summary>In the world: lower left, upper left, upper right, lower right.</summary>
    public void Corners(Span<Vector3> four)
    {
        var box = Local;
        var toWorld = LocalToWorld;
        four[0] = Vector3.Transform(new Vector3(box.X, box.Y, 0), toWorld);
        four[1] = Vector3.Transform(new Vector3(box.X, box.Top, 0), toWorld);
        four[2] = Vector3.Transform(new Vector3(box.Right, box.Top, 0), toWorld);
        four[3] = Vector3.Transform(new Vector3(box.Right, box.Y, 0), toWorld);
    }

    /// <summary>Also when it is turned, mirrored or scaled.</summary>
    public bool ContainsWorld(Vector2 point) => new FlatMatrix(LocalToWorld).Back(point, out var local) && Local.Contains(local);

    /// <summary>Takes pivot, anchors, anchored position, size and local scale.</summary>
    public void CopyFrom(Rectangle other)
    {
        Pivot = other.Pivot;
        AnchorMin = other.AnchorMin;
        AnchorMax = other.AnchorMax;
        AnchoredPosition = other.AnchoredPosition;
        SizeDelta = other.SizeDelta;
        _hasWidth = other._hasWidth;
        _hasHeight = other._hasHeight;
        LocalScale = other.LocalScale;
    }

    /// <summary>Fills the parent but for the given margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    internal override void CopyLocal(Place other)
    {
        LocalRotation = other.LocalRotation;
        if (other is not Rectangle rect)
        {
            base.CopyLocal(other);
            return;
        }

        CopyFrom(rect);
        _depth = rect._depth;
    }

    protected override Vector3 ReadLocalPosition() => new(_anchored + AnchorPoint(), _depth);

    protected override void WriteLocalPosition(Vector3 value)
    {
        if (_depth != value.Z)
        {
            _depth = value.Z;
            MarkMoved();
        }

        AnchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint();
    }

    // Where the anchors hold the pivot, from the parent's pivot.
    private Vector2 AnchorPoint() =>
        ParentRect is { } parent ? (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent._pivot) * parent.Size : Vector2.Zero;

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + _sizeDelta * _pivot;
    }

    private void Write(ref Vector2 field, Vector2 value, bool mayResize)
    {
        if (field == value)
            return;
        field = value;
        MarkMoved();
        if (mayResize)
            Layout.MayHaveResized(this);
    }
}

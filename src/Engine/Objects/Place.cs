namespace Engine;

/// <summary>Where a scene object is: position, rotation and scale within its parent, and what follows for the world.</summary>
/// <remarks>x points right, y up, z away from the viewer. Angles are degrees, applied in the order z, x, y.</remarks>
public class Place : IOnObject
{
    private Vector3 _position;
    private Quaternion _rotation = Quaternion.Identity;
    private Vector3 _scale = Vector3.One;
    private Matrix4x4 _toWorld;
    private bool _moved = true;

    public SceneObject Object { get; internal set; } = null!;

    protected Place? ParentPlace => Object.Parent?.Place;

    public Vector3 LocalPosition
    {
        get => ReadLocalPosition();
        set => WriteLocalPosition(value);
    }

    public Quaternion LocalRotation
    {
        get => _rotation;
        set
        {
            if (_rotation == value)
                return;
            _rotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => _scale;
        set
        {
            if (_scale == value)
                return;
            _scale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = ParentPlace is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => ParentPlace is { } parent ? parent.Rotation * _rotation : _rotation;
        set => LocalRotation = ParentPlace is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 LocalAngles
    {
        get => Rotations.ToAngles(_rotation);
        set => LocalRotation = Rotations.FromAngles(value);
    }

    public Vector3 Angles
    {
        get => Rotations.ToAngles(Rotation);
        set => Rotation = Rotations.FromAngles(value);
    }

    public Vector3 WorldScale => ParentPlace is { } parent ? parent.WorldScale * _scale : _scale;

    /// <summary>Takes points of this place to the world (row vectors: point * matrix).</summary>
    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (_moved)
            {
                var local = Matrix4x4.CreateScale(_scale) * Matrix4x4.CreateFromQuaternion(_rotation);
                local.Translation = ReadLocalPosition();
                _toWorld = ParentPlace is { } parent ? local * parent.LocalToWorld : local;
                _moved = false;
            }

            return _toWorld;
        }
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>The point of this place that lies at a world point; the origin when the place is scaled to nothing.</summary>
    public Vector3 ToLocal(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out var back) ? Vector3.Transform(world, back) : Vector3.Zero;

    /// <summary>Takes over the local values, for copies. A rectangle takes over its anchors and sizes, too.</summary>
    internal virtual void CopyLocal(Place other)
    {
        LocalPosition = other.LocalPosition;
        LocalRotation = other.LocalRotation;
        LocalScale = other.LocalScale;
    }

    /// <summary>Must be called when anything changes that the world placement of this place or its children rests on.</summary>
    protected internal void MarkMoved()
    {
        if (_moved)
            return; // then everything below is marked already
        _moved = true;
        Moved();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
            children[i].Place.MarkMoved();
    }

    /// <summary>The world placement is out of date; called once until it is read again.</summary>
    protected virtual void Moved() { }

    protected virtual Vector3 ReadLocalPosition() => _position;

    protected virtual void WriteLocalPosition(Vector3 value)
    {
        if (_position == value)
            return;
        _position = value;
        MarkMoved();
    }
}

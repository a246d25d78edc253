namespace Engine;

/// <summary>
/// Makes the look and the place of its object animatable: what is set inside <see cref="Animate"/> becomes a target,
/// what is set outside applies at once and takes the property out of running animations.
/// </summary>
public class AnimatedLayout : Component
{
    private Graphic? _graphic;
    private WorldPicture? _picture;
    private OpacityGroup? _group;

    public Color Color
    {
        get => ToColor(Read(LayoutProperty.Color));
        set => Set(LayoutProperty.Color, new(value.R, value.G, value.B, value.A), Channels.Color);
    }

    /// <summary>The opacity of the object's own graphic.</summary>
    public float Alpha
    {
        get => Color.A;
        set => Set(LayoutProperty.Color, new(0, 0, 0, value), Channels.Alpha);
    }

    /// <summary>The opacity of the object with everything below it.</summary>
    public float GroupAlpha
    {
        get => Read(LayoutProperty.GroupAlpha).X;
        set => Set(LayoutProperty.GroupAlpha, new(value), Channels.GroupAlpha);
    }

    /// <summary>Degrees counter-clockwise; an animation takes the shorter way.</summary>
    public float Rotation
    {
        get => Read(LayoutProperty.Rotation).X;
        set => Set(LayoutProperty.Rotation, new(value), Channels.Rotation);
    }

    public Vector3 Scale
    {
        get => Three(Read(LayoutProperty.Scale));
        set => Set(LayoutProperty.Scale, new(value, 0), Channels.Scale);
    }

    /// <summary>The local position, as are <see cref="X"/> and <see cref="Y"/>.</summary>
    public Vector2 Position
    {
        get => Two(Read(LayoutProperty.Position));
        set => Set(LayoutProperty.Position, new(value, 0, 0), Channels.Place);
    }

    public float X
    {
        get => Position.X;
        set => Set(LayoutProperty.Position, new(value, 0, 0, 0), Channels.X);
    }

    public float Y
    {
        get => Position.Y;
        set => Set(LayoutProperty.Position, new(0, value, 0, 0), Channels.Y);
    }

    public Vector2 AnchoredPosition
    {
        get => Two(Read(LayoutProperty.AnchoredPosition));
        set => Set(LayoutProperty.AnchoredPosition, new(value, 0, 0), Channels.Place);
    }

    public Vector2 Size
    {
        get => Two(Read(LayoutProperty.Size));
        set => Set(LayoutProperty.Size, new(value, 0, 0), Channels.Size);
    }

    public float Width
    {
        get => Size.X;
        set => Set(LayoutProperty.Size, new(value, 0, 0, 0), Channels.Width);
    }

    /// <summary>Lower-left offset (x, y) and upper-right offset (z, w) from the anchors.</summary>
    public Vector4 Offsets
    {
        get => Read(LayoutProperty.Offsets);
        set => Set(LayoutProperty.Offsets, value, Channels.Offsets);
    }

    /// <summary>The opacity group of the object; made on first use.</summary>
    public OpacityGroup? Group
    {
        get
        {
            if (!Objects.Exists(_group))
                _group = Object.Get<OpacityGroup>() ?? (Objects.Exists(this) ? Object.Add<OpacityGroup>() : null);
            return _group;
        }
    }

    /// <summary>True while any animation runs that was started here or has a target here.</summary>
    public bool IsAnimating => LayoutAnimation.Any(Object);

    /// <summary>The centre of this rectangle in the coordinates of another one.</summary>
    public Vector2 CentreIn(Rectangle space) => Two(Read(LayoutProperty.Centre, space));

    public void SetCentreIn(Rectangle space, Vector2 point) =>
        Set(LayoutProperty.Centre, new(point, 0, 0), Channels.Place, space);

    public void Scale1(float scale) => Scale = new(scale);

    /// <summary>
    /// Runs the definition at once, then moves everything that was set in it to its target. The completion comes after delay
    /// and duration, unless the animation is cancelled or newer ones take all its properties over.
    /// </summary>
    public void Animate(float seconds, Action define, Action? done = null, float delay = 0, Ease? ease = null)
    {
        if (Objects.Exists(this))
            LayoutAnimation.Start(Object, seconds, delay, ease, define, null, done);
    }

    /// <summary>Calls a step with the share of the time, 0 to 1, in every frame.</summary>
    public void AnimateCustom(float seconds, Action<float> step, Action? done = null, float delay = 0)
    {
        if (Objects.Exists(this))
            LayoutAnimation.Start(Object, seconds, delay, Ease.Linear, null, step, done);
    }

    /// <summary>Drops every animation that was started here or has a target here, as a whole and without its completion.</summary>
    public void Cancel() => LayoutAnimation.Cancel(Object);

    public void CompleteNow() => LayoutAnimation.CompleteNow(Object);

    internal Vector4 Read(LayoutProperty property, Rectangle? space = null)
    {
        switch (property)
        {
            case LayoutProperty.Color:
                var color = Painted;
                return new(color.R, color.G, color.B, color.A);
            case LayoutProperty.GroupAlpha:
                return new(Group?.Alpha ?? 1);
            case LayoutProperty.Rotation:
                return new(Place.LocalAngles.Z);
            case LayoutProperty.Scale:
                return new(Place.LocalScale, 0);
            case LayoutProperty.AnchoredPosition when Rect is { } rect:
                return new(rect.AnchoredPosition, 0, 0);
            case LayoutProperty.Centre when space is not null:
                return new(space.ToLocal(Centre), 0);
            case LayoutProperty.Size:
                return new(Rect?.Size ?? default, 0, 0);
            case LayoutProperty.Offsets when Rect is { } rect:
                return new(rect.OffsetMin.X, rect.OffsetMin.Y, rect.OffsetMax.X, rect.OffsetMax.Y);
            default:
                return new(Place.LocalPosition, 0);
        }
    }

    internal void Write(LayoutProperty property, Vector4 wanted, Channels owned, Rectangle? space)
    {
        var value = LayoutChannels.Merge(property, wanted, Read(property, space), owned);
        switch (property)
        {
            case LayoutProperty.Color:
                Painted = ToColor(value);
                break;
            case LayoutProperty.GroupAlpha:
                if (Group is { } group)
                    group.Alpha = value.X;
                break;
            case LayoutProperty.Rotation:
                Place.LocalAngles = Place.LocalAngles with { Z = value.X };
                break;
            case LayoutProperty.Scale:
                Place.LocalScale = Three(value);
                break;
            case LayoutProperty.AnchoredPosition when Rect is { } rect:
                rect.AnchoredPosition = Two(value);
                break;
            case LayoutProperty.Centre when space is not null:
                Place.Position += space.ToWorld(Three(value)) - Centre;
                break;
            case LayoutProperty.Size when Rect is { } rect:
                rect.SetSize(Two(value));
                break;
            case LayoutProperty.Offsets when Rect is { } rect:
                rect.OffsetMin = Two(value);
                rect.OffsetMax = new(value.Z, value.W);
                break;
            case LayoutProperty.Position or LayoutProperty.AnchoredPosition:
                Place.LocalPosition = new(Two(value), Place.LocalPosition.Z);
                break;
        }
    }

    private Vector3 Centre => Rect?.WorldCentre ?? Place.Position;

    /// <summary>The color of what the object shows, on a canvas or in the world.</summary>
    private Color Painted
    {
        get
        {
            FindPicture();
            return _graphic?.Color ?? _picture?.Color ?? Color.White;
        }
        set
        {
            FindPicture();
            if (_graphic is not null)
                _graphic.Color = value;
            else if (_picture is not null)
                _picture.Color = value;
        }
    }

    private void FindPicture()
    {
        if (Objects.Exists(_graphic) || Objects.Exists(_picture))
            return;
        _graphic = Object.Get<Graphic>();
        _picture = _graphic is null ? Object.Get<WorldPicture>() : null;
    }

    private static Vector2 Two(Vector4 v) => new(v.X, v.Y);

    private static Vector3 Three(Vector4 v) => new(v.X, v.Y, v.Z);

    private static Color ToColor(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    private void Set(LayoutProperty property, Vector4 value, Channels channels, Rectangle? space = null)
    {
        if (!Objects.Exists(this))
            return;
        if (LayoutAnimation.Defining is { } animation)
        {
            animation.Aim(this, property, value, channels, space);
            return;
        }
        LayoutAnimation.Take(Object, channels);
        Write(property, value, channels, space);
    }
}

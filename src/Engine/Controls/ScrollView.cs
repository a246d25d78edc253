namespace Engine;

/// <summary>What happens at the borders of a scroll view.</summary>
public enum ScrollMovement { Free, Elastic, Clamped }

/// <summary>Moves a content that is larger than its viewport: by drag, wheel, bars and from code.</summary>
public partial class ScrollView : Component, IPotentialDrag, IBeginDrag, IDrag, IEndDrag, IScroll
{
    private const float Tolerance = 0.01f;

    /// <summary>A step of the wheel is nearly done after three times this, in seconds.</summary>
    private const float GlideTime = 0.035f;

    private Vector2 _velocity, _contentAtPress, _pointerAtPress, _last, _glide;
    private Vector2 _told = new(float.NaN);
    private bool _isDragged;

    /// <summary>The new <see cref="Normalized"/>, once a frame.</summary>
    public event Action<Vector2>? Changed;

    [Configured] public Rectangle? Content { get; set; }

    /// <summary>The seen part; the object's own rectangle if none is set.</summary>
    [Configured] public Rectangle? Viewport { get; set; }

    [Configured] public bool Horizontal { get; set; } = true;
    [Configured] public bool Vertical { get; set; } = true;
    [Configured] public ScrollMovement Movement { get; set; } = ScrollMovement.Elastic;

    /// <summary>Does it run on after a drag?</summary>
    [Configured] public bool Inertia { get; set; } = true;

    /// <summary>What is left of the speed after a second.</summary>
    [Configured] public float Deceleration { get; set; } = 0.13f;

    /// <summary>Seconds in which an elastic border pulls back.</summary>
    [Configured] public float Elasticity { get; set; } = 0.1f;

    /// <summary>Canvas units for a notch of the wheel.</summary>
    [Configured] public float Sensitivity { get; set; } = 4;

    /// <summary>Canvas units a second.</summary>
    public Vector2 Velocity { get => _velocity; set => _velocity = value; }

    /// <summary>(1, 1) is the upper right end, (0, 0) the lower left one. Where the content fits, x is 0 and y is 1.</summary>
    public Vector2 Normalized
    {
        get
        {
            var (view, content) = Boxes();
            return new(
                content.Width > view.Width + Tolerance ? Share(view.X - content.X, content.Width - view.Width) : 0,
                content.Height > view.Height + Tolerance ? Share(view.Y - content.Y, content.Height - view.Height) : 1);
        }
        set
        {
            var (view, content) = Boxes();
            var hidden = Vector2.Max(default, content.Size - view.Size);
            var wanted = view.Corner - hidden * value;
            _glide = default;
            Shift(new(hidden.X > Tolerance ? wanted.X - content.X : 0, hidden.Y > Tolerance ? wanted.Y - content.Y : 0));
        }
    }

    private Rectangle View => Objects.Exists(Viewport) ? Viewport : Rect!;

    public void Stop() => _velocity = _glide = default;

    /// <summary>Moves the content softly, as a step of the wheel does.</summary>
    public void GlideBy(Vector2 way) => (_velocity, _glide) = (default, way);

    public virtual void OnPotentialDrag(PointerArgs e) => Stop();

    public virtual void OnBeginDrag(PointerArgs e)
    {
        if (e.Button != MouseButton.Left || !Objects.Exists(Content))
            return;
        _isDragged = true;
        _contentAtPress = _last = Boxes().Content.Corner;
        // The distance dragged before the threshold is ignored, or the content would jump.
        var way = e.Position - e.PressPosition;
        var free = e.UseThreshold ? Math.Min(1, EventSystem.DragThreshold / Math.Max(1, way.Length())) : 0;
        _pointerAtPress = Local(e.PressPosition + way * free);
    }

    public virtual void OnDrag(PointerArgs e)
    {
        if (!_isDragged)
            return;
        var (view, content) = Boxes();
        var wanted = _contentAtPress + Local(e.Position) - _pointerAtPress;
        var outside = Movement == ScrollMovement.Free ? default : Outside(view, content with { X = wanted.X, Y = wanted.Y });
        wanted += outside;
        if (Movement == ScrollMovement.Elastic)
            wanted -= new Vector2(Rubber(outside.X, view.Width), Rubber(outside.Y, view.Height));
        Shift(Allowed(wanted - content.Corner));
    }

    public virtual void OnEndDrag(PointerArgs e) => _isDragged = false;

    public virtual void OnScroll(PointerArgs e)
    {
        if (!Objects.Exists(Content))
            return;
        var (view, content) = Boxes();
        // The wheel moves a view that only goes sideways, too.
        var notches = Vertical ? e.Scroll : new Vector2(e.Scroll.X - e.Scroll.Y, 0);
        var way = _glide + Allowed(-notches * Sensitivity);
        var end = content with { X = content.X + way.X, Y = content.Y + way.Y };
        _velocity = default;
        _glide = way + (Movement == ScrollMovement.Free ? default : Allowed(Outside(view, end)));
    }

    internal override void SwitchedOn()
    {
        Shown.Add(this);
        _told = new(float.NaN);
    }

    internal override void SwitchedOff()
    {
        Shown.Remove(this);
        _isDragged = false;
        Stop();
    }

    /// <summary>After all steps of the frame, so that these may still read and change the speed.</summary>
    protected override void AfterUpdates()
    {
        if (!Objects.Exists(Content) || Time.Delta <= 0)
            return;
        var (view, content) = Boxes();
        if (_isDragged)
        {
            var speed = Inertia ? (content.Corner - _last) / Time.Delta : default;
            _velocity = Vector2.Lerp(_velocity, speed, Math.Min(1, Time.Delta * 10));
            _last = content.Corner;
        }
        else if (_glide != default)
            Glide();
        else
            Run(view, content);
        Tell();
    }

    /// <summary>The wheel's steps are soft, but soon over.</summary>
    private void Glide()
    {
        var step = _glide.Length() < 0.5f ? _glide : _glide * (1 - MathF.Exp(-Time.Delta / GlideTime));
        _glide -= step;
        Shift(step);
    }

    private void Run(Box view, Box content)
    {
        var outside = Movement == ScrollMovement.Free ? default : Allowed(Outside(view, content));
        var step = new Vector2(
            Run(outside.X, ref _velocity.X),
            Run(outside.Y, ref _velocity.Y));
        if (Movement == ScrollMovement.Clamped && step != default)
        {
            var beyond = Outside(view, content with { X = content.X + step.X, Y = content.Y + step.Y });
            if (beyond.X != 0)
                _velocity.X = 0;
            if (beyond.Y != 0)
                _velocity.Y = 0;
            step += beyond;
        }
        Shift(Allowed(step));
    }

    /// <summary>The way of one frame along one axis.</summary>
    private float Run(float outside, ref float velocity)
    {
        if (outside != 0 && Movement == ScrollMovement.Elastic)
            return PullBack(outside, ref velocity);
        if (outside != 0)
            velocity = 0;
        if (velocity == 0)
            return outside;
        velocity *= Inertia ? MathF.Pow(Deceleration, Time.Delta) : 0;
        if (MathF.Abs(velocity) < 1)
            velocity = 0;
        return velocity * Time.Delta;
    }

    /// <summary>A spring without overshoot; it takes the speed of a throw into the border over and uses it up.</summary>
    private float PullBack(float outside, ref float velocity)
    {
        var stiffness = 3 / Math.Max(0.001f, Elasticity);
        var push = (velocity - stiffness * outside) * -Time.Delta;
        var fade = MathF.Exp(-stiffness * Time.Delta);
        var left = (outside + push) * fade;
        velocity = (velocity + stiffness * push) * fade;
        if (MathF.Abs(left) > 0.1f && left > 0 == outside > 0)
            return outside - left;
        velocity = 0;
        return outside;
    }

    private void Tell()
    {
        var now = Normalized;
        ShowBar(now);
        if (now == _told)
            return;
        var isFirst = float.IsNaN(_told.X);
        _told = now;
        if (!isFirst)
            Guard.Run(Changed, now, this);
    }

    /// <summary>Viewport and content in the coordinates of the viewport.</summary>
    private (Box View, Box Content) Boxes()
    {
        var view = View;
        if (!Objects.Exists(Content))
            return (view.Local, view.Local);
        var local = Content.Local;
        var low = view.ToLocal(Content.ToWorld(new(local.X, local.Y, 0)));
        var high = view.ToLocal(Content.ToWorld(new(local.Right, local.Top, 0)));
        return (view.Local, Box.Between(low.X, low.Y, high.X, high.Y));
    }

    /// <summary>Exact at both ends, whatever the way there has rounded.</summary>
    private static float Share(float way, float whole) =>
        MathF.Abs(way) < Tolerance ? 0 : MathF.Abs(way - whole) < Tolerance ? 1 : way / whole;

    private Vector2 Local(Vector2 screen)
    {
        var local = View.ToLocal(new(screen, 0));
        return new(local.X, local.Y);
    }

    private Vector2 Allowed(Vector2 step) => new(Horizontal ? step.X : 0, Vertical ? step.Y : 0);

    /// <summary>The way back for a content that leaves a gap at a border. One that fits stands where its pivot says.</summary>
    private Vector2 Outside(Box view, Box content)
    {
        var spare = view.Size - content.Size;
        var rest = view.Corner + spare * Content!.Pivot;
        var x = spare.X >= 0 ? rest.X - content.X : Math.Min(0, view.X - content.X) + Math.Max(0, view.Right - content.Right);
        var y = spare.Y >= 0 ? rest.Y - content.Y : Math.Min(0, view.Y - content.Y) + Math.Max(0, view.Top - content.Top);
        return new(MathF.Abs(x) < Tolerance ? 0 : x, MathF.Abs(y) < Tolerance ? 0 : y);
    }

    /// <summary>How far an elastic border gives way: less and less, never a whole view.</summary>
    private static float Rubber(float pull, float view) =>
        view <= 0 ? 0 : MathF.CopySign((1 - 1 / (MathF.Abs(pull) * 0.55f / view + 1)) * view, pull);

    private void Shift(Vector2 step)
    {
        if (step == default || !Objects.Exists(Content))
            return;
        // Steps are measured in the viewport, whose content may be scaled or lie deeper.
        var view = View;
        Content.Position += view.ToWorld(new(step, 0)) - view.ToWorld(Vector3.Zero);
    }
}

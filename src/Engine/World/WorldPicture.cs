namespace Engine;

/// <summary>Anything flat that stands or lies in the world. Drawn after the meshes, by order, then from far to near.</summary>
public abstract class WorldPicture : Component
{
    internal static readonly List<WorldPicture> Shown = [];

    public Color Color { get; set; } = Color.White;
    public int Order { get; set; }

    /// <summary>Keeps its color where little light falls: signs that must be read.</summary>
    public bool Shines { get; set; }

    // For sorting: set anew in every frame. What stands at one place is drawn in the order in which it came, or it would flicker.
    internal float Depth { get; set; }
    internal int Turn { get; set; }

    internal abstract void Paint(WorldPainter painter);

    internal static void Reset()
    {
        Shown.Clear();
        MeshView.Shown.Clear();
        Particles.Shown.Clear();
    }

    internal override void SwitchedOn() => Shown.Add(this);

    internal override void SwitchedOff() => Shown.Remove(this);

    private protected void CopyBaseTo(WorldPicture copy)
    {
        copy.Color = Color;
        copy.Order = Order;
        copy.Shines = Shines;
    }
}

/// <summary>A sprite in the world; one unit is as many of its pixels as it says.</summary>
public class SpriteView : WorldPicture, ICopyState
{
    public Sprite? Sprite { get; set; }

    /// <summary>Leans like the camera and keeps its own turn.</summary>
    public bool FacesCamera { get; set; }
    public Mirror Mirror { get; set; }

    /// <summary>In local units, around the pivot.</summary>
    public Box Bounds
    {
        get
        {
            if (Sprite is not { } sprite)
                return default;
            var size = sprite.Size / Math.Max(0.001f, sprite.PixelsPerUnit);
            return new Box(-size.X * sprite.Pivot.X, -size.Y * sprite.Pivot.Y, size.X, size.Y);
        }
    }

    /// <summary>What it is drawn larger than its bounds, from the pivot.</summary>
    private protected virtual float Growth => 1;

    internal override void Paint(WorldPainter painter)
    {
        if (Sprite is not { } sprite)
            return;
        var (area, bounds, growth) = (sprite.Area, Bounds, Growth);
        if (Mirror.FlipsX)
            area = new Box(area.Right, area.Y, -area.Width, area.Height);
        if (Mirror.FlipsY)
            area = new Box(area.X, area.Top, area.Width, -area.Height);
        painter.Box(sprite.Texture, area, new Box(bounds.X * growth, bounds.Y * growth, bounds.Width * growth, bounds.Height * growth),
            painter.PlaceOf(this, FacesCamera), Color);
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (SpriteView)copy;
        CopyBaseTo(c);
        c.Sprite = Sprite;
        c.FacesCamera = FacesCamera;
        c.Mirror = Mirror;
    }
}

/// <summary>A line or more of text in the world, centred on its place.</summary>
public class WorldText : WorldPicture, ICopyState
{
    private const float Unit = 100; // sizes are laid out a hundred times larger: the layout thinks in pixels

    private readonly TextLayout _layout = new();
    private string _text = "";
    private Font _font = Font.Default;
    private float _size = 1;
    private bool _isOld = true;

    public string Text { get => _text; set => Write(ref _text, value ?? ""); }
    public Font Font { get => _font; set => Write(ref _font, value ?? Font.Default); }

    /// <summary>The height of the letters, in world units.</summary>
    public float Size { get => _size; set => Write(ref _size, value); }

    public bool FacesCamera { get; set; }

    internal override void Paint(WorldPainter painter)
    {
        if (_text == "" || _size <= 0)
            return;
        if (_isOld)
        {
            _isOld = false;
            _layout.Read(_text, _font, FontStyle.Normal, true);
            _layout.Arrange(
                new TextFormat { Size = _size * Unit, LineSpacing = 1, Align = Align.MiddleCentre, Horizontal = Wrap.Overflow });
        }

        painter.Text(_layout, 1 / Unit, painter.PlaceOf(this, FacesCamera), Color);
    }

    private void Write<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isOld = true;
    }

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (WorldText)copy;
        CopyBaseTo(c);
        c.Text = _text;
        c.Font = _font;
        c.Size = _size;
        c.FacesCamera = FacesCamera;
    }
}

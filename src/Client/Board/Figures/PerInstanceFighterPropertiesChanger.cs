namespace Client;

/// <summary>Paints and dissolves the mesh of one figure, whatever other figures share with it.</summary>
public sealed class PerInstanceFighterPropertiesChanger : Component
{
    private static readonly Color Grey = new(0.5f, 0.5f, 0.5f);

    private MeshView[] _meshes = [];
    private PaintedView? _picture;

    /// <summary>The color that is in the mesh already; white for plain wood.</summary>
    private Color _paint = Color.White;

    /// <summary>0: fully shown, 1: gone.</summary>
    public float DissolveAmount
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var mesh in _meshes)
                mesh.Values.Set("_DissolveAmount", value);
        }
    }

    public Color PerInstanceColor
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            var light = 1 - 0.3f * GetGreyness();
            var tint = _paint == Color.White ? value : new Color(light, light, light);
            foreach (var mesh in _meshes)
                mesh.Values.Set("_PerInstanceColor", tint);
            _picture?.Repaint();
        }
    } = Color.White;

    internal void Build(MeshView[] views, PaintedView? painted, Color baked)
    {
        _meshes = views;
        _picture = painted;
        _paint = baked;
    }

    /// <summary>How far the color has moved from the paint towards grey.</summary>
    private float GetGreyness()
    {
        if (PerInstanceColor == Color.White)
            return 0;
        Vector3 from = ToVector(_paint), way = ToVector(Grey) - from;
        return way.LengthSquared() < 1e-4f
            ? 0
            : Math.Clamp(Vector3.Dot(ToVector(PerInstanceColor) - from, way) / way.LengthSquared(), 0, 1);

        static Vector3 ToVector(Color c) => new(c.R, c.G, c.B);
    }
}

namespace Engine;

/// <summary>Shows a mesh: vertex colors x texture x tint.</summary>
public class MeshView : Component, ICopyState
{
    internal static readonly List<MeshView> Shown = [];

    public MeshView() => Values.View = this;

    public Mesh? Mesh { get; set; }
    public Texture? Texture { get; set; }

    /// <summary>An opacity below 1 lets the ground shine through.</summary>
    public Color Tint { get; set; } = Color.White;

    /// <summary>0: whole, 1: gone. The mesh pales; a <see cref="PaintedView"/> of it falls to dust.</summary>
    public float Dissolve { get; set; }
    public Color Contour { get; set; } = Color.Hex("0B1620");

    /// <summary>0: no contour.</summary>
    public float ContourWidth { get; set; }
    public bool Lit { get; set; } = true;
    public MaterialValues Values { get; } = new();
    public Vector2 TextureOffset { get; set; }
    public Vector2 TextureScale { get; set; } = Vector2.One;

    internal float Opacity => Tint.A * (1 - Dissolve);

    /// <summary>A picture stands in for the mesh.</summary>
    internal bool IsPainted { get; set; }

    internal override void SwitchedOn() => Shown.Add(this);

    internal override void SwitchedOff() => Shown.Remove(this);

    void ICopyState.CopyTo(Component copy, CloneMap map)
    {
        var c = (MeshView)copy;
        c.Mesh = Mesh;
        c.Texture = Texture;
        c.Tint = Tint;
        c.Dissolve = Dissolve;
        c.Lit = Lit;
        c.Contour = Contour;
        c.ContourWidth = ContourWidth;
        c.TextureOffset = TextureOffset;
        c.TextureScale = TextureScale;
        Values.CopyTo(c.Values);
    }
}

namespace ContentBuilder;

/// <summary>Adds the parts of a figure at the point of the shape.</summary>
public delegate void Carver(ref Shape shape);

/// <summary>A carved piece: its form, its paints, and the box that it fits into.</summary>
public sealed record Figure(Vector3 Min, Vector3 Max, IReadOnlyList<uint> Paints, Carver Carve)
{
    /// <summary>Its first paints are those of a <see cref="Coat"/>, so it has a face and hands.</summary>
    public bool IsPerson { get; init; }

    public bool IsSkin(int paint) => IsPerson && paint is (Coat.Skin or Coat.Blush or Coat.Lips);

    /// <summary>The paint on the surface.</summary>
    public int PaintAt(Vector3 point, Vector3 normal) => At(point - normal * 0.004f).Paint;

    public float DistanceAt(Vector3 point) => At(point).Distance;

    public Shape At(Vector3 point)
    {
        var shape = new Shape(point);
        Carve(ref shape);
        return shape;
    }

    /// <summary>The direction in which the distance grows, from four samples on a tetrahedron.</summary>
    public Vector3 NormalAt(Vector3 p, float e = 0.006f)
    {
        Vector3 a = new(1, -1, -1), b = new(-1, -1, 1), c = new(-1, 1, -1), d = new(1, 1, 1);
        return Vector3.Normalize(
            a * DistanceAt(p + a * e) + b * DistanceAt(p + b * e) + c * DistanceAt(p + c * e) + d * DistanceAt(p + d * e)
                + new Vector3(1e-9f));
    }
}

using static ContentBuilder.Forms;

namespace ContentBuilder;

/// <summary>
/// The wood at one point of space, built by adding simple forms one after another. A distance below 0 is inside the wood. The nearest
/// form gives the paint, a number in the figure's list.
/// </summary>
/// <remarks>
/// Figures are carved as seen from the front: x to the right, y up, z towards the eye. Meshes turn this into the game's axes.
/// </remarks>
public struct Shape(Vector3 point)
{
    /// <summary>Changes while parts are added that are turned or moved: the same point, seen from the part.</summary>
    public Vector3 Point = point;

    public float Distance = 1e9f;
    public int Paint;

    /// <param name="blend">Within this distance two forms flow into one, as if sanded together.</param>
    public void Add(float distance, int paint, float blend = 0)
    {
        if (distance < Distance)
            Paint = paint;
        if (blend <= 0)
        {
            Distance = MathF.Min(distance, Distance);
            return;
        }

        var near = MathF.Max(blend - MathF.Abs(distance - Distance), 0) / blend;
        Distance = MathF.Min(distance, Distance) - near * near * blend * 0.25f;
    }

    /// <summary>Carves a form out of the wood.</summary>
    /// <param name="paint">Of the cut face; left out, the paint goes on as before.</param>
    public void CutAway(float distance, float blend = 0.02f, int? paint = null)
    {
        var near = MathF.Max(blend - MathF.Abs(-distance - Distance), 0) / blend;
        if (-distance > Distance && paint is { } color)
            Paint = color;
        Distance = MathF.Max(-distance, Distance) + near * near * blend * 0.25f;
    }

    /// <summary>Paints a region of what is there already, without any form of its own.</summary>
    /// <param name="over">Left out, the region covers every paint.</param>
    public void Stain(float region, int paint, int? over = null)
    {
        if (region < 0 && (over is null || over == Paint))
            Paint = paint;
    }

    /// <summary>True when nothing inside a ball can come nearer than what is there already: its parts need not be added.</summary>
    public readonly bool IsBeyond(Vector3 centre, float radius) => (Point - centre).Length() - radius > Distance + 0.15f;

    public void AddBall(float x, float y, float z, float radius, int paint, float blend = 0) =>
        Add(Ball(Point, new(x, y, z), radius), paint, blend);

    public void AddEllipsoid(float x, float y, float z, float a, float b, float c, int paint, float blend = 0) =>
        Add(Ellipsoid(Point, new(x, y, z), new(a, b, c)), paint, blend);

    public void AddCapsule(Vector3 from, Vector3 to, float startRadius, float endRadius, int paint, float blend = 0) =>
        Add(Capsule(Point, from, to, startRadius, endRadius), paint, blend);

    public void AddCone(float bottom, float top, float bottomRadius, float topRadius, int paint, float blend = 0, float rounding = 0.04f) =>
        Add(Cone(Point, bottom, top, bottomRadius, topRadius, rounding), paint, blend);

    public void AddRing(float x, float y, float z, float radius, float thickness, int paint, float blend = 0) =>
        Add(Ring(Point, new(x, y, z), radius, thickness), paint, blend);

    public void AddBox(float x, float y, float z, float a, float b, float c, int paint, float rounding = 0.02f, float blend = 0) =>
        Add(Box(Point - new Vector3(x, y, z), new(a, b, c), rounding), paint, blend);

    public void AddBlade(Vector3 from, Vector3 to, float startWidth, float endWidth, float thickness, int paint, float blend = 0) =>
        Add(Blade(Point, from, to, startWidth, endWidth, thickness), paint, blend);
}

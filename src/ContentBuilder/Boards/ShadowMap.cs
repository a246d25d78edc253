/*
 * Measures for each cell of the map how many of 14 lamps, spread around one light direction, are
 * hidden by a mesh. The constructor does all the work: each lamp projects the triangles onto the
 * plane Y = 0, marks covered cells in a mask of its own and adds that mask to the shared grid
 * under a lock. The grid is softened twice once every lamp is in, and At only reads it afterwards.
 */
namespace ContentBuilder;

/// <summary>
/// Soft shadows of everything that stands on a map, falling to the right and to the back. Each mesh is flattened along the light for
/// several lamps close to each other; their mean gives a half-shadow that widens with the height.
/// </summary>
public sealed class ShadowMap
{
    private const int Lamps = 14;
    private const int CellsPerUnit = 40;
    private const int Columns = (int)(MapPlan.Width * CellsPerUnit), Rows = (int)(MapPlan.Height * CellsPerUnit);

    private static readonly Vector3 Light = Vector3.Normalize(new(0.55f, -1, 0.62f));

    private readonly MapGrid _grid = new(CellsPerUnit);

    public ShadowMap(IReadOnlyList<PlacedMesh> meshes)
    {
        Parallel.For(0, Lamps, lamp =>
        {
            // A mask rather than a sum: overlapping triangles count once, so a lamp adds at most
            // 1/14 to a cell.
            var lit = new bool[_grid.Cells.Length];
            var (sin, cos) = MathF.SinCos(lamp * 2.39996f);
            // The square root spreads the lamps evenly over a disc: lamp 0 lies 0.03 from its
            // middle, lamp 13 about 0.157.
            var radius = 0.16f * MathF.Sqrt((lamp + 0.5f) / Lamps);
            var direction = Vector3.Normalize(Light + new Vector3(cos * radius, 0, sin * radius));
            foreach (var mesh in meshes)
                Flatten(mesh, direction, lit);
            lock (_grid.Cells)
            {
                for (var i = 0; i < _grid.Cells.Length; i++)
                    _grid.Cells[i] += lit[i] ? 1f / Lamps : 0;
            }
        });
        _grid.Soften();
        _grid.Soften();
    }

    /// <summary>From 0 in the light to 1.</summary>
    public float At(Vector2 place) => _grid.At(place);

    private static void Flatten(PlacedMesh placed, Vector3 light, bool[] cells)
    {
        var points = new Vector2[placed.Mesh.Vertices.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var p = Vector3.Transform(placed.Mesh.Vertices[i].Position, placed.World);
            // Slides the point along the light until Y is 0, so light.Y must not be 0. Along the
            // middle Light, a point at height 1 lands 0.55 further in X and 0.62 further in Z.
            var ground = p - light * (p.Y / light.Y);
            points[i] = new Vector2(ground.X + MapPlan.Width / 2, MapPlan.Height / 2 - ground.Z) * CellsPerUnit;
        }

        var indices = placed.Mesh.Indices;
        for (var i = 0; i < indices.Length; i += 3)
            Fill(points[indices[i]], points[indices[i + 1]], points[indices[i + 2]], cells);
    }

    private static void Fill(Vector2 a, Vector2 b, Vector2 c, bool[] cells)
    {
        // Twice the signed area. Dividing by it keeps u and v positive inside for either winding;
        // a triangle seen edge-on gives 0 and covers nothing.
        var area = Cross(b - a, c - a);
        if (area == 0)
            return;
        var (from, to) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        for (var y = Math.Max(0, (int)from.Y); y <= Math.Min(Rows - 1, (int)to.Y); y++)
            for (var x = Math.Max(0, (int)from.X); x <= Math.Min(Columns - 1, (int)to.X); x++)
            {
                var p = new Vector2(x + 0.5f, y + 0.5f);
                float u = Cross(b - p, c - p) / area, v = Cross(c - p, a - p) / area;
                if (u >= 0 && v >= 0 && u + v <= 1)
                    cells[y * Columns + x] = true;
            }

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }
}

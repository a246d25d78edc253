using Engine;

namespace ContentBuilder;

/// <summary>
/// Turns a figure into triangles by surface nets: space is cut into cells, every cell that the surface crosses gets one corner, and
/// neighbours are joined. Normals and paint come from the exact form, so that even a coarse mesh looks smooth.
/// </summary>
public static class Mesher
{
    /// <summary>Cells in a block that is skipped when its middle is far from the surface.</summary>
    private const int Block = 4;

    /// <param name="cell">0.022 to 0.03 for close views, 0.03 to 0.04 on the board. Things thinner than half a cell break up.</param>
    public static Mesh Build(Figure figure, float cell, float ground = 0.16f)
    {
        var size = (figure.Max - figure.Min) / cell;
        var grid = new Grid((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        var field = Sample(figure, cell, grid);
        var points = new List<Vector3>();
        var corners = PlaceCorners(figure, cell, grid, field, points);
        var indices = JoinCorners(grid, field, corners);

        var vertices = new MeshVertex[points.Count];
        Parallel.For(0, vertices.Length, i =>
        {
            var normal = figure.NormalAt(points[i]);
            var color = Vector3.Clamp(WoodPaint.ColorAt(figure, points[i], normal, ground), Vector3.Zero, Vector3.One);
            vertices[i] = NewVertex(points[i], normal, color);
        });
        return new Mesh(vertices, indices);
    }

    /// <summary>
    /// From the axes of the carver to those of the game: z away from the eye. The knife cuts run roughly level around every piece.
    /// </summary>
    public static MeshVertex NewVertex(Vector3 p, Vector3 normal, Vector3 color) => new(
        p with { Z = -p.Z },
        normal with { Z = -normal.Z },
        new Color(color.X, color.Y, color.Z, 1),
        new Vector2(0.31f * p.X + 0.22f * p.Z, 0.5f * p.Y - 0.15f * p.Z + 0.09f * p.X));

    private static float[] Sample(Figure figure, float cell, Grid grid)
    {
        var field = new float[grid.Count];
        Parallel.For(0, (grid.Z + Block - 1) / Block, k =>
        {
            for (var j = 0; j < grid.Y; j += Block)
                for (var i = 0; i < grid.X; i += Block)
                {
                    var middle = figure.DistanceAt(figure.Min + new Vector3(i + Block / 2, j + Block / 2, k * Block + Block / 2) * cell);
                    var far = MathF.Abs(middle) > cell * Block * 1.6f;
                    for (var z = k * Block; z < Math.Min(grid.Z, (k + 1) * Block); z++)
                        for (var y = j; y < Math.Min(grid.Y, j + Block); y++)
                            for (var x = i; x < Math.Min(grid.X, i + Block); x++)
                                field[grid.At(x, y, z)] = far ? middle : figure.DistanceAt(figure.Min + new Vector3(x, y, z) * cell);
                }
        });
        return field;
    }

    /// <summary>One corner for each crossed cell: the mean of the crossings on its twelve edges.</summary>
    private static int[] PlaceCorners(Figure figure, float cell, Grid grid, float[] field, List<Vector3> points)
    {
        var corners = new int[grid.Count];
        Array.Fill(corners, -1);
        Span<float> values = stackalloc float[8];
        for (var z = 0; z < grid.Z - 1; z++)
            for (var y = 0; y < grid.Y - 1; y++)
                for (var x = 0; x < grid.X - 1; x++)
                {
                    // Bits 0, 1 and 2 of a vertex number are its x, y and z within the cell.
                    for (var v = 0; v < 8; v++)
                        values[v] = field[grid.At(x + (v & 1), y + (v >> 1 & 1), z + (v >> 2))];
                    var sum = Vector3.Zero;
                    var crossings = 0;
                    for (var v = 0; v < 8; v++)
                        for (var axis = 0; axis < 3; axis++)
                        {
                            var other = v | 1 << axis;
                            if (other == v || values[v] < 0 == values[other] < 0)
                                continue;
                            sum += Vector3.Lerp(Corner(v), Corner(other), values[v] / (values[v] - values[other]));
                            crossings++;
                        }

                    if (crossings == 0)
                        continue;
                    corners[grid.At(x, y, z)] = points.Count;
                    points.Add(figure.Min + (new Vector3(x, y, z) + sum / crossings) * cell);
                }

        return corners;

        static Vector3 Corner(int v) => new(v & 1, v >> 1 & 1, v >> 2);
    }

    /// <summary>Every crossed edge of the grid joins the four cells around it.</summary>
    private static int[] JoinCorners(Grid grid, float[] field, int[] corners)
    {
        var indices = new List<int>();
        for (var z = 1; z < grid.Z - 1; z++)
            for (var y = 1; y < grid.Y - 1; y++)
                for (var x = 1; x < grid.X - 1; x++)
                {
                    var inside = field[grid.At(x, y, z)] < 0;
                    if (inside != field[grid.At(x + 1, y, z)] < 0)
                        Join(grid.At(x, y - 1, z - 1), grid.At(x, y, z - 1), grid.At(x, y, z), grid.At(x, y - 1, z));
                    if (inside != field[grid.At(x, y + 1, z)] < 0)
                        Join(grid.At(x - 1, y, z - 1), grid.At(x - 1, y, z), grid.At(x, y, z), grid.At(x, y, z - 1));
                    if (inside != field[grid.At(x, y, z + 1)] < 0)
                        Join(grid.At(x - 1, y - 1, z), grid.At(x, y - 1, z), grid.At(x, y, z), grid.At(x - 1, y, z));

                    void Join(int a, int b, int c, int d)
                    {
                        (a, b, c, d) = (corners[a], corners[b], corners[c], corners[d]);
                        if (a < 0 || b < 0 || c < 0 || d < 0)
                            return;
                        indices.AddRange(inside ? [a, b, c, a, c, d] : [a, c, b, a, d, c]);
                    }
                }

        return [.. indices];
    }

    private readonly record struct Grid(int X, int Y, int Z)
    {
        public int Count => X * Y * Z;
        public int At(int x, int y, int z) => (z * Y + y) * X + x;
    }
}

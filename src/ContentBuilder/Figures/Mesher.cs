using Engine;

namespace ContentBuilder;

/// <summary>
/// Turns a figure into triangles by surface nets: space is cut into cells, every cell that the surface crosses gets one corner, and
/// neighbours are joined. Normals and paint come from the exact form, so that even a coarse mesh looks smooth.
/// </summary>
public static class Mesher
{
    /// <summary>Cells in a block that is skipped when its middle is far from the surface, and in a large one that is tried first.</summary>
    private const int Block = 4, LargeBlock = 16;

    /// <param name="cell">0.008 for close views, 0.03 to 0.04 on the board. Things thinner than half a cell break up.</param>
    public static Mesh Build(Figure figure, float cell, float ground = 0.16f)
    {
        var size = (figure.Max - figure.Min) / cell;
        var grid = new Grid((int)size.X + 2, (int)size.Y + 2, (int)size.Z + 2);
        var field = new Field(figure, cell, grid);
        var corners = new Corners(field);
        return Paint(figure, corners.Points, corners.Join(), ground);
    }

    /// <summary>The same wood in the paint of another figure of the same form.</summary>
    public static Mesh Repaint(Mesh mesh, Figure figure, float ground = 0.16f)
    {
        var vertices = new MeshVertex[mesh.Vertices.Length];
        Parallel.For(0, vertices.Length, i => vertices[i] = mesh.Vertices[i] with { Color = ColorOf(mesh.Vertices[i], figure, ground) });
        return new Mesh(vertices, mesh.Indices);
    }

    /// <summary>The paint of a figure at a corner of its mesh.</summary>
    public static Color ColorOf(MeshVertex vertex, Figure figure, float ground = 0.16f)
    {
        Vector3 p = vertex.Position with { Z = -vertex.Position.Z }, normal = vertex.Normal with { Z = -vertex.Normal.Z };
        var color = Vector3.Clamp(WoodPaint.ColorAt(figure, p, normal, ground), Vector3.Zero, Vector3.One);
        return new Color(color.X, color.Y, color.Z, 1);
    }

    /// <summary>
    /// From the axes of the carver to those of the game: z away from the eye. The knife cuts run roughly level around every piece.
    /// </summary>
    public static MeshVertex NewVertex(Vector3 p, Vector3 normal, Vector3 color) => new(
        p with { Z = -p.Z },
        normal with { Z = -normal.Z },
        new Color(color.X, color.Y, color.Z, 1),
        new Vector2(0.31f * p.X + 0.22f * p.Z, 0.5f * p.Y - 0.15f * p.Z + 0.09f * p.X));

    private static Mesh Paint(Figure figure, Vector3[] points, int[] indices, float ground)
    {
        var vertices = new MeshVertex[points.Length];
        Parallel.For(0, vertices.Length, i =>
        {
            var vertex = NewVertex(points[i], figure.NormalAt(points[i]), default);
            vertices[i] = vertex with { Color = ColorOf(vertex, figure, ground) };
        });
        return new Mesh(vertices, indices);
    }

    private readonly record struct Grid(int X, int Y, int Z)
    {
        public int Count => X * Y * Z;
        public int At(int x, int y, int z) => (z * Y + y) * X + x;
        public Grid In(int block) => new((X + block - 1) / block, (Y + block - 1) / block, (Z + block - 1) / block);
    }

    /// <summary>The distance at each corner of the grid: exact near the surface, elsewhere only its sign counts.</summary>
    private sealed class Field
    {
        private readonly Figure _figure;
        private readonly float[] _distances;
        private readonly bool[] _isNear;
        private readonly Grid _blocks;

        public Field(Figure figure, float cell, Grid grid)
        {
            (_figure, Cell, Grid) = (figure, cell, grid);
            _distances = new float[grid.Count];
            _blocks = grid.In(Block);
            _isNear = new bool[_blocks.Count];
            var large = grid.In(LargeBlock);
            Parallel.For(0, large.Count, i =>
                Sample(LargeBlock, i % large.X * LargeBlock, i / large.X % large.Y * LargeBlock, i / large.X / large.Y * LargeBlock));
        }

        public Grid Grid { get; }
        public float Cell { get; }
        public float this[int place] => _distances[place];

        public bool IsNear(int x, int y, int z) => _isNear[_blocks.At(x / Block, y / Block, z / Block)];

        public Vector3 PointAt(Vector3 place) => _figure.Min + place * Cell;

        private void Sample(int size, int left, int bottom, int front)
        {
            var middle = _figure.DistanceAt(PointAt(new(left + size / 2, bottom + size / 2, front + size / 2)));
            var far = MathF.Abs(middle) > Cell * size * 1.6f;
            if (!far && size > Block)
            {
                for (var z = front; z < Math.Min(front + size, Grid.Z); z += Block)
                    for (var y = bottom; y < Math.Min(bottom + size, Grid.Y); y += Block)
                        for (var x = left; x < Math.Min(left + size, Grid.X); x += Block)
                            Sample(Block, x, y, z);
                return;
            }

            if (!far)
                _isNear[_blocks.At(left / Block, bottom / Block, front / Block)] = true;
            var width = Math.Min(size, Grid.X - left);
            for (var z = front; z < Math.Min(front + size, Grid.Z); z++)
                for (var y = bottom; y < Math.Min(bottom + size, Grid.Y); y++)
                {
                    var row = _distances.AsSpan(Grid.At(left, y, z), width);
                    if (far)
                        row.Fill(middle);
                    else
                        for (var x = 0; x < width; x++)
                            row[x] = _figure.DistanceAt(PointAt(new(left + x, y, z)));
                }
        }
    }

    /// <summary>One corner of the mesh for each cell that the surface crosses. They are numbered slice by slice.</summary>
    private sealed class Corners
    {
        private readonly Field _field;
        private readonly Grid _grid;
        private readonly int[] _numbers;
        private readonly int[] _first;

        public Corners(Field field)
        {
            (_field, _grid) = (field, field.Grid);
            _numbers = new int[_grid.Count];
            var slices = new List<Vector3>[_grid.Z];
            Parallel.For(0, _grid.Z, z => slices[z] = Place(z));
            _first = new int[_grid.Z];
            for (var z = 1; z < _grid.Z; z++)
                _first[z] = _first[z - 1] + slices[z - 1].Count;
            Points = [.. slices.SelectMany(slice => slice)];
        }

        public Vector3[] Points { get; }

        /// <summary>Every crossed edge of the grid joins the four cells around it.</summary>
        public int[] Join()
        {
            var slices = new List<int>[_grid.Z];
            Parallel.For(0, _grid.Z, z => slices[z] = Join(z));
            return [.. slices.SelectMany(slice => slice)];
        }

        private IEnumerable<(int X, int Y)> GetCells(int z)
        {
            for (var y = 0; y < _grid.Y - 1; y++)
                for (var left = 0; left < _grid.X - 1; left += Block)
                {
                    if (!_field.IsNear(left, y, z))
                        continue;
                    for (var x = left; x < Math.Min(left + Block, _grid.X - 1); x++)
                        yield return (x, y);
                }
        }

        /// <summary>A corner is the mean of the crossings on the twelve edges of its cell.</summary>
        private List<Vector3> Place(int z)
        {
            var points = new List<Vector3>();
            if (z == _grid.Z - 1)
                return points;
            var values = new float[8];
            foreach (var (x, y) in GetCells(z))
            {
                // Bits 0, 1 and 2 of a vertex number are its x, y and z within the cell.
                for (var v = 0; v < 8; v++)
                    values[v] = _field[_grid.At(x + (v & 1), y + (v >> 1 & 1), z + (v >> 2))];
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
                points.Add(_field.PointAt(new Vector3(x, y, z) + sum / crossings));
                _numbers[_grid.At(x, y, z)] = points.Count;
            }

            return points;

            static Vector3 Corner(int v) => new(v & 1, v >> 1 & 1, v >> 2);
        }

        private List<int> Join(int z)
        {
            var indices = new List<int>();
            if (z == 0 || z == _grid.Z - 1)
                return indices;
            foreach (var (x, y) in GetCells(z))
            {
                if (x == 0 || y == 0)
                    continue;
                var inside = _field[_grid.At(x, y, z)] < 0;
                if (inside != _field[_grid.At(x + 1, y, z)] < 0)
                    Add(Find(x, y - 1, z - 1), Find(x, y, z - 1), Find(x, y, z), Find(x, y - 1, z));
                if (inside != _field[_grid.At(x, y + 1, z)] < 0)
                    Add(Find(x - 1, y, z - 1), Find(x - 1, y, z), Find(x, y, z), Find(x, y, z - 1));
                if (inside != _field[_grid.At(x, y, z + 1)] < 0)
                    Add(Find(x - 1, y - 1, z), Find(x, y - 1, z), Find(x, y, z), Find(x - 1, y, z));

                void Add(int a, int b, int c, int d)
                {
                    if (a < 0 || b < 0 || c < 0 || d < 0)
                        return;
                    indices.AddRange(inside ? [a, b, c, a, c, d] : [a, c, b, a, d, c]);
                }
            }

            return indices;
        }

        /// <summary>The number of the corner in a cell; below 0 when it has none.</summary>
        private int Find(int x, int y, int z) => _numbers[_grid.At(x, y, z)] is > 0 and var number ? _first[z] + number - 1 : -1;
    }
}

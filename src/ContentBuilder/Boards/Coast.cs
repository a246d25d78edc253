namespace ContentBuilder;

/// <summary>How the land grows around the spaces of a board. Lengths in units.</summary>
/// <param name="SpaceRadius">Land around each space.</param>
/// <param name="PathRadius">Land along each line; 0 for none.</param>
/// <param name="Blend">Within this distance two pieces of land flow into one.</param>
/// <param name="Roughness">How far the coast strays.</param>
/// <param name="SmallestGap">Smaller holes in the land are filled, in square units.</param>
public sealed record CoastShape(float SpaceRadius = 2.62f, float PathRadius = 0, float Blend = 1.7f, float Roughness = 1.45f,
    float SmallestGap = 6);

/// <summary>The distance to the coast at every place: below 0 on land, above 0 outside. Computed once on a grid.</summary>
public sealed class Coast
{
    private const int CellsPerUnit = 28;
    private const int Columns = (int)(MapPlan.Width * CellsPerUnit), Rows = (int)(MapPlan.Height * CellsPerUnit);

    /// <summary>How deep filled holes lie inland.</summary>
    private const float Inland = -0.85f;

    private readonly MapGrid _grid = new(CellsPerUnit);
    private readonly float[] _cells;

    public Coast(MapPlan plan, CoastShape shape)
    {
        _cells = _grid.Cells;
        Parallel.For(0, Rows, row =>
        {
            for (var column = 0; column < Columns; column++)
                _cells[row * Columns + column] = Measure(plan, shape, PlaceOf(column, row));
        });
        FillHoles((int)(shape.SmallestGap * CellsPerUnit * CellsPerUnit));
        _grid.Soften();
        _grid.Soften();
        MeasureExactly();
    }

    public float At(Vector2 place) => _grid.At(place);

    private static Vector2 PlaceOf(int column, int row) =>
        new((column + 0.5f) / CellsPerUnit - MapPlan.Width / 2, (row + 0.5f) / CellsPerUnit - MapPlan.Height / 2);

    private static float Measure(MapPlan plan, CoastShape shape, Vector2 place)
    {
        var distance = 99f;
        foreach (var space in plan.Spaces)
            distance = Join(distance, Vector2.Distance(place, space.Place) - shape.SpaceRadius, shape.Blend);
        if (shape.PathRadius > 0)
        {
            foreach (var line in plan.Lines)
                distance = Join(distance, line.DistanceTo(place) - shape.PathRadius, shape.Blend);
        }

        foreach (var landmark in plan.Land.Landmarks.Where(landmark => !plan.IsInGap(landmark)))
            distance = Join(distance, Vector2.Distance(place, new(landmark.X, -landmark.Z)) - 2.1f * landmark.Scale, shape.Blend);
        foreach (var gap in plan.Land.Gaps)
            distance = -Join(-distance, Vector2.Distance(place, new(gap[0], -gap[1])) - gap[2], 1);
        // The ornaments in the corners lie outside of the land, as far as the spaces leave room.
        foreach (var corner in Land.OrnamentPlaces)
        {
            var room = MathF.Min(1.9f, plan.Spaces.Min(space => Vector2.Distance(space.Place, corner)) - 1.9f);
            distance = -Join(-distance, Vector2.Distance(place, corner) - room, 0.8f);
        }

        return distance + (Noise.Layered(place.X * 0.55f, place.Y * 0.55f, 4, 3) - 0.5f) * shape.Roughness;
    }

    /// <summary>The smaller of two distances; near to each other they flow into one.</summary>
    private static float Join(float a, float b, float blend)
    {
        var near = MathF.Max(blend - MathF.Abs(a - b), 0) / blend;
        return MathF.Min(a, b) - near * near * blend * 0.25f;
    }

    /// <summary>Small holes would become blots of ink. They are filled together with their shore.</summary>
    private void FillHoles(int smallest)
    {
        var seen = new bool[_cells.Length];
        var filled = new List<int>();
        for (var first = 0; first < _cells.Length; first++)
        {
            if (seen[first] || _cells[first] <= 0)
                continue;
            var hole = new List<int>();
            var isOpen = false;
            Visit(first);
            for (var next = 0; next < hole.Count; next++)
            {
                int cell = hole[next], column = cell % Columns, row = cell / Columns;
                isOpen |= column == 0 || row == 0 || column == Columns - 1 || row == Rows - 1;
                if (column > 0)
                    Visit(cell - 1);
                if (column < Columns - 1)
                    Visit(cell + 1);
                if (row > 0)
                    Visit(cell - Columns);
                if (row < Rows - 1)
                    Visit(cell + Columns);
            }

            if (!isOpen && hole.Count < smallest)
                filled.AddRange(hole);

            void Visit(int cell)
            {
                if (seen[cell] || _cells[cell] <= 0)
                    return;
                seen[cell] = true;
                hole.Add(cell);
            }
        }

        foreach (var cell in filled)
            VisitAround(cell, CellsPerUnit * 4 / 7, near => _cells[near] = MathF.Min(_cells[near], Inland));
    }

    /// <summary>
    /// Turns the rough values into true distances from the line where they change their sign, so that the ink along the coast is equally
    /// wide everywhere.
    /// </summary>
    private void MeasureExactly()
    {
        const float far = 99;
        var distances = new float[_cells.Length];
        Array.Fill(distances, far);
        for (var row = 1; row < Rows - 1; row++)
            for (var column = 1; column < Columns - 1; column++)
            {
                var cell = row * Columns + column;
                foreach (var next in (ReadOnlySpan<int>)[cell - 1, cell + 1, cell - Columns, cell + Columns])
                {
                    if (_cells[cell] < 0 != _cells[next] < 0)
                        distances[cell] = MathF.Min(distances[cell], _cells[cell] / (_cells[cell] - _cells[next]) / CellsPerUnit);
                }
            }

        // Each sweep carries the distances on in one of the four slanting directions.
        for (var sweep = 0; sweep < 8; sweep++)
        {
            for (var j = 0; j < Rows; j++)
                for (var i = 0; i < Columns; i++)
                {
                    int row = (sweep & 1) == 0 ? j : Rows - 1 - j, column = (sweep & 2) == 0 ? i : Columns - 1 - i,
                        cell = row * Columns + column;
                    var across = MathF.Min(column > 0 ? distances[cell - 1] : far, column < Columns - 1 ? distances[cell + 1] : far);
                    var along = MathF.Min(row > 0 ? distances[cell - Columns] : far, row < Rows - 1 ? distances[cell + Columns] : far);
                    const float step = 1f / CellsPerUnit;
                    var gap = MathF.Abs(across - along);
                    var reached = gap >= step
                        ? MathF.Min(across, along) + step
                        : (across + along + MathF.Sqrt(2 * step * step - gap * gap)) / 2;
                    distances[cell] = MathF.Min(distances[cell], reached);
                }
        }

        for (var cell = 0; cell < _cells.Length; cell++)
            _cells[cell] = _cells[cell] < 0 ? -distances[cell] : distances[cell];
    }

    private static void VisitAround(int cell, int radius, Action<int> visit)
    {
        int column = cell % Columns, row = cell / Columns;
        for (var y = Math.Max(0, row - radius); y <= Math.Min(Rows - 1, row + radius); y++)
            for (var x = Math.Max(0, column - radius); x <= Math.Min(Columns - 1, column + radius); x++)
            {
                if ((x - column) * (x - column) + (y - row) * (y - row) <= radius * radius)
                    visit(y * Columns + x);
            }
    }
}

namespace Client;

/// <summary>A point of an outline, from the foot up, and the paint from here to the next one.</summary>
internal readonly record struct Ring(float Radius, float Height, string Paint);

/// <summary>Small wooden pieces from the lathe: an outline that is turned about its upright axis, painted in rings.</summary>
internal static class TurnedWood
{
    private const int Sides = 36;

    /// <param name="name">Of the mesh.</param>
    /// <param name="paints">Colors for the names in capitals.</param>
    /// <param name="parts">Outlines, each a closed piece of its own.</param>
    public static Mesh Turn(string name, IReadOnlyDictionary<string, string> paints, params ReadOnlySpan<Ring[]> parts)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        foreach (var rings in parts)
        {
            for (var i = 0; i + 1 < rings.Length; i++)
                AddBand(vertices, indices, rings, i, Color.Hex(paints.GetValueOrDefault(rings[i].Paint, rings[i].Paint)));
        }

        return new Mesh([.. vertices], [.. indices], name);
    }

    private static void AddBand(List<MeshVertex> vertices, List<int> indices, Ring[] rings, int band, Color paint)
    {
        var first = vertices.Count;
        for (var side = 0; side <= Sides; side++)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / Sides);
            foreach (var i in (ReadOnlySpan<int>)[band, band + 1])
            {
                var slope = SlopeAt(rings, i, band);
                var position = new Vector3(cosine * rings[i].Radius, rings[i].Height, sine * rings[i].Radius);
                // Darker towards the bottom, with a little grain, so that it looks painted by hand.
                var tone = 0.86f + 0.14f * Math.Clamp(position.Y / 1.2f, 0, 1) + 0.03f * MathF.Sin(position.Y * 26 + side);
                vertices.Add(new MeshVertex(position, Vector3.Normalize(new Vector3(cosine * slope.X, slope.Y, sine * slope.X)),
                    (paint * tone).WithAlpha(1),
                    new Vector2(0.31f * position.X + 0.22f * position.Z, 0.5f * position.Y - 0.15f * position.Z + 0.09f * position.X)));
            }
        }

        for (var side = 0; side < Sides; side++)
        {
            int low = first + side * 2, next = low + 2;
            indices.AddRange([low, next + 1, low + 1, low, next, next + 1]);
        }
    }

    // Soft where the outline runs on, sharp where it turns a corner.
    private static Vector2 SlopeAt(Ring[] rings, int at, int band)
    {
        var own = Across(rings, band);
        var other = at == band ? band - 1 : band + 1;
        if (other < 0 || other + 1 >= rings.Length)
            return own;
        var neighbour = Across(rings, other);
        return Vector2.Dot(own, neighbour) > 0.6f ? Vector2.Normalize(own + neighbour) : own;
    }

    private static Vector2 Across(Ring[] rings, int band)
    {
        var along = new Vector2(rings[band + 1].Radius - rings[band].Radius, rings[band + 1].Height - rings[band].Height);
        return Vector2.Normalize(new Vector2(along.Y, -along.X));
    }
}

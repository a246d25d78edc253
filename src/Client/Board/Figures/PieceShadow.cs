using System.Collections.Concurrent;

namespace Client;

/// <summary>
/// The soft shadow of a piece as a picture that lies on the ground. The mesh is flattened along the light for several lamps close to each
/// other; their mean gives a half-shadow that widens with the height.
/// </summary>
internal static class PieceShadow
{
    /// <summary>
    /// Of the picture, in units. Its middle lies on <see cref="Middle"/> of the piece: shadows reach to the right and to the back.
    /// </summary>
    public const float Size = 8;
    public static readonly Vector3 Middle = new(1.2f, 0, 1.4f);
    public static readonly Color Color = Color.Bytes(24, 12, 30).WithAlpha(0.62f);

    private const int Cells = 176, Lamps = 14;
    private static readonly Vector3 Light = Vector3.Normalize(new(0.55f, -1, 0.62f));
    private static readonly ConcurrentDictionary<(Mesh, Mesh, float), Sprite> Known = new();

    /// <summary>Old pictures belong to an old scene, and would keep its meshes.</summary>
    public static void Forget() => Known.Clear();

    public static Sprite Of(Mesh foot, Mesh body, float footScale, Matrix4x4 pose) => Known.GetOrAdd((foot, body, footScale), _ =>
    {
        var cells = new float[Cells * Cells];
        Parallel.For(0, Lamps, lamp =>
        {
            var dark = new bool[cells.Length];
            var (sine, cosine) = MathF.SinCos(lamp * 2.39996f);
            var radius = 0.16f * MathF.Sqrt((lamp + 0.5f) / Lamps);
            var direction = Vector3.Normalize(Light + new Vector3(cosine * radius, 0, sine * radius));
            Flatten(foot, Matrix4x4.CreateScale(footScale), direction, dark);
            Flatten(body, pose, direction, dark);
            lock (cells)
            {
                for (var i = 0; i < cells.Length; i++)
                    cells[i] += dark[i] ? 1f / Lamps : 0;
            }
        });
        return ToSprite(Soften(Soften(cells)));
    });

    private static void Flatten(Mesh mesh, Matrix4x4 pose, Vector3 direction, bool[] cells)
    {
        var points = new Vector2[mesh.Vertices.Length];
        for (var i = 0; i < points.Length; i++)
        {
            var p = Vector3.Transform(mesh.Vertices[i].Position, pose);
            p = p - direction * (p.Y / direction.Y) - Middle;
            points[i] = new Vector2(p.X + Size / 2, Size / 2 - p.Z) * (Cells / Size);
        }

        for (var i = 0; i < mesh.Indices.Length; i += 3)
            Fill(points[mesh.Indices[i]], points[mesh.Indices[i + 1]], points[mesh.Indices[i + 2]], cells);
    }

    private static void Fill(Vector2 a, Vector2 b, Vector2 c, bool[] cells)
    {
        var area = Cross(b - a, c - a);
        if (area == 0)
            return;
        var (from, to) = (Vector2.Min(a, Vector2.Min(b, c)), Vector2.Max(a, Vector2.Max(b, c)));
        for (var y = Math.Max(0, (int)from.Y); y <= Math.Min(Cells - 1, (int)to.Y); y++)
            for (var x = Math.Max(0, (int)from.X); x <= Math.Min(Cells - 1, (int)to.X); x++)
            {
                var p = new Vector2(x + 0.5f, y + 0.5f);
                float u = Cross(b - p, c - p) / area, v = Cross(c - p, a - p) / area;
                if (u >= 0 && v >= 0 && u + v <= 1)
                    cells[y * Cells + x] = true;
            }

        static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
    }

    private static float[] Soften(float[] cells)
    {
        var soft = new float[cells.Length];
        for (var y = 1; y < Cells - 1; y++)
            for (var x = 1; x < Cells - 1; x++)
            {
                for (var j = -1; j <= 1; j++)
                    for (var i = -1; i <= 1; i++)
                        soft[y * Cells + x] += cells[(y + j) * Cells + x + i] / 9;
            }

        return soft;
    }

    // Only the part that has a shadow: every pixel of the rest would be drawn for nothing.
    private static Sprite ToSprite(float[] cells)
    {
        var pixels = new byte[cells.Length * 4];
        int left = Cells, top = Cells, right = 0, bottom = 0;
        for (var i = 0; i < cells.Length; i++)
        {
            var share = (byte)(Math.Clamp(cells[i], 0, 1) * 255);
            if (share == 0)
                continue;
            Array.Fill(pixels, share, i * 4, 4);
            (left, right) = (Math.Min(left, i % Cells), Math.Max(right, i % Cells + 1));
            (top, bottom) = (Math.Min(top, i / Cells), Math.Max(bottom, i / Cells + 1));
        }

        var used = Box.Between(left, top, Math.Max(left + 1, right), Math.Max(top + 1, bottom));
        const float middle = Cells / 2f;
        return new Sprite("shadow", Texture.FromPixels(Cells, Cells, pixels), used)
        {
            PixelsPerUnit = Cells / Size,
            Pivot = new((middle - used.X) / used.Width, (used.Top - middle) / used.Height),
        };
    }
}

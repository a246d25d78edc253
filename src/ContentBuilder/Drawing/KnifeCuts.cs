using Engine;
using static ContentBuilder.Paints;

namespace ContentBuilder;

/// <summary>
/// The tile that is multiplied over painted wood: rows of short knife cuts, each with a light lower lip. Without it wood looks like
/// plastic.
/// </summary>
public static class KnifeCuts
{
    public const string Path = "Materials/knife-cuts.png";

    private const int Size = 1024;
    private const int Rows = 46;

    private static readonly Lazy<SKBitmap> Shared = new(Paint);

    public static SKBitmap Tile => Shared.Value;

    /// <summary>Takes the cuts off skin: its corners all get the same place in the tile, one between two rows.</summary>
    /// <param name="mesh">Corners where skin ends are doubled, so that it can't be made smaller afterwards.</param>
    /// <param name="figure">What the mesh shows.</param>
    public static Mesh SpareSkin(Mesh mesh, Figure figure)
    {
        var isSkin = new bool[mesh.Vertices.Length];
        Parallel.For(0, isSkin.Length, i =>
        {
            var (p, normal) = (mesh.Vertices[i].Position, mesh.Vertices[i].Normal);
            isSkin[i] = figure.IsSkin(figure.PaintAt(p with { Z = -p.Z }, normal with { Z = -normal.Z }));
        });

        var vertices = mesh.Vertices.ToList();
        var indices = mesh.Indices.ToArray();
        var spared = new Dictionary<int, int>();
        for (var i = 0; i < indices.Length; i += 3)
        {
            var triangle = indices.AsSpan(i, 3);
            if ((isSkin[triangle[0]] ? 1 : 0) + (isSkin[triangle[1]] ? 1 : 0) + (isSkin[triangle[2]] ? 1 : 0) < 2)
                continue;
            foreach (ref var corner in triangle)
            {
                if (!spared.TryGetValue(corner, out var smooth))
                {
                    spared[corner] = smooth = vertices.Count;
                    vertices.Add(mesh.Vertices[corner] with { Uv = default });
                }

                corner = smooth;
            }
        }

        return WithoutUnused(vertices, indices);
    }

    public static void Build(ContentOutput output) => output.SavePng(Path, Tile);

    private static Mesh WithoutUnused(List<MeshVertex> vertices, int[] indices)
    {
        var places = new int[vertices.Count];
        foreach (var index in indices)
            places[index] = 1;
        var used = 0;
        for (var i = 0; i < places.Length; i++)
            places[i] = places[i] == 0 ? -1 : used++;
        return new Mesh([.. vertices.Where((_, i) => places[i] >= 0)], Array.ConvertAll(indices, index => places[index]));
    }

    private static SKBitmap Paint()
    {
        var picture = Pixels.NewPicture(Size, Size);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(ToSkia(0xF4F2EE));
        for (int row = 0, cut = 0; row < Rows; row++)
        {
            var y = (row + 0.5f) * Size / Rows;
            for (var x = Chance(row, 1) * 60; x < Size; cut++)
            {
                float length = 40 + Chance(cut, 2) * 120, depth = 2.2f + Chance(cut, 3) * 3.6f;
                if (Chance(cut, 4) < 0.8f)
                {
                    // What leaves the tile on the right comes in again on the left.
                    DrawCut(canvas, x, y, length, depth);
                    DrawCut(canvas, x - Size, y, length, depth);
                }

                x += length + 8 + Chance(cut, 5) * 30;
            }
        }

        return picture;
    }

    private static void DrawCut(SKCanvas canvas, float x, float y, float length, float depth)
    {
        using var cut = new SKPath();
        cut.MoveTo(x, y);
        cut.QuadTo(x + length * 0.35f, y - depth, x + length, y - 0.5f);
        cut.QuadTo(x + length * 0.45f, y + depth * 0.55f, x, y);
        cut.Close();
        canvas.DrawPath(cut, Fill(0x8A7F80, 0.62f));
        canvas.Save();
        canvas.Translate(0, depth * 1.1f);
        canvas.DrawPath(cut, Fill(0xFFFFFF, 0.95f));
        canvas.Restore();
    }
}
